#pragma once

#include <SDL_events.h>

/// When the player did what SDL tells of. A slow frame hears it late.
namespace inputTime {

/// From now on what X11 tells is timed by that, too.
void open();
/// On the game's clock.
double of(const SDL_Event& event);

}  // namespace inputTime
