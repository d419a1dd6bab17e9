#include "src/app/ZupMath.h"

#include <array>
#include <cmath>

#include "engine/Chance.h"

namespace {

const auto sines = [] {
  std::array<double, 361> table;
  for (size_t degree = 0; degree < table.size(); ++degree)
    table[degree] = std::sin(static_cast<double>(degree) * M_PI / 180);
  return table;
}();

int tableIndexOf(int degrees) { return (degrees % 360 + 360) % 360; }

}  // namespace

ZupMath* ZupMath::sharedMath() {
  static ZupMath math;
  return &math;
}

int ZupMath::randomWithMinMax(int min, int max) const {
  return max > min ? min + chance::randomNumber() % (max - min) : min;
}

double ZupMath::getSin(int degrees) const { return sines[tableIndexOf(degrees)]; }

double ZupMath::getCos(int degrees) const { return sines[tableIndexOf(degrees + 90)]; }

float ZupMath::getDistance(Point a, Point b) const { return std::hypot(a.x - b.x, a.y - b.y); }
