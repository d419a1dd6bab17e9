#include <algorithm>
#include <array>
#include <map>

#include "sandbox/game/Collections.h"
#include "sandbox/game/Messages.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [player, member] above a function shows the list that the game sends with the request. An element
// without a use is shown as "-".
namespace {

/// Neighbours are simulated players. Refuses the request if none of them has this user id.
const Neighbour& neighbourWithUserId(const Json::Value& user) {
  if (const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(user))) return *neighbour;
  throw Refusal(Refusal::invalid, "no player has this number");
}

/// Returns the friend's entry in the player's file. Refuses the request if the two aren't friends.
Json::Value& findFriendEntry(Player& player, const Neighbour& neighbour) {
  Json::Value& friends = player.file["friends"];
  const std::string member = std::to_string(neighbour.memberNumber);
  if (!friends.isMember(member)) throw Refusal(Refusal::invalid, "the two aren't friends");
  return friends[member];
}

/// For a time that isn't known yet, the game expects "0".
std::string timeStampOrZero(const Json::Value& value) { return value.isString() ? value.asString() : "0"; }

/// Returns three lists: the player's friends, the people to whom the player can't write again yet, and some people
/// whom the game recommends as friends.
ReplyContent listFriends(Player& player, const Json::Value&) {
  const Json::Value& ownFriends = player.file["friends"];
  constexpr int maxRecommended = 4;
  Json::Value rows = list(), recommended = list();
  const auto canBeRecommended = [](const Neighbour& neighbour) {
    return neighbour.firstContact == Neighbour::recommended ||
           neighbour.firstContact == Neighbour::recommendedOrFriend;
  };
  for (const Neighbour& neighbour : neighbours()) {
    const std::string member = std::to_string(neighbour.memberNumber);
    if (ownFriends.isMember(member)) {
      const Json::Value& entry = ownFriends[member];
      // [member, user id, level, friendship points, -, last visit, finished part-time jobs, is favourite, last looked
      // after, photo, name, experience, 1 if the friend refuses messages, is from another game, days away]
      rows.append(list(member, neighbour.userId, neighbour.level, entry["friendship"].asInt(), 0,
                       timeStampOrZero(entry["visited"]), 0, entry["isFavourite"].asInt(),
                       timeStampOrZero(entry["cared"]), photoAddressOf(neighbour.memberNumber, player),
                       neighbour.name, neighbour.level * 100, 0, neighbour.cameFromOtherGame ? 1 : 0,
                       neighbour.daysAway));
    } else if (canBeRecommended(neighbour) && recommended.size() < maxRecommended) {
      recommended.append(list(member, neighbour.userId, neighbour.level,
                              photoAddressOf(neighbour.memberNumber, player), neighbour.name));
    }
  }
  Json::Value data;
  data["friends"] = rows;
  data["pirko"] = messages::blockedRecipients(player);
  data["recommand"] = recommended;
  return {.data = data};
}

/// Returns a row [member, user id, name, photo, level].
Json::Value shortFriendRow(const Neighbour& neighbour, const Player& player) {
  return list(std::to_string(neighbour.memberNumber), neighbour.userId, neighbour.name,
              photoAddressOf(neighbour.memberNumber, player), neighbour.level);
}

/// Returns the people who want to become the player's friends.
ReplyContent listFriendRequests(Player& player, const Json::Value&) {
  Json::Value rows = list();
  for (const Json::Value& member : player.file["requests"])
    if (const Neighbour* neighbour = findNeighbourByMember(toNumber(member)))
      rows.append(shortFriendRow(*neighbour, player));
  return {.data = rows};
}

/// [player, member]: Makes this neighbour a friend of the player.
ReplyContent addFriend(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = findNeighbourByMember(toNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::invalid, "no player has this number");
  const std::string member = std::to_string(neighbour->memberNumber), today = dayStamp(player.now);
  if (player.file["friendsDeleted"][member] == today)
    throw Refusal(Refusal::friendDeletedToday, "this friend was deleted today");
  if (player.file["friends"].isMember(member)) throw Refusal(Refusal::invalid, "they are friends already");
  player.file["friends"][member]["since"] = today;
  removeWhere(player.file["requests"], [&](const Json::Value& other) { return other == member; });
  return {.data = shortFriendRow(*neighbour, player)};
}

/// [player, friend]: Ends a friendship.
ReplyContent deleteFriend(Player& player, const Json::Value& data) {
  const Neighbour& neighbour = neighbourWithUserId(data[1]);
  findFriendEntry(player, neighbour);
  const std::string member = std::to_string(neighbour.memberNumber);
  player.file["friends"].removeMember(member);
  player.file["friendsDeleted"][member] = dayStamp(player.now);
  return {};
}

/// [player, friend]: Marks a friend as a favourite.
ReplyContent addFavourite(Player& player, const Json::Value& data) {
  findFriendEntry(player, neighbourWithUserId(data[1]))["isFavourite"] = 1;
  return {};
}

/// [player, friend]: The friend is no longer a favourite.
ReplyContent removeFavourite(Player& player, const Json::Value& data) {
  findFriendEntry(player, neighbourWithUserId(data[1]))["isFavourite"] = 0;
  return {};
}

/// [player, part of a nickname]: Returns the neighbours whose nicknames contain this text.
ReplyContent findByNickname(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  for (const Neighbour& neighbour : neighbours())
    if (std::string_view(neighbour.name).find(toText(data[1])) != std::string_view::npos)
      rows.append(list(std::to_string(neighbour.memberNumber), photoAddressOf(neighbour.memberNumber, player),
                       neighbour.level, neighbour.sex, neighbour.name));
  return {.data = rows};
}

/// [player, friend]: The player visits a friend's shop. The first visit of each day brings hearts, and things for
/// the collection events.
ReplyContent visitFriend(Player& player, const Json::Value& data) {
  Json::Value& entry = findFriendEntry(player, neighbourWithUserId(data[1]));
  const std::string lastVisit = timeStampOrZero(entry["visited"]), now = timeStamp(player.now);
  const bool isFirstToday = !lastVisit.starts_with(dayStamp(player.now));
  const int hearts = isFirstToday ? 3 : 0, foundThings = isFirstToday ? 20 : 0;
  player.earn(Money::hearts, hearts);
  addCollectionThings(player, foundThings);
  entry["visited"] = now;
  // [-, -, -, -, hearts, time of the visit, collection, number of things]
  return {.data = list(0, 0, 0, 0, hearts, now, isFirstToday ? friendsCollection : 0, foundThings)};
}

/// [player, friend]: The player has cleaned a friend's whole shop. Once a day, this brings friendship points, and
/// things for the collection events.
ReplyContent recordCleaning(Player& player, const Json::Value& data) {
  Json::Value& entry = findFriendEntry(player, neighbourWithUserId(data[1]));
  constexpr int foundThings = 10;
  const int gainedFriendship = entry["cleaned"] == dayStamp(player.now) ? 0 : 5;
  if (gainedFriendship) addCollectionThings(player, foundThings);
  entry["cleaned"] = dayStamp(player.now);
  entry["friendship"] = entry["friendship"].asInt() + gainedFriendship;
  // [gained friendship, -, time of the visit]
  return {.data = list(gainedFriendship, 0, timeStamp(player.now))};
}

/// Returns the ranking of the player and all neighbours.
ReplyContent getRanking(Player& player, const Json::Value&) {
  struct RankedPlayer {
    int64_t member;
    std::string name;
    int level, sex;
  };
  std::multimap<int64_t, RankedPlayer, std::greater<>> ranking;
  constexpr int64_t pointsPerLevel = 1'000'000;
  for (const Neighbour& other : neighbours())
    ranking.emplace(other.level * pointsPerLevel,
                    RankedPlayer{other.memberNumber, other.name, other.level, other.sex});
  const int64_t ownPoints = player.level() * pointsPerLevel + player.file["exp"].asInt64();
  ranking.emplace(ownPoints, RankedPlayer{player.memberNumber(), player.file["name"].asString(), player.level(),
                                          player.file["sex"].asInt()});
  Json::Value data;
  data["total"] = list();
  for (const auto& [points, person] : ranking) {
    const std::string rank = std::to_string(data["total"].size() + 1);
    data["total"].append(list(rank, std::to_string(points), std::to_string(person.member), person.name,
                              std::to_string(person.level), std::to_string(person.sex),
                              photoAddressOf(person.member, player)));
    if (person.member == player.memberNumber()) data["myrank"] = list(rank, points);
  }
  return {.data = data};
}

/// [player, member]: The player has invited somebody to the game and gets beauty products for it.
ReplyContent recordInvitation(Player& player, const Json::Value& data) {
  constexpr int beautyProductsKind = 3, productCount = 2;
  messages::recordMessageToNonPlayer(player, data[1]);  // refuses a second invitation within 31 days
  player.file["invited"] = player.file["invited"].asInt() + 1;
  player.earn(Money::beautyProducts, productCount);
  return {.data = list(beautyProductsKind, 0, productCount)};  // [kind of reward, -, amount]
}

/// [player, step]: Gives the reward for enough friends (steps 1 to 3) or for enough invitations (steps 4 to 9).
ReplyContent rewardFriendStep(Player& player, const Json::Value& data) {
  // How many friends or invitations each step needs
  static constexpr std::array goals{20, 40, 60, 5, 10, 15, 20, 30, 40};
  constexpr int friendSteps = 3;
  const int step = toSmallNumber(data[1]);
  Json::Value& rewardedSteps = player.file["friendreward"];
  if (step < 1 || step > std::ssize(goals) || std::ranges::count(rewardedSteps, Json::Value(step)))
    throw Refusal(Refusal::invalid, "there is no reward for this step, or it was given already");
  // The game's guide doesn't count, because the guide is a friend of every player from the beginning.
  const int reachedCount =
      step <= friendSteps ? static_cast<int>(player.file["friends"].size()) - 1 : player.file["invited"].asInt();
  if (reachedCount < goals[step - 1]) throw Refusal(Refusal::invalid, "the goal isn't reached yet");
  rewardedSteps.append(step);
  // The reward is as much cash as the number of the step.
  player.earn(Money::cash, step);
  return {.data = list(step, step), .sdata = player.totals({"cash"})};
}

/// [player, nickname]: The player says who has recommended the game, and gets cash for it. This is possible once.
ReplyContent recordRecommender(Player& player, const Json::Value& data) {
  const std::string name = toText(data[1]);
  const bool isKnown =
      std::ranges::any_of(neighbours(), [&](const Neighbour& neighbour) { return neighbour.name == name; });
  if (!isKnown || player.file.isMember("ledBy"))
    throw Refusal(Refusal::invalid, "unknown nickname, or somebody was named before");
  player.file["ledBy"] = name;
  constexpr int rewardCash = 5;
  player.earn(Money::cash, rewardCash);
  return {.data = list(int{rewardCash})};
}

/// Returns the people to whom the player has recommended the game and who now play it. The player gets a reward for
/// each, and then the person is left out. On this server it is always the same neighbour.
ReplyContent listRecommendedPlayers(Player& player, const Json::Value&) {
  const Neighbour& newcomer = neighbours().back();
  // "hasBeenThanked" means that the player has got the reward.
  if (player.file["hasBeenThanked"].asBool()) return {.data = list()};
  // [number of the reward, member, name, -]
  return {.data = list(list(1, std::to_string(newcomer.memberNumber), newcomer.name, 1))};
}

/// [player, reward]: Gives the reward for a person whom listRecommendedPlayers() has returned.
ReplyContent rewardRecommendation(Player& player, const Json::Value& data) {
  Json::Value& isRewardGiven = player.file["hasBeenThanked"];
  if (toNumber(data[1]) != 1 || isRewardGiven.asBool()) throw Refusal(Refusal::invalid, "there is no such reward");
  isRewardGiven = true;
  constexpr int rewardCash = 10;
  player.earn(Money::cash, rewardCash);
  return {.data = list(int{rewardCash})};
}

}  // namespace

RequestHandlers friendHandlers() {
  return {
      {"friends", listFriends},
      {"getaddedfriends", listFriendRequests},
      {"addfriend", addFriend},
      {"delfriend", deleteFriend},
      {"setfavoritefriend", addFavourite},
      {"delfavoritefriend", removeFavourite},
      {"findnickname", findByNickname},
      {"fvisit", visitFriend},
      {"fallclean", recordCleaning},
      {"getranking", getRanking},
      {"setinvitefriend", recordInvitation},
      {"setfriendreward", rewardFriendStep},
      {"recmddo", recordRecommender},
      {"recmdlist", listRecommendedPlayers},
      {"recmdreward", rewardRecommendation},
  };
}
