#pragma once

#include <cstdint>
#include <stop_token>

/// The game's clock. Tests can stop it and move it ahead. Thread-safe.
namespace gameClock {

/// Seconds since the start of the game, without the pauses. Never goes back.
double now();
/// Blocks a background thread for `seconds`. Unlike in now(), pauses of the game count as part of this time. But if
/// the game is still paused at the end, the thread also waits for the end of the pause. Returns false if `stop` was
/// requested first.
bool wait(double seconds, std::stop_token stop);
/// Has to be called at the start of each frame. If no frame begins for three seconds, now() stands still until the
/// next one, because some phones suspend the game without telling it.
void beginFrame();
/// pause() stops now() while the game is in the background, so that no timeout ends in the meantime. The time of day
/// goes on.
void pause();
void resume();
/// The time of day, in milliseconds since 1970. It can jump at any time, because the player or the network may set
/// the device's clock.
int64_t wallMilliseconds();
/// The time of day at the start of the game plus the time that has passed since then, in milliseconds since 1970. It
/// includes the time that the device was asleep, and it doesn't change when the device's clock is set. Use it for
/// everything that lasts for hours.
int64_t steadyMilliseconds();

/// For tests and tours (scripted plays). Stops the clock at this time of day; from then on only advance() moves it.
/// Another call acts as if the device's clock had been set to a new time.
void freeze(int64_t wallMilliseconds);
void advance(double seconds);
bool isFrozen();

}  // namespace gameClock
