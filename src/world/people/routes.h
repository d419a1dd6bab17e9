#pragma once

#include <optional>
#include <span>

#include "src/app/IntPoint.h"

/// The ways past the shop, between the four ends of the street. They keep their distance from shops of any size.
namespace routes {

struct Route {
  int from, to;  // ends 1 to 4
  std::span<const int> ways;
  int front = 0;  // the way point before the shop, and the first behind it; 0 for routes that don't come by
  int past = 0;
};

/// Null when nothing leads from one to the other.
const Route* between(int from, int to);
/// Nothing when the route is done.
std::optional<IntPoint> wayPoint(const Route& route, int index);

/// Where people begin who walk past, by the end that they come from, and where some just stand.
IntPoint startOf(int from);
IntPoint standingPlace(int index);
inline constexpr int standingPlaces = 6;

}  // namespace routes
