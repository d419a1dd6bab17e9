#include "src/data/LevelUpManager.h"

#include <algorithm>
#include <utility>

#include "engine/Settings.h"
#include "src/app/ClearAtSignOut.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Collections.h"
#include "src/data/tables/Levels.h"

namespace {

const ClearAtSignOut atSignOut([] { LevelUpManager::getInstance()->forgetPlayer(); });

/// Names of two settings on this device: the last level that was announced, and the last level that the player had.
std::string announcedLevelKey() { return player().settingKey("TOLD_LEVEL"); }
std::string reachedLevelKey() { return player().settingKey("REACHED_LEVEL"); }

}  // namespace

LevelUpManager* LevelUpManager::getInstance() {
  static LevelUpManager manager;
  return &manager;
}

bool LevelUpManager::isShopUncovered() {
  const PlayState& now = PlayState::current();
  return !player().isSwitchingShop && !now.isFriendListOpen && !now.isInteriorMode && now.popupState == inFront::shop;
}

void LevelUpManager::setM_bLevelUp(bool isPending) {
  if (isPending) queueAnnouncements(true);
  else dueAnnouncements_.clear();
}

void LevelUpManager::announceMissedLevels() {
  const int level = player().getM_level();
  const int storedLevel = settings::getInt(announcedLevelKey(), level);
  const int announcedLevel = storedLevel > 0 ? std::min(storedLevel, level) : level;  // the setting may be damaged
  // Levels that the player reached on another device may have been announced there, so only the newest one is
  // announced here.
  markAnnounced(level <= settings::getInt(reachedLevelKey()) ? announcedLevel : std::max(announcedLevel, level - 1));
  settings::setInt(announcedLevelKey(), lastLevel_);
  queueAnnouncements(true);
}

void LevelUpManager::onLevelConfirmed() { queueAnnouncements(false); }

void LevelUpManager::queueAnnouncements(bool isEarned) {
  const int level = player().getM_level();
  if (lastLevel_ == 0) lastLevel_ = level - 1;
  while (lastLevel_ < level) dueAnnouncements_.push_back({++lastLevel_, isEarned});
  settings::setInt(reachedLevelKey(), level);
  settings::flush();
}

void LevelUpManager::prepareNotice(int level) {
  using Caps = LevelCapData;
  constexpr int Caps::*caps[facilityCount] = {&Caps::Npc,    &Caps::cut,     &Caps::shampoo, &Caps::perm,
                                              &Caps::sofa,   &Caps::nail,    &Caps::makUp,   &Caps::capa,
                                              &Caps::seller, &Caps::massage, &Caps::tanning};
  newLevel = level;
  const Caps* now = LevelCapManager::getInstance()->getItemByLevel(level);
  const Caps* before = LevelCapManager::getInstance()->getItemByLevel(level - 1);
  for (int i = 0; i < facilityCount; ++i) newFacilities[i] = now && before && now->*caps[i] > before->*caps[i];
}

void LevelUpManager::LevelUp_update(float seconds) {
  checkCollection();
  checkDailyBonus();
  showDeferredNotice();
  if (isAnnouncementDue()) announceLevel(seconds);
}

void LevelUpManager::checkCollection() {
  constexpr int levelBeforeCollections = 3;
  const int today = ZupUtility::getToday();
  if (player().getM_level() <= levelBeforeCollections || std::exchange(lastCollectionCheckDay_, today) == today)
    return;
  const auto running = CollectDataManager::getInstance()->getListCollect();
  const int newest = running.empty() ? 0 : running.back()->num;
  if (std::exchange(shownCollection_, newest) != newest) LevelUpNotices::current().showCollection(newest);
}

void LevelUpManager::checkDailyBonus() {
  constexpr int levelBeforeBonus = 5;
  if (player().getM_level() > levelBeforeBonus) player().checkDailyBonus();
}

void LevelUpManager::showDeferredNotice() {
  if (player().isDailyBonusPopupDeferred && isShopUncovered()) {
    player().isDailyBonusPopupDeferred = false;
    LevelUpNotices::current().showDailyBonus();
  } else if (player().friendWithDelivery && isShopUncovered()) {
    LevelUpNotices::current().showKeptDeliveries(std::exchange(player().friendWithDelivery, 0));
  }
}

void LevelUpManager::announceLevel(float seconds) {
  constexpr float secondsToWait = 0.5f;
  pendingSeconds_ += seconds;
  if (pendingSeconds_ < secondsToWait) return;
  pendingSeconds_ = 0;
  if (!isShopUncovered()) return;

  const Announcement announcement = dueAnnouncements_.front();
  dueAnnouncements_.erase(dueAnnouncements_.begin());
  prepareNotice(announcement.level);
  settings::setInt(announcedLevelKey(), announcement.level);
  settings::flush();  // the phone may end the game at any time
  if (announcement.isEarned) LevelUpNotices::current().showEarnedLevel();
  else LevelUpNotices::current().showConfirmedLevel();
}
