#pragma once

#include <cstdint>

/// How popular its decoration and its clerks' clothes make the player's shop. world/people/DecoPopPoint.h counts
/// them.
class DecoPop {
 public:
  /// The most that can count at the player's level; 0 when the table has no row for it.
  static int getPopPointMax();
  /// From which level on so many can count; 0 when they never do.
  static int getLevelFor(int points);
  static int getCurrentPopPoint() { return getMaxPopularPoint(0); }
  /// With so many points more.
  static int getMaxPopularPoint(int extra);
  /// 0 to 100 of what the level allows.
  static int getPopPointPercent();

  struct Points {
    int64_t furniture = 0;
    int64_t clothes = 0;
    int changes = 0;  // of the decoration: the panel that shows the points welcomes each
  };
  static Points& points();
};
