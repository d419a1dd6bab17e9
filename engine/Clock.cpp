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

/// Game time is counted from the last change of pace: what had passed by then, plus what has passed since, scaled.
struct State {
  std::mutex mutex;
  std::condition_variable_any moved;
  Steady::time_point since = Steady::now();
  double passed = 0;
  int64_t wallAtStart = machineWallMilliseconds();
  double speed = 1;
  bool frozen = false;

  double now() const {
    if (frozen) return passed;
    return passed + std::chrono::duration<double>(Steady::now() - since).count() * speed;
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
    const double speed = state().frozen ? 0 : state().speed;
    const auto isWoken = [&] { return state().now() >= end || speed != (state().frozen ? 0 : state().speed); };
    if (speed > 0)
      state().moved.wait_for(lock, stop, std::chrono::duration<double>((end - state().now()) / speed), isWoken);
    else
      state().moved.wait(lock, stop, isWoken);
  }
  return state().now() >= end;
}

int64_t gameClock::wallMilliseconds() {
  const std::lock_guard lock(state().mutex);
  return state().wallAtStart + static_cast<int64_t>(state().now() * 1000);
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
  state().wallAtStart = wallMilliseconds - static_cast<int64_t>(state().passed * 1000);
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
