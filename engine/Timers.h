#pragma once

#include "engine/Callback.h"

/// Calls member functions as time passes: timers::every(0.25f, {this, &UnzipUtil::checkState}). Timers don't keep
/// their object alive, and end when it is destroyed. The timers of a node pause while it is off the stage. During a
/// call, timers can be started and stopped, and the object can be released.
namespace timers {

/// The function that a timer calls. Its argument is the interval in seconds, or the length of the frame if the
/// interval is 0.
using TimerCallback = Callback<float>;

/// every() calls `callback` each time that `seconds` have passed, or in every frame if this is 0. once() calls it a
/// single time. If `callback` already has a timer, the timer is changed and no second one is added. If a call is
/// late, the next one comes earlier.
void every(float seconds, const TimerCallback& callback);
void once(float seconds, const TimerCallback& callback);
void stop(const TimerCallback& callback);
void stopAll(const Ref* owner);

/// Called by the director as time passes.
void advance(float seconds);

}  // namespace timers
