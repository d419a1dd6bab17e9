#include <algorithm>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"

namespace {

/// The cabinet or stand with that key.
Json::Value& pieceOf(Player& player, const Json::Value& key, int kind) {
  for (Json::Value& piece : player.file["fitem"])
    if (piece["key"].asInt64() == number(key) && piece["kind"].asInt() == kind) return piece;
  throw Refusal(Refusal::wrong, "no such furniture");
}

/// [item, 1 bought or 2 sold, money, how many]
void trade(Player& player, const Json::Value& deal) {
  const int what = smallNumber(deal[0]), count = smallNumber(deal[3]);
  const TableRow& item = player.tables.row("ShopItems", "ObjectNum", what);
  if (count < 1 || count > 1000) throw Refusal(Refusal::wrong, "nobody trades so many");
  const bool isSold = smallNumber(deal[1]) == 2;
  if (isSold) {
    player.add("furniture", what, -count);
    player.earn(Money::gold, int64_t{item.number("Sell")} * count);
    return;
  }
  if (item.number("Level") > player.level()) throw Refusal(Refusal::wrong, "the player's level is too low");
  Price price = priceIn(moneyOf(smallNumber(deal[2])), item, {"Price", "Price_cash", "heart"});
  if (!price.amount) throw Refusal(Refusal::wrong, "it isn't sold for that");
  price.amount *= count;
  player.pay(price);
  player.add("furniture", what, count);
  player.learn(int64_t{item.number("learnXP")} * count);
}

/// [player, gold, cash, hearts, changes, 0, experience]: Saves the shop after the player has furnished it. The server
/// ignores the game's sums and calculates its own.
Answer saveShop(Player& player, const Json::Value& data) {
  const Json::Value& changes = data[4];
  Json::Value& timed = player.file["fitem"];
  for (const Json::Value& deal : changes["trade"]) trade(player, deal);
  for (const Json::Value& key : changes["fitemout"])
    removeWhere(timed, [&](const Json::Value& piece) { return piece["key"].asInt64() == number(key); });
  for (const Json::Value& move : changes["fitemmove"])
    for (Json::Value& piece : timed)
      if (piece["key"].asInt64() == number(move[0])) {
        piece["x"] = smallNumber(move[1]);
        piece["y"] = smallNumber(move[2]);
      }
  Json::Value keys = list();
  for (const Json::Value& put : changes["fitemin"]) {
    const Json::Value piece = timedPiece(player.tables, player.newKey(), smallNumber(put[0]), smallNumber(put[1]),
                                         smallNumber(put[2]), smallNumber(put[3]), player.now);
    timed.append(piece);
    const std::string progress = compact(progressOf(piece, player.now));
    keys.append(list(piece["key"], piece["x"], piece["y"], progress.substr(1, progress.size() - 2)));
  }
  if (changes.isMember("savemap")) player.file["fmap"] = text(changes["savemap"]);
  if (changes.isMember("savetile")) player.file["tmap"] = text(changes["savetile"]);
  return {.data = keys, .sdata = player.totals({"gold", "cash"})};
}

Answer ownedFurniture(Player& player, const Json::Value&) {
  return {.data = player.owned("furniture"), .sdata = player.totals({"gold", "cash"})};
}

/// [player, new size, money, 2]
Answer extend(Player& player, const Json::Value& data) {
  const int size = smallNumber(data[1]);
  const Money money = moneyOf(smallNumber(data[2]));
  const TableRow& row = player.tables.row("ShopExtendTable", "X", size);
  if (size != player.file["shopsize"].asInt() + 1 || row.number("Level") > player.level() ||
      money != moneyOf(row.number("price")))
    throw Refusal(Refusal::wrong, "the shop cannot become so large yet");
  const Price price = money == Money::nothing ? Price{} : priceIn(money, row, {"gold", "cash", "heart"});
  player.pay(price);
  player.file["shopsize"] = size;
  return {.data = list(size, 0, price.in(Money::cash), price.in(Money::hearts))};
}

/// [player, stand]: Collects the gold that a sales stand has earned.
Answer emptyStand(Player& player, const Json::Value& data) {
  Json::Value& piece = pieceOf(player, data[1], furniture::stand);
  const TableRow& item = player.tables.row("ShopItems", "ObjectNum", piece["what"].asInt());
  if (piece["end"].asInt64() > player.now) throw Refusal(Refusal::wrong, "nothing has been sold yet");
  player.earn(Money::gold, item.number("Award"));
  piece["end"] = player.now + item.number("Time");
  return {.data = list(piece["key"], item.number("Award"), item.number("Time"))};
}

/// [player, cabinet, 1, gold, beauty products, seconds, offer]
Answer orderMaterials(Player& player, const Json::Value& data) {
  Json::Value& piece = pieceOf(player, data[1], furniture::cabinet);
  const TableRow& offer = player.tables.row("beautyMTRL", "num", smallNumber(data[6]));
  if (piece["state"].asInt() != idle) throw Refusal(Refusal::wrong, "the cabinet is taken");
  if (offer.number("level") > player.level()) throw Refusal(Refusal::wrong, "the player's level is too low");
  player.pay({Money::gold, offer.number("Gold")});
  piece["state"] = ordered;
  piece["offer"] = offer.number("num");
  piece["value"] = offer.number("GetMtrl");
  piece["end"] = player.now + offer.number("Time");
  return {.data = list(0, 0, offer.number("Gold"), 0, 0, 0)};
}

/// The price in cash of an immediate delivery. It depends on the time that is left.
int64_t immediateDeliveryPrice(const TableRow& offer, int64_t left) {
  const int64_t cash = std::max(offer.number("cash"), 1);
  const int64_t perPoint = std::max<int64_t>(offer.number("Time") / cash, 1);
  return std::clamp<int64_t>((left + perPoint - 1) / perPoint, 0, cash);
}

/// [player, cabinet, how, cash]: 1 delivers at once for cash, 2 collects the delivery, 3 is for a delivery that was
/// sent back. It comes again if the player pays cash, otherwise it is lost.
Answer takeMaterials(Player& player, const Json::Value& data) {
  enum { now = 1, delivery = 2, returned = 3 };
  Json::Value& piece = pieceOf(player, data[1], furniture::cabinet);
  const int how = smallNumber(data[2]);
  if (piece["state"].asInt() == idle) throw Refusal(Refusal::wrong, "the cabinet is empty");
  const TableRow& offer = player.tables.row("beautyMTRL", "num", piece["offer"].asInt());
  const int64_t left = piece["end"].asInt64() - player.now;
  if (how == returned && smallNumber(data[3]) > 0) {
    player.pay({Money::cash, offer.number("re_cash")});
    piece["state"] = delivered;
    piece["end"] = player.now;
    return {.data = list(piece["key"], how, 0, offer.number("re_cash"))};
  }
  if (how == delivery && left > 0) throw Refusal(Refusal::wrong, "nothing has been delivered yet");
  const int64_t price = how == now ? immediateDeliveryPrice(offer, left) : 0;
  const int materials = how == returned ? 0 : piece["value"].asInt();
  player.pay({Money::cash, price});
  player.earn(Money::beautyMaterials, materials);
  piece["state"] = idle;
  piece["value"] = 0;
  return {.data = list(piece["key"], how, materials, price)};
}

/// [player, cabinet]: A friend has saved a delivery that was sent back. Now the player can collect it.
Answer revived(Player& player, const Json::Value& data) {
  Json::Value& piece = pieceOf(player, data[1], furniture::cabinet);
  if (!wasSentBack(piece, player.tables, player.now)) throw Refusal(Refusal::wrong, "nobody has kept anything");
  piece["state"] = delivered;
  piece["end"] = player.now;
  return {};
}

/// Gives gold for the shop's popularity, once a day.
Answer popularityBonus(Player& player, const Json::Value&) {
  if (player.file["bonusTaken"] == day(player.now)) throw Refusal(Refusal::wrong, "only once a day");
  player.file["bonusTaken"] = day(player.now);
  Json::Value data;
  data["gold"] = 50 * player.level();
  player.earn(Money::gold, data["gold"].asInt());
  return {.data = data};
}

}  // namespace

Modes shopModes() {
  return {
      {"myshopdp", saveShop},          {"myitem", ownedFurniture},  {"extendmap", extend},
      {"resetcabinet", emptyStand},    {"bmorder", orderMaterials}, {"bmgather", takeMaterials},
      {"setrevivemtrlshelf", revived}, {"updatepoppoint", fine},    {"rewardpoppoint", popularityBonus},
  };
}
