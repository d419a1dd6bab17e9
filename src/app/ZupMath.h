#pragma once

#include "engine/Geometry.h"

/// Random numbers, sines and distances. The game only uses the random numbers.
class ZupMath {
 public:
  static ZupMath* sharedMath();

  /// Returns a random number from `min` to `max` - 1.
  int randomWithMinMax(int min, int max) const;
  /// The angle is in whole degrees. It may be negative or greater than 360.
  double getSin(int degrees) const;
  double getCos(int degrees) const;
  float getDistance(Point a, Point b) const;
};
