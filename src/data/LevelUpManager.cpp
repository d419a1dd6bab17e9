#include "src/data/LevelUpManager.h"

#include <algorithm>
#include <utility>

#include "src/app/PerPlayer.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Collections.h"
#include "src/data/tables/Levels.h"

namespace {

const PerPlayer news([] { LevelUpManager::getInstance()->forgetPlayer(); });

}  // namespace

LevelUpManager* LevelUpManager::getInstance() {
  static LevelUpManager manager;
  return &manager;
}

bool LevelUpManager::isShopPlain() {
  const PlayState& now = PlayState::current();
  return !now.isFriendListOpen && !now.isInteriorMode && !now.isRelocateMode && now.popupState == inFront::shop;
}

void LevelUpManager::setM_bLevelUp(bool isPending) {
  if (!isVisitingFriend()) isLevelUpPending_ = isPending;
}

void LevelUpManager::levelIsConfirmed() { isConfirmedPending_ = true; }

void LevelUpManager::addPassibleItemCheck() {
  using Caps = LevelCapData;
  constexpr int Caps::*caps[facilityCount] = {&Caps::Npc,    &Caps::cut,     &Caps::shampoo, &Caps::perm,
                                              &Caps::sofa,   &Caps::nail,    &Caps::makUp,   &Caps::capa,
                                              &Caps::seller, &Caps::massage, &Caps::tanning};
  const Caps* now = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  const Caps* before = LevelCapManager::getInstance()->getItemByLevel(player().getM_level() - 1);
  for (int i = 0; i < facilityCount; ++i) newFacilities[i] = now && before && now->*caps[i] > before->*caps[i];
}

void LevelUpManager::LevelUp_update(float seconds) {
  checkCollection();
  checkDailyBonus();
  showDeferredNotice();
  if (isAnnouncementDue()) announceLevel(seconds);
}

void LevelUpManager::checkCollection() {
  constexpr int levelBefore = 3;
  const int today = ZupUtility::getToday();
  if (player().getM_level() <= levelBefore || std::exchange(collectionsCheckedOn_, today) == today) return;
  const auto running = CollectDataManager::getInstance()->getListCollect();
  const int newest = running.empty() ? 0 : running.back()->num;
  if (std::exchange(collection_, newest) != newest) LevelUpNotices::current().showCollection(newest);
}

void LevelUpManager::checkDailyBonus() {
  constexpr int levelBefore = 5;
  if (player().getM_level() > levelBefore) player().checkDailyBonus();
}

void LevelUpManager::showDeferredNotice() {
  if (player().isDailyBonusPopupDeferred && isShopPlain()) {
    player().isDailyBonusPopupDeferred = false;
    LevelUpNotices::current().showDailyBonus();
  } else if (player().isReviveOrSalePending && !PlayState::current().isRelocateMode) {
    player().isReviveOrSalePending = false;
    LevelUpNotices::current().showReturnedMaterials();
  }
}

void LevelUpManager::announceLevel(float seconds) {
  constexpr float patience = 0.5f;
  pendingSeconds_ += seconds;
  if (pendingSeconds_ < patience) return;
  pendingSeconds_ = 0;
  if (!isShopPlain()) return;

  const bool isEarned = std::exchange(isLevelUpPending_, false);
  isConfirmedPending_ = false;
  if (std::exchange(announcedLevel_, player().getM_level()) == player().getM_level()) return;
  addPassibleItemCheck();
  if (isEarned) LevelUpNotices::current().showLevel();
  else LevelUpNotices::current().showConfirmedLevel();
}
