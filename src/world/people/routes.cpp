#include "src/world/people/routes.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupGameData.h"
#include "src/world/grid/Grid.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// The ends of the street. They continue the numbers of the way points around the shop, which are 0 to 7.
enum { end1 = 8, end2, end3, end4 };

// The way points of each route, as indexes of `wayPoints` below. way12 leads from end 1 of the street to end 2, and
// so on.
constexpr int way12[] = {1, 2, 3, 4, end2};
constexpr int way13[] = {0, 6, end3};
constexpr int way14[] = {1, 2, 3, 4, 5, 7, end4};
constexpr int way21[] = {4, 3, 2, 1, end1};
constexpr int way23[] = {4, 3, 2, 1, 0, 6, end3};
constexpr int way24[] = {5, 7, end4};
constexpr int way31[] = {6, 0, end1};
constexpr int way32[] = {6, 0, 1, 2, 3, 4, end2};
constexpr int way34[] = {6, 0, 1, 2, 3, 4, 5, 7, end4};
constexpr int way41[] = {7, 5, 4, 3, 2, 1, end1};
constexpr int way42[] = {7, 5, end2};
constexpr int way43[] = {7, 5, 4, 3, 2, 1, 0, 6, end3};

// The two ends, the way points, and the indexes of the way points in front of the shop and after it
constexpr routes::Route allRoutes[] = {
    {1, 2, way12, 1, 4}, {1, 3, way13},       {1, 4, way14, 1, 4}, {2, 1, way21, 1, 4},
    {2, 3, way23, 1, 4}, {2, 4, way24},       {3, 1, way31},       {3, 2, way32, 3, 6},
    {3, 4, way34, 3, 6}, {4, 1, way41, 3, 6}, {4, 2, way42},       {4, 3, way43, 3, 6},
};

/// A way point is defined by its distance from one of three corners of the shop's floor, so it moves when the shop
/// grows.
enum Corner { leftCorner, lowestCorner, rightCorner };
struct WayPoint {
  Corner corner;
  int left, right;  // how many tiles down to the left and down to the right
};
constexpr WayPoint wayPoints[] = {{leftCorner, 6, -2},  {leftCorner, 3, -2},  {lowestCorner, 3, 2},
                                  {lowestCorner, 2, 3}, {rightCorner, -2, 3}, {rightCorner, -2, 6},
                                  {lowestCorner, 6, 5}, {lowestCorner, 5, 6}};

/// The tiles of ends 3 and 4 if the shop is small. Houses hide people who appear or disappear on these two tiles.
constexpr IntPoint end3ForSmallShop{5, 67}, end4ForSmallShop{15, 67};

/// Whether there is a wide pavement in front of the shop instead of a road.
bool hasWidePavement() { return player().shopSize >= CIsometricMap::firstSizeWithPavement; }

/// `point` is one of the ends of the street, or the number of a way point.
IntPoint tileOf(int point) {
  switch (point) {
    case end1: return {0, hasWidePavement() ? 49 : 41};
    case end2: return {19, hasWidePavement() ? 49 : 41};
    case end3: return hasWidePavement() ? IntPoint{8, 66} : end3ForSmallShop;
    case end4: return hasWidePavement() ? IntPoint{12, 66} : end4ForSmallShop;
  }
  const auto& [corner, left, right] = wayPoints[point];
  const int last = player().shopSize - 1;
  const IntPoint tile =
      grid::shopTile(right + (corner == leftCorner ? 0 : last), left + (corner == rightCorner ? 0 : last));
  // A tile outside the map is moved to the map's edge: to the first or last column, or to the row above the last one
  // (only half of the last one can be seen).
  return {std::clamp(tile.x, 0, grid::columns - 1), tile.y < grid::rows ? tile.y : grid::rows - 2};
}

/// Returns the tile or, if people can't walk there, the nearest tile on the street where they can. Flower beds and
/// lawns move when the shop grows, and may cover a way point.
IntPoint nearestWalkable(IntPoint tile) {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  const auto distance = [&](IntPoint other) {
    const Point offset = grid::middleOf(other) - grid::middleOf(tile);
    return offset.x * offset.x + 4 * offset.y * offset.y;  // tiles are twice as wide as high
  };
  if (map.isWalkable(tile)) return tile;
  IntPoint nearest = tile;
  float smallestDistance = 1e9f;
  grid::forEachTile([&](IntPoint other) {
    if (distance(other) >= smallestDistance || map.isCharacterInShop(other) || !map.isWalkable(other)) return;
    nearest = other;
    smallestDistance = distance(other);
  });
  return nearest;
}

}  // namespace

const routes::Route* routes::findRoute(int from, int to) {
  const auto* found =
      std::ranges::find_if(allRoutes, [&](const Route& route) { return route.from == from && route.to == to; });
  return found == std::end(allRoutes) ? nullptr : found;
}

std::optional<IntPoint> routes::wayPointTile(const Route& route, int index) {
  if (index < 0 || index >= std::ssize(route.wayPoints)) return {};
  return nearestWalkable(tileOf(route.wayPoints[static_cast<size_t>(index)]));
}

IntPoint routes::startTile(int from) {
  // For a small shop, people appear on the tiles where routes end (see tileOf()). On a wide pavement, the routes end
  // on other tiles, except at end 3.
  const IntPoint starts[] = {{0, 41},
                             {19, 41},
                             hasWidePavement() ? IntPoint{8, 66} : end3ForSmallShop,
                             hasWidePavement() ? IntPoint{11, 66} : end4ForSmallShop};
  return nearestWalkable(starts[std::clamp(from, 1, 4) - 1]);
}

IntPoint routes::standingTile(int index) {
  constexpr int firstLargeSize = 15;  // from this size on, the shop covers the usual tiles
  const bool isLarge = player().shopSize >= firstLargeSize;
  const IntPoint tiles[] = {{1, 37},
                            isLarge ? IntPoint{4, 55} : IntPoint{6, 50},
                            isLarge ? IntPoint{17, 54} : IntPoint{14, 49},
                            {5, 29},
                            {11, 20},
                            {14, 29}};
  return nearestWalkable(tiles[std::clamp(index, 0, standingTileCount - 1)]);
}
