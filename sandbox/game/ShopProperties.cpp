#include "sandbox/game/ShopProperties.h"

#include <algorithm>
#include <iterator>
#include <limits>
#include <map>
#include <span>
#include <utility>

#include "sandbox/game/ShopPlan.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"
#include "src/app/deliveryTimeout.h"
#include "src/world/grid/Grid.h"

namespace {

using namespace furniture;

/// The table levelCap limits how many pieces of each kind of furniture a shop can have. These are the names of its
/// columns.
constexpr std::pair<int, const char*> capColumns[] = {
    {cut, "cut"},           {shampoo, "shampoo"},   {perm, "perm"},  {nail, "nail"},       {makeup, "makUp"},
    {cabinet, "capa"},      {salesStand, "seller"}, {sofa, "sofa"},  {massage, "massage"}, {tanning, "tanning"},
    {footcare, "footcare"}, {spa, "spa"},           {henna, "henna"}};

/// Chooses furniture that the owner of a shop can have at this level. The level also limits how many pieces of each
/// kind there can be, so this class counts them.
class Catalogue {
 public:
  Catalogue(const Tables& tables, int level)
      : tables_(tables), level_(level), levelCap_(tables.find("levelCap", "level", level)) {}

  /// Returns the table row of a piece for this place. Returns null if the piece needs a higher level, or if the shop
  /// already has as many pieces of this kind as the level allows.
  const TableRow* choosePiece(const plan::Place& place) {
    const TableRow* item =
        place.pieceNumber ? tables_.find("ShopItems", "ObjectNum", place.pieceNumber) : bestPiece(place.kind);
    if (!item || item->number("Level") > level_ || pieceCounts_[place.kind] >= maxPieces(place.kind)) return nullptr;
    ++pieceCounts_[place.kind];
    return item;
  }

 private:
  /// Returns the best piece of this kind, which is the one that needs the highest level. Pieces with a value in the
  /// column "view" are left out, because the furniture shop hides them.
  const TableRow* bestPiece(int kind) const {
    const TableRow* best = nullptr;
    for (const TableRow& row : tables_.rows("ShopItems"))
      if (row.number("kind") == kind && !row.number("view") && row.number("Level") <= level_ &&
          (!best || row.number("Level") > best->number("Level")))
        best = &row;
    return best;
  }

  int maxPieces(int kind) const {
    const auto* column = std::ranges::find(capColumns, kind, &std::pair<int, const char*>::first);
    return column == std::end(capColumns) || !levelCap_ ? std::numeric_limits<int>::max()
                                                        : levelCap_->number(column->second);
  }

  const Tables& tables_;
  const int level_;
  const TableRow* levelCap_;
  std::map<int, int> pieceCounts_;
};

/// Returns the wallpaper and floors for a shop.
const plan::Look& lookOf(const ShopProperties& properties) {
  // Returns the look for the highest level that the shop has reached. The looks are sorted by level.
  const auto latest = [&](std::span<const plan::Look> looks) -> const plan::Look& {
    return *std::prev(std::ranges::upper_bound(looks, std::max(properties.level, 1), {}, &plan::Look::level));
  };
  const plan::Look &look = latest(plan::looks), &forMen = latest(plan::looksForMen);
  // At the first levels, shops that belong to men have looks of their own. At higher levels, all shops have the same.
  return properties.isForMen && forMen.level >= look.level ? forMen : look;
}

/// Coordinates of the plan below 0 count from the opposite end: -1 is the last tile.
int toTileIndex(int coordinate, int size) { return coordinate < 0 ? size + coordinate : coordinate; }

bool isInRange(int size, int smallest, int largest) { return size >= smallest && size <= largest; }

bool isInAnyArea(std::span<const plan::Area> areas, int size, int alongRightWall, int alongLeftWall) {
  return std::ranges::any_of(areas, [&](const plan::Area& area) {
    return isInRange(size, area.smallestShop, area.largestShop) && alongRightWall >= area.alongRightWall &&
           alongRightWall < area.alongRightWall + area.width && alongLeftWall >= area.alongLeftWall &&
           alongLeftWall < area.alongLeftWall + area.length;
  });
}

int floorAt(const plan::Look& look, int size, int alongRightWall, int alongLeftWall) {
  if (isInAnyArea(plan::carpets, size, alongRightWall, alongLeftWall)) return look.carpet;
  return look.garden && isInAnyArea(plan::gardens, size, alongRightWall, alongLeftWall) ? look.garden : look.floor;
}

}  // namespace

int shopSizeForLevel(int level, const Tables& tables) {
  constexpr int smallestSize = 6;
  const TableRow* cap = tables.find("levelCap", "level", level);
  return std::min(smallestSize + (cap ? cap->number("expend") : 0), plan::maxShopSize);
}

Json::Value createFurnishedShop(const ShopProperties& properties, const Tables& tables, std::time_t now) {
  Json::Value tiles = list(), pieces = list(), timedPieces = list();
  const plan::Look& look = lookOf(properties);
  // A piece of furniture is [x, y, number, kind, tiles, 0, direction], and a tile of the floor is [x, y, number]. The
  // game doesn't use the 0.
  constexpr int normal = 0, mirrored = 1;
  const auto addWall = [&](IntPoint tile, int direction) {
    pieces.append(list(tile.x, tile.y, look.wallpaper, wall, 1, 0, direction));
  };
  for (int i = 0; i < properties.size; ++i) {
    addWall(grid::neighbour(grid::shopTile(0, i), grid::upLeft), normal);
    addWall(grid::neighbour(grid::shopTile(i, 0), grid::upRight), mirrored);
    for (int j = 0; j < properties.size; ++j) {
      const IntPoint tile = grid::shopTile(i, j);
      tiles.append(list(tile.x, tile.y, floorAt(look, properties.size, i, j)));
    }
  }
  Catalogue catalogue(tables, properties.level);
  for (const plan::Place& place : plan::places) {
    const TableRow* item =
        isInRange(properties.size, place.smallestShop, place.largestShop) ? catalogue.choosePiece(place) : nullptr;
    if (!item) continue;
    const auto [x, y] = grid::shopTile(toTileIndex(place.alongRightWall, properties.size),
                                       toTileIndex(place.alongLeftWall, properties.size));
    const int number = item->number("ObjectNum");
    pieces.append(
        list(x, y, number, place.kind, std::max(item->number("Tile"), 1), 0, place.isTurned ? mirrored : normal));
    if (place.kind == cabinet || place.kind == salesStand)
      timedPieces.append(
          createTimedPiece(tables, static_cast<int>(timedPieces.size()) + 1, number, place.kind, x, y, now));
  }
  Json::Value shop;
  shop["tmap"] = toJsonLine(tiles);
  shop["fmap"] = toJsonLine(pieces);
  shop["fitem"] = timedPieces;
  return shop;
}

Json::Value createTimedPiece(const Tables& tables, int key, int pieceNumber, int kind, int x, int y,
                             std::time_t now) {
  Json::Value piece;
  piece["key"] = key;
  piece["what"] = pieceNumber;
  piece["kind"] = kind;
  piece["x"] = x;
  piece["y"] = y;
  piece["state"] = idle;
  piece["value"] = 0;
  piece["end"] = kind == salesStand ? now + tables.row("ShopItems", "ObjectNum", pieceNumber).number("Time") : now;
  return piece;
}

Json::Value progressForReply(const Json::Value& piece, std::time_t now) {
  const int64_t secondsLeft = piece["end"].asInt64() - now;
  if (piece["kind"].asInt() == salesStand) return list(std::max<int64_t>(secondsLeft, 0));
  const int state = piece["state"].asInt();
  // Below 0, the seconds tell the game how long a delivery has been waiting for the player.
  return list(state, piece["value"], state == idle ? 0 : secondsLeft);
}

bool isTooLateToCollect(const Json::Value& piece, const Tables& tables, std::time_t now) {
  const int state = piece["state"].asInt();
  if (piece["kind"].asInt() != cabinet || (state != ordered && state != deliveredAgain)) return false;
  // "offer" is the number of the order in the table of beauty products.
  const int deliverySeconds = tables.row("beautyMTRL", "num", piece["offer"].asInt()).number("Time");
  return now - piece["end"].asInt64() > deliveryTimeout(deliverySeconds);
}

Json::Value shopForReply(const Json::Value& shop, std::time_t now) {
  Json::Value reply;
  reply["tmap"] = shop["tmap"];
  reply["fmap"] = shop["fmap"];
  reply["fitem"] = list();
  for (const Json::Value& piece : shop["fitem"])
    reply["fitem"].append(
        list(piece["key"], piece["what"], piece["kind"], piece["x"], piece["y"], progressForReply(piece, now)));
  return reply;
}

Json::Value ownerForVisitors(int userId, int level, int shopSize) {
  // The elements are those of basicShopData() in account.cpp. Those that visitors don't need are 0.
  // "0" is the popularity, which replies always contain as a text.
  return list(userId, 0, 0, level, 0, shopSize, 0, 0, 0, "0", 0, 0, 0, 0);
}
