#pragma once

#include "content/draw/street/Town.h"

namespace town {

/// A tile of it.
void pavement(Canvas& canvas);
/// Two rows of shops, and the town behind them.
Scene behindShop();
/// Gardens beyond the road, in the map's lower corners. They also stand two tiles lower, without their last row.
Scene beforeShop();
/// Flower beds, benches and a fountain, and what is written on the pavement.
std::vector<SheetFrame> park();
/// Lamps, a clock and a bus stop.
std::vector<SheetFrame> alongRoad();

}  // namespace town
