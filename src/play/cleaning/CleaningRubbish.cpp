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

int random(size_t below) { return ZupMath::sharedMath()->randomWithMinMax(0, static_cast<int>(below)); }

/// A haircutting chair without rubbish; null if there is none. A chair consists of two halves. This returns the
/// second one, because only its `isDirty` is used.
Furniture* findCleanChair() {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    Furniture* half =
        piece->getKind() == furniture::cut && piece->isMainFurniture() ? piece->getLinkedFurniture() : nullptr;
    if (half && !half->isDirty) return half;
  }
  return nullptr;
}

std::vector<IntPoint> findCleanTiles(const std::vector<Ptr<DirtyThing>>& rubbish) {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  const auto isDirty = [&](IntPoint tile) {
    return std::ranges::any_of(rubbish, [=](const Ptr<DirtyThing>& thing) {
      return thing->kind() != DirtyThing::chairRubbish && thing->tile() == tile;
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
  int kind = random(DirtyThing::kindCount);
  if (kind == DirtyThing::chairRubbish) {
    if (Furniture* chair = findCleanChair()) {
      rubbish_.push_back(DirtyThing::createOnMap(*chair));
      return true;
    }
    constexpr int firstKindOnFloor = 0;
    kind = firstKindOnFloor;
  }
  const std::vector<IntPoint> tiles = findCleanTiles(rubbish_);
  if (tiles.empty()) return false;
  rubbish_.push_back(DirtyThing::createOnMap(kind, tiles[static_cast<size_t>(random(tiles.size()))]));
  return true;
}

void CleaningController::addRubbishOccasionally(float seconds) {
  secondsSinceRubbishChance_ += seconds;
  const PlayState& playState = PlayState::current();
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  // Each rule consists of an interval in seconds and a chance in percent. In the tables that servers send, the two
  // intervals are swapped.
  const auto& interval = playState.isVisitingFriend ? rules.trash_myshop : rules.trash_friend;
  const auto& chance = playState.isVisitingFriend ? rules.trash_friend : rules.trash_myshop;
  if (secondsSinceRubbishChance_ <= static_cast<float>(interval[0]) || rubbish_.size() >= maxRubbish ||
      playState.isFurnishingShop)
    return;
  secondsSinceRubbishChance_ = 0;
  if (random(100) < chance[1]) addRubbish();
}

/// Removes the rubbish whose chair was sold, or whose tile is now covered.
void CleaningController::removeMisplacedRubbish() {
  const size_t lost = std::erase_if(rubbish_, [](const Ptr<DirtyThing>& thing) {
    const bool isLost = !thing->updatePlace();
    if (isLost) thing->removeFromParent();
    return isLost;
  });
  if (lost > 0) updateRubbishCount();
}
