#pragma once

#include "engine/Geometry.h"

/// Chance, and the sines that walking and effects need all the time.
class ZupMath {
 public:
  static ZupMath* sharedMath();

  /// From `min` to just below `max`.
  int randomWithMinMax(int min, int max) const;
  /// Whole degrees; beyond 0 to 360 they go round.
  double getSin(int degree) const;
  double getCos(int degree) const;
  float getDistance(Point a, Point b) const;
};
