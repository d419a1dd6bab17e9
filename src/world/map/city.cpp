#include "src/world/map/city.h"

#include <algorithm>
#include <iterator>

#include "src/world/grid/Grid.h"

namespace {

// The rows of the map where the two tables below begin. For a large shop, `widePavementRows` replaces the end of
// `streetRows`
constexpr int firstStreetRow = 10, firstWidePavementRow = 39;

// clang-format off
// Each string is a row of the grid, and each character stands for the ground on a tile:
//   Z           the ground of the shop
//   a m         pavement; people only walk on m
//   b           lawn
//   c i k l     road; k and l have a white dash
//   d e r       pedestrian crossing; people only walk on e and r
//   .           nothing
//   all others  pavement with a curb along one side; people only walk on n, o, p and q
// The table `groundTypes` below contains the numbers of the types.
constexpr const char* streetRows[] = {
    "a....................",  // the upper left corner of the map: the player can't scroll beyond it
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

constexpr const char* widePavementRows[] = {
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

struct GroundType {
  char character;
  int number;   // the number that the rest of the game uses
  int picture;  // the number in the picture's name
  bool isPath = false;
};
constexpr GroundType groundTypes[] = {
    {'a', 2, 2},         {'b', 3, 3},         {'c', 6, 6},        {'d', 7, 7},         {'e', 8, 8, true},
    {'f', 10, 10},       {'g', 12, 12},       {'h', 14, 14},      {'i', 15, 15},       {'j', 16, 16},
    {'k', 17, 17},       {'l', 18, 18},       {'m', 19, 2, true}, {'n', 22, 16, true}, {'o', 23, 12, true},
    {'p', 24, 14, true}, {'q', 25, 10, true}, {'r', 26, 7, true}, {'Z', 199, 199},
};

const GroundType* findGroundType(int number) {
  const auto* row = std::ranges::find(groundTypes, number, &GroundType::number);
  return row == std::end(groundTypes) ? nullptr : row;
}

}  // namespace

int city::groundAt(IntPoint tile, bool isShopLarge) {
  if (tile.y < firstStreetRow || !grid::contains(tile)) return 0;
  const char* mapRow = isShopLarge && tile.y >= firstWidePavementRow ? widePavementRows[tile.y - firstWidePavementRow]
                                                                     : streetRows[tile.y - firstStreetRow];
  const auto* found = std::ranges::find(groundTypes, mapRow[tile.x], &GroundType::character);
  return found == std::end(groundTypes) ? 0 : found->number;
}

int city::pictureNumberOf(int groundType) {
  const GroundType* row = findGroundType(groundType);
  return row ? row->picture : groundType;
}

bool city::isPath(int groundType) {
  const GroundType* row = findGroundType(groundType);
  return row && row->isPath;
}
