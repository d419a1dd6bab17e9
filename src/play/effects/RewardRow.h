#pragma once

#include <array>

#include "engine/Geometry.h"
#include "src/play/effects/EffectManager.h"

class Action;
class Node;
class Texture;

/// How a kind of reward looks and sounds on its way from the shop to the player, and what it brings him.
struct RewardRow {
  /// What rises where a reward is picked up: the reward's picture, a sign, and a picture for each digit. Positions
  /// are relative to the reward's picture.
  struct RisingNumber {
    const char* plusPicture;
    const char* minusPicture;
    Point signPosition;
    const char* digitPictures;  // "%c" stands for the digit
    float firstDigitX, digitWidth;
    float scale = 1;
  };
  /// The Bézier curve on which a reward flies to the HUD. The control points are relative to the start, but `end` is
  /// a point of the window.
  struct FlightPath {
    Point firstControlPoint, secondControlPoint, end;
  };
  /// How a reward drops into the shop, in points: up by `rise`, sideways by `side`, and `depth` below the start.
  struct DropPath {
    float side, rise, depth;
  };

  /// How long a reward lies in the shop before it flies to the HUD by itself. `longer` is for things that the player
  /// has found or been given. They show no stars when they appear.
  enum LyingTime { brief, longer, untilTapped };

  Reward reward;
  const char* picture = nullptr;  // null if each material or gift has its own
  int dropSound = 0;
  LyingTime lyingTime = brief;
  const RisingNumber* risingNumber = nullptr;
  float risingSeconds = 2;
  std::array<int, 2> flightSounds{};
  float flightScale = 1;
  FlightPath flightPath;
  FlightPath flightPathAtFriends{};
  int arrivalSound = 33;          // coins
  void (*addToTotal)(int value);  // called when the reward reaches its counter

  static const RewardRow& of(Reward reward);
  /// The picture of a reward. For materials and gifts, `value` is their number.
  static Texture* pictureOf(Reward reward, int value);
  /// How the next reward drops. Most kinds change the direction each time.
  static DropPath chooseDropPath(Reward reward);
};

/// Lets a node hop now and then, to show that it waits for a tap.
Action* createHopping();
/// Shows a short burst of stars.
void sparkle(Node& parent, Point position, int z);
