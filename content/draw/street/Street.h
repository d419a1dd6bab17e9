#pragma once

#include "content/draw/street/Town.h"

namespace town {

/// Draws one tile of the pavement.
void pavement(Canvas& canvas);
/// Two rows of shops, and the town behind them.
Scene behindShop();
/// The gardens beyond the road, in the lower corners of the map. When the shop is large, the map shows them two tiles
/// lower and without their last row.
Scene beforeShop();
/// Flower beds, benches, a fountain, and the letters on the lawn.
std::vector<SheetFrame> park();
/// A flower tub, a bus stop and a street lamp.
std::vector<SheetFrame> alongRoad();

}  // namespace town
