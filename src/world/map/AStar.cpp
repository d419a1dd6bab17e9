#include "src/world/map/AStar.h"

#include <optional>

#include "src/world/grid/Ground.h"
#include "src/world/map/CIsometricMap.h"

namespace {

std::optional<TileLayer<bool>>& walkable() {
  static std::optional<TileLayer<bool>> walkable;
  return walkable;
}

const TileLayer<bool>& lookUpWalkable() {
  if (!walkable()) {
    TileLayer<bool>& tiles = walkable().emplace();
    grid::forEachTile([&](IntPoint tile) { tiles.set(tile, CIsometricMap::sharedMap()->isWalkable(tile)); });
  }
  return *walkable();
}

/// Of ways of the same length the first in this order is taken.
constexpr grid::Direction steps[] = {grid::upLeft, grid::downLeft, grid::downRight, grid::upRight,
                                     grid::twoUp,  grid::left,     grid::twoDown,   grid::right};

/// Steps reach over corners, where a wall would be in the way: into the shop and out of it leads only the door.
bool leadsThroughWall(IntPoint from, IntPoint to, grid::Direction step) {
  const TileLayer<bool>& floor = Ground::shown().shopFloor;
  return floor.at(from) != floor.at(to) && step != grid::downRight && step != grid::upLeft;
}

}  // namespace

void AStar::resetMapInfo() { walkable().reset(); }

std::vector<IntPoint> AStar::getSolve() const {
  if (start_ == goal_) return {goal_};
  const TileLayer<bool>& walkable = lookUpWalkable();
  if (!walkable.at(goal_) && !open_.at(goal_)) return {};

  constexpr IntPoint unseen;  // it is never walked on
  TileLayer<IntPoint> from;
  std::array<IntPoint, grid::columns * grid::rows> queue;
  size_t first = 0, last = 0;
  queue[last++] = start_;
  from.set(start_, start_);
  while (first < last) {
    const IntPoint tile = queue[first++];
    for (const grid::Direction step : steps) {
      const IntPoint next = grid::neighbour(tile, step);
      if (!(walkable.at(next) || open_.at(next)) || from.at(next) != unseen || leadsThroughWall(tile, next, step))
        continue;
      from.set(next, tile);
      if (next == goal_) {
        std::vector<IntPoint> way;
        for (IntPoint at = goal_; at != start_; at = from.at(at)) way.push_back(at);
        return way;
      }
      queue[last++] = next;
    }
  }
  return {};
}
