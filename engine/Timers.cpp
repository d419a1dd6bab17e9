#include "engine/Timers.h"

#include <vector>

#include "engine/Node.h"

namespace {

struct Timer {
  timers::Step step;
  const Node* node = nullptr;  // the object, if it is a node; the timer pauses while it is off the stage
  float interval = 0;
  float waited = 0;
  bool once = false;
  bool stopped = false;

  bool isOver() const { return stopped || !step; }
};

/// Calls can start other timers, so the list can grow at its end during a loop over it.
std::vector<Timer>& list() {
  static auto& list = *new std::vector<Timer>;
  return list;
}

void schedule(float seconds, const timers::Step& step, bool once) {
  for (Timer& timer : list()) {
    if (timer.stopped || timer.step != step) continue;
    timer.interval = seconds;
    timer.once = once;
    return;
  }
  list().push_back({step, dynamic_cast<Node*>(step.target()), seconds, 0, once, false});
}

/// The call can start other timers, which may move the list in memory. So `timer` must not be used after it.
void call(Timer& timer, float seconds) {
  if (timer.once) timer.stopped = true;
  timer.step(seconds);
}

void letPass(size_t index, float seconds) {
  Timer& timer = list()[index];
  if (timer.isOver() || (timer.node && !timer.node->isOnStage())) return;
  if (timer.interval <= 0) return call(timer, seconds);
  timer.waited += seconds;
  for (;;) {
    Timer& due = list()[index];
    if (due.isOver() || due.interval <= 0 || due.waited < due.interval) return;
    due.waited -= due.interval;
    call(due, due.interval);
  }
}

}  // namespace

void timers::every(float seconds, const Step& step) { schedule(seconds, step, false); }

void timers::once(float seconds, const Step& step) { schedule(seconds, step, true); }

void timers::stop(const Step& step) {
  for (Timer& timer : list())
    if (timer.step == step) timer.stopped = true;
}

void timers::stopAll(const Ref* owner) {
  for (Timer& timer : list())
    if (timer.step.target() == owner) timer.stopped = true;
}

void timers::advance(float seconds) {
  const size_t count = list().size();
  for (size_t i = 0; i < count; ++i) letPass(i, seconds);
  std::erase_if(list(), [](const Timer& timer) { return timer.isOver(); });
}
