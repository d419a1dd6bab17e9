#include "engine/Timers.h"

#include <vector>

#include "engine/Node.h"

namespace {

struct Timer {
  timers::TimerCallback callback;
  const Node* node = nullptr;  // the object, if it is a node; the timer pauses while it is off the stage
  float interval = 0;
  float secondsWaited = 0;
  bool once = false;
  bool stopped = false;

  bool isOver() const { return stopped || !callback; }
};

/// Calls can start other timers, so the list can grow at its end during a loop over it.
std::vector<Timer>& allTimers() {
  static auto& list = *new std::vector<Timer>;
  return list;
}

void schedule(float seconds, const timers::TimerCallback& callback, bool once) {
  for (Timer& timer : allTimers()) {
    if (timer.stopped || timer.callback != callback) continue;
    timer.interval = seconds;
    timer.once = once;
    return;
  }
  allTimers().push_back({callback, dynamic_cast<Node*>(callback.target()), seconds, 0, once, false});
}

/// The call can start other timers, which may move the list in memory. So `timer` must not be used after it.
void call(Timer& timer, float seconds) {
  if (timer.once) timer.stopped = true;
  timer.callback(seconds);
}

void advanceTimer(size_t index, float seconds) {
  Timer& timer = allTimers()[index];
  if (timer.isOver() || (timer.node && !timer.node->isOnStage())) return;
  if (timer.interval <= 0) return call(timer, seconds);
  timer.secondsWaited += seconds;
  for (;;) {
    Timer& due = allTimers()[index];
    if (due.isOver() || due.interval <= 0 || due.secondsWaited < due.interval) return;
    due.secondsWaited -= due.interval;
    call(due, due.interval);
  }
}

}  // namespace

void timers::every(float seconds, const TimerCallback& callback) { schedule(seconds, callback, false); }

void timers::once(float seconds, const TimerCallback& callback) { schedule(seconds, callback, true); }

void timers::stop(const TimerCallback& callback) {
  for (Timer& timer : allTimers())
    if (timer.callback == callback) timer.stopped = true;
}

void timers::stopAll(const Ref* owner) {
  for (Timer& timer : allTimers())
    if (timer.callback.target() == owner) timer.stopped = true;
}

void timers::advance(float seconds) {
  const size_t count = allTimers().size();
  for (size_t i = 0; i < count; ++i) advanceTimer(i, seconds);
  std::erase_if(allTimers(), [](const Timer& timer) { return timer.isOver(); });
}
