#include "sandbox/game/Room.h"

#include <algorithm>
#include <vector>

#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"
#include "src/world/grid/Grid.h"

namespace {

struct Place {
  int kind;
  int right, left;  // tiles along either wall, from the farthest corner
  int size;         // of the smallest shop that has it
};

using namespace furniture;

// What takes two tiles, and where the clerk stands beside it, is left free. Larger shops keep the places of smaller
// ones.
constexpr Place places[] = {
    {door, 0, 3, 5}, {cabinet, 0, 1, 5}, {sofa, 0, 4, 5}, {cut, 3, 1, 5}, {floorDecoration, 0, 0, 5},
    {wallDecoration, 0, 2, 5}, {wallDecoration, 1, 0, 5}, {wallDecoration, 0, 5, 6}, {sofa, 0, 5, 6}, {cut, 5, 1, 6},
    {shampoo, 4, 5, 6}, {floorDecoration, 2, 5, 6}, {sofa, 0, 6, 7}, {floorDecoration, 6, 5, 7}, {cut, 7, 1, 8},
    {perm, 6, 3, 8}, {stand, 2, 7, 8}, {floorDecoration, 7, 7, 8}, {floorDecoration, 0, 7, 8}, {makeup, 8, 4, 10},
    {shampoo, 4, 9, 10}, {cut, 9, 1, 10}, {nail, 7, 9, 10}, {cabinet, 0, 9, 10}, {wallDecoration, 0, 8, 10},
    {massage, 11, 8, 12}, {tanning, 10, 5, 12}, {perm, 9, 7, 12}, {sofa, 0, 11, 12}, {cut, 11, 1, 12},
    {stand, 2, 11, 12}, {floorDecoration, 9, 11, 12}, {wallDecoration, 0, 10, 12}, {footcare, 12, 4, 14},
    {cut, 13, 1, 14}, {shampoo, 4, 13, 14}, {nail, 7, 13, 14}, {sofa, 0, 12, 14}, {floorDecoration, 13, 13, 14},
    {henna, 11, 12, 16}, {cut, 15, 1, 16}, {massage, 15, 8, 16}, {tanning, 14, 5, 16}, {sofa, 0, 13, 16},
    {floorDecoration, 2, 15, 16}, {floorDecoration, 15, 15, 16}, {spa, 14, 14, 16}, {wallDecoration, 0, 14, 16},
    {makeup, 15, 11, 18}, {spa, 10, 16, 18}, {footcare, 16, 4, 18}, {cut, 17, 1, 18}, {henna, 17, 9, 18},
    {sofa, 0, 15, 18}, {shampoo, 4, 17, 18}, {floorDecoration, 17, 17, 18}, {floorDecoration, 0, 17, 18},
    {floorDecoration, 7, 17, 18}, {stand, 17, 13, 18},
};

/// The best that the level allows; of decorations one after the other.
const TableRow* choose(const Tables& tables, int kind, int level, int& next) {
  std::vector<const TableRow*> rows;
  for (const TableRow& row : tables.rows("ShopItems"))
    if (row.number("kind") == kind && !row.number("view") && !row.number("partition") && row.number("Level") <= level)
      rows.push_back(&row);
  if (rows.empty()) return nullptr;
  if (kind == floorDecoration || kind == wallDecoration) return rows[static_cast<size_t>(next++) % rows.size()];
  return *std::ranges::max_element(rows, {}, [](const TableRow* row) { return row->number("Level"); });
}

void buildWall(Json::Value& pieces, IntPoint tile, bool forMen) {
  const bool isOnTheRight = tile.x > 9;
  pieces.append(list(tile.x, tile.y, forMen ? 22022 : 22021, wall, 1, 0, isOnTheRight ? 1 : 0));
}

}  // namespace

Json::Value furnished(const Room& room, const Tables& tables, std::time_t now) {
  Json::Value tiles = list(), pieces = list(), timed = list();
  for (int i = 0; i < room.size; ++i) {
    buildWall(pieces, grid::neighbour(grid::shopTile(0, i), grid::upLeft), room.forMen);
    buildWall(pieces, grid::neighbour(grid::shopTile(i, 0), grid::upRight), room.forMen);
    for (int j = 0; j < room.size; ++j) {
      const IntPoint tile = grid::shopTile(i, j);
      tiles.append(list(tile.x, tile.y, room.forMen ? 21063 : 21062));
    }
  }
  int nextDecoration = 0;
  for (const Place& place : places) {
    const TableRow* item = room.size < place.size ? nullptr : choose(tables, place.kind, room.level, nextDecoration);
    if (!item) continue;
    const auto [x, y] = grid::shopTile(place.right, place.left);
    const int what = item->number("ObjectNum");
    pieces.append(list(x, y, what, place.kind, std::max(item->number("Tile"), 1), 0, 0));
    if (place.kind == cabinet || place.kind == stand)
      timed.append(timedPiece(tables, static_cast<int>(timed.size()) + 1, what, place.kind, x, y, now));
  }
  Json::Value shop;
  shop["tmap"] = compact(tiles);
  shop["fmap"] = compact(pieces);
  shop["fitem"] = timed;
  return shop;
}

Json::Value timedPiece(const Tables& tables, int key, int what, int kind, int x, int y, std::time_t now) {
  Json::Value piece;
  piece["key"] = key;
  piece["what"] = what;
  piece["kind"] = kind;
  piece["x"] = x;
  piece["y"] = y;
  piece["state"] = idle;
  piece["value"] = 0;
  piece["end"] = kind == stand ? now + tables.row("ShopItems", "ObjectNum", what).number("Time") : now;
  return piece;
}

Json::Value progressOf(const Json::Value& piece, std::time_t now) {
  const int64_t left = piece["end"].asInt64() - now;
  if (piece["kind"].asInt() == stand) return list(std::max<int64_t>(left, 0));
  // A delivery that nobody takes in goes back.
  constexpr int waits = 2 * 60 * 60;
  const int state = piece["state"].asInt();
  return list(state != idle && left <= -waits ? int{sentBack} : state, piece["value"], state == idle ? 0 : left);
}

Json::Value shownShop(const Json::Value& shop, std::time_t now) {
  Json::Value shown;
  shown["tmap"] = shop["tmap"];
  shown["fmap"] = shop["fmap"];
  shown["fitem"] = list();
  for (const Json::Value& piece : shop["fitem"])
    shown["fitem"].append(
        list(piece["key"], piece["what"], piece["kind"], piece["x"], piece["y"], progressOf(piece, now)));
  return shown;
}
