#pragma once

#include <cstdint>
#include <stop_token>

/// The one clock of the game. Tests take it over and jump twenty minutes ahead. Any thread.
namespace gameClock {

/// Seconds since the start, without the pauses; never goes back.
double now();
/// Lets a worker thread wait on this clock, and for the end of a pause; false when it was asked to stop first.
bool wait(double seconds, std::stop_token stop);
/// Some phones freeze the game without a word. The clock soon stands still, too, until the next frame.
void beginFrame();
/// While the player is elsewhere nobody's patience ends. The time of day goes on.
void pause();
void resume();
/// The time of day: milliseconds since 1970. A network or the player may set it to another at any time.
int64_t wallMilliseconds();
/// The time of day at the start and all that has passed since, also while the machine slept, whatever it is set to
/// meanwhile: what is to last for hours is measured by this.
int64_t evenMilliseconds();

/// From here on the clock stands still, at this time of day, and moves only by advance(). Once more, and the machine
/// has been set to another time of day.
void freeze(int64_t wallMilliseconds);
void advance(double seconds);
bool isFrozen();

}  // namespace gameClock
