#pragma once

#include "engine/Callback.h"

/// Calls member functions of counted objects as time passes. The owner is not kept alive: its timers end with it.
/// Timers of a node sleep while it is off the stage. The argument of a call is the time it stands for, in seconds.
/// Scheduling, stopping and destroying the owner are all safe inside a call.
namespace timers {

using Step = Member<float>;

/// Calls `step` every `seconds`, first after that time; 0 means every frame. Asked again for the same owner and
/// step, only the interval changes. What is left over of an interval counts towards the next.
void every(float seconds, Ref* owner, Step step);
/// Calls `step` once, after `seconds`.
void once(float seconds, Ref* owner, Step step);
void stop(Ref* owner, Step step);
void stopAll(Ref* owner);

/// Lets time pass; the director calls it every frame.
void advance(float seconds);

}  // namespace timers
