#include <algorithm>
#include <random>
#include <utility>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Jobs.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Visitors.h"
#include "sandbox/game/createShop.h"
#include "sandbox/game/jsonValues.h"
#include "sandbox/game/limitEndTimes.h"

// A comment such as [player, member] above a function shows the list that the game sends with the request. An element
// without a use is shown as "-".
namespace {

/// How many gains (of gold, experience and so on) the game collects before it saves them together. It saves them
/// earlier if the player opens a screen where something can be spent.
constexpr int gainsPerSave = 10;

std::string randomText(const char* letters, size_t length) {
  static std::random_device randomDevice;
  const std::string_view characters = letters;
  std::string text;
  while (text.size() < length) text += characters[randomDevice() % characters.size()];
  return text;
}

std::string randomKey() { return randomText("0123456789abcdef", 32); }

/// The part of a reply that describes a player's shop: its furniture, the owner's money and so on, and some counts.
Json::Value basicShopData(const Player& player) {
  const Json::Value& file = player.file;
  // Everybody who has a shop has played before.
  constexpr int hasPlayedBefore = 1;
  Json::Value data = shopForReply(file, player.now);
  // [user id, gold, cash, level, experience, size of the shop, -, has played before, -, popularity, beauty products,
  // -, -, hearts]; the game doesn't use the elements with a -
  data["user"] = list(player.id(), file["gold"], file["cash"], file["level"], file["exp"], file["shopsize"], 0,
                      hasPlayedBefore, 0, file["popularity"], file["bmitem_qty"], 0, 0, file["heart"]);
  data["gbnew"] = file["gbnew"];  // 1 if the guest book has new entries
  data["todaycnt"] = std::to_string(countVisitorsToday(player));
  return data;
}

void recordLastPlayed(Player& player) { player.file["lastplayed"] = timeStamp(player.now); }

/// Returns the friend who has saved the player's deliveries, or 0 if nobody has. The friend is given by the member
/// number, which identifies people in the messenger. Beauty products are sent back if the player doesn't collect them
/// in time. At low levels, a friend prevents that. At higher levels this is no longer needed: players can order
/// products that aren't sent back before the next morning.
int64_t findFriendWhoSavedDelivery(const Player& player) {
  constexpr int lastLevelWithHelp = 10;
  const Json::Value& file = std::as_const(player.file);
  const bool isHelpNeeded = std::ranges::any_of(
      file["fitem"], [&](const Json::Value& piece) { return isTooLateToCollect(piece, player.tables, player.now); });
  if (!isHelpNeeded || player.level() > lastLevelWithHelp) return 0;
  const auto possibleHelpers = neighbours().subspan(1);  // without the first neighbour, who is the game's guide
  const auto helper = std::ranges::find_if(possibleHelpers, [&](const Neighbour& other) {
    return file["friends"].isMember(std::to_string(other.memberNumber));
  });
  return helper == possibleHelpers.end() ? 0 : helper->memberNumber;
}

/// Begins a session and returns the player's shop.
ReplyContent enterGame(Player& player, const Json::Value&) {
  Json::Value& file = player.file;
  if (!file.isMember("name")) throw Refusal(Refusal::noShop, "the player has no shop yet");
  if (file["hasLeft"].asBool()) throw Refusal(Refusal::hasLeftGame, "the player has left the game");
  // The new key ends the player's session on any other device.
  file["sesskey"] = randomKey();
  // [cipher key, initial vector of the cipher, gains per save]. With the key and the vector, the game encrypts the
  // gains that it stores on the device until they are saved. The next session needs the same two to read them.
  if (!file.isMember("savekeys")) file["savekeys"] = list(randomKey(), randomKey(), gainsPerSave);
  limitEndTimes(player);  // corrects times that a wrong clock has made
  addNewVisits(player);
  Json::Value data = basicShopData(player);
  data["sesskey"] = file["sesskey"];
  data["sakey"] = file["savekeys"];
  // In the player's file, "lastplayed" is when the player was last active, and "lastseen" when the player last
  // entered the game. New players only have "lastseen": the time when their shop was created.
  data["last_dttm"] = file[file.isMember("lastplayed") ? "lastplayed" : "lastseen"];
  if (const int64_t helper = findFriendWhoSavedDelivery(player))
    data["reviveinfo"] = list(std::to_string(helper), "");
  data["invitecnt"] = list(file["invited"], 0);
  // "friendreward" lists the rewards that the player already has for many friends or invitations. "buyflag" says
  // whether the player has ever paid with real money, and "orderexpand" how many additional job requests the player
  // has bought.
  for (const char* key : {"friendreward", "buyflag", "orderexpand"}) data[key] = file[key];
  // There is news on the first visit of a day. New players and beginners get none, because they have enough to read.
  constexpr int firstLevelWithNews = 5;
  const std::string lastDay = toText(file["lastseen"]).substr(0, dayStamp(player.now).size());
  const bool isAnotherDay = !lastDay.empty() && lastDay != dayStamp(player.now);
  if (isAnotherDay) addMissingJobRequests(player);
  file["hasNews"] = isAnotherDay && player.level() >= firstLevelWithNews;
  file["lastseen"] = timeStamp(player.now);
  recordLastPlayed(player);
  Json::Value extraMembers;
  extraMembers["db"] = databaseNumber;
  return {.data = data, .sdata = createTimeData(player), .extraMembers = extraMembers};
}

/// [account, nickname, sex, [[part of the body, item]], -]: Creates the shop of a new player, who has chosen the
/// nickname and the clothes.
ReplyContent createAccount(Player& player, const Json::Value& data) {
  if (player.file.isMember("name")) throw Refusal(Refusal::invalid, "the player has a shop already");
  Json::Value clothes = list();
  for (const Json::Value& piece : data[3])
    if (toSmallNumber(piece[1]) > 0) clothes.append(piece);
  createShop(player, toText(data[1]), toSmallNumber(data[2]), clothes);
  return {};
}

/// Returns a new account for a guest: somebody who plays without the messenger.
ReplyContent createGuestAccount(Player&, const Json::Value&) {
  // The account consists of digits, because it is also the guest's member number. It is long enough to be unique.
  return {.data = list("9" + randomText("0123456789", 14))};
}

/// Closes the player's account. The shop is kept, because the player can open the account again.
ReplyContent leaveGame(Player& player, const Json::Value&) {
  player.file["hasLeft"] = true;
  return {};
}

ReplyContent rejoinGame(Player& player, const Json::Value&) {
  player.file.removeMember("hasLeft");
  return {};
}

Json::Value fullShopData(Player& owner) {
  Json::Value shop = basicShopData(owner);
  shop["clerk"] = clerk::updateClerks(owner);
  shop["clerkwork"] = owner.file["work"];
  shop["license"] = owner.listOwned("licences");
  return shop;
}

/// The file of the player with this member number, or null if there is none.
Json::Value fileOfMember(int64_t member, const Player& asker) {
  const Json::Value file = asker.allPlayers ? asker.allPlayers->fileOfAccount(std::to_string(member)) : Json::Value();
  return file.isMember("name") ? file : Json::Value();
}

/// Returns the shop of another real player (neighbours are simulated), and records the visit in the owner's file.
Json::Value visitRealPlayer(int64_t member, const Player& visitor) {
  Json::Value file = fileOfMember(member, visitor);
  if (file.isNull()) throw Refusal(Refusal::invalid, "no player has this number");
  Player owner{file, visitor.tables, visitor.now, visitor.photoAddress};
  addPlayerVisit(owner, visitor.memberNumber(), visitor.file["name"].asString());
  visitor.allPlayers->save(file);
  Json::Value shop = fullShopData(owner);
  // The visitor doesn't see the owner's money, nor whether the guest book has new entries.
  shop["user"] = ownerForVisitors(owner.id(), owner.level(), file["shopsize"].asInt());
  shop["gbnew"] = 0;
  return shop;
}

/// [player, member]: Returns the shop of this member: the player's own, a neighbour's or another player's.
ReplyContent visitShop(Player& player, const Json::Value& data) {
  const int64_t member = toNumber(data[1]);
  if (const Neighbour* neighbour = findNeighbourByMember(member))
    return {.data = createNeighbourShop(*neighbour, player)};
  if (member != player.memberNumber()) return {.data = visitRealPlayer(member, player)};
  addNewVisits(player);
  return {.data = fullShopData(player)};
}

/// Returns the server's time, which the game uses instead of the device's clock.
ReplyContent getTime(Player& player, const Json::Value&) {
  recordLastPlayed(player);
  return {.data = list(timeStamp(player.now))};
}

/// [player, gold, experience, -, beauty products, hearts]: Adds what the player has earned since the last save.
/// Returns a new vector for the game's cipher (see enterGame()).
ReplyContent saveGains(Player& player, const Json::Value& data) {
  recordLastPlayed(player);
  player.earn(Money::gold, toNumber(data[1]));
  player.addExperience(toNumber(data[2]));
  player.earn(Money::beautyProducts, toNumber(data[4]));
  player.earn(Money::hearts, toNumber(data[5]));
  Json::Value& keys = player.file["savekeys"];
  keys[1] = randomKey();  // the cipher's vector
  return {.data = list(0, keys[1], gainsPerSave), .sdata = player.allTotals()};
}

/// Returns the profile [user id, member, name, photo, age, sex, greeting, level, today, visitors today, friends,
/// common friends, friend requests, guest book entries]. The last five are counts.
Json::Value profileOf(const Player& player) {
  constexpr int defaultAge = 20;
  const Json::Value& file = std::as_const(player.file);
  const int friendCount = static_cast<int>(file["friends"].size());
  return list(player.id(), std::to_string(player.memberNumber()), file["name"], "",
              file["age"].isInt() ? file["age"] : defaultAge, file["sex"],
              file["greeting"].isString() ? file["greeting"] : "", player.level(), dayStamp(player.now),
              countVisitorsToday(player), friendCount, friendCount, file["requests"].size(),
              file["guestbook"].size());
}

/// [member]: Returns the profile of the player, a neighbour or another player.
ReplyContent getProfile(Player& player, const Json::Value& data) {
  const int64_t member = toNumber(data[0]);
  if (member == player.memberNumber()) return {.data = profileOf(player)};
  const Neighbour* neighbour = findNeighbourByMember(member);
  if (!neighbour) {
    Json::Value file = fileOfMember(member, player);
    return {.data = file.isNull() ? list() : profileOf({file, player.tables, player.now, player.photoAddress})};
  }
  // All the player's friends count as the neighbour's friends, too.
  constexpr int usualVisitors = 2;  // per day
  const Json::Value& file = std::as_const(player.file);
  const int friendCount = static_cast<int>(file["friends"].size());
  const Json::Value& guestBook = file["letters"][std::to_string(neighbour->userId)];
  // The elements are those of profileOf().
  return {.data = list(neighbour->userId, std::to_string(member), neighbour->name, photoAddressOf(member, player),
                       neighbour->age, neighbour->sex, neighbour->greeting, neighbour->level, dayStamp(player.now),
                       usualVisitors, friendCount, friendCount - 1, 0, guestBook.size())};
}

/// [player, age, sex, greeting, level]: Changes the player's profile.
ReplyContent saveProfile(Player& player, const Json::Value& data) {
  const int age = toSmallNumber(data[1]), sex = toSmallNumber(data[2]);
  if (age < 0 || age > 99 || sex < 0 || sex > 1) throw Refusal(Refusal::invalid, "invalid age or sex");
  player.file["age"] = age;
  player.file["sex"] = sex;
  player.file["greeting"] = toText(data[3]);
  return {};
}

/// [player, picture]: Accepts a photo for the player's profile. This server doesn't keep it.
ReplyContent savePhoto(Player&, const Json::Value& data) {
  if (toText(data[1]).empty()) throw Refusal(Refusal::invalid, "no picture");
  return {.data = list(1)};
}

/// Returns four numbers, one for each kind of message that the phone shows while the game is closed: 0 if the player
/// wants these messages, 1 if not. New players get all messages.
ReplyContent getPushOptions(Player& player, const Json::Value&) {
  const Json::Value& options = player.file["push"];
  return {.data = options.isArray() ? options : list(0, 0, 0, 0)};
}

/// [player, four numbers]: Changes what getPushOptions() returns.
ReplyContent setPushOptions(Player& player, const Json::Value& data) {
  player.file["push"] = list(data[1], data[2], data[3], data[4]);
  return {};
}

/// [player, reward]: Gives the reward for opening the link of a notice. Each reward has a number and is given once.
ReplyContent rewardOpenedNotice(Player& player, const Json::Value& data) {
  const std::string rewardKey = toText(data[1]);
  const int rewardNumber = toSmallNumber(data[1]);
  if (rewardNumber < 1 || !player.tables.find("notice", "reward_type", rewardNumber))
    throw Refusal(Refusal::invalid, "no notice has this reward");
  constexpr int rewardGold = 1000;
  if (!player.file["promotions"].isMember(rewardKey)) player.earn(Money::gold, rewardGold);
  player.file["promotions"][rewardKey] = true;
  return {.sdata = player.totals({"gold", "cash"})};
}

}  // namespace

RequestHandlers accountHandlers() {
  return {
      {"init", enterGame},
      {"addaccount", createAccount},
      {"getguestid", createGuestAccount},
      {"exitgame", leaveGame},
      {"rejoingame", rejoinGame},
      {"finit", visitShop},
      {"rdate", getTime},
      {"saveactivity", saveGains},
      {"getuserprofile", getProfile},
      {"saveuserprofile", saveProfile},
      {"saveuserphoto", savePhoto},
      {"getpushoption", getPushOptions},
      {"setpushoption", setPushOptions},
      {"savepushtoken", doNothing},
      {"pushclerkwork", doNothing},
      {"givecafejoin", doNothing},
      {"crosscash", rewardOpenedNotice},
  };
}
