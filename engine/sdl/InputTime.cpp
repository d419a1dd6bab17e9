#include "engine/sdl/InputTime.h"

#include <SDL_timer.h>

#include "engine/Clock.h"

double inputTime::of(const SDL_Event& event) {
  constexpr Uint32 longestFrame = 3000;  // more is another clock's time, or none
  const Uint32 lateness = SDL_GetTicks() - event.common.timestamp;
  return gameClock::now() - (lateness < longestFrame ? lateness * 0.001 : 0);
}
