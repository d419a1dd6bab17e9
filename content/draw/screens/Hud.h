#pragma once

#include "content/draw/Canvas.h"

/// The style of the panels over the shop. The text on them is light.
namespace hud {

inline constexpr Color wine{0xa04498}, dusk{0x742a7c}, night{0x4a1a58};

void ground(Canvas& canvas, const Shape& shape);
/// A sunken field for a number or a gauge.
void trough(Canvas& canvas, Box box);

}  // namespace hud
