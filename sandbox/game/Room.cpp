#include "sandbox/game/Room.h"

#include <algorithm>
#include <iterator>
#include <limits>
#include <map>
#include <span>
#include <utility>

#include "sandbox/game/RoomPlan.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"
#include "src/app/deliveryTimeout.h"
#include "src/world/grid/Grid.h"

namespace {

using namespace furniture;

/// For each kind of furniture, the column of the table levelCap that says how many pieces a level allows.
constexpr std::pair<int, const char*> capColumns[] = {
    {cut, "cut"},           {shampoo, "shampoo"}, {perm, "perm"},  {nail, "nail"},       {makeup, "makUp"},
    {cabinet, "capa"},      {stand, "seller"},    {sofa, "sofa"},  {massage, "massage"}, {tanning, "tanning"},
    {footcare, "footcare"}, {spa, "spa"},         {henna, "henna"}};

/// Chooses furniture that a player of this level can have. It counts the pieces, because the level limits each kind.
class Catalogue {
 public:
  Catalogue(const Tables& tables, int level)
      : tables_(tables), level_(level), levelCap_(tables.find("levelCap", "level", level)) {}

  /// Returns null if the level doesn't allow the piece, or no further one of its kind.
  const TableRow* choosePiece(const plan::Place& place) {
    const TableRow* item =
        place.pieceNumber ? tables_.find("ShopItems", "ObjectNum", place.pieceNumber) : bestPiece(place.kind);
    if (!item || item->number("Level") > level_ || pieceCounts_[place.kind] >= maxPieces(place.kind)) return nullptr;
    ++pieceCounts_[place.kind];
    return item;
  }

 private:
  /// Returns the piece of this kind that needs the highest level. Pieces with a "view" are never sold.
  const TableRow* bestPiece(int kind) const {
    const TableRow* best = nullptr;
    for (const TableRow& row : tables_.rows("ShopItems"))
      if (row.number("kind") == kind && !row.number("view") && row.number("Level") <= level_ &&
          (!best || row.number("Level") > best->number("Level")))
        best = &row;
    return best;
  }

  int maxPieces(int kind) const {
    const auto* cap = std::ranges::find(capColumns, kind, &std::pair<int, const char*>::first);
    return cap == std::end(capColumns) || !levelCap_ ? std::numeric_limits<int>::max()
                                                     : levelCap_->number(cap->second);
  }

  const Tables& tables_;
  const int level_;
  const TableRow* levelCap_;
  std::map<int, int> pieceCounts_;
};

/// Returns the wallpaper and floors for a shop.
const plan::Look& lookOf(const Room& room) {
  // The last look in the list whose level isn't above that of the shop.
  const auto latest = [&](std::span<const plan::Look> looks) -> const plan::Look& {
    return *std::prev(std::ranges::upper_bound(looks, std::max(room.level, 1), {}, &plan::Look::level));
  };
  const plan::Look &look = latest(plan::looks), &forMen = latest(plan::looksForMen);
  // There are only looks for men for the first levels. After that, the general looks are the later ones.
  return room.isForMen && forMen.level >= look.level ? forMen : look;
}

/// Converts a coordinate of the plan, which may count from the opposite end.
int toTileIndex(int coordinate, int size) { return coordinate < 0 ? size + coordinate : coordinate; }

bool isInRange(int size, int smallest, int largest) { return size >= smallest && size <= largest; }

bool isInAnyArea(std::span<const plan::Area> areas, int size, int alongRightWall, int alongLeftWall) {
  return std::ranges::any_of(areas, [&](const plan::Area& area) {
    return isInRange(size, area.smallestShop, area.largestShop) && alongRightWall >= area.alongRightWall &&
           alongRightWall < area.alongRightWall + area.width && alongLeftWall >= area.alongLeftWall &&
           alongLeftWall < area.alongLeftWall + area.length;
  });
}

/// Returns the number of the floor for a tile.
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

// In the players' files and in replies, "tmap" is the floor, "fmap" the furniture, and "fitem" the progress of the
// cabinets and sales stands.

Json::Value createFurnishedShop(const Room& room, const Tables& tables, std::time_t now) {
  Json::Value tiles = list(), pieces = list(), timedPieces = list();
  const plan::Look& look = lookOf(room);
  // A piece of furniture is [x, y, number, kind, tiles, -, direction], and a tile of the floor [x, y, number]. Pieces
  // with the direction 1 are turned, with a mirrored picture. The game doesn't use the 0 between `tiles` and
  // `direction`.
  const auto addWall = [&](IntPoint tile, int direction) {
    pieces.append(list(tile.x, tile.y, look.wall, wall, 1, 0, direction));
  };
  for (int i = 0; i < room.size; ++i) {
    addWall(grid::neighbour(grid::shopTile(0, i), grid::upLeft), 0);
    addWall(grid::neighbour(grid::shopTile(i, 0), grid::upRight), 1);
    for (int j = 0; j < room.size; ++j) {
      const IntPoint tile = grid::shopTile(i, j);
      tiles.append(list(tile.x, tile.y, floorAt(look, room.size, i, j)));
    }
  }
  Catalogue catalogue(tables, room.level);
  for (const plan::Place& place : plan::places) {
    const TableRow* item =
        isInRange(room.size, place.smallestShop, place.largestShop) ? catalogue.choosePiece(place) : nullptr;
    if (!item) continue;
    const auto [x, y] =
        grid::shopTile(toTileIndex(place.alongRightWall, room.size), toTileIndex(place.alongLeftWall, room.size));
    const int number = item->number("ObjectNum");
    pieces.append(list(x, y, number, place.kind, std::max(item->number("Tile"), 1), 0, place.isTurned ? 1 : 0));
    if (place.kind == cabinet || place.kind == stand)
      timedPieces.append(
          createTimedPiece(tables, static_cast<int>(timedPieces.size()) + 1, number, place.kind, x, y, now));
  }
  Json::Value shop;
  shop["tmap"] = toJsonLine(tiles);
  shop["fmap"] = toJsonLine(pieces);
  shop["fitem"] = timedPieces;
  return shop;
}

Json::Value createTimedPiece(const Tables& tables, int key, int number, int kind, int x, int y, std::time_t now) {
  Json::Value piece;
  piece["key"] = key;
  piece["what"] = number;
  piece["kind"] = kind;
  piece["x"] = x;
  piece["y"] = y;
  piece["state"] = idle;
  piece["value"] = 0;
  piece["end"] = kind == stand ? now + tables.row("ShopItems", "ObjectNum", number).number("Time") : now;
  return piece;
}

Json::Value progressForReply(const Json::Value& piece, std::time_t now) {
  const int64_t secondsLeft = piece["end"].asInt64() - now;
  if (piece["kind"].asInt() == stand) return list(std::max<int64_t>(secondsLeft, 0));
  const int state = piece["state"].asInt();
  return list(state, piece["value"], state == idle ? 0 : secondsLeft);
}

bool isTooLateToCollect(const Json::Value& piece, const Tables& tables, std::time_t now) {
  const int state = piece["state"].asInt();
  if (piece["kind"].asInt() != cabinet || (state != ordered && state != delivered)) return false;
  // "offer" is the number of the ordered beauty products in their table.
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

Json::Value ownerForVisitors(int user, int level, int shopSize) {
  // The same elements as in basicShopData() (account.cpp), but with 0 for what visitors needn't know.
  return list(user, 0, 0, level, 0, shopSize, 0, 0, 0, "0", 0, 0, 0, 0);
}
