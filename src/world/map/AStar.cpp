#include "src/world/map/AStar.h"

#include <optional>

#include "src/world/grid/MapTiles.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// The order in which the search tries the directions. If several paths are equally short, this order decides which
/// one is found.
constexpr grid::Direction stepDirections[] = {grid::upLeft, grid::downLeft, grid::downRight, grid::upRight,
                                              grid::twoUp,  grid::left,     grid::twoDown,   grid::right};

/// The cached map for path searches. Both lists contain tiles in the order of grid::indexOf().
struct PathMap {
  /// Stands for the target of a step that isn't possible. This additional index is never walkable.
  static constexpr int16_t nowhere = grid::tileCount;
  std::array<bool, grid::tileCount + 1> isWalkable{};
  /// For each tile, the index of the tile that each of the `stepDirections` leads to.
  std::array<std::array<int16_t, std::size(stepDirections)>, grid::tileCount> neighbours;
};

/// Whether a step would lead through a wall of the shop. All doors are in the left wall. So people can only enter the
/// shop with a step down to the right, and leave it with a step up to the left.
bool isBlockedByWall(IntPoint from, IntPoint to, grid::Direction step) {
  const TileLayer<bool>& floor = MapTiles::shown().shopFloor;
  return floor.at(from) != floor.at(to) && step != grid::downRight && step != grid::upLeft;
}

PathMap createPathMap() {
  PathMap pathMap;
  grid::forEachTile([&](IntPoint tile) {
    const int index = grid::indexOf(tile);
    pathMap.isWalkable[index] = CIsometricMap::sharedMap()->isWalkable(tile);
    for (size_t i = 0; i < std::size(stepDirections); ++i) {
      const IntPoint next = grid::neighbour(tile, stepDirections[i]);
      const bool isPossible = grid::contains(next) && !isBlockedByWall(tile, next, stepDirections[i]);
      pathMap.neighbours[index][i] = isPossible ? static_cast<int16_t>(grid::indexOf(next)) : PathMap::nowhere;
    }
  });
  return pathMap;
}

std::optional<PathMap>& cachedPathMap() {
  static std::optional<PathMap> pathMap;
  return pathMap;
}

const PathMap& currentPathMap() {
  if (!cachedPathMap()) cachedPathMap() = createPathMap();
  return *cachedPathMap();
}

}  // namespace

void AStar::resetMapInfo() { cachedPathMap().reset(); }

/// A breadth-first search, which is enough because every step costs the same.
std::vector<IntPoint> AStar::getSolve() const {
  if (start_ == goal_) return {goal_};
  if (!grid::contains(start_) || !grid::contains(goal_)) return {};
  const PathMap& pathMap = currentPathMap();
  const int start = grid::indexOf(start_), goal = grid::indexOf(goal_);
  auto isFree = pathMap.isWalkable;  // walkable and not visited yet
  for (const IntPoint tile : unblockedTiles_) isFree[grid::indexOf(tile)] = true;
  if (!isFree[goal]) return {};
  isFree[start] = false;

  std::array<int16_t, grid::tileCount> cameFrom, queue;
  size_t queueBegin = 0, queueEnd = 0;
  queue[queueEnd++] = static_cast<int16_t>(start);
  while (queueBegin < queueEnd && isFree[goal]) {
    const int16_t tile = queue[queueBegin++];
    for (const int16_t next : pathMap.neighbours[tile]) {
      if (!isFree[next]) continue;
      isFree[next] = false;
      cameFrom[next] = tile;
      queue[queueEnd++] = next;
    }
  }
  std::vector<IntPoint> path;
  if (!isFree[goal])
    for (int index = goal; index != start; index = cameFrom[index]) path.push_back(grid::tileAt(index));
  return path;
}
