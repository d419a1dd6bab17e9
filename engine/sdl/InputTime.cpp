#include "engine/sdl/InputTime.h"

#include <SDL_syswm.h>
#include <SDL_timer.h>

#include <ctime>
#include <utility>

#include "engine/Clock.h"

namespace {

#ifdef SDL_VIDEO_DRIVER_X11

/// The time now, on the clock that X11 uses for its events. It is only right if the display is on this machine.
Uint32 x11Milliseconds() {
  std::timespec time{};
  clock_gettime(CLOCK_MONOTONIC, &time);
  return static_cast<Uint32>(time.tv_sec * 1000 + time.tv_nsec / 1'000'000);
}

/// Corrects the time of mouse events. The right time is in X11's own event, which arrives just before SDL's event.
int correctTime(void*, SDL_Event* event) {
  static Uint32 lateness = 0;  // the milliseconds from the event until SDL has read it
  const bool isMouse = event->type >= SDL_MOUSEMOTION && event->type <= SDL_MOUSEBUTTONUP;
  if (isMouse) event->common.timestamp -= std::exchange(lateness, 0);
  if (event->type != SDL_SYSWMEVENT || event->syswm.msg->subsystem != SDL_SYSWM_X11) return 0;
  const XEvent& raw = event->syswm.msg->msg.x11.event;
  if (raw.type == MotionNotify) lateness = x11Milliseconds() - raw.xmotion.time;
  if (raw.type == ButtonPress || raw.type == ButtonRelease) lateness = x11Milliseconds() - raw.xbutton.time;
  return 0;
}

#else

int correctTime(void*, SDL_Event*) { return 0; }

#endif

}  // namespace

void inputTime::correctX11Times() {
  SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE);
  SDL_AddEventWatch(correctTime, nullptr);
}

double inputTime::of(const SDL_Event& event) {
  // An event is handled at most this many milliseconds after it happened. If it seems to be older, its time is
  // missing or comes from another clock. Then the event counts as happening now.
  constexpr Uint32 maxLateness = 3000;
  const Uint32 lateness = SDL_GetTicks() - event.common.timestamp;
  return gameClock::now() - (lateness < maxLateness ? lateness * 0.001 : 0);
}
