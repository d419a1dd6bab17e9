#include <algorithm>
#include <array>
#include <cstdlib>
#include <functional>
#include <queue>
#include <utility>
#include <vector>

#include "engine/Chance.h"
#include "src/world/grid/MapTiles.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

using ChannelPair = std::pair<IntPoint, IntPoint>;
/// For each tile, the tiles that can be reached with one step.
using Steps = std::array<std::vector<int>, grid::tileCount>;

std::vector<IntPoint> walkableTiles() {
  std::vector<IntPoint> found;
  grid::forEachTile([&](IntPoint tile) {
    if (CIsometricMap::sharedMap()->isWalkable(tile)) found.push_back(tile);
  });
  return found;
}

Steps steps() {
  const TileLayer<bool>& floor = MapTiles::shown().shopFloor;
  Steps steps;
  for (const IntPoint tile : walkableTiles())
    for (int i = grid::upLeft; i <= grid::right; ++i) {
      const auto step = static_cast<grid::Direction>(i);
      const IntPoint next = grid::neighbour(tile, step);
      const bool isDoorway = step == grid::upLeft || step == grid::downRight;
      if (CIsometricMap::sharedMap()->isWalkable(next) && (isDoorway || floor.at(tile) == floor.at(next)))
        steps[grid::indexOf(tile)].push_back(grid::indexOf(next));
    }
  return steps;
}

/// Converts a tile into coordinates whose axes run diagonally over the screen, along the sides of the tiles.
std::pair<int, int> diagonalPosition(int index) {
  const IntPoint tile = grid::tileAt(index);
  const int halfTiles = 2 * tile.x + grid::isOdd(tile.y);
  return {(halfTiles + tile.y + grid::rows) / 2, (halfTiles - tile.y + grid::rows) / 2};
}

/// A simple A* search. The tile whose path may be the shortest is examined first. The steps that are left are
/// estimated like the moves of a king in chess.
std::vector<IntPoint> findWithPlainAStar(const Steps& steps, const ChannelPair& pair) {
  const int start = grid::indexOf(pair.first), goal = grid::indexOf(pair.second);
  const auto goalPosition = diagonalPosition(goal);
  const auto stepsLeft = [&](int tile) {
    const auto [down, up] = diagonalPosition(tile);
    return std::max(std::abs(down - goalPosition.first), std::abs(up - goalPosition.second));
  };
  constexpr int unreachable = grid::tileCount;
  std::array<int, grid::tileCount> stepsTo, previousTile;
  stepsTo.fill(unreachable);
  stepsTo[start] = 0;
  using OpenTile = std::pair<int, int>;  // the estimated length of a path through a tile, and the tile
  std::priority_queue<OpenTile, std::vector<OpenTile>, std::greater<>> open;
  open.push({stepsLeft(start), start});
  while (!open.empty() && open.top().second != goal) {
    const auto [estimate, tile] = open.top();
    open.pop();
    if (estimate > stepsTo[tile] + stepsLeft(tile)) continue;  // a shorter path to this tile was found meanwhile
    for (const int next : steps[tile]) {
      if (stepsTo[next] <= stepsTo[tile] + 1) continue;
      stepsTo[next] = stepsTo[tile] + 1;
      previousTile[next] = tile;
      open.push({stepsTo[next] + stepsLeft(next), next});
    }
  }
  std::vector<IntPoint> path;
  if (stepsTo[goal] != unreachable)
    for (int at = goal; at != start; at = previousTile[at]) path.push_back(grid::tileAt(at));
  return path;
}

std::vector<IntPoint> findWithGame(const ChannelPair& pair) { return AStar(pair.first, pair.second).getSolve(); }

}  // namespace

double measure::pathfinding() {
  FullShop shop;
  shop.open(0);
  const Steps steps = ::steps();
  const std::vector<IntPoint> tiles = walkableTiles();
  const auto randomTile = [&] { return tiles[chance::randomNumber() % tiles.size()]; };
  std::vector<ChannelPair> pairs;
  while (pairs.size() < 500) {
    const ChannelPair pair{randomTile(), randomTile()};
    const size_t length = findWithGame(pair).size();
    if (pair.first == pair.second || length == 0) continue;
    if (findWithPlainAStar(steps, pair).size() != length) return failedMeasurement;
    pairs.push_back(pair);
  }
  return timeRatio(
      101,
      [&] {
        for (const ChannelPair& pair : pairs) findWithGame(pair);
      },
      [&] {
        for (const ChannelPair& pair : pairs) findWithPlainAStar(steps, pair);
      });
}
