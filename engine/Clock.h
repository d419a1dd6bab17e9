#pragma once

#include <cstdint>

/// The one clock of the game. Tests take it over and jump twenty minutes ahead. Any thread.
namespace gameClock {

/// Seconds since the start; never goes back.
double now();
/// The time of day: milliseconds since 1970.
int64_t wallMilliseconds();

/// From here on the clock runs that much faster.
void setSpeed(double factor);
double speed();

/// From here on the clock stands still, at this time of day, and moves only by advance().
void freeze(int64_t wallMilliseconds);
void advance(double seconds);
bool isFrozen();

}  // namespace gameClock
