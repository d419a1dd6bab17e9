#include <algorithm>
#include <array>
#include <map>

#include "sandbox/game/Collections.h"
#include "sandbox/game/Messages.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

const Neighbour& userOf(const Json::Value& user) {
  if (const Neighbour* neighbour = neighbourOfUser(smallNumber(user))) return *neighbour;
  throw Refusal(Refusal::wrong, "nobody has that number");
}

/// Returns the friend's entry in the player's file. Refuses the request if the two aren't friends.
Json::Value& friendOf(Player& player, const Neighbour& neighbour) {
  Json::Value& friends = player.file["friends"];
  const std::string member = std::to_string(neighbour.member);
  if (!friends.isMember(member)) throw Refusal(Refusal::wrong, "they are no friends");
  return friends[member];
}

std::string timeOf(const Json::Value& value) { return value.isString() ? value.asString() : "0"; }

Answer friends(Player& player, const Json::Value&) {
  const Json::Value& known = player.file["friends"];
  constexpr int atATime = 4;
  Json::Value rows = list(), recommended = list();
  const auto isStranger = [](const Neighbour& neighbour) {
    return neighbour.met == Neighbour::isRecommended || neighbour.met == Neighbour::isLater;
  };
  for (const Neighbour& neighbour : neighbours()) {
    const std::string member = std::to_string(neighbour.member);
    if (known.isMember(member)) {
      const Json::Value& one = known[member];
      rows.append(list(member, neighbour.user, neighbour.level, one["friendship"].asInt(), 0, timeOf(one["visited"]),
                       0, one["isFavourite"].asInt(), timeOf(one["cared"]), photoOf(neighbour.member, player),
                       neighbour.name, neighbour.level * 100, 0, neighbour.cameFromOtherGame ? 1 : 0,
                       neighbour.daysAway));
    } else if (isStranger(neighbour) && recommended.size() < atATime) {
      recommended.append(
          list(member, neighbour.user, neighbour.level, photoOf(neighbour.member, player), neighbour.name));
    }
  }
  Json::Value data;
  data["friends"] = rows;
  data["pirko"] = messages::tooRecent(player);
  data["recommand"] = recommended;
  return {.data = data};
}

Json::Value shortRow(const Neighbour& neighbour, const Player& player) {
  return list(std::to_string(neighbour.member), neighbour.user, neighbour.name, photoOf(neighbour.member, player),
              neighbour.level);
}

Answer requests(Player& player, const Json::Value&) {
  Json::Value rows = list();
  for (const Json::Value& member : player.file["requests"])
    if (const Neighbour* neighbour = neighbourOfMember(number(member))) rows.append(shortRow(*neighbour, player));
  return {.data = rows};
}

/// [player, member]
Answer addFriend(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = neighbourOfMember(number(data[1]));
  if (!neighbour) throw Refusal(Refusal::wrong, "nobody has that number");
  const std::string member = std::to_string(neighbour->member), today = day(player.now);
  if (player.file["friendsDeleted"][member] == today) throw Refusal(Refusal::deletedToday, "he was deleted today");
  if (player.file["friends"].isMember(member)) throw Refusal(Refusal::wrong, "they are friends already");
  player.file["friends"][member]["since"] = today;
  removeWhere(player.file["requests"], [&](const Json::Value& other) { return other == member; });
  return {.data = shortRow(*neighbour, player)};
}

/// [player, user]
Answer deleteFriend(Player& player, const Json::Value& data) {
  const Neighbour& neighbour = userOf(data[1]);
  friendOf(player, neighbour);
  const std::string member = std::to_string(neighbour.member);
  player.file["friends"].removeMember(member);
  player.file["friendsDeleted"][member] = day(player.now);
  return {};
}

Answer addFavourite(Player& player, const Json::Value& data) {
  friendOf(player, userOf(data[1]))["isFavourite"] = 1;
  return {};
}

Answer removeFavourite(Player& player, const Json::Value& data) {
  friendOf(player, userOf(data[1]))["isFavourite"] = 0;
  return {};
}

/// [player, part of a nickname]
Answer find(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  for (const Neighbour& neighbour : neighbours())
    if (std::string_view(neighbour.name).find(text(data[1])) != std::string_view::npos)
      rows.append(list(std::to_string(neighbour.member), photoOf(neighbour.member, player), neighbour.level,
                       neighbour.sex, neighbour.name));
  return {.data = rows};
}

/// [player, user]: The first visit of each day brings hearts, and things for the collections.
Answer visited(Player& player, const Json::Value& data) {
  Json::Value& one = friendOf(player, userOf(data[1]));
  const std::string last = timeOf(one["visited"]), now = stamp(player.now);
  const bool isFirst = !last.starts_with(day(player.now));
  const int hearts = isFirst ? 3 : 0, found = isFirst ? 20 : 0;
  player.earn(Money::hearts, hearts);
  findThings(player, found);
  one["visited"] = now;
  return {.data = list(0, 0, 0, 0, hearts, now, isFirst ? friendsCollection : 0, found)};
}

/// [player, user]: The player has cleaned a friend's whole shop. Once a day, this brings friendship and things for
/// the collections.
Answer cleaned(Player& player, const Json::Value& data) {
  Json::Value& one = friendOf(player, userOf(data[1]));
  constexpr int found = 10;
  const int gained = one["cleaned"] == day(player.now) ? 0 : 5;
  if (gained) findThings(player, found);
  one["cleaned"] = day(player.now);
  one["friendship"] = one["friendship"].asInt() + gained;
  return {.data = list(gained, 0, stamp(player.now))};
}

/// Returns the ranking of the player and all neighbours.
Answer ranking(Player& player, const Json::Value&) {
  struct Place {
    int64_t member;
    std::string name;
    int level, sex;
  };
  std::multimap<int64_t, Place, std::greater<>> places;
  constexpr int64_t aLevel = 1'000'000;
  for (const Neighbour& other : neighbours())
    places.emplace(other.level * aLevel, Place{other.member, other.name, other.level, other.sex});
  const int64_t own = player.level() * aLevel + player.file["exp"].asInt64();
  places.emplace(own,
                 Place{player.member(), player.file["name"].asString(), player.level(), player.file["sex"].asInt()});
  Json::Value data;
  data["total"] = list();
  for (const auto& [experience, who] : places) {
    const std::string rank = std::to_string(data["total"].size() + 1);
    data["total"].append(list(rank, std::to_string(experience), std::to_string(who.member), who.name,
                              std::to_string(who.level), std::to_string(who.sex), photoOf(who.member, player)));
    if (who.member == player.member()) data["myrank"] = list(rank, experience);
  }
  return {.data = data};
}

/// [player, member]: The player has invited somebody to the game and gets beauty products for it.
Answer invited(Player& player, const Json::Value& data) {
  constexpr int beautyMaterials = 3, amount = 2;
  messages::toNewcomer(player, data[1]);
  player.file["invited"] = player.file["invited"].asInt() + 1;
  player.earn(Money::beautyMaterials, amount);
  return {.data = list(beautyMaterials, 0, amount)};
}

/// [player, step]: Gives the reward for a number of friends (steps 1 to 3) or of invitations (steps 4 to 9).
Answer rewardFriends(Player& player, const Json::Value& data) {
  static constexpr std::array goals{20, 40, 60, 5, 10, 15, 20, 30, 40};
  constexpr int friendSteps = 3;
  const int step = smallNumber(data[1]);
  Json::Value& taken = player.file["friendreward"];
  if (step < 1 || step > std::ssize(goals) || std::ranges::count(taken, Json::Value(step)))
    throw Refusal(Refusal::wrong, "that step is worth nothing");
  // The guide doesn't count, because every player has this friend from the beginning.
  const int reached =
      step <= friendSteps ? static_cast<int>(player.file["friends"].size()) - 1 : player.file["invited"].asInt();
  if (reached < goals[step - 1]) throw Refusal(Refusal::wrong, "there are too few of them yet");
  taken.append(step);
  player.earn(Money::cash, step);
  return {.data = list(step, step), .sdata = player.totals({"cash"})};
}

/// [player, nickname]: The player says who recommended the game. This is possible once.
Answer recommend(Player& player, const Json::Value& data) {
  const std::string name = text(data[1]);
  const bool isKnown =
      std::ranges::any_of(neighbours(), [&](const Neighbour& neighbour) { return neighbour.name == name; });
  if (!isKnown || player.file.isMember("ledBy")) throw Refusal(Refusal::wrong, "nobody to thank");
  player.file["ledBy"] = name;
  player.earn(Money::cash, 5);
  return {.data = list(5)};
}

/// Returns who has come to the game because of the player and hasn't been rewarded yet. Here this is always the same
/// neighbour.
Answer recommendedBy(Player& player, const Json::Value&) {
  const Neighbour& newcomer = neighbours().back();
  if (player.file["hasBeenThanked"].asBool()) return {.data = list()};
  return {.data = list(list(1, std::to_string(newcomer.member), newcomer.name, 1))};
}

/// [player, reward]: Gives the reward for a person whom recommendedBy() has returned.
Answer rewardRecommendation(Player& player, const Json::Value& data) {
  Json::Value& hasBeenThanked = player.file["hasBeenThanked"];
  if (number(data[1]) != 1 || hasBeenThanked.asBool()) throw Refusal(Refusal::wrong, "there is no such reward");
  hasBeenThanked = true;
  player.earn(Money::cash, 10);
  return {.data = list(10)};
}

}  // namespace

Modes friendModes() {
  return {
      {"friends", friends},
      {"getaddedfriends", requests},
      {"addfriend", addFriend},
      {"delfriend", deleteFriend},
      {"setfavoritefriend", addFavourite},
      {"delfavoritefriend", removeFavourite},
      {"findnickname", find},
      {"fvisit", visited},
      {"fallclean", cleaned},
      {"getranking", ranking},
      {"setinvitefriend", invited},
      {"setfriendreward", rewardFriends},
      {"recmddo", recommend},
      {"recmdlist", recommendedBy},
      {"recmdreward", rewardRecommendation},
  };
}
