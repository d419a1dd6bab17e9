#pragma once

#include <vector>

struct Effect {
  int number;
  const char* score;
  /// What is heard every few seconds is soft: it joins the music, and others of its kind.
  float peak = 0.6f;
};

/// Every sound effect of the game, by the number that the sound table gives it.
const std::vector<Effect>& effects();
/// Seconds to a step of their scores.
constexpr double effectStep = 0.06;
