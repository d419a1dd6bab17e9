#include "engine/Clock.h"
#include "engine/Timers.h"
#include "src/data/ZupGameData.h"
#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/play/GameScene.h"
#include "src/ui/PopupManager.h"
#include "src/ui/cZupIcon.h"

namespace {

/// Before play there is nothing to lock.
class Watcher : public NetworkEvents {
  void setNetworkLock(bool locked) override {
    if (GameScene* play = ZupUtility::getGameScene()) play->setNetworkLock(locked);
  }
  void replyIsUnreadable() override {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  }
} watcher;

}  // namespace

void GameScene::setNetworkLock(bool locked) {
  PlayState::current().isRequestOut = locked;
  if (player().isResuming) {
    PlayState::current().isNetworkLocked = locked;
    return;
  }
  isLockWanted_ = locked;
  if (!locked) lockStart_ = gameClock::now();  // what is still out has its full time from here
  // A reply that comes at once shows no mark.
  timers::once(0.1f, {this, &GameScene::initLoadingAniDraw});
}

void GameScene::initLoadingAniDraw() {
  if (lostPopupShown_) return;
  if (isLockWanted_ && !lockMark_) {
    lockMark_ = new cZupIcon;
    lockMark_->initLoadingAni({size().width / 2, size().height / 2});
    addChild(lockMark_, 415);
    lockStart_ = gameClock::now();
  } else if (!isLockWanted_ && lockMark_) {
    removeChild(lockMark_);
    lockMark_ = nullptr;
  }
  PlayState::current().isNetworkLocked = isLockWanted_;
}

void GameScene::watchNetwork() {
  constexpr double patience = 150;
  if (lostPopupShown_) return;
  const bool isLate = lockMark_ && gameClock::now() - lockStart_ > patience;
  if (!isLate && QJCurl::isConnected) return;
  lostPopupShown_ = true;  // either message ends the game
  // Nothing would end the lock any more, and what opens over the message has to be answered.
  PlayState::current().isNetworkLocked = PlayState::current().isRequestOut = false;
  PopupManager::sharedManager()->pushPopupOneButton(isLate ? PopupManager::networkTrouble
                                                           : PopupManager::disconnected);
}
