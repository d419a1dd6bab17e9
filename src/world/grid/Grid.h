#pragma once

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

/// The tiles of the map. They have the shape of a diamond, so every second row is shifted half a tile to the right.
/// The functions in this file take care of that. A tile's x is its column, and its y is its row, counted from the
/// top.
namespace grid {

inline constexpr int columns = 21;
inline constexpr int rows = 68;
inline constexpr Size tileSize{44, 22};  // points

inline constexpr int tileCount = columns * rows;

constexpr bool contains(IntPoint tile) { return tile.x >= 0 && tile.x < columns && tile.y >= 0 && tile.y < rows; }

constexpr int indexOf(IntPoint tile) { return tile.y * columns + tile.x; }
constexpr IntPoint tileAt(int index) { return {index % columns, index / columns}; }

constexpr bool isOdd(int number) { return number & 1; }

/// The directions to the eight tiles around a tile. The rows are only half a tile apart, so the tile straight above
/// is two rows away: `twoUp`.
enum Direction { upLeft = 0, upRight = 1, downRight = 2, downLeft = 3, twoUp = 4, twoDown = 5, left = 6, right = 7 };

/// The next tile in that direction. It may be outside the grid.
constexpr IntPoint neighbour(IntPoint tile, Direction direction) {
  const int leftOffset = isOdd(tile.y) ? 0 : -1;  // from the tile's column to that of its neighbours on the left
  switch (direction) {
    case upLeft: return {tile.x + leftOffset, tile.y - 1};
    case upRight: return {tile.x + leftOffset + 1, tile.y - 1};
    case downRight: return {tile.x + leftOffset + 1, tile.y + 1};
    case downLeft: return {tile.x + leftOffset, tile.y + 1};
    case twoUp: return {tile.x, tile.y - 2};
    case twoDown: return {tile.x, tile.y + 2};
    case left: return {tile.x - 1, tile.y};
    case right: return {tile.x + 1, tile.y};
  }
  return tile;
}

/// The tile that is reached by `toRight` steps down to the right and then `toLeft` steps down to the left.
constexpr IntPoint tileBelow(IntPoint from, int toRight, int toLeft) {
  const int halfTiles = toRight - toLeft;                     // the distance to the right; negative to the left
  const int wholeTiles = (halfTiles - isOdd(halfTiles)) / 2;  // rounded down, also for negative numbers
  return {from.x + wholeTiles + (isOdd(halfTiles) ? from.y % 2 : 0), from.y + toRight + toLeft};
}

// The shop's two walls meet at the top, in the middle column. From that corner the shop grows downwards.
inline constexpr int middleColumn = 10;

/// Whether the tile is exactly above or below the corner where the walls meet.
constexpr bool isInMiddle(IntPoint tile) { return tile.x == middleColumn && !isOdd(tile.y); }
/// Whether the tile is in the right half of the map, where walls belong to the shop's right wall. Their pictures are
/// mirrored, and so is everything that hangs on them.
constexpr bool isOnRightSide(IntPoint tile) { return tile.x >= middleColumn; }
/// Returns a tile of the shop's floor. shopTile(0, 0) is the tile in the corner where the walls meet. `right` counts
/// tiles along the right wall, `left` along the left wall.
constexpr IntPoint shopTile(int right, int left) {
  constexpr int cornerRow = 26;
  return tileBelow({middleColumn, cornerRow}, right, left);
}

/// The direction in which a person walks. These are the directions of `Direction`, in the order of the table of walk
/// animations (people/NpcAI.cpp). `walkDirections` contains the `Direction` for each.
enum class WalkDirection { right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft, none };
inline constexpr Direction walkDirections[] = {right, left, twoUp, twoDown, upRight, upLeft, downRight, downLeft};

/// The direction of the step from one tile to the other, or `none` if the tiles aren't neighbours.
constexpr WalkDirection directionBetween(IntPoint from, IntPoint to) {
  for (int i = 0; i < 8; ++i)
    if (neighbour(from, walkDirections[i]) == to) return static_cast<WalkDirection>(i);
  return WalkDirection::none;
}

/// The middle of a tile in points, measured from the middle of tile (0, 0).
constexpr Point middleOf(IntPoint tile) {
  const float shiftOfRow = isOdd(tile.y) ? tileSize.width / 2 : 0;
  return {static_cast<float>(tile.x) * tileSize.width + shiftOfRow,
          static_cast<float>(-tile.y) * tileSize.height / 2};
}

/// The middle of a tile in the coordinates of the map's layer.
constexpr Point positionOnMap(IntPoint tile) {
  constexpr Point firstTilePosition{-200, 457};
  return firstTilePosition + middleOf(tile);
}

/// Returns the new tile of an object that moves together with another one, the leader. `tile` is the object's old
/// tile. The leader moves from `leadersTile` to `leadersTarget`.
constexpr IntPoint shiftedTile(IntPoint tile, IntPoint leadersTile, IntPoint leadersTarget) {
  const auto halfTilesFromLeft = [](IntPoint other) { return 2 * other.x + isOdd(other.y); };
  const int row = tile.y + leadersTarget.y - leadersTile.y;
  const int halfTiles = halfTilesFromLeft(tile) + halfTilesFromLeft(leadersTarget) - halfTilesFromLeft(leadersTile);
  return {(halfTiles - isOdd(row)) / 2, row};
}

template <class Visit>
void forEachTile(Visit visit) {
  for (int y = 0; y < rows; ++y)
    for (int x = 0; x < columns; ++x) visit(IntPoint{x, y});
}

}  // namespace grid

namespace ZupUtility {

constexpr IntPoint shiftPos(int left, int right, int x, int y) { return grid::tileBelow({x, y}, right, left); }

}  // namespace ZupUtility
