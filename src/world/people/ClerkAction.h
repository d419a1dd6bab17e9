#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// What all clerks do while nobody needs them.
class ClerkAction : public NpcAI {
 public:
  enum IdleStep { wander = 5, beginIdling = 10, idle = 11, idleOn = 12 };

  /// Somewhere in the shop where nobody and nothing stands, if possible out of the way of others and with a free way
  /// there. Whoever is locked in has to squeeze out. `mayShare`: rather with somebody else than nowhere.
  static std::optional<IntPoint> anyFreeTile(IntPoint from, bool mayShare = false);

 protected:
  /// One of the ways to pass the time, or just standing.
  static void passTime(GCharacter& clerk, bool movesAbout);
  /// Above the name over his head.
  static void showBalloon(GCharacter& clerk, int kind, bool stays = false);
};
