#pragma once

#include <string>

#include "content/sound/Sound.h"

/// Adds what the score says to the sound, with `step` seconds to a step. Parts that sound together are separated by
/// "|" and begin with their instrument, then come notes: "musicbox C5 E5+G5=3 . C6" is a C, a chord of three steps, a
/// rest and a C an octave higher. Answers when the last part is over.
double perform(const std::string& score, double step, Sound& sound, double start = 0);
