#pragma once

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

/// The shop's staggered grid: odd rows are shifted half a tile to the right. Only this file has to deal with that.
/// Rows are counted from the top.
namespace grid {

inline constexpr int columns = 21;
inline constexpr int rows = 68;
inline constexpr Size tileSize{44, 22};  // points

inline constexpr int tileCount = columns * rows;

constexpr bool contains(IntPoint at) { return at.x >= 0 && at.x < columns && at.y >= 0 && at.y < rows; }

/// The tile's number when all tiles are counted row by row.
constexpr int indexOf(IntPoint at) { return at.y * columns + at.x; }
constexpr IntPoint tileAt(int index) { return {index % columns, index / columns}; }

constexpr bool isOdd(int row) { return row & 1; }

enum Direction { upLeft = 0, upRight = 1, downRight = 2, downLeft = 3, twoUp = 4, twoDown = 5, left = 6, right = 7 };

/// The next tile in that direction. It may be outside the grid.
constexpr IntPoint neighbour(IntPoint at, Direction direction) {
  const int toLeft = isOdd(at.y) ? 0 : -1;  // column offset of the neighbours up left and down left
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

/// The tile that is reached by `toRight` steps down to the right and then `toLeft` steps down to the left.
constexpr IntPoint tileBelow(IntPoint from, int toRight, int toLeft) {
  const int across = toRight - toLeft;
  const int halfAcross = (across - isOdd(across)) / 2;  // rounded down, also for negative numbers
  return {from.x + halfAcross + (isOdd(across) ? from.y % 2 : 0), from.y + toRight + toLeft};
}

// The shop's two walls meet at the top, in the middle column. From that corner the shop grows downwards.
inline constexpr int middleColumn = 10;

/// Whether the tile is exactly above or below the corner where the walls meet.
constexpr bool isInMiddle(IntPoint at) { return at.x == middleColumn && !isOdd(at.y); }
/// Whether a wall on this tile is part of the right wall. The right wall is mirrored, and so is everything that hangs
/// on it.
constexpr bool isRightWall(IntPoint at) { return at.x >= middleColumn; }
/// Returns a tile of the shop's floor. (0, 0) is the tile in the corner where the walls meet. `right` counts tiles
/// along the right wall, `left` along the left wall.
constexpr IntPoint shopTile(int right, int left) { return tileBelow({middleColumn, 26}, right, left); }

/// The direction in which a person walks. `directions` and the table of walk animations have the same order.
enum class WalkDirection { right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft, none = 100 };
inline constexpr Direction directions[] = {right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft};

/// The direction of the step from one tile to the other, or `none` if the tiles aren't neighbours.
constexpr WalkDirection directionBetween(IntPoint from, IntPoint to) {
  for (int walk = 0; walk < 8; ++walk)
    if (neighbour(from, directions[walk]) == to) return static_cast<WalkDirection>(walk);
  return WalkDirection::none;
}

/// The middle of a tile in points, measured from the middle of tile (0, 0).
constexpr Point middleOf(IntPoint at) {
  const float shift = isOdd(at.y) ? tileSize.width / 2 : 0;
  return {static_cast<float>(at.x) * tileSize.width + shift, static_cast<float>(-at.y) * tileSize.height / 2};
}

/// The middle of a tile in the coordinates of the map's layer.
constexpr Point positionOnMap(IntPoint at) { return Point{-200, 457} + middleOf(at); }

/// The new tile of an object at `at` that moves together with another one, which moves from `from` to `to`.
constexpr IntPoint shiftedTile(IntPoint at, IntPoint from, IntPoint to) {
  const auto halfTiles = [](IntPoint tile) { return 2 * tile.x + isOdd(tile.y); };
  const int row = at.y + to.y - from.y;
  return {(halfTiles(at) + halfTiles(to) - halfTiles(from) - isOdd(row)) / 2, row};
}

/// Visits every tile: row by row from the top, and each row from left to right.
template <class Visit>
void forEachTile(Visit visit) {
  for (int y = 0; y < rows; ++y)
    for (int x = 0; x < columns; ++x) visit(IntPoint{x, y});
}

}  // namespace grid

namespace ZupUtility {

/// The tile that is reached from (x, y) by `left` steps down to the left and `right` steps down to the right.
constexpr IntPoint shiftPos(int left, int right, int x, int y) { return grid::tileBelow({x, y}, right, left); }

}  // namespace ZupUtility
