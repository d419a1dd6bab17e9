#pragma once

#include "content/draw/Canvas.h"

/// What the panels over the shop are made of. Light text stands on them.
namespace hud {

inline constexpr Color wine{0xa04498}, dusk{0x742a7c}, night{0x4a1a58};

void ground(Canvas& canvas, const Shape& shape);
/// Sunken into the ground, for a number or a gauge.
void trough(Canvas& canvas, Box box);

}  // namespace hud
