#pragma once

#include <SDL_events.h>

/// When the player did what SDL tells of. A slow frame hears it late.
namespace inputTime {

/// On the game's clock.
double of(const SDL_Event& event);

}  // namespace inputTime
