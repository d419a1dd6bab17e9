#include "engine/Timers.h"

#include <vector>

#include "engine/Node.h"

namespace {

struct Timer {
  Callback<float> callback;
  const Node* node = nullptr;  // when the owner is one: it has to be on the stage
  float interval = 0;
  float waited = 0;
  bool once = false;
  bool stopped = false;

  bool isOver() const { return stopped || !callback; }
};

/// Grows at its end while it is walked: calls may schedule others.
std::vector<Timer>& list() {
  static auto& list = *new std::vector<Timer>;
  return list;
}

void schedule(float seconds, Ref* owner, timers::Step step, bool once) {
  const Callback<float> callback(owner, step);
  for (Timer& timer : list()) {
    if (timer.stopped || timer.callback != callback) continue;
    timer.interval = seconds;
    timer.once = once;
    return;
  }
  list().push_back({callback, dynamic_cast<Node*>(owner), seconds, 0, once, false});
}

void call(size_t index, float seconds) {
  Timer& timer = list()[index];
  if (timer.once) timer.stopped = true;
  const Callback<float> callback = timer.callback;
  callback(seconds);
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

void timers::every(float seconds, Ref* owner, Step step) { schedule(seconds, owner, step, false); }

void timers::once(float seconds, Ref* owner, Step step) { schedule(seconds, owner, step, true); }

void timers::stop(Ref* owner, Step step) {
  const Callback<float> callback(owner, step);
  for (Timer& timer : list())
    if (timer.callback == callback) timer.stopped = true;
}

void timers::stopAll(Ref* owner) {
  for (Timer& timer : list())
    if (timer.callback.target() == owner) timer.stopped = true;
}

void timers::advance(float seconds) {
  const size_t count = list().size();
  for (size_t i = 0; i < count; ++i) let(i, seconds);
  std::erase_if(list(), [](const Timer& timer) { return timer.isOver(); });
}
