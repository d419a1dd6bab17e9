#pragma once

#include <vector>

struct Effect {
  int number;
  const char* score;
  /// The loudness of the loudest moment, from 0 to 1. It should be low for sounds that are played every few seconds,
  /// because they are mixed with the music and with each other.
  float peak = 0.6f;
};

/// All sound effects of the game. `number` is the number in the table sound.
const std::vector<Effect>& effects();
/// The length of a step in the scores of effects, in seconds.
constexpr double effectStep = 0.06;
