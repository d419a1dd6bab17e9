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
const Sheet back("Background/university", "university_back", 2040,
                 with(park(), cut(behindShop(),
                                  {{2014, 0, 39, 356, 134},  {2015, 0, 35, 180, 134},  {2016, 0, 29, 180, 222},
                                   {2018, 2, 35, 356, 222},  {2019, 2, 25, 180, 222},  {2020, 2, 15, 180, 194},
                                   {2021, 4, 31, 356, 222},  {2022, 4, 21, 180, 222},  {2023, 4, 11, 180, 106},
                                   {2024, 6, 27, 356, 222},  {2025, 6, 17, 180, 238},  {2026, 8, 24, 356, 156},
                                   {2027, 8, 17, 180, 238},  {2028, 10, 17, 180, 238}, {2029, 19, 39, 356, 134},
                                   {2030, 19, 29, 180, 222}, {2031, 19, 19, 180, 282}, {2032, 18, 36, 180, 100},
                                   {2033, 17, 35, 356, 222}, {2034, 17, 25, 180, 222}, {2035, 17, 15, 180, 194},
                                   {2036, 15, 31, 356, 222}, {2037, 15, 21, 180, 222}, {2038, 15, 11, 180, 106},
                                   {2039, 14, 27, 356, 134}, {2040, 13, 25, 180, 222}, {2041, 13, 15, 180, 194},
                                   {2042, 12, 24, 356, 222}, {2043, 12, 14, 180, 172}, {2078, 19, 35, 180, 134}})));

const Sheet front(
    "Background/university", "university_front", 2040,
    with(with(alongRoad(), cut(behindShop(), {{2017, 0, 19, 180, 282}})),
         cut(beforeShop(),
             {{2044, 0, 67, 180, 90},   {2045, 0, 63, 180, 90},  {2046, 0, 59, 180, 90},  {2047, 0, 55, 180, 160},
              {2048, 2, 67, 180, 90},   {2049, 2, 63, 180, 90},  {2050, 2, 59, 180, 90},  {2051, 2, 55, 180, 160},
              {2052, 4, 67, 180, 90},   {2053, 4, 63, 180, 90},  {2054, 4, 59, 180, 90},  {2055, 4, 55, 180, 90},
              {2056, 6, 67, 180, 90},   {2057, 6, 63, 180, 90},  {2058, 6, 59, 180, 90},  {2059, 18, 47, 180, 90},
              {2060, 20, 46, 180, 90},  {2061, 18, 51, 180, 90}, {2062, 20, 50, 180, 90}, {2063, 17, 55, 180, 160},
              {2064, 19, 55, 180, 112}, {2065, 14, 59, 180, 90}, {2066, 16, 59, 180, 90}, {2067, 18, 59, 180, 90},
              {2068, 20, 58, 180, 178}, {2069, 13, 63, 180, 90}, {2070, 15, 63, 180, 90}, {2071, 17, 63, 180, 90},
              {2072, 19, 63, 180, 112}, {2073, 12, 67, 180, 90}, {2074, 14, 67, 180, 90}, {2075, 16, 67, 180, 90},
              {2076, 18, 67, 180, 90},  {2077, 20, 66, 180, 180}})));

/// Lies under the map: the same place before the shop is there.
void withoutShop(Canvas& canvas) {
  constexpr double scale = 1.2;  // as the map begins
  canvas.placed({0, 0}, scale, [&] {
    const Room corner(canvas, {400, 135});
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
