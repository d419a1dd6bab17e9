#include <algorithm>
#include <array>
#include <cstdlib>
#include <functional>
#include <queue>
#include <utility>
#include <vector>

#include "engine/Chance.h"
#include "src/world/grid/Ground.h"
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
  const TileLayer<bool>& floor = Ground::shown().shopFloor;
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
std::pair<int, int> boardPlace(int index) {
  const IntPoint tile = grid::tileAt(index);
  const int halfTiles = 2 * tile.x + grid::isOdd(tile.y);
  return {(halfTiles + tile.y + grid::rows) / 2, (halfTiles - tile.y + grid::rows) / 2};
}

/// A simple A* search. The tile whose path may be the shortest is examined first. The steps that are left are
/// estimated like the moves of a king in chess.
std::vector<IntPoint> byAStar(const Steps& steps, const ChannelPair& pair) {
  const int start = grid::indexOf(pair.first), goal = grid::indexOf(pair.second);
  const auto goalPlace = boardPlace(goal);
  const auto stepsLeft = [&](int tile) {
    const auto [down, up] = boardPlace(tile);
    return std::max(std::abs(down - goalPlace.first), std::abs(up - goalPlace.second));
  };
  constexpr int unknown = grid::tileCount;
  std::array<int, grid::tileCount> walked, from;
  walked.fill(unknown);
  walked[start] = 0;
  using Next = std::pair<int, int>;  // the estimated length of a path through a tile, and the tile
  std::priority_queue<Next, std::vector<Next>, std::greater<>> open;
  open.push({stepsLeft(start), start});
  while (!open.empty() && open.top().second != goal) {
    const auto [estimate, tile] = open.top();
    open.pop();
    if (estimate > walked[tile] + stepsLeft(tile)) continue;  // a shorter path to this tile was found meanwhile
    for (const int next : steps[tile]) {
      if (walked[next] <= walked[tile] + 1) continue;
      walked[next] = walked[tile] + 1;
      from[next] = tile;
      open.push({walked[next] + stepsLeft(next), next});
    }
  }
  std::vector<IntPoint> way;
  if (walked[goal] != unknown)
    for (int at = goal; at != start; at = from[at]) way.push_back(grid::tileAt(at));
  return way;
}

std::vector<IntPoint> byGame(const ChannelPair& pair) { return AStar(pair.first, pair.second).getSolve(); }

}  // namespace

double measure::ways() {
  FullShop shop;
  shop.open(0);
  const Steps steps = ::steps();
  const std::vector<IntPoint> ends = walkableTiles();
  const auto anyEnd = [&] { return ends[chance::next() % ends.size()]; };
  std::vector<ChannelPair> pairs;
  while (pairs.size() < 500) {
    const ChannelPair pair{anyEnd(), anyEnd()};
    const size_t length = byGame(pair).size();
    if (pair.first == pair.second || length == 0) continue;
    if (byAStar(steps, pair).size() != length) return different;
    pairs.push_back(pair);
  }
  return ratio(
      101,
      [&] {
        for (const ChannelPair& pair : pairs) byGame(pair);
      },
      [&] {
        for (const ChannelPair& pair : pairs) byAStar(steps, pair);
      });
}
