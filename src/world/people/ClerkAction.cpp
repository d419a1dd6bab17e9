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
  return std::ranges::none_of(grid::walkDirections, [&](grid::Direction direction) {
    return characterManager().IsCharExist(grid::neighbour(tile, direction));
  });
}

}  // namespace

std::optional<IntPoint> ClerkAction::randomFreeTile(IntPoint start, bool mayShareTile) {
  // The first tries only accept tiles where the clerk neither stands next to somebody nor hides furniture. Later
  // tries accept any free tile to which the clerk can walk, and the last ones any free tile.
  constexpr int triesAwayFromPeople = 100;
  constexpr int triesWithPath = 300;
  const int size = std::max(player().shopSize, 1);
  for (int i = 0; i < 2 * triesWithPath; ++i) {
    const bool isLastResort = i >= triesWithPath;
    const IntPoint tile = grid::shopTile(random(size), random(size));
    if (!map().isRealShopTile(tile) || !map().isFurnitureEmptyArea(tile)) continue;
    if (characterManager().IsCharExist(tile) && !(mayShareTile && isLastResort)) continue;
    if (i < triesAwayFromPeople && (!isAwayFromPeople(tile) || hidesFurniture(tile))) continue;
    if (isLastResort || map().checkAccessableTile(start, tile)) return tile;
  }
  return {};
}

void ClerkAction::showIdlePose(GCharacter& clerk, bool passesTime) {
  constexpr Pose poses[] = {{550}, {585}};  // looking at the phone, thinking
  clerk.showRandomlyMirrored(passesTime ? poses[random(std::ssize(poses))] : standing);
}

void ClerkAction::showBalloon(GCharacter& clerk, int kind, bool staysUntilRemoved) {
  constexpr int aboveName = 8;  // points
  clerk.showBalloonInsteadOfReply({.kind = kind, .staysUntilRemoved = staysUntilRemoved, .extraHeight = aboveName});
}
