#pragma once

#include <cstdint>
#include <stop_token>

/// The one clock of the game. Tests take it over and jump twenty minutes ahead. Any thread.
namespace gameClock {

/// Seconds since the start; never goes back.
double now();
/// Lets a worker thread wait on this clock; false when it was asked to stop first.
bool wait(double seconds, std::stop_token stop);
/// The time of day: milliseconds since 1970.
int64_t wallMilliseconds();

/// From here on the clock stands still, at this time of day, and moves only by advance().
void freeze(int64_t wallMilliseconds);
void advance(double seconds);
bool isFrozen();

}  // namespace gameClock
