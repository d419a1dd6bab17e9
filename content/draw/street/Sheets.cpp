#include <algorithm>
#include <iterator>

#include "content/draw/street/Street.h"

using namespace town;

namespace {

std::vector<SheetFrame> with(std::vector<SheetFrame> frames, std::vector<SheetFrame> more) {
  std::ranges::move(more, std::back_inserter(frames));
  return frames;
}

// Neighbours overlap a little, so that no seam shows when the map is scaled.
const Sheet back(
    "Background/university", "university_back", 2040,
    with(park(), cut(behindShop(),
                     {{2014, 356, 134}, {2015, 180, 134}, {2016, 180, 222}, {2018, 356, 222}, {2019, 180, 222},
                      {2020, 180, 194}, {2021, 356, 222}, {2022, 180, 222}, {2023, 180, 106}, {2024, 356, 222},
                      {2025, 180, 238}, {2026, 356, 156}, {2027, 180, 238}, {2028, 180, 238}, {2029, 356, 134},
                      {2030, 180, 222}, {2031, 180, 282}, {2032, 180, 100}, {2033, 356, 222}, {2034, 180, 222},
                      {2035, 180, 194}, {2036, 356, 222}, {2037, 180, 222}, {2038, 180, 106}, {2039, 356, 134},
                      {2040, 180, 222}, {2041, 180, 194}, {2042, 356, 222}, {2043, 180, 172}, {2078, 180, 134}})));

const Sheet front("Background/university", "university_front", 2040,
                  with(with(alongRoad(), cut(behindShop(), {{2017, 180, 282}})),
                       cut(beforeShop(),
                           {{2044, 180, 90},  {2045, 180, 90}, {2046, 180, 90},  {2047, 180, 160}, {2048, 180, 90},
                            {2049, 180, 90},  {2050, 180, 90}, {2051, 180, 160}, {2052, 180, 90},  {2053, 180, 90},
                            {2054, 180, 90},  {2055, 180, 90}, {2056, 180, 90},  {2057, 180, 90},  {2058, 180, 90},
                            {2059, 180, 90},  {2060, 180, 90}, {2061, 180, 90},  {2062, 180, 90},  {2063, 180, 160},
                            {2064, 180, 112}, {2065, 180, 90}, {2066, 180, 90},  {2067, 180, 90},  {2068, 180, 178},
                            {2069, 180, 90},  {2070, 180, 90}, {2071, 180, 90},  {2072, 180, 112}, {2073, 180, 90},
                            {2074, 180, 90},  {2075, 180, 90}, {2076, 180, 90},  {2077, 180, 180}})));

/// The picture that lies under the map: the same street, but without the shop.
void withoutShop(Canvas& canvas) {
  constexpr double scale = 1.2;  // the scale at which the map is first shown
  canvas.placed({0, 0}, scale, [&] {
    const ShopProperties corner(canvas, {400, 135});
    for (int a = -20; a < 5; ++a)
      for (int b = -5; b < 20; ++b) {
        const Point left = corner.at(a, b);
        canvas.placed({left.x, left.y - 22}, 1, [&] { pavement(canvas); });
      }
    paint(corner, behindShop(), 960 / scale, 640 / scale);
  });
}
const Pictures underMap("Intro/phone", {{"street-hd.png", 960, 640, withoutShop}});

}  // namespace
