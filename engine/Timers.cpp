#include "engine/Timers.h"

#include <vector>

#include "engine/Node.h"

namespace {

struct Timer {
  timers::Step step;
  const Node* node = nullptr;  // when the owner is one: it has to be on the stage
  float interval = 0;
  float waited = 0;
  bool once = false;
  bool stopped = false;

  bool isOver() const { return stopped || !step; }
};

/// Grows at its end while it is walked: calls may schedule others.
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

void call(size_t index, float seconds) {
  Timer& timer = list()[index];
  if (timer.once) timer.stopped = true;
  timer.step(seconds);
}

void let(size_t index, float seconds) {
  const Timer& first = list()[index];
  if (first.isOver() || (first.node && !first.node->isOnStage())) return;
  if (first.interval <= 0) return call(index, seconds);
  list()[index].waited += seconds;
  for (;;) {
    Timer& timer = list()[index];  // the call may have moved the list
    if (timer.isOver() || timer.interval <= 0 || timer.waited < timer.interval) return;
    timer.waited -= timer.interval;
    call(index, timer.interval);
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
  for (size_t i = 0; i < count; ++i) let(i, seconds);
  std::erase_if(list(), [](const Timer& timer) { return timer.isOver(); });
}
