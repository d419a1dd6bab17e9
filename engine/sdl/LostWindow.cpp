#include "engine/sdl/LostWindow.h"

#include <array>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/sdl/Output.h"

// Its names for everything come last.
#include <SDL_syswm.h>

#ifdef SDL_VIDEO_DRIVER_X11

namespace {

/// 0 while there is none.
::Window& ownWindow() {
  static ::Window window = 0;
  return window;
}

void end(const char* why) {
  if (!director::hasEnded()) logLine("the window is lost: %s", why);
  director::end();
}

}  // namespace

void lostWindow::endsInOrder() {
  XSetErrorHandler([](Display* display, XErrorEvent* error) {
    std::array<char, 80> what{};
    XGetErrorText(display, error->error_code, what.data(), static_cast<int>(what.size()));
    // Others' windows go, too: while something is dragged from them to the game, or when a renderer wants its own.
    if (ownWindow() && error->resourceid == ownWindow()) end(what.data());
    else logLine("the display has an objection: %s", what.data());
    return 0;
  });
  XSetIOErrorHandler([](Display*) {
    end("no connection to the display");
    return 0;
  });
}

void lostWindow::alsoWithoutConnection() {
  SDL_SysWMinfo info;
  SDL_VERSION(&info.version);
  if (!SDL_GetWindowWMInfo(output().window, &info) || info.subsystem != SDL_SYSWM_X11) return;
  ownWindow() = info.info.x11.window;
  const auto letGo = [](Display* display, void*) {
    output().isCutOff = true;
    XUnlockDisplay(display);  // it was locked for whoever exits
  };
  XSetIOErrorExitHandler(info.info.x11.display, letGo, nullptr);
}

#else

void lostWindow::endsInOrder() {}
void lostWindow::alsoWithoutConnection() {}

#endif
