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

const ClearAtSignOut atSignOut([] { LevelUpManager::getInstance()->clearPlayerData(); });

// The device stores two levels in its settings: the last one that was announced, and the last one that the player
// had. These functions return the names of the two settings.
std::string announcedLevelKey() { return player().settingKey("TOLD_LEVEL"); }
std::string reachedLevelKey() { return player().settingKey("REACHED_LEVEL"); }

}  // namespace

LevelUpManager* LevelUpManager::getInstance() {
  static LevelUpManager manager;
  return &manager;
}

bool LevelUpManager::canShowNotice() {
  const PlayState& now = PlayState::current();
  return !player().isSwitchingShop && !now.isFriendListOpen && !now.isFurnishingShop &&
         now.screenInFront == inFront::shop;
}

void LevelUpManager::setM_bLevelUp(bool hasNewLevel) {
  if (hasNewLevel) queueAnnouncements(/*isEarnedInPlay=*/true);
  else dueAnnouncements_.clear();
}

void LevelUpManager::announceMissedLevels() {
  const int level = player().getM_level();
  const int storedValue = settings::getInt(announcedLevelKey(), level);
  const int announcedLevel = storedValue > 0 ? std::min(storedValue, level) : level;  // the setting may be damaged
  // Levels that the player reached on another device may have been announced there, so only the newest one is
  // announced here.
  const bool wasReachedHere = level <= settings::getInt(reachedLevelKey());
  markAnnouncedUpTo(wasReachedHere ? announcedLevel : std::max(announcedLevel, level - 1));
  settings::setInt(announcedLevelKey(), lastQueuedLevel_);
  // The device doesn't store how the player has reached a level, so all missed levels count as earned.
  queueAnnouncements(/*isEarnedInPlay=*/true);
}

void LevelUpManager::onLevelRaisedByServer() { queueAnnouncements(/*isEarnedInPlay=*/false); }

void LevelUpManager::queueAnnouncements(bool isEarnedInPlay) {
  const int level = player().getM_level();
  if (lastQueuedLevel_ == 0) lastQueuedLevel_ = level - 1;  // nothing was announced in this session yet
  while (lastQueuedLevel_ < level) dueAnnouncements_.push_back({++lastQueuedLevel_, isEarnedInPlay});
  settings::setInt(reachedLevelKey(), level);
  settings::flush();
}

void LevelUpManager::prepareAnnouncement(int level) {
  using Caps = LevelCapData;
  // The table's columns, in the order of LevelLimit
  constexpr int Caps::*caps[levelLimitCount] = {&Caps::Npc,         &Caps::cut,     &Caps::shampoo, &Caps::perm,
                                                &Caps::sofa,        &Caps::nail,    &Caps::makeup,  &Caps::cabinets,
                                                &Caps::salesStands, &Caps::massage, &Caps::tanning};
  newLevel = level;
  const Caps* now = LevelCapManager::getInstance()->getItemByLevel(level);
  const Caps* before = LevelCapManager::getInstance()->getItemByLevel(level - 1);
  for (int i = 0; i < levelLimitCount; ++i) raisedLimits[i] = now && before && now->*caps[i] > before->*caps[i];
}

void LevelUpManager::LevelUp_update(float seconds) {
  updateCollectionButton();
  checkDailyBonus();
  showDeferredNotice();
  if (isAnnouncementDue()) announceLevel(seconds);
}

/// Once a day, shows the button of the newest collection event, or removes the button if no event is running.
void LevelUpManager::updateCollectionButton() {
  constexpr int lastLevelWithoutCollections = 3;
  const int today = ZupUtility::getToday();
  if (player().getM_level() <= lastLevelWithoutCollections || std::exchange(lastCollectionCheckDay_, today) == today)
    return;
  const auto running = CollectDataManager::getInstance()->getListCollect();
  const int newestEvent = running.empty() ? 0 : running.back()->num;
  if (std::exchange(shownCollectionNumber_, newestEvent) != newestEvent)
    LevelUpNotices::current().showCollectionButton(newestEvent);
}

void LevelUpManager::checkDailyBonus() {
  constexpr int lastLevelWithoutBonus = 5;
  if (player().getM_level() > lastLevelWithoutBonus) player().checkDailyBonus();  // asks the server once a day
}

/// Shows the daily bonus, or which friend has saved a delivery of beauty products for the player.
void LevelUpManager::showDeferredNotice() {
  if (player().isDailyBonusPopupDeferred && canShowNotice()) {
    player().isDailyBonusPopupDeferred = false;
    LevelUpNotices::current().showDailyBonus();
  } else if (player().deliverySaverMemberNo && canShowNotice()) {
    LevelUpNotices::current().showSavedDeliveries(std::exchange(player().deliverySaverMemberNo, 0));
  }
}

/// Shows the next announcement. If something is in front of the shop, tries again every half second.
void LevelUpManager::announceLevel(float seconds) {
  constexpr float secondsBetweenAttempts = 0.5f;
  secondsSinceAttempt_ += seconds;
  if (secondsSinceAttempt_ < secondsBetweenAttempts) return;
  secondsSinceAttempt_ = 0;
  if (!canShowNotice()) return;

  const Announcement announcement = dueAnnouncements_.front();
  dueAnnouncements_.erase(dueAnnouncements_.begin());
  prepareAnnouncement(announcement.level);
  settings::setInt(announcedLevelKey(), announcement.level);
  settings::flush();  // the phone may end the game at any time
  if (announcement.isEarnedInPlay) LevelUpNotices::current().showEarnedLevel();
  else LevelUpNotices::current().showLevelFromServer();
}
