#include "engine/sdl/LostWindow.h"

#include <array>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/sdl/Output.h"

// This header has to be the last one, because it defines many common names.
#include <SDL_syswm.h>

#ifdef SDL_VIDEO_DRIVER_X11

namespace {

/// The game's window, or 0 if there is none.
::Window& ownWindow() {
  static ::Window window = 0;
  return window;
}

void end(const char* why) {
  if (!director::hasEnded()) logLine("the window is lost: %s", why);
  director::end();
}

}  // namespace

void lostWindow::installErrorHandlers() {
  XSetErrorHandler([](Display* display, XErrorEvent* error) {
    std::array<char, 80> what{};
    XGetErrorText(display, error->error_code, what.data(), static_cast<int>(what.size()));
    // The error may concern another window: one from which something is dragged to the game, or the game's first
    // window, if the renderer has replaced it.
    if (ownWindow() && error->resourceid == ownWindow()) end(what.data());
    else logLine("the display has an objection: %s", what.data());
    return 0;
  });
  XSetIOErrorHandler([](Display*) {
    end("no connection to the display");
    return 0;
  });
}

void lostWindow::surviveLostConnection() {
  SDL_SysWMinfo info;
  SDL_VERSION(&info.version);
  if (!SDL_GetWindowWMInfo(output().window, &info) || info.subsystem != SDL_SYSWM_X11) return;
  ownWindow() = info.info.x11.window;
  const auto letGo = [](Display* display, void*) {
    output().isDisplayLost = true;
    XUnlockDisplay(display);  // Xlib has locked it, because it expects the process to exit
  };
  XSetIOErrorExitHandler(info.info.x11.display, letGo, nullptr);
}

#else

void lostWindow::installErrorHandlers() {}
void lostWindow::surviveLostConnection() {}

#endif
