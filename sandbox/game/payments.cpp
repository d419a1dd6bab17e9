#include <charconv>
#include <random>
#include <utility>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [player, product, price] above a function shows the list that the game sends with the request.
namespace {

/// Returns the table row for a product. The product's name consists of `prefix` and the number of the row, counted
/// from 1.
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

/// [player, "bs101" to "bs106"]: Sells the player one of six packs of gold for cash.
ReplyContent buyGold(Player& player, const Json::Value& data) {
  const TableRow& pack = findProduct(player.tables, "Gold", "bs10", toText(data[1]));
  player.pay({Money::cash, pack.number("Cash")});
  player.earn(Money::gold, pack.number("Gold"));
  return {.sdata = player.totals({"gold", "cash"})};
}

/// [player, product, price]: Begins a payment with real money, and returns its key. When the player has paid in the
/// store, the game sends the key to finishPayment().
ReplyContent startPayment(Player& player, const Json::Value& data) {
  const std::string product = toText(data[1]);
  findCashPack(player, product);
  static std::random_device randomDevice;
  const std::string key = std::to_string(player.takeNextKey()) + "-" + std::to_string(randomDevice());
  player.file["payments"][key] = product;
  return {.data = list(key)};
}

constexpr int minutesPerDay = 24 * 60;

/// Gives the player what an offer or a bonus contains: up to three kinds of things.
void giveOfferedThings(Player& player, const TableRow& offer) {
  enum { cash = 0, furniture = 1, licenceMaterial = 2, hearts = 3, goldKeys = 8, daysOfCleaning = 9 };
  for (const std::string suffix : {"1", "2", "3"}) {
    const int itemNumber = offer.number("target" + suffix), amount = offer.number("value" + suffix);
    switch (offer.number("type" + suffix)) {
      case cash: player.earn(Money::cash, amount); break;
      case furniture: player.addOwned("furniture", itemNumber, amount); break;
      case licenceMaterial: player.addOwned("materials", itemNumber, amount); break;
      case hearts: player.earn(Money::hearts, amount); break;
      case goldKeys: player.earn(Money::goldKeys, amount); break;
      case daysOfCleaning: player.extendAutomaticCleaning(amount * minutesPerDay); break;
    }
  }
}

/// Gives the things of a daily offer. Each level has three such offers, and `offerNumber` is from 1 to 3.
void giveDailyOffer(Player& player, int offerNumber) {
  for (const TableRow& offer : player.tables.rows("daysale"))
    if (offer.number("level") == player.level() && offer.number("pnum") == offerNumber)
      return giveOfferedThings(player, offer);
}

/// Gives the bonus for the first payment of a month: the one for the player's level, or for the nearest level below.
void giveMonthBonus(Player& player) {
  const TableRow* bonusForLevel = nullptr;
  for (const TableRow& bonus : player.tables.rows("monthsale"))
    if (bonus.number("level") <= player.level() &&
        (!bonusForLevel || bonus.number("level") > bonusForLevel->number("level")))
      bonusForLevel = &bonus;
  if (bonusForLevel) giveOfferedThings(player, *bonusForLevel);
}

/// Sends cash to another player. A real player gets it when his or her game asks for presents (see takePresents() in
/// sales.cpp). A neighbour is a simulated player and needs no cash. In both cases, the sender soon gets thanks.
void givePresent(Player& player, int64_t receiverMemberNumber, int cash) {
  const Neighbour* neighbour = findNeighbourByMember(receiverMemberNumber);
  Json::Value receiverFile =
      player.allPlayers ? player.allPlayers->fileOfAccount(std::to_string(receiverMemberNumber)) : Json::Value();
  if (neighbour) player.file["thanks"].append(list(std::to_string(receiverMemberNumber), neighbour->name));
  if (neighbour || receiverFile["name"].isNull()) return;
  player.file["thanks"].append(list(std::to_string(receiverMemberNumber), receiverFile["name"]));
  receiverFile["gifts"].append(list(player.file["name"], std::to_string(cash)));
  player.allPlayers->save(receiverFile);
}

/// [player, product, key, member number of the receiver or 0, is it a daily offer, number of the offer, five texts
/// from the store]: Completes a payment. The receiver is another player who gets the cash as a present. A real server
/// would ask the store whether the payment is genuine. If this request is refused, the game sends it again at its
/// next start.
ReplyContent finishPayment(Player& player, const Json::Value& data) {
  const std::string product = toText(data[1]), key = toText(data[2]), usedMark = "used";
  Json::Value& payments = player.file["payments"];
  // The game repeats this request until it gets a reply, but the player gets the cash only once.
  if (payments[key] == usedMark) return {.sdata = player.totals({"cash", "heart"})};
  if (payments[key] != product) throw Refusal(Refusal::invalid, "unknown payment key");
  payments[key] = usedMark;
  const int64_t receiverMemberNumber = toNumber(data[3]);
  const int cash = findCashPack(player, product).number("Cash");
  receiverMemberNumber ? givePresent(player, receiverMemberNumber, cash) : player.earn(Money::cash, cash);
  if (toSmallNumber(data[4])) giveDailyOffer(player, toSmallNumber(data[5]));
  // Records that the player has paid with real money.
  player.file["buyflag"] = 1;
  const std::string month = dayStamp(player.now).substr(0, 4);  // YYMM
  if (player.file["monthPaid"] != month) giveMonthBonus(player);
  player.file["monthPaid"] = month;
  return {.sdata = player.totals({"cash", "heart"})};
}

/// Like finishPayment(), for the offer to players who have never paid before. The player also gets gold keys and a
/// day of automatic cleaning, but only once. The server doesn't check whether this is really the first payment,
/// because the player may have paid for something else after the game had shown the offer.
ReplyContent finishFirstPayment(Player& player, const Json::Value& data) {
  const ReplyContent reply = finishPayment(player, data);
  if (!std::exchange(player.file["hasFirstPresents"], true).asBool()) {
    constexpr int keys = 10;
    player.earn(Money::goldKeys, keys);
    player.extendAutomaticCleaning(minutesPerDay);
  }
  return reply;
}

}  // namespace

RequestHandlers paymentHandlers() {
  return {
      {"buygold", buyGold},
      {"getpaymentkey", startPayment},
      {"checkitem", finishPayment},
      {"checkitemf", finishFirstPayment},
  };
}
