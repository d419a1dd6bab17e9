#include "src/play/NetworkLock.h"

#include "engine/Clock.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/play/ActivitySave.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupManager.h"

namespace {

constexpr float aMoment = 0.1f;  // seconds; a reply that comes sooner shows no mark
constexpr double aSecond = 1;    // seconds without a mark after the application has come back

}  // namespace

/// Whether the player is waiting for something: a shop, a screen or its contents, the result of an action, or the
/// next lesson of the tutorial.
bool NetworkLock::isAnythingAwaited(const PlayStage& stage) const {
  const PlayState& now = PlayState::current();
  if (now.popupState == inFront::question) return false;  // the player is reading it
  if (player().isSwitchingShop || ZupSendDataUser::isScreenOnItsWay()) return true;
  const Session& session = Session::current();
  if (!session.pendingSendOnce.empty()) return true;
  if (now.isAnyShopInFront()) return !isVisitingFriend() && QuestBook::getInstance()->isTutorialQuestPending();
  const ZupBaseLayer* screen = stage.screen();
  const bool isFilled = !screen || screen->tag() != now.popupState || screen->isFilled();
  const int answered = session.requestsSent - session.pendingRequests;  // replies arrive in the order of the requests
  return !isFilled || (lastPlayerRequest_.state == now.popupState && lastPlayerRequest_.last > answered);
}

void NetworkLock::set(bool locked) {
  PlayState::current().isRequestPending = locked;
  if (!locked) hasReplyThisFrame_ = true;
  else if (!hasReplyThisFrame_)
    lastPlayerRequest_ = {PlayState::current().popupState, Session::current().requestsSent};
  if (player().isResuming) {
    start_ = gameClock::now();
    noMarkBefore_ = start_ + aSecond;
    PlayState::current().isNetworkLocked = locked;
    return;
  }
  if (!locked) start_ = gameClock::now();  // requests that still wait get the full time again
  timers::once(aMoment, {this, &NetworkLock::apply});
}

void NetworkLock::apply() {
  PlayState& now = PlayState::current();
  if (isGameEnding_) return;
  if (now.isRequestPending && !now.isNetworkLocked) start_ = gameClock::now();
  now.isNetworkLocked = now.isRequestPending;
}

void NetworkLock::showMark() {
  PlayStage* stage = PlayStage::current();
  hasReplyThisFrame_ = false;
  if (!stage) return;
  const double now = gameClock::now();
  if (!isAnythingAwaited(*stage)) awaitedSince_ = now;
  const bool isLocked = PlayState::current().isNetworkLocked;
  const bool isReading = PlayState::current().popupState == inFront::message;  // the player can answer it meanwhile
  const bool isTurning = !isReading && (isLocked || now - awaitedSince_ > aMoment);
  if (isTurning == (mark_ != nullptr)) return;
  if (!isTurning) return removeMark();
  if (now < noMarkBefore_) return;
  auto* mark = new cZupIcon;
  mark->initLoadingAni({stage->size().width / 2, stage->size().height / 2});
  stage->addChild(mark, stageOrder::waitingMark);
  mark_ = mark;
}

void NetworkLock::removeMark() {
  if (mark_) mark_->removeFromParent();
  mark_ = nullptr;
}

void NetworkLock::watch() {
  constexpr double patience = 150;
  if (isGameEnding_) return;
  PlayState& now = PlayState::current();
  const bool isLate = now.isNetworkLocked && gameClock::now() - start_ > patience;
  if (!isLate && QJCurl::isConnected) return showMark();
  isGameEnding_ = true;  // both messages below end the game
  removeMark();
  // No later reply will unlock the touches, but the player must be able to answer pop-ups over the message.
  now.isNetworkLocked = now.isRequestPending = false;
  PopupManager::sharedManager()->pushPopupOneButton(isLate ? PopupManager::networkTrouble
                                                           : PopupManager::disconnected);
}
