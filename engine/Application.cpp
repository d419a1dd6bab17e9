#include "engine/Application.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/Audio.h"
#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/MainThread.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "engine/Texture.h"

namespace {

/// The longest time step of the game, in seconds. After a slower frame, the game takes several steps. The people in
/// the shop move by a fixed distance once 0.055 seconds have passed since their last movement: in every fourth step
/// at 60 frames a second, and in every second step of this length. With longer steps, they would walk more slowly.
constexpr double maxStepSeconds = 0.034;
/// The most time that passes in the game per frame, in seconds. If more time has passed since the last frame, for
/// example because a phone has suspended the game, the game ignores the rest.
constexpr double maxFrameSeconds = 0.25;
/// The longest time per frame for the functions passed to runOnMain(), in seconds. This is half of a frame.
constexpr double maxQueueSeconds = 0.008;

struct State {
  application::Display display = application::Display::window;
  std::string title;
  std::string iconFile;
  std::function<std::unique_ptr<ApplicationDelegate>()> makeDelegate;
  std::unique_ptr<ApplicationDelegate> delegate;
  std::stop_source stopSource;
  std::vector<std::function<void()>> functionsToRunAtEnd;
  double lastFrameTime = 0;
  std::chrono::steady_clock::time_point nextFrameTime;
};

State& state() {
  static auto& state = *new State;
  return state;
}

void launch(int width, int height) {
  if (!screen::open(state().display, state().title, width, height)) return director::end();
  if (!state().iconFile.empty()) screen::setIcon(state().iconFile);
  state().delegate = state().makeDelegate();
  if (!state().delegate->prepare() || !state().delegate->runFirstScene()) director::end();
  state().lastFrameTime = gameClock::now();
}

void waitForNextFrame() {
  using namespace std::chrono;
  if (gameClock::isFrozen()) return;  // tests and scripted plays move the clock themselves
  std::this_thread::sleep_until(state().nextFrameTime);
  const auto interval = duration_cast<steady_clock::duration>(duration<double>(director::frameInterval()));
  state().nextFrameTime = std::max(state().nextFrameTime + interval, steady_clock::now());
}

void advanceGame(double now) {
  const double secondsPassed = std::min(now - state().lastFrameTime, maxFrameSeconds);
  state().lastFrameTime = now;
  const int steps = std::max(1, static_cast<int>(std::ceil(secondsPassed / maxStepSeconds)));
  for (int i = 0; i < steps; ++i) director::advance(static_cast<float>(secondsPassed / steps));
}

}  // namespace

void application::setDisplay(Display display) { state().display = display; }

void application::setWindowTitleAndIcon(std::string title, std::string iconFile) {
  state().title = std::move(title);
  state().iconFile = std::move(iconFile);
}

void application::setDelegate(std::function<std::unique_ptr<ApplicationDelegate>()> create) {
  state().makeDelegate = std::move(create);
}

void application::onSurfaceCreated(int width, int height) {
  if (!state().delegate) return launch(width, height);
  textures::reloadAll();
  state().delegate->onTexturesReloaded();
}

void application::enteredBackground() {
  if (state().delegate) state().delegate->onEnteredBackground();
}

void application::returnedToForeground() {
  if (state().delegate) state().delegate->onReturnedToForeground();
}

bool application::runFrame() {
  if (director::hasEnded()) return false;
  waitForNextFrame();
  gameClock::beginFrame();
  const double frameStart = gameClock::now();
  runMainThreadQueue(maxQueueSeconds);
  screen::readInput();
  audio::reopenDeviceIfLost();
  advanceGame(frameStart);
  // If this frame has taken long, for example because a new screen was created, its time doesn't count for the next
  // one. Otherwise the screen's opening animation would skip its beginning.
  const double frameSeconds = gameClock::now() - frameStart;
  if (frameSeconds > maxStepSeconds) state().lastFrameTime += frameSeconds;
  if (screen::isVisible()) director::draw();
  return !director::hasEnded();
}

void application::runAtEnd(std::function<void()> function) {
  state().functionsToRunAtEnd.push_back(std::move(function));
}

std::stop_token application::endingToken() { return state().stopSource.get_token(); }

void application::shutDown() {
  runMainThreadQueue();
  state().stopSource.request_stop();
  director::clearStage();
  while (!state().functionsToRunAtEnd.empty()) {
    const auto function = std::move(state().functionsToRunAtEnd.back());
    state().functionsToRunAtEnd.pop_back();
    function();
  }
  settings::flush();
  audio::close();
  textures::removeAll();
  Ref::destroyUnheldObjects();
  screen::close();
}
