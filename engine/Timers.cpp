#include "engine/Timers.h"

#include <vector>

#include "engine/Node.h"

namespace {

struct Timer {
  timers::TimerCallback callback;
  const Node* node = nullptr;  // the object, if it is a node; the timer pauses while it is off the stage
  float interval = 0;          // in seconds; 0 means in each frame
  float secondsWaited = 0;
  bool runsOnce = false;
  bool isStopped = false;

  bool isOver() const { return isStopped || !callback; }
};

/// All timers of the game. The functions that they call can start other timers, so the list can grow at its end
/// during a loop over it.
std::vector<Timer>& allTimers() {
  static auto& list = *new std::vector<Timer>;
  return list;
}

void schedule(float seconds, const timers::TimerCallback& callback, bool runsOnce) {
  for (Timer& timer : allTimers()) {
    if (timer.isStopped || timer.callback != callback) continue;
    timer.interval = seconds;
    timer.runsOnce = runsOnce;
    return;
  }
  allTimers().push_back({callback, dynamic_cast<Node*>(callback.target()), seconds, 0, runsOnce, false});
}

/// The called function can start other timers, and the list may then move in memory. So `timer` must not be used
/// afterwards.
void call(Timer& timer, float seconds) {
  if (timer.runsOnce) timer.isStopped = true;
  timer.callback(seconds);
}

void advanceTimer(size_t index, float seconds) {
  Timer& timer = allTimers()[index];
  if (timer.isOver() || (timer.node && !timer.node->isOnStage())) return;
  if (timer.interval <= 0) return call(timer, seconds);
  timer.secondsWaited += seconds;
  // If the interval is short, the timer may be due several times.
  for (;;) {
    Timer& due = allTimers()[index];
    if (due.isOver() || due.interval <= 0 || due.secondsWaited < due.interval) return;
    due.secondsWaited -= due.interval;
    call(due, due.interval);
  }
}

}  // namespace

void timers::callEvery(float seconds, const TimerCallback& callback) { schedule(seconds, callback, false); }

void timers::callAfter(float seconds, const TimerCallback& callback) { schedule(seconds, callback, true); }

void timers::stop(const TimerCallback& callback) {
  for (Timer& timer : allTimers())
    if (timer.callback == callback) timer.isStopped = true;
}

void timers::stopAll(const Ref* owner) {
  for (Timer& timer : allTimers())
    if (timer.callback.target() == owner) timer.isStopped = true;
}

void timers::advance(float seconds) {
  // Timers that are started during this loop run from the next call on.
  const size_t countBeforeLoop = allTimers().size();
  for (size_t i = 0; i < countBeforeLoop; ++i) advanceTimer(i, seconds);
  std::erase_if(allTimers(), [](const Timer& timer) { return timer.isOver(); });
}
