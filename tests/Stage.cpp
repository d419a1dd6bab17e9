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
#include "engine/Entrance.h"
#include "engine/Touches.h"
#include "src/launch/AppDelegate.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"

namespace {

constexpr double frameSeconds = 1 / 60.;
/// 23 December 2026, 12:00 UTC.
constexpr int64_t noon = 1798027200000;

/// Returns whether a thread is working. Its stat file looks like this: "7 (tests) R 1 ...". The letter is R if the
/// thread runs or could run, and D if it reads a file. Threads that wait for another thread or for the game's clock
/// sleep. Threads that prepare data in the background (engine/Ahead.h) only count if `aheadToo` is true.
bool isAtWork(int threads, const char* thread, bool aheadToo) {
  const int file = openat(threads, (std::string(thread) + "/stat").c_str(), O_RDONLY);
  if (file < 0) return false;  // the thread has ended
  std::array<char, 64> start{};
  const auto length = std::max<ssize_t>(read(file, start.data(), start.size()), 0);
  close(file);
  const std::string told(start.data(), static_cast<size_t>(length));
  if (!aheadToo && told.find(backgroundThreadName) != std::string::npos) return false;
  const size_t state = told.find_first_not_of(") ", told.rfind(')'));
  return state != std::string::npos && (told[state] == 'R' || told[state] == 'D');
}

bool areOthersAtWork(bool aheadToo) {
  const std::unique_ptr<DIR, int (*)(DIR*)> threads(opendir("/proc/self/task"), closedir);
  const std::string self = std::to_string(gettid());
  while (const dirent* thread = readdir(threads.get()))
    if (thread->d_name[0] != '.' && thread->d_name != self &&
        isAtWork(dirfd(threads.get()), thread->d_name, aheadToo))
      return true;
  return false;
}

/// Waits until the threads of the game and of its servers have finished their work, however busy the machine is.
/// Returns false if none of them was working.
bool letOthersFinish(bool aheadToo = false) {
  if (!areOthersAtWork(aheadToo)) return false;
  do std::this_thread::sleep_for(std::chrono::microseconds(100));
  while (areOthersAtWork(aheadToo));
  return true;
}

class EmptyScene : public ApplicationDelegate {
  bool finishedLaunching() override {
    director::run(new Scene);
    return true;
  }
};

}  // namespace

Stage::Stage(Show show) {
  gameClock::freeze(noon);
  entrance::setLongestDelay(0);
  QJCurl::isServerAnswering = true;  // an earlier test may have left it false
  prepareGame(device_.path, SAMPLE_PACKAGE);
  application::setDisplay(application::Display::offscreen);
  if (show == Show::emptyScene) application::setDelegate([] { return std::make_unique<EmptyScene>(); });
  application::surfaceCreated(960, 640);
}

Stage::~Stage() { application::finish(); }

void Stage::frame() {
  if (waitsForPictures || Session::current().pendingRequests > 0) letOthersFinish(waitsForPictures);
  gameClock::advance(frameSeconds);
  application::runFrame();
}

void Stage::run(double seconds) {
  for (int i = 0; i < std::lround(seconds / frameSeconds); ++i) frame();
}

namespace {

bool wait(const std::function<bool()>& condition, const std::function<void()>& frame) {
  for (int idleFor = 0; idleFor < 10000 && !condition(); frame()) {
    if (letOthersFinish()) continue;
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    ++idleFor;
  }
  return condition();
}

}  // namespace

bool Stage::waitFor(const std::function<bool()>& condition) {
  return wait(condition, [this] { frame(); });
}

void Stage::standStill() { application::runFrame(); }

bool Stage::standStillUntil(const std::function<bool()>& condition) {
  return wait(condition, [this] { standStill(); });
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
