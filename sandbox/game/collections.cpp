#include <algorithm>

#include "sandbox/game/Collections.h"
#include "sandbox/game/Messages.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/Season.h"

namespace {

Answer collected(Player& player, const Json::Value&) { return {.data = player.owned("collected")}; }

/// [player, friend, how, collection, promised number]: The player asks a friend for things of a collection, or buys
/// some.
Answer collect(Player& player, const Json::Value& data) {
  enum How { asksNewcomer = 1, asksPlayer, buys, asksMissed };
  const int how = smallNumber(data[2]);
  if (how < asksNewcomer || how > asksMissed) throw Refusal(Refusal::wrong, "nobody gives that");
  const TableRow& collection = player.tables.row("collect", "num", smallNumber(data[3]));
  const std::vector<int> amounts = collection.numbers("rewardcount");
  const size_t place = how == asksNewcomer                                          ? 3
                       : how == asksPlayer                                          ? 0
                       : how == asksMissed && smallNumber(data[4]) != amounts.at(2) ? 1
                                                                                    : 2;
  if (how == buys) player.pay({Money::cash, 1});
  else if (how == asksNewcomer) messages::toNewcomer(player, data[1]);
  else messages::toPlayer(player, data[1]);
  const int which = collection.number("num");
  player.add("collected", which, amounts.at(place));
  return {.data = list(which, player.owned("collected", which)), .sdata = timeOf(player)};
}

/// The price of a piece of furniture in a collection. `prices` is the column: "rewardvalue" for the price in
/// collected things, "cash" for the price in cash.
int priceOf(const TableRow& collection, int furniture, const char* prices) {
  const std::vector<int> rewards = collection.numbers("reward"), all = collection.numbers(prices);
  const auto place = static_cast<size_t>(std::ranges::find(rewards, furniture) - rewards.begin());
  if (place >= all.size()) throw Refusal(Refusal::wrong, "the collection doesn't have it");
  return all[place];
}

/// [player, collection, furniture, price]
Answer exchange(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", smallNumber(data[1]));
  const int which = collection.number("num"), furniture = smallNumber(data[2]);
  player.add("collected", which, -priceOf(collection, furniture, "rewardvalue"));
  player.add("furniture", furniture);
  return {.data = list(which, player.owned("collected", which))};
}

Answer buy(Player& player, const Json::Value& data) {
  const TableRow& collection = player.tables.row("collect", "num", smallNumber(data[1]));
  const int furniture = smallNumber(data[2]);
  player.pay({Money::cash, priceOf(collection, furniture, "cash")});
  player.add("furniture", furniture);
  return {.data = list(collection.number("num"), player.purse(Money::cash))};
}

Answer stories(Player&, const Json::Value&) { return {.data = list(0, 0)}; }

}  // namespace

void findThings(Player& player, int count) {
  const int today = std::stoi(day(player.now));
  for (const TableRow& collection : player.tables.rows("collect"))
    if (Season{collection.number("start"), collection.number("end")}.includes(today))
      player.add("collected", collection.number("num"), count);
}

Modes collectionModes() {
  return {
      {"getcollectitem", collected}, {"setcollectitem", collect},   {"exchangecollectitem", exchange},
      {"buycashcollectitem", buy},   {"getpirkostorycnt", stories},
  };
}
