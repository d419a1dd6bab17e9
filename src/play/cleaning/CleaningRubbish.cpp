#include <algorithm>

#include "src/app/FurnitureKind.h"
#include "src/app/ZupMath.h"
#include "src/data/PlayState.h"
#include "src/data/ZupRuleData.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/CleaningView.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

int randomBelow(size_t limit) { return ZupMath::sharedMath()->randomWithMinMax(0, static_cast<int>(limit)); }

/// Returns a haircutting chair without rubbish, or null if there is none. A chair consists of two halves. This
/// returns the second half, because rubbish only sets `hasRubbish` of that one.
Furniture* findCleanChair() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    Furniture* half =
        piece->getKind() == furniture::cut && piece->isMainFurniture() ? piece->getLinkedFurniture() : nullptr;
    if (half && !half->hasRubbish) return half;
  }
  return nullptr;
}

/// Returns the tiles of the shop's floor that have neither furniture nor rubbish.
std::vector<IntPoint> findCleanTiles(const std::vector<Ptr<DirtyThing>>& rubbish) {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  const auto isDirty = [&](IntPoint tile) {
    return std::ranges::any_of(rubbish, [=](const Ptr<DirtyThing>& thing) {
      return thing->kind() != DirtyThing::kindOnChair && thing->tile() == tile;
    });
  };
  std::vector<IntPoint> tiles;
  grid::forEachTile([&](IntPoint tile) {
    if (map.isShopTileArea(tile) && map.isWalkable(tile) && !isDirty(tile)) tiles.push_back(tile);
  });
  return tiles;
}

}  // namespace

void CleaningController::removeAllRubbish() {
  for (const auto& thing : rubbish_) thing->removeFromParent();
  rubbish_.clear();
}

/// Adds a random piece of rubbish. Returns false if there is no room for it.
bool CleaningController::addRubbish() {
  int kind = randomBelow(DirtyThing::kindCount);
  if (kind == DirtyThing::kindOnChair) {
    if (Furniture* chair = findCleanChair()) {
      rubbish_.push_back(DirtyThing::createOnMap(*chair));
      return true;
    }
    constexpr int firstKindOnFloor = 0;
    kind = firstKindOnFloor;
  }
  const std::vector<IntPoint> tiles = findCleanTiles(rubbish_);
  if (tiles.empty()) return false;
  rubbish_.push_back(DirtyThing::createOnMap(kind, tiles[static_cast<size_t>(randomBelow(tiles.size()))]));
  return true;
}

void CleaningController::addRubbishOccasionally(float seconds) {
  secondsSinceRubbishDecision_ += seconds;
  const PlayState& playState = PlayState::current();
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  // Each rule consists of the seconds until some rubbish may appear, and the chance in percent that it does. In the
  // server's table, the seconds are the wrong way round: those of trash_myshop are for a friend's shop.
  constexpr size_t secondsIndex = 0, chanceIndex = 1;
  const auto& ruleWithSeconds = playState.isVisitingFriend ? rules.trash_myshop : rules.trash_friend;
  const auto& ruleWithChance = playState.isVisitingFriend ? rules.trash_friend : rules.trash_myshop;
  if (secondsSinceRubbishDecision_ <= static_cast<float>(ruleWithSeconds[secondsIndex]) ||
      rubbish_.size() >= maxRubbish || playState.isFurnishingShop)
    return;
  secondsSinceRubbishDecision_ = 0;
  if (randomBelow(100) < ruleWithChance[chanceIndex]) addRubbish();
}

/// Removes rubbish if its chair was sold, or if furniture now stands on its tile.
void CleaningController::removeMisplacedRubbish() {
  const size_t lostCount = std::erase_if(rubbish_, [](const Ptr<DirtyThing>& thing) {
    const bool isLost = !thing->updatePlace();
    if (isLost) thing->removeFromParent();
    return isLost;
  });
  if (lostCount > 0) updateRubbishCount();
}
