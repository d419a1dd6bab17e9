#pragma once

#include <optional>
#include <span>

#include "src/app/IntPoint.h"

/// The routes past the shop, which connect the four ends of the street. They depend on the size of the shop.
namespace routes {

struct Route {
  int from, to;  // ends of the street, from 1 to 4
  std::span<const int> wayPoints;
  int frontIndex = 0;  // index of the way point in front of the shop; 0 if the route doesn't pass it
  int pastIndex = 0;   // index of the first way point after the shop
};

/// Null if there is no route between these ends.
const Route* between(int from, int to);
/// The tile of a way point, or nullopt after the end of the route.
std::optional<IntPoint> wayPoint(const Route& route, int index);

/// The first function returns the tile where people start who come from that end of the street, the second a tile for
/// people who just stand there.
IntPoint startTile(int from);
IntPoint standingTile(int index);
inline constexpr int standingTileCount = 6;

}  // namespace routes
