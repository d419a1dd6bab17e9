#pragma once

#include "content/draw/Canvas.h"

/// What the panels over the shop are made of. Light text stands on them.
namespace hud {

inline constexpr Color dusk{0x7a2d80}, night{0x4a1a58};

void ground(Canvas& canvas, const Shape& shape);
/// Sunken into the ground, for a number or a gauge.
void trough(Canvas& canvas, Box box);

}  // namespace hud
