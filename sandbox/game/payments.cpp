#include <charconv>
#include <random>
#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

/// The row of a table whose rows are sold under a name and their number from 1.
const TableRow& sold(const Tables& tables, const std::string& table, std::string_view prefix,
                     const std::string& product) {
  size_t number = 0;
  const char* end = product.data() + product.size();
  if (product.starts_with(prefix)) std::from_chars(product.data() + prefix.size(), end, number);
  const auto& rows = tables.rows(table);
  if (number < 1 || number > rows.size()) throw Refusal(Refusal::wrong, "no such product: " + product);
  return rows[number - 1];
}

const TableRow& cashOf(const Player& player, const std::string& product) {
  return sold(player.tables, "Cash", "prismelle.item.", product);
}

/// [player, "bs101" to "bs106"]
Answer buyGold(Player& player, const Json::Value& data) {
  const TableRow& pack = sold(player.tables, "Gold", "bs10", text(data[1]));
  player.pay({Money::cash, pack.number("Cash")});
  player.earn(Money::gold, pack.number("Gold"));
  return {.sdata = player.totals({"gold", "cash"})};
}

/// [player, product, price]: whoever pays the store for it brings this key back
Answer startPayment(Player& player, const Json::Value& data) {
  const std::string product = text(data[1]);
  cashOf(player, product);
  static std::random_device chance;
  const std::string key = std::to_string(player.newKey()) + "-" + std::to_string(chance());
  player.file["payments"][key] = product;
  return {.data = list(key)};
}

constexpr int aDay = 24 * 60;  // in minutes

/// What an offer adds to the cash: up to three goods.
void addGoods(Player& player, const TableRow& offer) {
  enum { cash = 0, furniture = 1, material = 2, hearts = 3, goldKeys = 8, cleaning = 9 };
  for (const std::string item : {"1", "2", "3"}) {
    const int target = offer.number("target" + item), amount = offer.number("value" + item);
    switch (offer.number("type" + item)) {
      case cash: player.earn(Money::cash, amount); break;
      case furniture: player.add("furniture", target, amount); break;
      case material: player.add("materials", target, amount); break;
      case hearts: player.earn(Money::hearts, amount); break;
      case goldKeys: player.earn(Money::goldKeys, amount); break;
      case cleaning: player.keepClean(amount * aDay); break;
    }
  }
}

void addDailyItems(Player& player, int which) {
  for (const TableRow& offer : player.tables.rows("daysale"))
    if (offer.number("level") == player.level() && offer.number("pnum") == which) return addGoods(player, offer);
}

/// The highest of the levels that he has reached.
void addMonthBonus(Player& player) {
  const TableRow* best = nullptr;
  for (const TableRow& bonus : player.tables.rows("monthsale"))
    if (bonus.number("level") <= player.level() && (!best || bonus.number("level") > best->number("level")))
      best = &bonus;
  if (best) addGoods(player, *best);
}

/// Whoever gets it thanks for it. Another player finds it when he next enters; a neighbour has no purse.
void givePresent(Player& player, int64_t receiver, int cash) {
  const Neighbour* neighbour = neighbourOfMember(receiver);
  Json::Value other = player.everybody ? player.everybody->ofAccount(std::to_string(receiver)) : Json::Value();
  if (neighbour) player.file["thanks"].append(list(std::to_string(receiver), neighbour->name));
  if (neighbour || other["name"].isNull()) return;
  player.file["thanks"].append(list(std::to_string(receiver), other["name"]));
  other["gifts"].append(list(player.file["name"], std::to_string(cash)));
  player.everybody->keep(other);
}

/// [player, product, key, who gets it, was it the daily offer, which of them, and the store's answer in five texts]: a
/// real store would be asked here whether that is true. What is refused is told again when play starts.
Answer finishPayment(Player& player, const Json::Value& data) {
  const std::string product = text(data[1]), key = text(data[2]), used = "used";
  Json::Value& payments = player.file["payments"];
  // The game tells it until it has heard an answer.
  if (payments[key] == used) return {.sdata = player.totals({"cash", "heart"})};
  if (payments[key] != product) throw Refusal(Refusal::wrong, "that payment is unknown");
  payments[key] = used;
  const int64_t receiver = number(data[3]);
  const int cash = cashOf(player, product).number("Cash");
  receiver ? givePresent(player, receiver, cash) : player.earn(Money::cash, cash);
  if (smallNumber(data[4])) addDailyItems(player, smallNumber(data[5]));
  player.file["buyflag"] = 1;
  const std::string month = day(player.now).substr(0, 4);
  if (player.file["monthPaid"] != month) addMonthBonus(player);
  player.file["monthPaid"] = month;
  return {.sdata = player.totals({"cash", "heart"})};
}

/// The same for the offer to whoever has never bought anything: keys and a day without rubbish come with it. He may
/// have bought more before this is heard of.
Answer finishFirstPayment(Player& player, const Json::Value& data) {
  const Answer answer = finishPayment(player, data);
  if (!std::exchange(player.file["hasFirstPresents"], true).asBool()) {
    constexpr int keys = 10;
    player.earn(Money::goldKeys, keys);
    player.keepClean(aDay);
  }
  return answer;
}

}  // namespace

Modes paymentModes() {
  return {
      {"buygold", buyGold},
      {"getpaymentkey", startPayment},
      {"checkitem", finishPayment},
      {"checkitemf", finishFirstPayment},
  };
}
