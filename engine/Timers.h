#pragma once

#include "engine/Callback.h"

/// Calls member functions as time passes: timers::callEvery(0.25f, {this, &UnzipUtil::checkState}). Timers don't keep
/// their object alive, and end when it is destroyed. The timers of a node pause while it isn't part of the running
/// scene. During a call, timers can be started and stopped, and the object can be released.
namespace timers {

/// The function that a timer calls. Its argument is the interval in seconds, or the length of the frame if the
/// interval is 0.
using TimerCallback = Callback<float>;

/// An interval for callEvery(): the function is called once in each frame, but several times after a slow one.
inline constexpr float eachFrame = 0;

/// Calls `callback` each time that `seconds` have passed, or in each frame if this is 0. A late call doesn't delay
/// the calls after it. If `callback` already has a timer, only the interval of this timer is changed: the time that
/// it has already waited still counts. To start again from 0, call stop() first.
void callEvery(float seconds, const TimerCallback& callback);
/// Calls `callback` a single time after `seconds`. If it already has a timer, that one is changed, as with
/// callEvery().
void callAfter(float seconds, const TimerCallback& callback);
void stop(const TimerCallback& callback);
/// Stops all timers that call functions of this object.
void stopAll(const Ref* owner);

/// Called by the director as time passes.
void advance(float seconds);

}  // namespace timers
