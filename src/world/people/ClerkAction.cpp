#include "src/world/people/ClerkAction.h"

#include "src/data/ZupGameData.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Whether a person on this tile would hide the furniture behind it.
bool hidesFurniture(IntPoint tile) {
  constexpr std::array behind{grid::upLeft, grid::twoUp, grid::upRight};
  return std::ranges::any_of(behind, [&](grid::Direction direction) {
    const IntPoint other = grid::neighbour(tile, direction);
    return map().isRealShopTile(other) && !map().isFurnitureEmptyArea(other);
  });
}

bool isAwayFromPeople(IntPoint tile) {
  return std::ranges::none_of(grid::directions, [&](grid::Direction direction) {
    return characterManager().IsCharExist(grid::neighbour(tile, direction));
  });
}

}  // namespace

/// `mayShare` allows a tile with another person on it, if nothing else is free.
std::optional<IntPoint> ClerkAction::randomFreeTile(IntPoint from, bool mayShare) {
  // The first tries only accept tiles away from people and furniture. Later tries accept any free tile to which the
  // clerk can walk, and the last ones any free tile.
  constexpr int triesAwayFromPeople = 100;
  constexpr int reachableTries = 300;
  const int size = std::max(player().shopSize, 1);
  for (int i = 0; i < 2 * reachableTries; ++i) {
    const bool isLastResort = i >= reachableTries;
    const IntPoint tile = grid::shopTile(random(size), random(size));
    if (!map().isRealShopTile(tile) || !map().isFurnitureEmptyArea(tile)) continue;
    if (characterManager().IsCharExist(tile) && !(mayShare && isLastResort)) continue;
    if (i < triesAwayFromPeople && (!isAwayFromPeople(tile) || hidesFurniture(tile))) continue;
    if (isLastResort || map().checkAccessableTile(from, tile)) return tile;
  }
  return {};
}

/// Shows a clerk who is waiting: standing still, or doing something to pass the time.
void ClerkAction::showIdlePose(GCharacter& clerk, bool hasPastime) {
  constexpr Pose poses[] = {{550}, {585}};  // looking at the phone, thinking
  clerk.showRandomlyMirrored(hasPastime ? poses[random(std::ssize(poses))] : standing);
}

void ClerkAction::showBalloon(GCharacter& clerk, int kind, bool staysUntilRemoved) {
  constexpr int aboveName = 8;  // points
  clerk.showBalloonInsteadOfReply({.kind = kind, .staysUntilRemoved = staysUntilRemoved, .extraHeight = aboveName});
}
