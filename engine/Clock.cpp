#include "engine/Clock.h"

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <ctime>
#include <mutex>
#include <optional>
#include <utility>

namespace {

/// A clock that stands still while the machine is asleep.
using AwakeClock = std::chrono::steady_clock;

int64_t machineWallMilliseconds() {
  return std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::system_clock::now().time_since_epoch())
      .count();
}

/// The time since the machine was started. Unlike the time of day, it can't be set. It also runs while the machine is
/// asleep.
int64_t machineUptimeMilliseconds() {
  std::timespec time{};
  clock_gettime(CLOCK_BOOTTIME, &time);
  return int64_t{time.tv_sec} * 1000 + time.tv_nsec / 1'000'000;
}

/// If no frame begins for this time, the phone has probably suspended the game, and now() stands still.
constexpr std::chrono::seconds maxFrameDuration{3};

struct State {
  std::mutex mutex;
  std::condition_variable_any clockChanged;
  AwakeClock::time_point start = AwakeClock::now(), lastFrameTime = start;
  /// Before freeze(), the seconds that advance() has added to the real time. While the clock is frozen, all seconds
  /// since the start of the game.
  double secondsAdvanced = 0;
  std::optional<double> pausedAt;
  double secondsPaused = 0;
  /// While the clock is frozen, these are the time of day and the steady time at the start of the game, in
  /// milliseconds. `secondsAdvanced` is added to them.
  int64_t wallAtGameStart = 0, steadyAtGameStart = 0;
  const int64_t wallMillisecondsAtBoot = machineWallMilliseconds() - machineUptimeMilliseconds();
  bool isFrozen = false;

  /// If the clock has stopped before `time` because no new frame began, returns when it stopped. Otherwise returns
  /// `time`.
  AwakeClock::time_point limitToRunningTime(AwakeClock::time_point time) const {
    return std::min(time, lastFrameTime + maxFrameDuration);
  }
  double secondsIncludingPauses() const {
    return isFrozen ? secondsAdvanced
                    : secondsAdvanced +
                          std::chrono::duration<double>(limitToRunningTime(AwakeClock::now()) - start).count();
  }
  double now() const { return pausedAt.value_or(secondsIncludingPauses()) - secondsPaused; }
  bool isStopped() const { return isFrozen || pausedAt; }
  int64_t wallMilliseconds() const {
    return (isFrozen ? wallAtGameStart : machineWallMilliseconds()) + static_cast<int64_t>(secondsAdvanced * 1000);
  }
  int64_t steadyMilliseconds() const {
    return (isFrozen ? steadyAtGameStart : wallMillisecondsAtBoot + machineUptimeMilliseconds()) +
           static_cast<int64_t>(secondsAdvanced * 1000);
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
  const double end = state().secondsIncludingPauses() + seconds;
  const auto isOver = [&] { return !state().pausedAt && state().secondsIncludingPauses() >= end; };
  while (!isOver() && !stop.stop_requested()) {
    const bool wasStopped = state().isStopped();
    // While the clock is stopped, the waiting time is unknown. So the thread sleeps until the clock is changed.
    const auto shouldWake = [&] { return isOver() || wasStopped != state().isStopped(); };
    if (wasStopped) state().clockChanged.wait(lock, stop, shouldWake);
    else
      state().clockChanged.wait_for(lock, stop, std::chrono::duration<double>(end - state().secondsIncludingPauses()),
                                    shouldWake);
  }
  return isOver();
}

void gameClock::beginFrame() {
  const std::lock_guard lock(state().mutex);
  const auto now = AwakeClock::now();
  // Moves the start by the time for which the clock stood still, so that now() doesn't include this time.
  state().start += now - state().limitToRunningTime(now);
  state().lastFrameTime = now;
}

void gameClock::pause() {
  const std::lock_guard lock(state().mutex);
  if (!state().pausedAt) state().pausedAt = state().secondsIncludingPauses();
  state().clockChanged.notify_all();
}

void gameClock::resume() {
  const std::lock_guard lock(state().mutex);
  const double now = state().secondsIncludingPauses();
  // If the clock wasn't paused, this adds 0.
  state().secondsPaused += now - std::exchange(state().pausedAt, {}).value_or(now);
  state().clockChanged.notify_all();
}

int64_t gameClock::wallMilliseconds() {
  const std::lock_guard lock(state().mutex);
  return state().wallMilliseconds();
}

int64_t gameClock::steadyMilliseconds() {
  const std::lock_guard lock(state().mutex);
  return state().steadyMilliseconds();
}

void gameClock::freeze(int64_t wallMilliseconds) {
  const std::lock_guard lock(state().mutex);
  state().secondsAdvanced = state().secondsIncludingPauses();
  state().wallAtGameStart = wallMilliseconds - static_cast<int64_t>(state().secondsAdvanced * 1000);
  // Only the first call sets the steady time, because it must not change when the device's clock is set.
  if (!std::exchange(state().isFrozen, true)) state().steadyAtGameStart = state().wallAtGameStart;
  state().clockChanged.notify_all();
}

void gameClock::advance(double seconds) {
  const std::lock_guard lock(state().mutex);
  state().secondsAdvanced += seconds;
  state().clockChanged.notify_all();
}

bool gameClock::isFrozen() {
  const std::lock_guard lock(state().mutex);
  return state().isFrozen;
}
