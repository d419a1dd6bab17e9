#pragma once

#include <SDL_events.h>

/// Finds out when an input event happened. In a slow frame, the game reads it later.
namespace inputTime {

/// From now on, the time of X11 events is corrected, too.
void open();
/// The time of the event on the game's clock.
double of(const SDL_Event& event);

}  // namespace inputTime
