#include "engine/sdl/LostWindow.h"

#include <array>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/sdl/Output.h"

// This header has to be the last one, because it defines many common names.
#include <SDL_syswm.h>

#ifdef SDL_VIDEO_DRIVER_X11

namespace {

/// The number by which X11 knows the game's window, or 0 if there is none.
::Window& ownWindow() {
  static ::Window window = 0;
  return window;
}

void endGame(const char* reason) {
  if (!director::hasEnded()) logLine("the window is lost: %s", reason);
  director::end();
}

}  // namespace

void lostWindow::installErrorHandlers() {
  XSetErrorHandler([](Display* display, XErrorEvent* error) {
    std::array<char, 80> message{};
    XGetErrorText(display, error->error_code, message.data(), static_cast<int>(message.size()));
    // Errors about other windows don't end the game. For example, the renderer may have replaced the game's first
    // window, or the player drags something to the game from another program's window.
    if (ownWindow() && error->resourceid == ownWindow()) endGame(message.data());
    else logLine("the display reports an error: %s", message.data());
    return 0;
  });
  XSetIOErrorHandler([](Display*) {
    endGame("no connection to the display");
    return 0;
  });
}

void lostWindow::surviveLostConnection() {
  SDL_SysWMinfo info;
  SDL_VERSION(&info.version);
  if (!SDL_GetWindowWMInfo(sdlScreen().window, &info) || info.subsystem != SDL_SYSWM_X11) return;
  ownWindow() = info.info.x11.window;
  const auto continueInsteadOfExit = [](Display* display, void*) {
    sdlScreen().isDisplayLost = true;
    XUnlockDisplay(display);  // Xlib has locked it, because it expects the process to exit
  };
  XSetIOErrorExitHandler(info.info.x11.display, continueInsteadOfExit, nullptr);
}

#else

void lostWindow::installErrorHandlers() {}
void lostWindow::surviveLostConnection() {}

#endif
