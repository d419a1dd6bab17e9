#include "src/world/people/ClerkAction.h"

#include "src/data/ZupGameData.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Whether a person on this tile would hide the furniture behind it.
bool standsInTheWay(IntPoint tile) {
  constexpr std::array behind{grid::upLeft, grid::twoUp, grid::upRight};
  return std::ranges::any_of(behind, [&](grid::Direction direction) {
    const IntPoint other = grid::neighbour(tile, direction);
    return map().isRealShopTile(other) && !map().isFurnitureEmptyArea(other);
  });
}

bool hasElbowRoom(IntPoint tile) {
  return std::ranges::none_of(grid::directions, [&](grid::Direction direction) {
    return everybody().IsCharExist(grid::neighbour(tile, direction));
  });
}

}  // namespace

std::optional<IntPoint> ClerkAction::anyFreeTile(IntPoint from, bool mayShare) {
  constexpr int choosy = 100, tries = 300;
  const int size = std::max(player().shopSize, 1);
  for (int i = 0; i < 2 * tries; ++i) {
    const bool isLastResort = i >= tries;
    const IntPoint tile = grid::shopTile(random(size), random(size));
    if (!map().isRealShopTile(tile) || !map().isFurnitureEmptyArea(tile)) continue;
    if (everybody().IsCharExist(tile) && !(mayShare && isLastResort)) continue;
    if (i < choosy && (!hasElbowRoom(tile) || standsInTheWay(tile))) continue;
    if (isLastResort || map().checkAccessableTile(from, tile)) return tile;
  }
  return {};
}

void ClerkAction::passTime(GCharacter& clerk, bool movesAbout) {
  constexpr Pose ways[] = {{550}, {585}};
  clerk.showRandomlyMirrored(movesAbout ? ways[random(std::ssize(ways))] : standing);
}

void ClerkAction::showBalloon(GCharacter& clerk, int kind, bool stays) {
  constexpr int aboveHisName = 8;
  clerk.showBalloonNow({.kind = kind, .stays = stays, .rise = aboveHisName});
}
