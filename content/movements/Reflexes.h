#pragma once

#include "content/movements/Movements.h"

/// What bodies do without being told, and no table says. Each expects a movement that begins anew after its last
/// frame.
namespace reflexes {

/// Whoever looks long enough blinks.
void blink(Movement& movement);
/// Long hair follows the head, and swings past it before it rests.
void swingHair(Movement& movement);

}  // namespace reflexes
