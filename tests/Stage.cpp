#include "tests/Stage.h"

#include <dirent.h>
#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <memory>
#include <string>
#include <thread>

#include "engine/Application.h"
#include "engine/BackgroundValue.h"
#include "engine/Clock.h"
#include "engine/NodeLoading.h"
#include "engine/Touches.h"
#include "src/launch/AppDelegate.h"
#include "src/net/Session.h"

namespace {

constexpr double frameSeconds = 1 / 60.;
/// 23 December 2026, 12:00 UTC, in milliseconds.
constexpr int64_t startTime = 1798027200000;

/// Returns whether a thread of this process is working. `threads` is the open folder /proc/self/task. A thread's stat
/// file looks like this: "7 (tests) R 1 ...". The letter is R if the thread runs or could run, and D if it reads a
/// file. Threads that wait for another thread or for the game's clock sleep. Threads that prepare data in the
/// background (engine/BackgroundValue.h) only count if `countBackground` is true.
bool isThreadWorking(int threads, const char* thread, bool countBackground) {
  const int file = openat(threads, (std::string(thread) + "/stat").c_str(), O_RDONLY);
  if (file < 0) return false;  // the thread has ended
  std::array<char, 64> start{};
  const auto length = std::max<ssize_t>(read(file, start.data(), start.size()), 0);
  close(file);
  const std::string stat(start.data(), static_cast<size_t>(length));
  if (!countBackground && stat.find(backgroundThreadName) != std::string::npos) return false;
  const size_t state = stat.find_first_not_of(") ", stat.rfind(')'));
  return state != std::string::npos && (stat[state] == 'R' || stat[state] == 'D');
}

bool areOtherThreadsWorking(bool countBackground) {
  const std::unique_ptr<DIR, int (*)(DIR*)> threads(opendir("/proc/self/task"), closedir);
  const std::string self = std::to_string(gettid());
  while (const dirent* thread = readdir(threads.get()))
    if (thread->d_name[0] != '.' && thread->d_name != self &&
        isThreadWorking(dirfd(threads.get()), thread->d_name, countBackground))
      return true;
  return false;
}

/// Waits until the threads of the game and of its servers have finished their work, even on a busy machine.
/// Returns false if none of them was working.
bool waitForOtherThreads(bool countBackground = false) {
  if (!areOtherThreadsWorking(countBackground)) return false;
  do std::this_thread::sleep_for(std::chrono::microseconds(100));
  while (areOtherThreadsWorking(countBackground));
  return true;
}

class EmptyScene : public ApplicationDelegate {
  bool runFirstScene() override {
    director::runFirstScene(new Scene);
    return true;
  }
};

}  // namespace

Stage::Stage(Show show) {
  gameClock::freeze(startTime);
  nodeLoading::setMaxDelay(0);
  prepareGame(device_.path, SAMPLE_PACKAGE);
  application::setDisplay(application::Display::offscreen);
  if (show == Show::emptyScene) application::setDelegate([] { return std::make_unique<EmptyScene>(); });
  application::onSurfaceCreated(960, 640);
}

Stage::~Stage() { application::shutDown(); }

void Stage::frame() {
  if (waitsForPictures || Session::current().pendingRequestCount > 0) waitForOtherThreads(waitsForPictures);
  gameClock::advance(frameSeconds);
  application::runFrame();
}

void Stage::run(double seconds) {
  for (int i = 0; i < std::lround(seconds / frameSeconds); ++i) frame();
}

namespace {

bool wait(const std::function<bool()>& condition, const std::function<void()>& frame) {
  for (int idleMilliseconds = 0; idleMilliseconds < 10000 && !condition(); frame()) {
    if (waitForOtherThreads()) continue;
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    ++idleMilliseconds;
  }
  return condition();
}

}  // namespace

bool Stage::waitFor(const std::function<bool()>& condition) {
  return wait(condition, [this] { frame(); });
}

void Stage::playFrozenFrame() { application::runFrame(); }

bool Stage::waitWhileFrozen(const std::function<bool()>& condition) {
  return wait(condition, [this] { playFrozenFrame(); });
}

void Stage::tap(Point point) {
  touches::began({{0, point}});
  touches::ended({{0, point}});
}

void Stage::press(const Node& node) { tap(node.middleInWindow()); }

void Stage::drag(Point from, Point to, double seconds) {
  touches::began({{0, from}});
  const int frames = std::max(1, static_cast<int>(std::lround(seconds / frameSeconds)));
  for (int i = 1; i <= frames; ++i) {
    frame();
    touches::moved({{0, from + (to - from) * (static_cast<float>(i) / frames)}});
  }
  touches::ended({{0, to}});
}

Color Stage::colorAt(Point point) const {
  const Pixels picture = director::renderPicture();
  const uint8_t* pixel =
      picture.at(static_cast<int>(point.x * 2), picture.height - 1 - static_cast<int>(point.y * 2));
  return {pixel[0], pixel[1], pixel[2]};
}
