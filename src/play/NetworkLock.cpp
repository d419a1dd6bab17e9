#include "src/play/NetworkLock.h"

#include "engine/Clock.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/QJCurl.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupManager.h"

void NetworkLock::set(bool locked) {
  PlayState::current().isRequestOut = locked;
  if (player().isResuming) {
    start_ = gameClock::now();  // nothing is late because the player was elsewhere
    PlayState::current().isNetworkLocked = locked;
    return;
  }
  isWanted_ = locked;
  if (!locked) start_ = gameClock::now();  // what is still out has its full time from here
  // A reply that comes at once shows no mark.
  timers::once(0.1f, {this, &NetworkLock::showMark});
}

void NetworkLock::showMark() {
  PlayStage* stage = PlayStage::current();
  if (isLost_ || !stage) return;
  if (isWanted_ && !mark_) {
    constexpr int overTheHud = 415;
    auto* mark = new cZupIcon;
    mark->initLoadingAni({stage->size().width / 2, stage->size().height / 2});
    stage->addChild(mark, overTheHud);
    mark_ = mark;
    start_ = gameClock::now();
  } else if (!isWanted_ && mark_) {
    mark_->removeFromParent();
    mark_ = nullptr;
  }
  PlayState::current().isNetworkLocked = isWanted_;
}

void NetworkLock::watch() {
  constexpr double patience = 150;
  if (isLost_) return;
  const bool isLate = mark_ && gameClock::now() - start_ > patience;
  if (!isLate && QJCurl::isConnected) return;
  isLost_ = true;  // either message ends the game
  // Nothing would end the lock any more, and what opens over the message has to be answered.
  PlayState::current().isNetworkLocked = PlayState::current().isRequestOut = false;
  PopupManager::sharedManager()->pushPopupOneButton(isLate ? PopupManager::networkTrouble
                                                           : PopupManager::disconnected);
}
