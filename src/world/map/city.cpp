#include "src/world/map/city.h"

#include <algorithm>
#include <iterator>

#include "src/world/grid/Grid.h"

namespace {

using city::CityPiece;

constexpr int firstRow = 10, firstWideRow = 39;

// A character a tile, a row from column 0 to 20; `ground` says what they mean.
constexpr const char* street[] = {
    "a....................",
    ".....................",
    ".....................",
    ".....................",
    ".....................",
    ".....................",
    "............b........",
    "........a..a.........",
    "........aaaaa........",
    "........aaaa.........",
    "........aaaaa........",
    "........aaaaa........",
    "........aamaa........",
    ".......aammaa........",
    ".......aammmaa.......",
    "......aammmmaa.......",
    "......aammZmmaa......",
    ".....aammZZmmaa......",
    ".....aammZZZmmaa.....",
    "....aammZZZZmmaa.....",
    "....aammZZZZZmmaa....",
    "...aammZZZZZZmmaa....",
    "...aammZZZZZZZmmaa...",
    "..aammmZZZZZZmmmaa..a",
    "..aammmmZZZZZmmmmaa.a",
    "aaammmmmZZZZmmmmmaaaa",
    "aaammmmmmZZZmmmmmmaaa",
    "aammmmmmmZZmmmmmmmaaa",
    "aammmmmmmmZmmmmmmmmaa",
    "ammmmmmmmmmmmmmmmmmah",
    "jmmmmmmmmmmmmmmmmmmmh",
    "nmmmmmmmmmmmmmmmmmmpc",
    "enmmmmmmmmmmmmmmmmapd",
    "enammmmmmmmmmmmmmaprd",
    "eejammmmmmmmmmmmmahrd",
    "ecjammmmmmmmmmmmahcrd",
    "eccjammmmmmmmmmmahccd",
    "cccjammmmmmmmmmahcccd",
    "ckccjammmmmmmmmahcclc",
    "ckccjammmmmmmmahcclcc",
    "cccccjammmmmmmahccccc",
    "cckccjammmmmmahcclccf",
    "gcckccjammmmmahcclccf",
    "gcccccjammmmahcccccfa",
    "agcckccjmmamahcclccfa",
    "agcckccjmaamhcclccfaa",
    "aagcccccjmamhcccccfaa",
    "aagcckccnmmpcclccfaaa",
    "aaagcckcenaprclccfaaa",
    "aaagccceenprrcccfaaaa",
    "aaaagcceeeirrrccfaaaa",
    "aaaagceeeccrrrcfaaaaa",
    "aaaaageeecccrrrfaaaaa",
    "aaaaaoeeccccrrqaaaaaa",
    "aaaaamoecccccrqmaaaaa",
    "aaaammoccccccqmmaaaaa",
    "aaaammmgcccccfmmmaaaa",
    "aaammmagccccfammmaaaa",
};

constexpr const char* widerStreet[] = {
    "ammmmmmmmmmmmmmmmmmaa",
    "ammmmmmmmmmmmmmmmmmma",
    "mmmmmmmmmmmmmmmmmmmma",
    "mmmmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "ammmmmmmmmmmmmmmmmmmm",
    "mmmmmmmmmmmmmmmmmmmmm",
    "ammmmmmmmmmmmmmmmmmmm",
    "ammmmmmmmmmmmmmmmmmma",
    "aammmmmmmmmmmmmmmmmma",
    "aammmmmmmmmmmmmmmmmaa",
    "aaammmmmmmmmmmmmmmmaa",
    "aaammmmmmmmmmmmmmmaaa",
    "aaaammmmmmmmmmmmmmaaa",
    "aaaammmmmmmmmmmmmaaaa",
    "aaaaammmmmmmmmmmmaaaa",
    "aaaaammmmmmmmmmmaaaaa",
    "aaaaaammmmmmmmmmaaaaa",
    "aaaaaammmmmmmmmaaaaaa",
    "aaaaaammmmmmmmmaaaaaa",
    "aaaaammmmmmmmmmaaaaaa",
    "aaaaammmmmmmmmmmaaaaa",
    "aaaammmmmmmmmmmmaaaaa",
    "aaaammmammmmmammmaaaa",
    "aaammmaammmmaammmaaaa",
};

struct GroundRow {
  char sign;
  int type;
  int picture;
  bool isPath = false;
};
constexpr GroundRow ground[] = {
    {'a', 2, 2},         {'b', 3, 3},         {'c', 6, 6},         {'d', 7, 7},        {'e', 8, 8, true},
    {'f', 10, 10},       {'g', 12, 12},       {'h', 14, 14},       {'i', 15, 15},      {'j', 16, 16},
    {'k', 17, 17},       {'l', 18, 18},       {'m', 19, 2, true},  {'n', 22, 16, true}, {'o', 23, 12, true},
    {'p', 24, 14, true}, {'q', 25, 10, true}, {'r', 26, 7, true},  {'Z', 199, 199},
};

constexpr CityPiece behindShop[] = {
    {2014, {0, 39}}, {2015, {0, 35}}, {2016, {0, 29}}, {2018, {2, 35}}, {2019, {2, 25}},
    {2020, {2, 15}}, {2021, {4, 31}}, {2022, {4, 21}}, {2023, {4, 11}}, {2024, {6, 27}}, {2025, {6, 17}},
    {2026, {8, 24}}, {2027, {8, 17}}, {2028, {10, 17}}, {2029, {19, 39}}, {2030, {19, 29}}, {2031, {19, 19}},
    {2032, {18, 36}}, {2033, {17, 35}}, {2034, {17, 25}}, {2035, {17, 15}}, {2036, {15, 31}}, {2037, {15, 21}},
    {2038, {15, 11}}, {2039, {14, 27}}, {2040, {13, 25}}, {2041, {13, 15}}, {2042, {12, 24}}, {2043, {12, 14}},
    {2078, {19, 35}},
};

constexpr CityPiece beforeShop[] = {
    {2000, {10, 58}}, {2001, {4, 47}}, {2002, {5, 48}}, {2005, {12, 55}}, {2005, {15, 49}}, {2005, {7, 55}, true},
    {2005, {1, 43}, true}, {2044, {0, 67}}, {2045, {0, 63}}, {2046, {0, 59}}, {2047, {0, 55}}, {2048, {2, 67}},
    {2049, {2, 63}}, {2050, {2, 59}}, {2051, {2, 55}}, {2052, {4, 67}}, {2053, {4, 63}}, {2054, {4, 59}},
    {2055, {4, 55}}, {2056, {6, 67}}, {2057, {6, 63}}, {2058, {6, 59}}, {2059, {18, 47}}, {2060, {20, 46}},
    {2061, {18, 51}}, {2062, {20, 50}}, {2063, {17, 55}}, {2064, {19, 55}}, {2065, {14, 59}}, {2066, {16, 59}},
    {2067, {18, 59}}, {2068, {20, 58}}, {2069, {13, 63}}, {2070, {15, 63}}, {2071, {17, 63}}, {2072, {19, 63}},
    {2073, {12, 67}}, {2074, {14, 67}}, {2075, {16, 67}}, {2076, {18, 67}}, {2077, {20, 66}}, {2017, {0, 19}},
};

constexpr CityPiece beforeLargeShop[] = {
    {2045, {0, 67}}, {2046, {0, 63}}, {2047, {0, 59}}, {2049, {2, 67}}, {2050, {2, 63}}, {2051, {2, 59}},
    {2053, {4, 67}}, {2054, {4, 63}}, {2055, {4, 59}}, {2057, {6, 67}}, {2058, {6, 63}}, {2059, {18, 51}},
    {2060, {20, 50}}, {2061, {18, 55}}, {2062, {20, 54}}, {2063, {17, 59}}, {2064, {19, 59}}, {2065, {14, 63}},
    {2066, {16, 63}}, {2067, {18, 63}}, {2068, {20, 62}}, {2069, {13, 67}}, {2070, {15, 67}}, {2071, {17, 67}},
    {2072, {19, 67}}, {2000, {10, 66}}, {2017, {0, 19}},
};

constexpr CityPiece park[] = {
    {2009, {10, 46}}, {2004, {12, 43}}, {2004, {14, 39}}, {2004, {7, 43}, true}, {2004, {5, 39}, true},
    {2006, {10, 45}}, {2006, {9, 45}, true}, {2007, {15, 36}}, {2007, {11, 44}}, {2007, {12, 42}}, {2007, {13, 40}},
    {2007, {14, 38}}, {2007, {11, 43}}, {2007, {12, 41}}, {2007, {13, 39}}, {2007, {14, 37}}, {2007, {5, 36}, true},
    {2007, {9, 44}, true}, {2007, {8, 42}, true}, {2007, {7, 40}, true}, {2007, {6, 38}, true}, {2007, {8, 43}, true},
    {2007, {7, 41}, true}, {2007, {6, 39}, true}, {2007, {5, 37}, true}, {2008, {15, 35}}, {2008, {4, 35}, true},
};

constexpr city::Notice signs[] = {
    {"expand0", {7, 34}},    {"expand1", {7, 35}},    {"expand2", {8, 36}},    {"expand3", {8, 37}},
    {"expand4", {9, 38}},    {"expand_r0", {11, 38}}, {"expand_r1", {11, 37}}, {"expand_r2", {12, 36}},
    {"expand_r3", {12, 35}}, {"expand_r4", {13, 34}},
};

const GroundRow* groundOf(int type) {
  const auto* row = std::ranges::find(ground, type, &GroundRow::type);
  return row == std::end(ground) ? nullptr : row;
}

}  // namespace

int city::groundAt(IntPoint tile, bool isShopLarge) {
  if (tile.y < firstRow || !grid::holds(tile)) return 0;
  const char* row =
      isShopLarge && tile.y >= firstWideRow ? widerStreet[tile.y - firstWideRow] : street[tile.y - firstRow];
  const auto* found = std::ranges::find(ground, row[tile.x], &GroundRow::sign);
  return found == std::end(ground) ? 0 : found->type;
}

int city::pictureOf(int type) {
  const GroundRow* row = groundOf(type);
  return row ? row->picture : type;
}

bool city::isPath(int type) {
  const GroundRow* row = groundOf(type);
  return row && row->isPath;
}

std::span<const CityPiece> city::behindShop() { return ::behindShop; }
std::span<const CityPiece> city::beforeShop(bool isShopLarge) {
  if (isShopLarge) return beforeLargeShop;
  return ::beforeShop;
}
std::span<const CityPiece> city::park() { return ::park; }
std::span<const city::Notice> city::notices() { return signs; }
