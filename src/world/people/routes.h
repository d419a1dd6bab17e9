#pragma once

#include <optional>
#include <span>

#include "src/app/IntPoint.h"

/// The routes past the shop, which connect the four ends of the street. They depend on the size of the shop.
namespace routes {

struct Route {
  int from, to;                    // ends of the street, from 1 to 4
  std::span<const int> wayPoints;  // the numbers that tileOf() in routes.cpp converts to tiles
  int shopFrontIndex = 0;          // index of the way point in front of the shop; 0 if the route doesn't pass it
  int afterShopIndex = 0;          // index of the first way point after the shop
};

/// Returns the route between two ends of the street, or null if there is none.
const Route* findRoute(int from, int to);
/// The tile of a way point, or nullopt after the end of the route.
std::optional<IntPoint> wayPointTile(const Route& route, int index);

/// The tile where people appear who come from that end of the street.
IntPoint startTile(int from);
/// There are six tiles for people who just stand on the street. `index` is from 0 to 5.
IntPoint standingTile(int index);
inline constexpr int standingTileCount = 6;

}  // namespace routes
