#include <algorithm>

#include "sandbox/game/Collections.h"
#include "sandbox/game/Messages.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/Season.h"

namespace {

ModeReply listCollected(Player& player, const Json::Value&) { return {.data = player.listOwned("collected")}; }

/// [player, friend, how, collection, promised number]: The player asks a friend for things of a collection, or buys
/// some.
ModeReply collectThings(Player& player, const Json::Value& data) {
  enum How { asksNewcomer = 1, asksPlayer, buys, asksMissedFriend };
  const int method = toSmallNumber(data[2]);
  if (method < asksNewcomer || method > asksMissedFriend)
    throw Refusal(Refusal::invalid, "unknown way to get things for a collection");
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[3]));
  const std::vector<int> amounts = collection.numbers("rewardcount");
  // The number of things depends on whom the player asks: a player, a friend who has been away, a friend who has been
  // away for long, or somebody who doesn't play yet. Only the game knows how long a friend has been away, so it sends
  // the number that it has promised.
  const size_t index = method == asksNewcomer                                                  ? 3
                       : method == asksPlayer                                                  ? 0
                       : method == asksMissedFriend && toSmallNumber(data[4]) != amounts.at(2) ? 1
                                                                                               : 2;
  if (method == buys) player.pay({Money::cash, 1});
  else if (method == asksNewcomer) messages::recordToNewcomer(player, data[1]);
  else messages::recordToPlayer(player, data[1]);
  const int collectionNumber = collection.number("num");
  player.addOwned("collected", collectionNumber, amounts.at(index));
  return {.data = list(collectionNumber, player.countOwned("collected", collectionNumber)),
          .sdata = timeData(player)};
}

/// The price of a piece of furniture in a collection. `priceColumn` is the column: "rewardvalue" for the price in
/// collected things, "cash" for the price in cash.
int priceOf(const TableRow& collection, int furniture, const char* priceColumn) {
  const std::vector<int> rewards = collection.numbers("reward"), prices = collection.numbers(priceColumn);
  const auto index = static_cast<size_t>(std::ranges::find(rewards, furniture) - rewards.begin());
  if (index >= prices.size()) throw Refusal(Refusal::invalid, "this furniture isn't in the collection");
  return prices[index];
}

/// [player, collection, furniture, price]
ModeReply exchangeThings(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[1]));
  const int collectionNumber = collection.number("num"), furnitureNumber = toSmallNumber(data[2]);
  player.addOwned("collected", collectionNumber, -priceOf(collection, furnitureNumber, "rewardvalue"));
  player.addOwned("furniture", furnitureNumber);
  return {.data = list(collectionNumber, player.countOwned("collected", collectionNumber))};
}

ModeReply buyFurniture(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", toSmallNumber(data[1]));
  const int furnitureNumber = toSmallNumber(data[2]);
  player.pay({Money::cash, priceOf(collection, furnitureNumber, "cash")});
  player.addOwned("furniture", furnitureNumber);
  return {.data = list(collection.number("num"), player.balance(Money::cash))};
}

/// Returns whether the player has published stories in the messenger, and how many. That isn't possible here.
ModeReply countStories(Player&, const Json::Value&) { return {.data = list(0, 0)}; }

}  // namespace

void addCollectionThings(Player& player, int count) {
  const int today = std::stoi(dayStamp(player.now));
  for (const TableRow& collection : player.tables.rows("collect"))
    if (Season{collection.number("start"), collection.number("end")}.includes(today))
      player.addOwned("collected", collection.number("num"), count);
}

Modes collectionModes() {
  return {
      {"getcollectitem", listCollected},       {"setcollectitem", collectThings},
      {"exchangecollectitem", exchangeThings}, {"buycashcollectitem", buyFurniture},
      {"getpirkostorycnt", countStories},
  };
}
