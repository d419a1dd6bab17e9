#pragma once

#include <cstdint>

/// The popularity of the player's shop, in points. It comes from the decoration and from the clothes of the clerks.
/// world/people/DecoPopPoint.h adds up the points.
class DecoPop {
 public:
  /// Returns how many points count at the player's level. More points have no effect. Returns 0 if the table has no
  /// row for the level.
  static int getPopPointMax();
  /// Returns the lowest level at which this number of points counts, or 0 if there is none.
  static int getLowestLevelFor(int points);
  /// Returns the points that the shop has now, but at most getPopPointMax().
  static int getCurrentPopPoint() { return getMaxPopularPoint(0); }
  /// In spite of its name, this isn't a maximum: returns what getCurrentPopPoint() would return if the shop had
  /// `extraPoints` more than now.
  static int getMaxPopularPoint(int extraPoints);
  /// Returns the current points as a percentage of getPopPointMax().
  static int getPopPointPercent();

  struct Points {
    int64_t furniture = 0;
    int64_t clothes = 0;
    /// How often the decoration has changed. After each change, the panel that shows the points plays an animation.
    int changeCount = 0;
  };
  static Points& points();
};
