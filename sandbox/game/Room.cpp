#include "sandbox/game/Room.h"

#include <algorithm>

#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

struct Tile {
  int x, y;
};

// The map's rows are staggered: every odd one lies half a tile to the right.
Tile downRight(Tile tile) { return {tile.x + tile.y % 2, tile.y + 1}; }
Tile downLeft(Tile tile) { return {tile.x - 1 + tile.y % 2, tile.y + 1}; }
Tile upRight(Tile tile) { return {tile.x + tile.y % 2, tile.y - 1}; }
Tile upLeft(Tile tile) { return {tile.x - 1 + tile.y % 2, tile.y - 1}; }

/// Seen from the shop's farthest corner: so many tiles along its right wall, then along its left one.
Tile tileAt(int right, int left) {
  Tile tile{10, 26};
  for (int i = 0; i < right; ++i) tile = downRight(tile);
  for (int i = 0; i < left; ++i) tile = downLeft(tile);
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
    {door, 1, 0, 2, 5},       {cabinet, 1, 0, 0, 5},    {sofa, 1, 0, 4, 5},     {cutChair, 2, 3, 1, 5},
    {shampoo, 2, 5, 2, 6},    {onTheFloor, 1, 5, 5, 6}, {cutChair, 2, 3, 5, 8}, {perm, 1, 5, 4, 8},
    {stand, 1, 7, 7, 8},      {stand, 1, 7, 5, 8},      {makeUp, 1, 5, 7, 8},   {onTheFloor, 1, 7, 0, 8},
    {onTheFloor, 1, 0, 7, 8},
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

void buildWall(Json::Value& pieces, Tile tile, bool forMen) {
  const bool isOnTheRight = tile.x > 9;
  pieces.append(list(tile.x, tile.y, forMen ? 22022 : 22021, wall, 1, 0, isOnTheRight ? 1 : 0));
}

}  // namespace

Json::Value furnished(const Room& room, const Tables& tables, std::time_t now) {
  Json::Value tiles = list(), pieces = list(), timed = list();
  for (int i = 0; i < room.size; ++i) {
    buildWall(pieces, upLeft(tileAt(0, i)), room.forMen);
    buildWall(pieces, upRight(tileAt(i, 0)), room.forMen);
    for (int j = 0; j < room.size; ++j) {
      const Tile tile = tileAt(i, j);
      tiles.append(list(tile.x, tile.y, room.forMen ? 21063 : 21062));
    }
  }
  for (const Place& place : places) {
    const TableRow* item = room.size < place.size ? nullptr : best(tables, place, room.level);
    if (!item) continue;
    const auto [x, y] = tileAt(place.right, place.left);
    const int what = item->number("ObjectNum");
    pieces.append(list(x, y, what, place.kind, place.tiles, 0, 0));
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
