#pragma once

#include <string>

#include "content/sound/Sound.h"

/// Plays a score and adds it to the sound. `step` is the length of a step in seconds. Returns the time at which the
/// last part ends.
///
/// A score consists of parts that are played at the same time, separated by "|". Each part begins with the name of an
/// instrument, followed by notes. For example, "musicbox C5 E5+G5=3 . C6" is a C, a chord of three steps, a rest, and
/// a C an octave higher.
double perform(const std::string& score, double step, Sound& sound, double start = 0);
