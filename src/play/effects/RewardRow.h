#pragma once

#include <array>

#include "engine/Geometry.h"
#include "src/play/effects/EffectManager.h"

class Action;
class Node;
class Texture;

/// How a kind of reward looks and sounds on its way from the shop to the player, and what it brings him.
struct RewardRow {
  /// Rises where it is picked up: the reward's picture, a sign, and one picture a digit. Places count from the first.
  struct Number {
    const char* plus;
    const char* minus;
    Point sign;
    const char* digits;  // "%c" stands for the digit
    float firstDigit, step;
    float scale = 1;
  };
  /// From where it is to a counter of the HUD; the handles count from the start.
  struct Way {
    Point first, second, end;
  };
  /// Out of somebody's hands: over a hill to the side, and down.
  struct Fall {
    float side, rise, depth;
  };

  /// How long it lies where it fell, before it flies by itself. What lies there for a while the player has found, and
  /// doesn't sparkle when it appears.
  enum Rest { brief, aWhile, untilTapped };

  Reward reward;
  const char* picture = nullptr;  // its own for each material and gift
  int dropSound = 0;
  Rest rest = brief;
  const Number* number = nullptr;
  float numberSeconds = 2;
  std::array<int, 2> flightSounds{};
  float flightScale = 1;
  Way way;
  Way wayAtFriends{};
  int arrivalSound = 33;
  void (*count)(int value);  // at its counter the player has it

  static const RewardRow& of(Reward reward);
  /// Of materials and gifts, `value` says which.
  static Texture* pictureOf(Reward reward, int value);
  /// The next one falls to another side.
  static Fall nextFall(Reward reward);
};

/// What waits for a tap hops now and then.
Action* hopping();
/// Stars that burst once.
void sparkle(Node& parent, Point at, int z);
