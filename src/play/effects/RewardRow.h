#pragma once

#include <array>

#include "engine/Geometry.h"
#include "src/play/effects/EffectManager.h"

class Action;
class Node;
class Texture;

/// Describes one kind of reward: how it looks, moves and sounds on its way to the HUD, and to which of the player's
/// totals it is added.
struct RewardRow {
  /// The number that rises from a reward when it leaves the floor. It consists of the reward's picture, a plus or
  /// minus sign, and a picture for each digit. Positions are relative to the reward's picture.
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
  /// The Bézier curve on which a reward drops into the shop. Its control points are `rise` points above the start.
  /// The reward lands `side` points to the right of the start and `depth` points below it.
  struct DropPath {
    float side, rise, depth;
  };

  /// How long a reward lies on the floor of the shop before it flies to the HUD. `longer` is for rewards that the
  /// player has found or been given. They show no stars when they appear.
  enum TimeOnFloor { brief, longer, untilTapped };

  Reward reward;
  const char* picture = nullptr;  // null if each material or gift has its own
  int dropSound = 0;
  TimeOnFloor timeOnFloor = brief;
  const RisingNumber* risingNumber = nullptr;  // null if no number rises
  float risingSeconds = 2;
  std::array<int, 2> flightSounds{};  // 0 for no sound
  float flightScale = 1;
  FlightPath flightPath;
  FlightPath flightPathAtFriends{};  // in a friend's shop
  int arrivalSound = 33;             // coins
  void (*addToTotal)(int value);     // adds the reward to the player's totals

  static const RewardRow& of(Reward reward);
  /// The picture of a reward. For materials and gifts, `value` is their number.
  static Texture* pictureOf(Reward reward, int value);
  /// Returns the curve on which the next reward of this kind drops. Most kinds have several curves and use them in
  /// turn, so that the rewards don't all land on the same place.
  static DropPath chooseDropPath(Reward reward);
};

/// Creates an action that lets a node hop now and then, to show that it waits for a tap.
Action* createHopping();
void sparkle(Node& parent, Point position, int z);
