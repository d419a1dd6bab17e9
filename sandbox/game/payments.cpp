#include <charconv>
#include <random>
#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

namespace {

/// Finds the table row for a product, whose name is `prefix` and the number of the row, counted from 1.
const TableRow& findProduct(const Tables& tables, const std::string& table, std::string_view prefix,
                            const std::string& product) {
  size_t number = 0;
  const char* end = product.data() + product.size();
  if (product.starts_with(prefix)) std::from_chars(product.data() + prefix.size(), end, number);
  const auto& rows = tables.rows(table);
  if (number < 1 || number > rows.size()) throw Refusal(Refusal::invalid, "no such product: " + product);
  return rows[number - 1];
}

const TableRow& findCashPack(const Player& player, const std::string& product) {
  return findProduct(player.tables, "Cash", "prismelle.item.", product);
}

/// [player, "bs101" to "bs106"]: Sells gold for cash. The text names one of the six packs.
ModeReply buyGold(Player& player, const Json::Value& data) {
  const TableRow& pack = findProduct(player.tables, "Gold", "bs10", toText(data[1]));
  player.pay({Money::cash, pack.number("Cash")});
  player.earn(Money::gold, pack.number("Gold"));
  return {.sdata = player.totals({"gold", "cash"})};
}

/// [player, product, price]: Returns a key for the payment. The game sends it back once the player has paid in the
/// store: see finishPayment().
ModeReply startPayment(Player& player, const Json::Value& data) {
  const std::string product = toText(data[1]);
  findCashPack(player, product);
  static std::random_device randomDevice;
  const std::string key = std::to_string(player.takeNextKey()) + "-" + std::to_string(randomDevice());
  player.file["payments"][key] = product;
  return {.data = list(key)};
}

constexpr int minutesPerDay = 24 * 60;

/// Gives the things that an offer contains besides its cash, up to three.
void giveOfferedThings(Player& player, const TableRow& offer) {
  enum { cash = 0, furniture = 1, licenceMaterial = 2, hearts = 3, goldKeys = 8, daysOfCleaning = 9 };
  for (const std::string suffix : {"1", "2", "3"}) {
    const int target = offer.number("target" + suffix), amount = offer.number("value" + suffix);
    switch (offer.number("type" + suffix)) {
      case cash: player.earn(Money::cash, amount); break;
      case furniture: player.addOwned("furniture", target, amount); break;
      case licenceMaterial: player.addOwned("materials", target, amount); break;
      case hearts: player.earn(Money::hearts, amount); break;
      case goldKeys: player.earn(Money::goldKeys, amount); break;
      case daysOfCleaning: player.extendAutomaticCleaning(amount * minutesPerDay); break;
    }
  }
}

/// Gives the things of a daily offer. `offerNumber` is 1 to 3: there are three offers for each level.
void giveDailyOffer(Player& player, int offerNumber) {
  for (const TableRow& offer : player.tables.rows("daysale"))
    if (offer.number("level") == player.level() && offer.number("pnum") == offerNumber)
      return giveOfferedThings(player, offer);
}

/// Gives the bonus for the first payment of a month. It depends on the player's level.
void giveMonthBonus(Player& player) {
  const TableRow* best = nullptr;
  for (const TableRow& bonus : player.tables.rows("monthsale"))
    if (bonus.number("level") <= player.level() && (!best || bonus.number("level") > best->number("level")))
      best = &bonus;
  if (best) giveOfferedThings(player, *best);
}

/// Sends cash to another player, who thanks for it. Real players get the cash when their game asks for presents (see
/// sales.cpp). Neighbours have no cash.
void givePresent(Player& player, int64_t receiver, int cash) {
  const Neighbour* neighbour = findNeighbourByMember(receiver);
  Json::Value receiverFile =
      player.allPlayers ? player.allPlayers->fileOfAccount(std::to_string(receiver)) : Json::Value();
  if (neighbour) player.file["thanks"].append(list(std::to_string(receiver), neighbour->name));
  if (neighbour || receiverFile["name"].isNull()) return;
  player.file["thanks"].append(list(std::to_string(receiver), receiverFile["name"]));
  receiverFile["gifts"].append(list(player.file["name"], std::to_string(cash)));
  player.allPlayers->save(receiverFile);
}

/// [player, product, key, receiver or 0, is it a daily offer, number of the offer, five texts from the store]:
/// Completes a payment. A real server would ask the store whether the payment is genuine. If this request is refused,
/// the game sends it again at its next start.
ModeReply finishPayment(Player& player, const Json::Value& data) {
  const std::string product = toText(data[1]), key = toText(data[2]), used = "used";
  Json::Value& payments = player.file["payments"];
  // The game repeats this request until it gets a reply, but the player gets the cash only once.
  if (payments[key] == used) return {.sdata = player.totals({"cash", "heart"})};
  if (payments[key] != product) throw Refusal(Refusal::invalid, "unknown payment key");
  payments[key] = used;
  const int64_t receiver = toNumber(data[3]);
  const int cash = findCashPack(player, product).number("Cash");
  receiver ? givePresent(player, receiver, cash) : player.earn(Money::cash, cash);
  if (toSmallNumber(data[4])) giveDailyOffer(player, toSmallNumber(data[5]));
  player.file["buyflag"] = 1;
  const std::string month = dayStamp(player.now).substr(0, 4);  // YYMM
  if (player.file["monthPaid"] != month) giveMonthBonus(player);
  player.file["monthPaid"] = month;
  return {.sdata = player.totals({"cash", "heart"})};
}

/// Like finishPayment(), for the offer to players who have never paid before. It also brings gold keys and a day of
/// automatic cleaning, once. The player gets these even if another payment has become the first one since the game
/// showed the offer.
ModeReply finishFirstPayment(Player& player, const Json::Value& data) {
  const ModeReply reply = finishPayment(player, data);
  if (!std::exchange(player.file["hasFirstPresents"], true).asBool()) {
    constexpr int keys = 10;
    player.earn(Money::goldKeys, keys);
    player.extendAutomaticCleaning(minutesPerDay);
  }
  return reply;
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
