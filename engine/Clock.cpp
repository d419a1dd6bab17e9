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

struct State {
  std::mutex mutex;
  std::condition_variable_any changed;
  const Steady::time_point start = Steady::now();
  /// Seconds by which the game was moved ahead; all that have passed, once it is frozen.
  double moved = 0;
  int64_t frozenWallAtStart = 0;
  bool frozen = false;

  double now() const { return frozen ? moved : moved + secondsSince(start); }
  /// The machine's time of day, which also goes on while the machine sleeps, and what the game is ahead of it.
  int64_t wallMilliseconds() const {
    return (frozen ? frozenWallAtStart : machineWallMilliseconds()) + static_cast<int64_t>(moved * 1000);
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
    const bool wasFrozen = state().frozen;
    const auto isWoken = [&] { return state().now() >= end || wasFrozen != state().frozen; };
    if (wasFrozen) state().changed.wait(lock, stop, isWoken);
    else state().changed.wait_for(lock, stop, std::chrono::duration<double>(end - state().now()), isWoken);
  }
  return state().now() >= end;
}

int64_t gameClock::wallMilliseconds() {
  const std::lock_guard lock(state().mutex);
  return state().wallMilliseconds();
}

void gameClock::freeze(int64_t wallMilliseconds) {
  const std::lock_guard lock(state().mutex);
  state().moved = state().now();
  state().frozen = true;
  state().frozenWallAtStart = wallMilliseconds - static_cast<int64_t>(state().moved * 1000);
  state().changed.notify_all();
}

void gameClock::advance(double seconds) {
  const std::lock_guard lock(state().mutex);
  state().moved += seconds;
  state().changed.notify_all();
}

bool gameClock::isFrozen() {
  const std::lock_guard lock(state().mutex);
  return state().frozen;
}
