#include "sandbox/game/Room.h"

#include <algorithm>

#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"
#include "src/world/grid/Grid.h"

namespace {

/// Seen from the shop's farthest corner: so many tiles along its right wall, then along its left one.
IntPoint tileAt(int right, int left) {
  IntPoint tile{10, 26};
  for (int i = 0; i < right; ++i) tile = grid::neighbour(tile, grid::downRight);
  for (int i = 0; i < left; ++i) tile = grid::neighbour(tile, grid::downLeft);
  return tile;
}

struct Place {
  int kind;
  int tiles;
  int right, left;
  int size;  // of the smallest shop that has it
};

// What takes two tiles, and where the clerk stands beside it, is left free. Larger shops keep the places of smaller
// ones.
constexpr Place places[] = {
    {furniture::door, 1, 0, 2, 5},
    {furniture::cabinet, 1, 0, 0, 5},
    {furniture::sofa, 1, 0, 4, 5},
    {furniture::cut, 2, 3, 1, 5},
    {furniture::shampoo, 2, 5, 2, 6},
    {furniture::floorDecoration, 1, 5, 5, 6},
    {furniture::cut, 2, 3, 5, 8},
    {furniture::perm, 1, 5, 4, 8},
    {furniture::stand, 1, 7, 7, 8},
    {furniture::stand, 1, 7, 5, 8},
    {furniture::makeup, 1, 5, 7, 8},
    {furniture::floorDecoration, 1, 7, 0, 8},
    {furniture::floorDecoration, 1, 0, 7, 8},
};

const TableRow* best(const Tables& tables, const Place& place, int level) {
  const TableRow* best = nullptr;
  for (const TableRow& row : tables.rows("ShopItems")) {
    const bool fits = row.number("kind") == place.kind && std::max(row.number("Tile"), 1) == place.tiles;
    if (!fits || row.number("view") || row.number("Level") > level) continue;
    if (!best || row.number("Level") > best->number("Level")) best = &row;
  }
  return best;
}

void buildWall(Json::Value& pieces, IntPoint tile, bool forMen) {
  const bool isOnTheRight = tile.x > 9;
  pieces.append(list(tile.x, tile.y, forMen ? 22022 : 22021, furniture::wall, 1, 0, isOnTheRight ? 1 : 0));
}

}  // namespace

Json::Value furnished(const Room& room, const Tables& tables, std::time_t now) {
  Json::Value tiles = list(), pieces = list(), timed = list();
  for (int i = 0; i < room.size; ++i) {
    buildWall(pieces, grid::neighbour(tileAt(0, i), grid::upLeft), room.forMen);
    buildWall(pieces, grid::neighbour(tileAt(i, 0), grid::upRight), room.forMen);
    for (int j = 0; j < room.size; ++j) {
      const IntPoint tile = tileAt(i, j);
      tiles.append(list(tile.x, tile.y, room.forMen ? 21063 : 21062));
    }
  }
  for (const Place& place : places) {
    const TableRow* item = room.size < place.size ? nullptr : best(tables, place, room.level);
    if (!item) continue;
    const auto [x, y] = tileAt(place.right, place.left);
    const int what = item->number("ObjectNum");
    pieces.append(list(x, y, what, place.kind, place.tiles, 0, 0));
    if (place.kind == furniture::cabinet || place.kind == furniture::stand)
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
  piece["end"] = kind == furniture::stand ? now + tables.row("ShopItems", "ObjectNum", what).number("Time") : now;
  return piece;
}

Json::Value progressOf(const Json::Value& piece, std::time_t now) {
  const int64_t left = piece["end"].asInt64() - now;
  if (piece["kind"].asInt() == furniture::stand) return list(std::max<int64_t>(left, 0));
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
