#include <algorithm>
#include <random>
#include <utility>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/ClockRepair.h"
#include "sandbox/game/Jobs.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Newcomer.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Visitors.h"
#include "sandbox/game/Wire.h"

namespace {

constexpr int gainsPerSave = 10;

std::string randomText(const char* letters, size_t length) {
  static std::random_device chance;
  const std::string_view all = letters;
  std::string text;
  while (text.size() < length) text += all[chance() % all.size()];
  return text;
}

std::string randomKey() { return randomText("0123456789abcdef", 32); }

int unansweredJobs(const Player& player) {
  int waiting = 0;
  for (const Json::Value& request : player.file["jobsAsked"]) waiting += request["state"].asInt() == 1;
  return waiting;
}

/// The part of a reply that describes a player's shop: its furniture, the owner's totals and some counts.
Json::Value home(const Player& player) {
  const Json::Value& file = player.file;
  // Everybody who has a shop has played before.
  constexpr int returns = 1;
  Json::Value data = shownShop(file, player.now);
  data["user"] = list(player.id(), file["gold"], file["cash"], file["level"], file["exp"], file["shopsize"], 0,
                      returns, 0, file["popularity"], file["bmitem_qty"], 0, 0, file["heart"]);
  data["gbnew"] = file["gbnew"];
  data["tordercnt"] = std::to_string(unansweredJobs(player));
  data["todaycnt"] = std::to_string(guestsToday(player));
  return data;
}

void notePlay(Player& player) { player.file["lastplayed"] = stamp(player.now); }

/// Returns the member number of the friend who has saved the player's deliveries, or 0. This happens if a delivery
/// was sent back while the player was away, but only at low levels: later, players can order deliveries that wait for
/// a whole night. The friend is the player's first one, apart from the guide.
int64_t friendWithDelivery(const Player& player) {
  constexpr int lastLevelOfHelp = 10;
  const Json::Value& file = std::as_const(player.file);
  const bool isHelpNeeded = std::ranges::any_of(
      file["fitem"], [&](const Json::Value& piece) { return wasSentBack(piece, player.tables, player.now); });
  if (!isHelpNeeded || player.level() > lastLevelOfHelp) return 0;
  const auto friends = neighbours().subspan(1);
  const auto keeper = std::ranges::find_if(
      friends, [&](const Neighbour& other) { return file["friends"].isMember(std::to_string(other.member)); });
  return keeper == friends.end() ? 0 : keeper->member;
}

Answer enter(Player& player, const Json::Value&) {
  Json::Value& file = player.file;
  if (!file.isMember("name")) throw Refusal(Refusal::noShop, "a new player");
  if (file["hasLeft"].asBool()) throw Refusal(Refusal::hasLeft, "he left the game");
  // The new key ends the player's session on any other device.
  file["sesskey"] = randomKey();
  // The game protects gains that it hasn't saved yet with these keys. So they have to stay the same in the next
  // session.
  if (!file.isMember("savekeys")) file["savekeys"] = list(randomKey(), randomKey(), gainsPerSave);
  limitEndTimes(player);
  receiveGuests(player);
  Json::Value data = home(player);
  data["sesskey"] = file["sesskey"];
  data["sakey"] = file["savekeys"];
  data["last_dttm"] = file[file.isMember("lastplayed") ? "lastplayed" : "lastseen"];
  if (const int64_t keeper = friendWithDelivery(player)) data["reviveinfo"] = list(std::to_string(keeper), "");
  data["invitecnt"] = list(file["invited"], 0);
  for (const char* same : {"friendreward", "buyflag", "orderexpand"}) data[same] = file[same];
  // There is news on the first visit of a day. New players and beginners get none, because they have enough to read.
  constexpr int firstLevelWithNews = 5;
  const std::string lastDay = text(file["lastseen"]).substr(0, day(player.now).size());
  const bool isAnotherDay = !lastDay.empty() && lastDay != day(player.now);
  if (isAnotherDay) addMissingJobRequests(player);
  file["hasNews"] = isAnotherDay && player.level() >= firstLevelWithNews;
  file["lastseen"] = stamp(player.now);
  notePlay(player);
  Json::Value more;
  more["db"] = 1;
  return {.data = data, .sdata = timeOf(player), .more = more};
}

/// [account, nickname, sex, [[part of the body, item]], 2]
Answer create(Player& player, const Json::Value& data) {
  if (player.file.isMember("name")) throw Refusal(Refusal::wrong, "he has a shop already");
  Json::Value worn = list();
  for (const Json::Value& piece : data[3])
    if (smallNumber(piece[1]) > 0) worn.append(piece);
  openShop(player, text(data[1]), smallNumber(data[2]), worn);
  return {};
}

Answer newGuest(Player&, const Json::Value&) {
  // Only digits, because the account is also the guest's member number. It is long enough to be unique.
  return {.data = list("9" + randomText("0123456789", 14))};
}

Answer leave(Player& player, const Json::Value&) {
  player.file["hasLeft"] = true;
  return {};
}

Answer comeBack(Player& player, const Json::Value&) {
  player.file.removeMember("hasLeft");
  return {};
}

/// Returns what home() returns, and the clerks, their work and the licences.
Json::Value wholeShop(Player& owner) {
  Json::Value shop = home(owner);
  shop["clerk"] = clerk::present(owner);
  shop["clerkwork"] = owner.file["work"];
  shop["license"] = owner.owned("licences");
  return shop;
}

/// The file of another player, or null if there is none.
Json::Value fileOf(int64_t member, const Player& asker) {
  const Json::Value file = asker.everybody ? asker.everybody->ofAccount(std::to_string(member)) : Json::Value();
  return file.isMember("name") ? file : Json::Value();
}

/// Returns the shop of another real player, and records the visit in the owner's file.
Json::Value shopOf(int64_t member, const Player& visitor) {
  Json::Value file = fileOf(member, visitor);
  if (file.isNull()) throw Refusal(Refusal::wrong, "nobody has that number");
  Player owner{file, visitor.tables, visitor.now, visitor.photos};
  noteGuest(owner, visitor.member(), visitor.file["name"].asString());
  visitor.everybody->keep(file);
  Json::Value shop = wholeShop(owner);
  shop["user"] = ownerForVisitors(owner.id(), owner.level(), file["shopsize"].asInt());
  shop["gbnew"] = 0;
  return shop;
}

/// [player, member whose shop to show]
Answer visit(Player& player, const Json::Value& data) {
  const int64_t member = number(data[1]);
  if (const Neighbour* neighbour = neighbourOfMember(member)) return {.data = shopOf(*neighbour, player)};
  if (member != player.member()) return {.data = shopOf(member, player)};
  receiveGuests(player);
  return {.data = wholeShop(player)};
}

Answer time(Player& player, const Json::Value&) {
  notePlay(player);
  return {.data = list(stamp(player.now))};
}

/// [player, gold, experience, [["0", "0"]], beauty products, hearts]: Adds what the player has earned since the last
/// save.
Answer saveGains(Player& player, const Json::Value& data) {
  notePlay(player);
  player.earn(Money::gold, number(data[1]));
  player.learn(number(data[2]));
  player.earn(Money::beautyMaterials, number(data[4]));
  player.earn(Money::hearts, number(data[5]));
  Json::Value& keys = player.file["savekeys"];
  keys[1] = randomKey();
  return {.data = list(0, keys[1], gainsPerSave), .sdata = player.allTotals()};
}

/// The player's profile. It ends with the numbers of today's visitors, of friends, of common friends, of friend
/// requests and of guest book entries.
Json::Value cardOf(const Player& player) {
  constexpr int usualAge = 20;
  const Json::Value& file = std::as_const(player.file);
  const int friends = static_cast<int>(file["friends"].size());
  return list(player.id(), std::to_string(player.member()), file["name"], "",
              file["age"].isInt() ? file["age"] : usualAge, file["sex"],
              file["greeting"].isString() ? file["greeting"] : "", player.level(), day(player.now),
              guestsToday(player), friends, friends, file["requests"].size(), file["guestbook"].size());
}

/// [member]
Answer profile(Player& player, const Json::Value& data) {
  const int64_t member = number(data[0]);
  if (member == player.member()) return {.data = cardOf(player)};
  const Neighbour* neighbour = neighbourOfMember(member);
  if (!neighbour) {
    Json::Value file = fileOf(member, player);
    return {.data = file.isNull() ? list() : cardOf({file, player.tables, player.now, player.photos})};
  }
  // A neighbour is a friend of the player and of all the player's other friends.
  constexpr int usualGuests = 2;
  const Json::Value& file = std::as_const(player.file);
  const int friends = static_cast<int>(file["friends"].size());
  const Json::Value& letters = file["letters"][std::to_string(neighbour->user)];
  return {.data = list(neighbour->user, std::to_string(member), neighbour->name, photoOf(member, player),
                       neighbour->age, neighbour->sex, neighbour->greeting, neighbour->level, day(player.now),
                       usualGuests, friends, friends - 1, 0, letters.size())};
}

/// [player, age, sex, greeting, level]
Answer saveProfile(Player& player, const Json::Value& data) {
  const int age = smallNumber(data[1]), sex = smallNumber(data[2]);
  if (age < 0 || age > 99 || sex < 0 || sex > 1) throw Refusal(Refusal::wrong, "nobody is like that");
  player.file["age"] = age;
  player.file["sex"] = sex;
  player.file["greeting"] = text(data[3]);
  return {};
}

/// [player, picture]
Answer savePhoto(Player&, const Json::Value& data) {
  if (text(data[1]).empty()) throw Refusal(Refusal::wrong, "no picture");
  return {.data = list(1)};
}

/// Returns one option for each kind of push message: 1 if the player doesn't want it. New players get all messages.
Answer pushOptions(Player& player, const Json::Value&) {
  const Json::Value& kept = player.file["push"];
  return {.data = kept.isArray() ? kept : list(0, 0, 0, 0)};
}

/// [player, four options]
Answer setPushOptions(Player& player, const Json::Value& data) {
  player.file["push"] = list(data[1], data[2], data[3], data[4]);
  return {};
}

/// [player, reward]: The player has opened the link of a notice that has a reward. Each reward is given once.
Answer promotion(Player& player, const Json::Value& data) {
  const std::string which = text(data[1]);
  const int reward = smallNumber(data[1]);
  if (reward < 1 || !player.tables.find("notice", "reward_type", reward))
    throw Refusal(Refusal::wrong, "no notice pays that");
  if (!player.file["promotions"].isMember(which)) player.earn(Money::gold, 1000);
  player.file["promotions"][which] = true;
  return {.sdata = player.totals({"gold", "cash"})};
}

}  // namespace

Modes accountModes() {
  return {
      {"init", enter},
      {"addaccount", create},
      {"getguestid", newGuest},
      {"exitgame", leave},
      {"rejoingame", comeBack},
      {"finit", visit},
      {"rdate", time},
      {"saveactivity", saveGains},
      {"getuserprofile", profile},
      {"saveuserprofile", saveProfile},
      {"saveuserphoto", savePhoto},
      {"getpushoption", pushOptions},
      {"setpushoption", setPushOptions},
      {"savepushtoken", fine},
      {"pushclerkwork", fine},
      {"givecafejoin", fine},
      {"crosscash", promotion},
  };
}
