#pragma once

#include "engine/Callback.h"

/// Calls members of counted objects as time passes: timers::every(0.25f, {this, &UnzipUtil::checkState}).
/// Nobody is kept alive by his timers: they end with him, and those of a node sleep while it is off the stage.
/// Starting, stopping and the owner's end are all safe inside a call.
namespace timers {

/// Takes the time that the call stands for, in seconds.
using Step = Callback<float>;

/// First after that many seconds; 0 means every frame. Asked again for the same step, only the interval changes.
/// What is left over of an interval counts towards the next.
void every(float seconds, const Step& step);
void once(float seconds, const Step& step);
void stop(const Step& step);
void stopAll(const Ref* owner);

/// Lets time pass; the director calls it every frame.
void advance(float seconds);

}  // namespace timers
