#include "engine/Screen.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Pixels.h"
#include "engine/Touches.h"
#include "engine/sdl/InputTime.h"
#include "engine/sdl/Keyboard.h"
#include "engine/sdl/LostWindow.h"
#include "engine/sdl/Memory.h"
#include "engine/sdl/Output.h"

namespace {

/// Each finger on the screen has its own id. The mouse counts as a finger, too. The ids 1 and 2 are left out, because
/// touches::wheelTurned() uses them.
constexpr int mouseFingerId = 0, firstFingerId = 3;

/// Returns the position and size of the new window, in the middle of the area that the desktop's panels leave free.
/// On a high-resolution screen, the window has two or more times the given width and height: a whole factor, so that
/// pictures stay sharp. On a small screen, the window is smaller than given, so that the title bar can be reached.
SDL_Rect windowArea(int width, int height) {
  constexpr int titleBarHeight = 40;
  // An enlarged window may fill only this part of the free area. A window that isn't enlarged may fill all of it.
  constexpr float maxEnlargedPart = 0.75f;
  SDL_Rect usableArea;
  if (SDL_GetDisplayUsableBounds(0, &usableArea) != 0)
    return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height};
  usableArea.h -= titleBarHeight;
  const float largestFactor =
      std::min(static_cast<float>(usableArea.w) / width, static_cast<float>(usableArea.h) / height);
  const float factor = std::max(std::min(largestFactor, 1.0f), std::floor(largestFactor * maxEnlargedPart));
  width = static_cast<int>(width * factor);
  height = static_cast<int>(height * factor);
  return {usableArea.x + (usableArea.w - width) / 2, usableArea.y + (usableArea.h - height) / 2, width, height};
}

bool openWindow(const std::string& title, int width, int height) {
  lostWindow::installErrorHandlers();
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // otherwise a finger would also count as the mouse
  if (SDL_Init(SDL_INIT_VIDEO) != 0) return false;
  // Without a display, SDL uses an invisible window. This is only accepted if SDL_VIDEODRIVER asks for it.
  const bool isDisplayAccepted =
      std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen" || SDL_getenv("SDL_VIDEODRIVER");
  if (!isDisplayAccepted) return SDL_SetError("no display"), false;
  const SDL_Rect area = windowArea(width, height);
  sdlScreen().window = SDL_CreateWindow(title.c_str(), area.x, area.y, area.w, area.h, SDL_WINDOW_RESIZABLE);
  if (!sdlScreen().window) return false;
  inputTime::correctX11Times();
  keyboard::prepare();
  constexpr int anyDriver = -1, noFlags = 0;
  sdlScreen().renderer = SDL_CreateRenderer(sdlScreen().window, anyDriver, noFlags);
  lostWindow::surviveLostConnection();
  return sdlScreen().renderer != nullptr;
}

/// Lets the game draw into a picture in memory, without a window.
bool openSurface(int width, int height) {
  SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");  // no sound if there is nothing to see
  // Otherwise SDL would turn Ctrl-C into an event, which nobody reads without a window, and the program would go on.
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  sdlScreen().surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
  if (!sdlScreen().surface) return false;
  sdlScreen().renderer = SDL_CreateSoftwareRenderer(sdlScreen().surface);
  return sdlScreen().renderer != nullptr;
}

/// Converts a position in pixels of the window to points.
Point toPoint(int x, int y) { return windowViewport().fromOutput(static_cast<float>(x), static_cast<float>(y)); }

std::vector<Touch> touchFromMouse(int x, int y, const SDL_Event& event) {
  return {{mouseFingerId, toPoint(x, y), /*previousPoint=*/{}, inputTime::of(event)}};
}

std::vector<Touch> touchFromFinger(const SDL_Event& event) {
  int width = 0;
  int height = 0;
  SDL_GetRendererOutputSize(sdlScreen().renderer, &width, &height);
  const Point point = windowViewport().fromOutput(event.tfinger.x * width, event.tfinger.y * height);
  return {
      {firstFingerId + static_cast<int>(event.tfinger.fingerId), point, /*previousPoint=*/{}, inputTime::of(event)}};
}

void handleWindowEvent(Uint8 event) {
  if (event == SDL_WINDOWEVENT_MINIMIZED && !std::exchange(sdlScreen().isMinimized, true))
    application::enteredBackground();
  const bool isShown = event == SDL_WINDOWEVENT_RESTORED || event == SDL_WINDOWEVENT_MAXIMIZED;
  // Checks `isMinimized`, because SDL also reports "restored" when a maximized window gets smaller.
  if (isShown && std::exchange(sdlScreen().isMinimized, false)) application::returnedToForeground();
}

void handle(const SDL_Event& event) {
  static bool isMouseDown = false;
  switch (event.type) {
    case SDL_QUIT: return director::end();
    case SDL_WINDOWEVENT: return handleWindowEvent(event.window.event);
    case SDL_MOUSEBUTTONDOWN:
      // On newer systems, SDL 2 runs on top of SDL 3. With X11, SDL 3 reports the first finger twice: as a finger and
      // as the mouse. The mouse is then ignored.
      if (event.button.button != SDL_BUTTON_LEFT || SDL_HasEvent(SDL_FINGERDOWN)) return;
      isMouseDown = true;
      return touches::began(touchFromMouse(event.button.x, event.button.y, event));
    case SDL_MOUSEMOTION:
      if (isMouseDown) touches::moved(touchFromMouse(event.motion.x, event.motion.y, event));
      return;
    case SDL_MOUSEBUTTONUP:
      if (event.button.button != SDL_BUTTON_LEFT || !isMouseDown) return;
      isMouseDown = false;
      return touches::ended(touchFromMouse(event.button.x, event.button.y, event));
    case SDL_FINGERDOWN: return touches::began(touchFromFinger(event));
    case SDL_FINGERMOTION: return touches::moved(touchFromFinger(event));
    case SDL_FINGERUP: return touches::ended(touchFromFinger(event));
    // SDL 3 sends this event if the touch was a gesture for the desktop. SDL 2 has no name for it.
    case SDL_FINGERMOTION + 1: return touches::cancelled(touchFromFinger(event));
    case SDL_MOUSEWHEEL:
      return touches::wheelTurned(toPoint(event.wheel.mouseX, event.wheel.mouseY), event.wheel.preciseY);
    default: return keyboard::handle(event);
  }
}

}  // namespace

SdlScreen& sdlScreen() {
  static SdlScreen instance;
  return instance;
}

Viewport windowViewport() {
  int width = 0;
  int height = 0;
  SDL_GetRendererOutputSize(sdlScreen().renderer, &width, &height);
  const Size points = director::windowSize();
  const float scale = std::min(width / points.width, height / points.height);
  const float left = (width - points.width * scale) / 2;
  const float top = (height - points.height * scale) / 2;
  return {.scale = scale,
          .left = left,
          .bottom = top + points.height * scale,
          .right = left + points.width * scale,
          .top = top};
}

bool screen::open(application::Display display, const std::string& title, int width, int height) {
  useLargePagesInSdl();
  const bool isInWindow = display == application::Display::window;
  if (!(isInWindow ? openWindow(title, width, height) : openSurface(width, height))) {
    logLine("no screen of %d x %d: %s", width, height, SDL_GetError());
    return false;
  }
  SDL_RendererInfo info;
  SDL_GetRendererInfo(sdlScreen().renderer, &info);
  SDL_GetRendererOutputSize(sdlScreen().renderer, &width, &height);
  sdlScreen().isSoftwareRenderer = info.flags & SDL_RENDERER_SOFTWARE;
  logLine("drawing %d x %d pixels with the %s renderer", width, height, info.name);
  return true;
}

void screen::setIcon(const std::string& file) {
  if (!sdlScreen().window) return;
  std::optional<Pixels> icon = Pixels::fromFile(file);
  if (!icon) return;
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon->rgba.data(), icon->width, icon->height, 32,
                                                            icon->width * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(sdlScreen().window, surface);
  SDL_FreeSurface(surface);
}

void screen::close() {
  // SDL still has a second connection to the display. If the display is lost, closing this connection would end the
  // process.
  if (sdlScreen().isDisplayLost) return;
  if (sdlScreen().renderer) SDL_DestroyRenderer(sdlScreen().renderer);
  if (sdlScreen().surface) SDL_FreeSurface(sdlScreen().surface);
  if (sdlScreen().window) SDL_DestroyWindow(sdlScreen().window);
  sdlScreen() = {};
  SDL_Quit();
}

void screen::readInput() {
  if (!sdlScreen().window) return;
  // SDL_PollEvent() isn't used here, because this function returns after a tap, even if more events are waiting.
  // SDL_PollEvent() puts a mark behind the events of each frame and stops there. After a tap, the mark would still be
  // in the queue, and the next frame would get no new events.
  SDL_PumpEvents();
  SDL_Event event;
  while (SDL_PeepEvents(&event, 1, SDL_GETEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT) > 0) {
    handle(event);
    // Buttons are asked once per frame whether they were tapped. So the next tap has to wait for the next frame.
    if (event.type == SDL_MOUSEBUTTONUP || event.type == SDL_FINGERUP) return;
  }
  keyboard::finishInput();
}

bool screen::isVisible() { return sdlScreen().window && !sdlScreen().isMinimized; }

Canvas& screen::canvas() {
  static Canvas canvas;
  return canvas;
}

void screen::present() {
  flushCanvas();
  SDL_RenderPresent(sdlScreen().renderer);
}
