#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// What all clerks do while nobody needs them.
class ClerkAction : public NpcAI {
 public:
  enum IdleStep { wander = 5, beginIdling = 10, idle = 11, idleAgain = 12 };

  /// Returns a random free tile in the shop, or nullopt. If possible, the tile is away from other people and can be
  /// reached from `from`. Otherwise any free tile will do, because people who are locked in can walk through
  /// furniture. If `mayShare` is true and nothing else is free, there may be another person on the tile.
  static std::optional<IntPoint> randomFreeTile(IntPoint from, bool mayShare = false);

 protected:
  /// Lets the clerk stand still or, if `movesAbout` is true, do something to pass the time.
  static void passTime(GCharacter& clerk, bool movesAbout);
  /// Shows a balloon above the clerk's name.
  static void showBalloon(GCharacter& clerk, int kind, bool stays = false);
};
