#include <algorithm>

#include "sandbox/game/Collections.h"
#include "sandbox/game/Messages.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/Season.h"

// A comment such as [player, collection] above a function shows the list that the game sends with the request.
namespace {

ReplyContent listCollected(Player& player, const Json::Value&) { return {.data = player.listOwned("collected")}; }

/// [player, friend, Method, collection, promised number]: The player asks a friend in the messenger for things of a
/// collection, or buys some for cash.
ReplyContent askForOrBuyThings(Player& player, const Json::Value& data) {
  enum Method { asksNonPlayer = 1, asksPlayer, buysThings, asksAbsentFriend };
  const int method = toSmallNumber(data[2]);
  if (method < asksNonPlayer || method > asksAbsentFriend)
    throw Refusal(Refusal::invalid, "unknown way to get things for a collection");
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[3]));
  const std::vector<int> amounts = collection.numbers("rewardcount");
  // The positions of the four amounts in the column "rewardcount". Cash brings as many things as a friend who has
  // been away for long.
  enum Amount { forPlayer = 0, forAbsentFriend = 1, forLongAbsentFriendOrCash = 2, forNonPlayer = 3 };
  // Only the game knows how long an absent friend has been away. So it sends the number of things that it has
  // promised to the player.
  const size_t index = method == asksNonPlayer ? forNonPlayer
                       : method == asksPlayer  ? forPlayer
                       : method == asksAbsentFriend && toSmallNumber(data[4]) != amounts.at(forLongAbsentFriendOrCash)
                           ? forAbsentFriend
                           : forLongAbsentFriendOrCash;
  // The request is refused if the player has written to this friend too recently.
  if (method == buysThings) player.pay({Money::cash, 1});
  else if (method == asksNonPlayer) messages::recordMessageToNonPlayer(player, data[1]);
  else messages::recordMessageToPlayer(player, data[1]);
  const int collectionNumber = collection.number("num");
  player.addOwned("collected", collectionNumber, amounts.at(index));
  return {.data = list(collectionNumber, player.countOwned("collected", collectionNumber)),
          .sdata = createTimeData(player)};
}

/// The price of a piece of furniture in a collection. `priceColumn` is the column: "rewardvalue" for the price in
/// collected things, "cash" for the price in cash.
int priceOf(const TableRow& collection, int furniture, const char* priceColumn) {
  const std::vector<int> rewards = collection.numbers("reward"), prices = collection.numbers(priceColumn);
  const auto index = static_cast<size_t>(std::ranges::find(rewards, furniture) - rewards.begin());
  if (index >= prices.size()) throw Refusal(Refusal::invalid, "this furniture isn't in the collection");
  return prices[index];
}

/// [player, collection, furniture, price]: Gives the player furniture in exchange for collected things.
ReplyContent exchangeThings(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[1]));
  const int collectionNumber = collection.number("num"), furnitureNumber = toSmallNumber(data[2]);
  player.addOwned("collected", collectionNumber, -priceOf(collection, furnitureNumber, "rewardvalue"));
  player.addOwned("furniture", furnitureNumber);
  return {.data = list(collectionNumber, player.countOwned("collected", collectionNumber))};
}

/// [player, collection, furniture]: Sells the player furniture of a collection for cash. No collected things are
/// needed.
ReplyContent buyFurniture(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[1]));
  const int furnitureNumber = toSmallNumber(data[2]);
  player.pay({Money::cash, priceOf(collection, furnitureNumber, "cash")});
  player.addOwned("furniture", furnitureNumber);
  return {.data = list(collection.number("num"), player.balance(Money::cash))};
}

/// Returns [1 if the player can't post in the messenger any more today, number of posts]. This server doesn't count
/// them.
ReplyContent countStories(Player&, const Json::Value&) { return {.data = list(0, 0)}; }

}  // namespace

void addCollectionThings(Player& player, int count) {
  const int today = std::stoi(dayStamp(player.now));
  for (const TableRow& collection : player.tables.rows("collect"))
    if (Season{collection.number("start"), collection.number("end")}.includes(today))
      player.addOwned("collected", collection.number("num"), count);
}

RequestHandlers collectionHandlers() {
  return {
      {"getcollectitem", listCollected},       {"setcollectitem", askForOrBuyThings},
      {"exchangecollectitem", exchangeThings}, {"buycashcollectitem", buyFurniture},
      {"getpirkostorycnt", countStories},
  };
}
