#include "engine/Clock.h"

#include <chrono>
#include <condition_variable>
#include <mutex>

namespace {

using Steady = std::chrono::steady_clock;

int64_t machineWallMilliseconds() {
  return std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::system_clock::now().time_since_epoch())
      .count();
}

double secondsSince(Steady::time_point time) { return std::chrono::duration<double>(Steady::now() - time).count(); }

/// Game time is counted from the last change of pace: what had passed by then, plus what has passed since, scaled.
struct State {
  std::mutex mutex;
  std::condition_variable_any moved;
  const Steady::time_point start = Steady::now();
  Steady::time_point since = start;
  double passed = 0;
  int64_t frozenWallAtStart = 0;
  double speed = 1;
  bool frozen = false;

  double pace() const { return frozen ? 0 : speed; }
  double now() const { return passed + secondsSince(since) * pace(); }
  /// The machine's time of day, which also goes on while the machine sleeps, and what the game is ahead of it.
  int64_t wallMilliseconds() const {
    if (frozen) return frozenWallAtStart + static_cast<int64_t>(passed * 1000);
    return machineWallMilliseconds() + static_cast<int64_t>((now() - secondsSince(start)) * 1000);
  }
  void changePace(double newSpeed) {
    passed = now();
    since = Steady::now();
    speed = newSpeed;
  }
};

State& state() {
  static auto& state = *new State;
  return state;
}

}  // namespace

double gameClock::now() {
  const std::lock_guard lock(state().mutex);
  return state().now();
}

bool gameClock::wait(double seconds, std::stop_token stop) {
  std::unique_lock lock(state().mutex);
  const double end = state().now() + seconds;
  while (state().now() < end && !stop.stop_requested()) {
    const double pace = state().pace();
    const auto isWoken = [&] { return state().now() >= end || pace != state().pace(); };
    if (pace > 0)
      state().moved.wait_for(lock, stop, std::chrono::duration<double>((end - state().now()) / pace), isWoken);
    else state().moved.wait(lock, stop, isWoken);
  }
  return state().now() >= end;
}

int64_t gameClock::wallMilliseconds() {
  const std::lock_guard lock(state().mutex);
  return state().wallMilliseconds();
}

void gameClock::setSpeed(double factor) {
  const std::lock_guard lock(state().mutex);
  state().changePace(factor);
  state().moved.notify_all();
}

double gameClock::speed() {
  const std::lock_guard lock(state().mutex);
  return state().speed;
}

void gameClock::freeze(int64_t wallMilliseconds) {
  const std::lock_guard lock(state().mutex);
  state().changePace(1);
  state().frozen = true;
  state().frozenWallAtStart = wallMilliseconds - static_cast<int64_t>(state().passed * 1000);
  state().moved.notify_all();
}

void gameClock::advance(double seconds) {
  const std::lock_guard lock(state().mutex);
  state().passed += seconds;
  state().moved.notify_all();
}

bool gameClock::isFrozen() {
  const std::lock_guard lock(state().mutex);
  return state().frozen;
}
