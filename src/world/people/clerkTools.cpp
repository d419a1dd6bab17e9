#include "src/world/people/clerkTools.h"

#include "src/data/ZupGameData.h"

std::optional<IntPoint> mind::anyFreeTile(const GCharacter& clerk) {
  constexpr int tries = 100;
  const int size = std::max(player().shopSize, 1);
  for (int i = 0; i < tries; ++i) {
    const IntPoint tile = grid::shopTile(random(size), random(size));
    if (map().isRealShopTile(tile) && map().isFurnitureEmptyArea(tile) && !others().IsCharExist(tile) &&
        map().checkAccessableTile(clerk.m_currTile, tile))
      return tile;
  }
  return {};
}
