#pragma once

#include "content/movements/Movements.h"

/// Small movements that are added to animations automatically, so that movements.txt doesn't have to describe them.
/// An animation is treated as a loop, in which the first frame follows the last one.
namespace reflexes {

/// Lets the person blink from time to time. Short animations stay as they are.
void blink(Movement& movement);
/// Lets long hair swing when the head moves.
void swingHair(Movement& movement);

}  // namespace reflexes
