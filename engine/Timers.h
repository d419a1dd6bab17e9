#pragma once

#include "engine/Callback.h"

/// Calls member functions as time passes: timers::every(0.25f, {this, &UnzipUtil::checkState}). Timers don't keep
/// their object alive, and end when it is destroyed. The timers of a node pause while it is off the stage. During a
/// call, timers can be started and stopped, and the object can be released.
namespace timers {

/// The function that is called. Its argument is the time in seconds that the call stands for: the interval, or the
/// length of the frame if the interval is 0.
using Step = Callback<float>;

/// every() calls `step` each time that `seconds` have passed, or in every frame if this is 0. once() calls it a
/// single time. If `step` already has a timer, the timer is changed and no second one is added. Time that a call is
/// late counts towards the next one.
void every(float seconds, const Step& step);
void once(float seconds, const Step& step);
void stop(const Step& step);
void stopAll(const Ref* owner);

/// Called by the director as time passes.
void advance(float seconds);

}  // namespace timers
