#include "src/world/people/clerkTools.h"

#include "src/data/ZupGameData.h"

bool mind::standsInTheWay(IntPoint tile) {
  constexpr std::array behind{grid::upLeft, grid::twoUp, grid::upRight};
  return std::ranges::any_of(behind, [&](grid::Direction direction) {
    const IntPoint other = grid::neighbour(tile, direction);
    return map().isRealShopTile(other) && !map().isFurnitureEmptyArea(other);
  });
}

std::optional<IntPoint> mind::anyFreeTile(const GCharacter& clerk) {
  constexpr int tries = 100, choosy = 50;
  const int size = std::max(player().shopSize, 1);
  for (int i = 0; i < tries; ++i) {
    const IntPoint tile = grid::shopTile(random(size), random(size));
    if (map().isRealShopTile(tile) && map().isFurnitureEmptyArea(tile) && !others().IsCharExist(tile) &&
        (i >= choosy || !standsInTheWay(tile)) && map().checkAccessableTile(clerk.m_currTile, tile))
      return tile;
  }
  return {};
}
