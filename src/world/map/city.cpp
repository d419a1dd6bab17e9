#include "src/world/map/city.h"

#include <algorithm>
#include <iterator>

#include "src/world/grid/Grid.h"

namespace {

constexpr int firstStreetRow = 10, firstWideStreetRow = 39;

// clang-format off
// Each string is a row of the grid, each character a tile. The table `ground` below explains the characters.
constexpr const char* streetRows[] = {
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

constexpr const char* wideStreetRows[] = {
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
// clang-format on

struct GroundRow {
  char character;
  int type;
  int picture;
  bool isPath = false;
};
constexpr GroundRow ground[] = {
    {'a', 2, 2},         {'b', 3, 3},         {'c', 6, 6},        {'d', 7, 7},         {'e', 8, 8, true},
    {'f', 10, 10},       {'g', 12, 12},       {'h', 14, 14},      {'i', 15, 15},       {'j', 16, 16},
    {'k', 17, 17},       {'l', 18, 18},       {'m', 19, 2, true}, {'n', 22, 16, true}, {'o', 23, 12, true},
    {'p', 24, 14, true}, {'q', 25, 10, true}, {'r', 26, 7, true}, {'Z', 199, 199},
};

const GroundRow* groundRowOf(int type) {
  const auto* row = std::ranges::find(ground, type, &GroundRow::type);
  return row == std::end(ground) ? nullptr : row;
}

}  // namespace

int city::groundAt(IntPoint tile, bool isShopLarge) {
  if (tile.y < firstStreetRow || !grid::contains(tile)) return 0;
  const char* row = isShopLarge && tile.y >= firstWideStreetRow ? wideStreetRows[tile.y - firstWideStreetRow]
                                                                : streetRows[tile.y - firstStreetRow];
  const auto* groundRow = std::ranges::find(ground, row[tile.x], &GroundRow::character);
  return groundRow == std::end(ground) ? 0 : groundRow->type;
}

int city::pictureOf(int type) {
  const GroundRow* row = groundRowOf(type);
  return row ? row->picture : type;
}

bool city::isPath(int type) {
  const GroundRow* row = groundRowOf(type);
  return row && row->isPath;
}
