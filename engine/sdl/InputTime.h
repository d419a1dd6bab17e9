#pragma once

#include <SDL_events.h>

/// Finds out when an input event happened. This can be long before the game reads it, if a frame is slow.
namespace inputTime {

/// From now on, the time of X11 events is corrected. Call this when the window is open.
void correctX11Times();
/// The time of the event on the game's clock.
double of(const SDL_Event& event);

}  // namespace inputTime
