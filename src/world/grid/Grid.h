#pragma once

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

/// The shop's staggered grid, the only place in the game that knows about odd rows: they lie half a tile further
/// right. Rows count downwards.
namespace grid {

inline constexpr int columns = 21;
inline constexpr int rows = 68;
inline constexpr Size tile{44, 22};  // points

inline constexpr int tiles = columns * rows;

constexpr bool holds(IntPoint at) { return at.x >= 0 && at.x < columns && at.y >= 0 && at.y < rows; }

/// Its number when all are counted row by row.
constexpr int indexOf(IntPoint at) { return at.y * columns + at.x; }
constexpr IntPoint tileAt(int index) { return {index % columns, index / columns}; }

constexpr bool isOdd(int row) { return row & 1; }

enum Direction { upLeft = 0, upRight = 1, downRight = 2, downLeft = 3, twoUp = 4, twoDown = 5, left = 6, right = 7 };

/// The tile beside it, which may lie outside the grid.
constexpr IntPoint neighbour(IntPoint at, Direction direction) {
  const int toLeft = isOdd(at.y) ? 0 : -1;  // of the rows above and below
  switch (direction) {
    case upLeft: return {at.x + toLeft, at.y - 1};
    case upRight: return {at.x + toLeft + 1, at.y - 1};
    case downRight: return {at.x + toLeft + 1, at.y + 1};
    case downLeft: return {at.x + toLeft, at.y + 1};
    case twoUp: return {at.x, at.y - 2};
    case twoDown: return {at.x, at.y + 2};
    case left: return {at.x - 1, at.y};
    case right: return {at.x + 1, at.y};
  }
  return at;
}

/// So many steps down to the right of a tile, and then down to the left.
constexpr IntPoint below(IntPoint from, int toRight, int toLeft) {
  const int across = toRight - toLeft;
  const int halfAcross = (across - isOdd(across)) / 2;  // rounded down, also below 0
  return {from.x + halfAcross + (isOdd(across) ? from.y % 2 : 0), from.y + toRight + toLeft};
}

// The shop lies around the middle: it begins where its walls meet and grows downwards.
inline constexpr int middleColumn = 10;

/// Straight below the corner of the walls.
constexpr bool isInMiddle(IntPoint at) { return at.x == middleColumn && !isOdd(at.y); }
/// Whether a wall here is the right one. It is mirrored, with all that hangs on it.
constexpr bool isRightWall(IntPoint at) { return at.x >= middleColumn; }
/// A tile of the shop's floor: from its farthest corner so many tiles along the right wall, then along the left.
constexpr IntPoint shopTile(int right, int left) { return below({middleColumn, 26}, right, left); }

/// Which way somebody walks, in the order of the tables of steps.
enum class Walk { right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft, none = 100 };
inline constexpr Direction directions[] = {right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft};

/// From one tile to another that a step reaches; none for any other pair.
constexpr Walk walkTo(IntPoint from, IntPoint to) {
  for (int walk = 0; walk < 8; ++walk)
    if (neighbour(from, directions[walk]) == to) return static_cast<Walk>(walk);
  return Walk::none;
}

/// The middle of a tile, counted in points from that of (0, 0).
constexpr Point middleOf(IntPoint at) {
  const float shift = isOdd(at.y) ? tile.width / 2 : 0;
  return {static_cast<float>(at.x) * tile.width + shift, static_cast<float>(-at.y) * tile.height / 2};
}

/// The same on the map's layer.
constexpr Point placeOf(IntPoint at) { return Point{-200, 457} + middleOf(at); }

/// Where something comes to that stands at `at` and keeps its place beside a thing that moves.
constexpr IntPoint carried(IntPoint at, IntPoint from, IntPoint to) {
  const auto halfTiles = [](IntPoint tile) { return 2 * tile.x + isOdd(tile.y); };
  const int row = at.y + to.y - from.y;
  return {(halfTiles(at) + halfTiles(to) - halfTiles(from) - isOdd(row)) / 2, row};
}

/// Row by row from the top, each from left to right.
template <class Visit>
void forEachTile(Visit visit) {
  for (int y = 0; y < rows; ++y)
    for (int x = 0; x < columns; ++x) visit(IntPoint{x, y});
}

}  // namespace grid

namespace ZupUtility {

/// So many steps down to the left and to the right of the tile (x, y).
constexpr IntPoint shiftPos(int left, int right, int x, int y) { return grid::below({x, y}, right, left); }

}  // namespace ZupUtility
