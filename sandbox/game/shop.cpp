#include <algorithm>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"
#include "src/app/immediateDeliveryPrice.h"

// A player's file has the floor of the shop as "tmap", the furniture as "fmap", and the progress of cabinets and
// sales stands as "fitem".
// A comment such as [player, stand] above a function shows the list that the game sends with the request. An element
// without a use is shown as "-".
namespace {

/// Returns the cabinet or sales stand with this key. `kind` says which of the two is wanted.
Json::Value& findTimedPiece(Player& player, const Json::Value& key, int kind) {
  for (Json::Value& piece : player.file["fitem"])
    if (piece["key"].asInt64() == toNumber(key) && piece["kind"].asInt() == kind) return piece;
  throw Refusal(Refusal::invalid, "no such furniture");
}

/// Buys or sells furniture. `deal` is [item, 1 to buy or 2 to sell, currency, how many].
void buyOrSell(Player& player, const Json::Value& deal) {
  const int itemNumber = toSmallNumber(deal[0]), count = toSmallNumber(deal[3]);
  const TableRow& item = player.tables.row("ShopItems", "ObjectNum", itemNumber);
  if (count < 1 || count > 1000) throw Refusal(Refusal::invalid, "the number of pieces is out of range");
  const bool isSelling = toSmallNumber(deal[1]) == 2;
  if (isSelling) {
    player.addOwned("furniture", itemNumber, -count);
    player.earn(Money::gold, int64_t{item.number("Sell")} * count);
    return;
  }
  if (item.number("Level") > player.level()) throw Refusal(Refusal::invalid, "the player's level is too low");
  Price price = priceIn(toCurrency(toSmallNumber(deal[2])), item, {"Price", "Price_cash", "heart"});
  if (!price.amount) throw Refusal(Refusal::invalid, "it isn't sold for this currency");
  price.amount *= count;
  player.pay(price);
  player.addOwned("furniture", itemNumber, count);
  player.addExperience(int64_t{item.number("learnXP")} * count);
}

/// [player, gold, cash, hearts, changes, -, experience]: Saves the shop after the player has furnished it. The server
/// ignores the game's sums and calculates its own. `changes` also says which cabinets and sales stands were placed
/// ("fitemin"), moved or removed, because the server has to know their progress.
ReplyContent saveShop(Player& player, const Json::Value& data) {
  const Json::Value& changes = data[4];
  Json::Value& timedPieces = player.file["fitem"];
  for (const Json::Value& deal : changes["trade"]) buyOrSell(player, deal);
  for (const Json::Value& key : changes["fitemout"])
    removeWhere(timedPieces, [&](const Json::Value& piece) { return piece["key"].asInt64() == toNumber(key); });
  for (const Json::Value& move : changes["fitemmove"])
    for (Json::Value& piece : timedPieces)
      if (piece["key"].asInt64() == toNumber(move[0])) {
        piece["x"] = toSmallNumber(move[1]);
        piece["y"] = toSmallNumber(move[2]);
      }
  Json::Value keys = list();
  for (const Json::Value& placed : changes["fitemin"]) {  // [number of the piece, kind, x, y]
    const Json::Value piece =
        createTimedPiece(player.tables, player.takeNextKey(), toSmallNumber(placed[0]), toSmallNumber(placed[1]),
                         toSmallNumber(placed[2]), toSmallNumber(placed[3]), player.now);
    timedPieces.append(piece);
    // The game needs the progress as text, without the brackets of the list.
    const std::string progress = toJsonLine(progressForReply(piece, player.now));
    keys.append(list(piece["key"], piece["x"], piece["y"], progress.substr(1, progress.size() - 2)));
  }
  if (changes.isMember("savemap")) player.file["fmap"] = toText(changes["savemap"]);
  if (changes.isMember("savetile")) player.file["tmap"] = toText(changes["savetile"]);
  return {.data = keys, .sdata = player.totals({"gold", "cash"})};
}

ReplyContent listFurniture(Player& player, const Json::Value&) {
  return {.data = player.listOwned("furniture"), .sdata = player.totals({"gold", "cash"})};
}

/// [player, new size, currency, -]: Makes the shop one tile longer and one tile wider.
ReplyContent extendShop(Player& player, const Json::Value& data) {
  const int size = toSmallNumber(data[1]);
  const Money money = toCurrency(toSmallNumber(data[2]));
  const TableRow& row = player.tables.row("ShopExtendTable", "X", size);
  // In this table, the column "price" is the number of the currency.
  if (size != player.file["shopsize"].asInt() + 1 || row.number("Level") > player.level() ||
      money != toCurrency(row.number("price")))
    throw Refusal(Refusal::invalid, "the shop can't have this size yet");
  const Price price = priceOf(row, "price", {"gold", "cash", "heart"});
  player.pay(price);
  player.file["shopsize"] = size;
  return {.data = list(size, 0, price.amountIn(Money::cash), price.amountIn(Money::hearts))};
}

/// [player, stand]: Collects the gold that a sales stand has earned.
ReplyContent collectFromStand(Player& player, const Json::Value& data) {
  Json::Value& piece = findTimedPiece(player, data[1], furniture::salesStand);
  const TableRow& item = player.tables.row("ShopItems", "ObjectNum", piece["what"].asInt());
  if (piece["end"].asInt64() > player.now) throw Refusal(Refusal::invalid, "the stand hasn't sold its goods yet");
  player.earn(Money::gold, item.number("Award"));
  piece["end"] = player.now + item.number("Time");
  return {.data = list(piece["key"], item.number("Award"), item.number("Time"))};
}

/// [player, cabinet, -, gold, beauty products, seconds, offer]: Orders beauty products for a cabinet. The server only
/// needs the number of the offer. It reads the price, the amount and the time in its own table.
ReplyContent orderProducts(Player& player, const Json::Value& data) {
  Json::Value& piece = findTimedPiece(player, data[1], furniture::cabinet);
  const TableRow& offer = player.tables.row("beautyMTRL", "num", toSmallNumber(data[6]));
  if (piece["state"].asInt() != idle) throw Refusal(Refusal::invalid, "the cabinet already has an order");
  if (offer.number("level") > player.level()) throw Refusal(Refusal::invalid, "the player's level is too low");
  player.pay({Money::gold, offer.number("Gold")});
  piece["state"] = ordered;
  piece["offer"] = offer.number("num");
  piece["value"] = offer.number("GetMtrl");
  piece["end"] = player.now + offer.number("Time");
  return {.data = list(0, 0, offer.number("Gold"), 0, 0, 0)};  // the game only reads the price
}

/// [player, cabinet, action, cash]: Action 1 delivers an order at once, for cash. Action 2 collects a delivery that
/// has arrived. Action 3 with cash delivers beauty products again that were sent back because the player didn't
/// collect them in time. Without cash, it gives up the order, even if that is still on its way.
ReplyContent handleDelivery(Player& player, const Json::Value& data) {
  enum { deliverNow = 1, collectDelivery = 2, decideOnReturned = 3 };
  Json::Value& piece = findTimedPiece(player, data[1], furniture::cabinet);
  const int action = toSmallNumber(data[2]);
  if (piece["state"].asInt() == idle) throw Refusal(Refusal::invalid, "the cabinet is empty");
  const TableRow& offer = player.tables.row("beautyMTRL", "num", piece["offer"].asInt());
  const int secondsLeft = static_cast<int>(piece["end"].asInt64() - player.now);
  if (action == decideOnReturned && toSmallNumber(data[3]) > 0) {
    const int price = std::max(offer.number("re_cash"), 1);  // for the game, a price of 0 means giving the order up
    player.pay({Money::cash, price});
    piece["state"] = deliveredAgain;
    piece["end"] = player.now;
    return {.data = list(piece["key"], action, 0, price)};
  }
  if (action == collectDelivery && secondsLeft > 0)
    throw Refusal(Refusal::invalid, "the delivery hasn't arrived yet");
  const int price =
      action == deliverNow ? immediateDeliveryPrice(offer.number("cash"), offer.number("Time"), secondsLeft) : 0;
  const int productCount = action == decideOnReturned ? 0 : piece["value"].asInt();
  player.pay({Money::cash, price});
  player.earn(Money::beautyProducts, productCount);
  piece["state"] = idle;
  piece["value"] = 0;
  return {.data = list(piece["key"], action, productCount, price)};
}

/// [player, cabinet]: Lets the player collect beauty products that were sent back, because a friend has saved them.
ReplyContent acceptSavedDelivery(Player& player, const Json::Value& data) {
  Json::Value& piece = findTimedPiece(player, data[1], furniture::cabinet);
  if (!isTooLateToCollect(piece, player.tables, player.now))
    throw Refusal(Refusal::invalid, "this cabinet has no delivery that was sent back");
  piece["state"] = deliveredAgain;
  piece["end"] = player.now;
  return {};
}

/// Gives the daily bonus for a popular shop. On this server, the gold depends only on the player's level, not on the
/// popularity.
ReplyContent givePopularityBonus(Player& player, const Json::Value&) {
  if (player.file["bonusTaken"] == dayStamp(player.now))
    throw Refusal(Refusal::invalid, "this was given already today");
  player.file["bonusTaken"] = dayStamp(player.now);
  Json::Value data;
  constexpr int goldPerLevel = 50;
  data["gold"] = goldPerLevel * player.level();
  player.earn(Money::gold, data["gold"].asInt());
  return {.data = data};
}

}  // namespace

RequestHandlers shopHandlers() {
  return {
      {"myshopdp", saveShop},
      {"myitem", listFurniture},
      {"extendmap", extendShop},
      {"resetcabinet", collectFromStand},
      {"bmorder", orderProducts},
      {"bmgather", handleDelivery},
      {"setrevivemtrlshelf", acceptSavedDelivery},
      {"updatepoppoint", doNothing},
      {"rewardpoppoint", givePopularityBonus},
  };
}
