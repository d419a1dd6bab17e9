#pragma once

#include <SDL_events.h>

/// Finds out when an input event happened. This can be long before the game reads it, if a frame is slow.
namespace inputTime {

/// Call this when the window is open. From then on, of() is also right with X11, where SDL notes when it has read an
/// event, not when the event happened.
void correctX11Times();
/// Returns when the event happened, in seconds of the game's clock.
double of(const SDL_Event& event);

}  // namespace inputTime
