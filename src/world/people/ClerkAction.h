#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// What all clerks do while nobody needs them.
class ClerkAction : public NpcAI {
 public:
  /// The steps of a clerk whom nobody needs. The last two take turns.
  enum IdleStep {
    wander = 5,        // walks to a random tile
    beginIdling = 10,  // stands still for the first time
    passTime = 11,     // does something to pass the time, such as looking at the phone
    standStill = 12
  };

  /// Returns a random free tile in the shop, or nullopt. If possible, the tile is away from other people, and there
  /// is a path to it from `start`. Otherwise any free tile is returned, because people who are locked in can walk
  /// through furniture. If `mayShareTile` is true, there may then be another person on the tile.
  static std::optional<IntPoint> randomFreeTile(IntPoint start, bool mayShareTile = false);

 protected:
  /// Lets the clerk stand still or, if `passesTime` is true, do something to pass the time.
  static void showIdlePose(GCharacter& clerk, bool passesTime);
  /// Shows a balloon above the clerk's name. `kind` is a PersonBalloons::Balloon::Kind.
  static void showBalloon(GCharacter& clerk, int kind, bool staysUntilRemoved = false);
};
