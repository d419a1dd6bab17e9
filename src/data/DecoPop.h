#pragma once

#include <cstdint>

/// The popularity that the player's shop gets from its decoration and from the clothes of its clerks, in points.
/// world/people/DecoPopPoint.h adds up the points.
class DecoPop {
 public:
  /// The limit at the player's level: more points have no effect. 0 if the table has no row for the level.
  static int getPopPointMax();
  /// The lowest level whose limit is at least `points`, or 0 if there is none.
  static int getLowestLevelFor(int points);
  /// The shop's points now, but at most getPopPointMax().
  static int getCurrentPopPoint() { return getMaxPopularPoint(0); }
  /// Not a maximum: returns what getCurrentPopPoint() would return if the shop had `extraPoints` more than now.
  static int getMaxPopularPoint(int extraPoints);
  /// The current points as a percentage of getPopPointMax().
  static int getPopPointPercent();

  struct Points {
    int64_t furniture = 0;
    int64_t clothes = 0;
    int changeCount = 0;  // counts changes of the decoration; the panel with the points plays an animation after each
  };
  static Points& points();
};
