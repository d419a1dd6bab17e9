#include "src/play/NetworkLock.h"

#include "engine/Clock.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/platform/cPatchManager.h"
#include "src/play/ActivitySave.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupManager.h"

namespace {

/// If a reply comes within this time, in seconds, nothing is locked and no loading symbol appears.
constexpr float lockDelay = 0.1f;
/// Seconds without a loading symbol after the application has come back.
constexpr double symbolDelayAfterPause = 1;

}  // namespace

/// Whether the player is waiting for something: a shop, a screen or its contents, the result of an action, or the
/// next lesson of the tutorial.
bool NetworkLock::isPlayerWaiting(const PlayStage& stage) const {
  const PlayState& playState = PlayState::current();
  if (playState.screenInFront == inFront::question) return false;  // the player is reading the question
  if (player().isSwitchingShop || ZupSendDataUser::isScreenWaitingForSave()) return true;
  const Session& session = Session::current();
  // Some requests must not be sent twice, such as the one to learn a licence. The player always waits for their
  // results.
  if (!session.pendingUniqueRequests.empty()) return true;
  if (playState.isAnyShopInFront()) return !isVisitingFriend() && QuestBook::getInstance()->isTutorialQuestPending();
  const ZupBaseLayer* screen = stage.currentScreen();
  // If a pop-up is in front of the screen, the player isn't waiting for the screen's contents.
  const bool isFilled = !screen || screen->tag() != playState.screenInFront || screen->hasContent();
  // Replies arrive in the order of the requests, so this is also the number of the last answered request.
  const int repliesReceived = session.sentRequestCount - session.pendingRequestCount;
  const bool isRequestFromThisScreen = lastPlayerRequest_.state == playState.screenInFront;
  return !isFilled || (isRequestFromThisScreen && lastPlayerRequest_.number > repliesReceived);
}

void NetworkLock::setRequestPending(bool isPending) {
  PlayState::current().isRequestPending = isPending;
  if (!isPending) hasReplyThisFrame_ = true;
  else if (!hasReplyThisFrame_)
    lastPlayerRequest_ = {PlayState::current().screenInFront, Session::current().sentRequestCount};
  if (player().isResuming) {  // the application has just come back, so touches are locked without a delay
    timeoutStart_ = gameClock::now();
    noSymbolUntil_ = timeoutStart_ + symbolDelayAfterPause;
    PlayState::current().areTouchesLocked = isPending;
    return;
  }
  if (!isPending) timeoutStart_ = gameClock::now();  // each reply restarts the timeout
  timers::callAfter(lockDelay, {this, &NetworkLock::updateLock});
}

void NetworkLock::updateLock() {
  PlayState& playState = PlayState::current();
  if (isGameEnding_) return;
  if (playState.isRequestPending && !playState.areTouchesLocked) timeoutStart_ = gameClock::now();
  playState.areTouchesLocked = playState.isRequestPending;
}

void NetworkLock::updateLoadingSymbol() {
  PlayStage* stage = PlayStage::current();
  hasReplyThisFrame_ = false;
  if (!stage) return;
  const double time = gameClock::now();
  if (!isPlayerWaiting(*stage)) waitingSince_ = time;
  const bool isLocked = PlayState::current().areTouchesLocked;
  // No symbol covers an open message, because the player can close it while the reply is missing.
  const bool isMessageOpen = PlayState::current().screenInFront == inFront::message;
  const bool isSymbolNeeded = !isMessageOpen && (isLocked || time - waitingSince_ > lockDelay);
  if (isSymbolNeeded == (loadingSymbol_ != nullptr)) return;
  if (!isSymbolNeeded) return removeLoadingSymbol();
  if (time < noSymbolUntil_) return;
  auto* symbol = new cZupIcon;
  symbol->initLoadingAni({stage->size().width / 2, stage->size().height / 2});
  stage->addChild(symbol, stageOrder::waitingMark);
  loadingSymbol_ = symbol;
}

void NetworkLock::removeLoadingSymbol() {
  if (loadingSymbol_) loadingSymbol_->removeFromParent();
  loadingSymbol_ = nullptr;
}

void NetworkLock::update() {
  constexpr double timeoutSeconds = 150;
  if (isGameEnding_) return;
  PlayState& playState = PlayState::current();
  const bool isLate = playState.areTouchesLocked && gameClock::now() - timeoutStart_ > timeoutSeconds;
  if (!isLate && QJCurl::isConnected) return updateLoadingSymbol();
  isGameEnding_ = true;  // both messages below end the game
  removeLoadingSymbol();
  // Replies normally unlock the touches, but none will come any more. So they are unlocked here. Otherwise the player
  // couldn't close pop-ups that lie in front of the message.
  playState.areTouchesLocked = playState.isRequestPending = false;
  if (isLate) return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  // `isConnected` is also false if the device has no room for a shop's files.
  const bool isStorageFull =
      playState.gameState == PlayState::downloading && cPatchManager::GetInstance()->isStorageFull();
  PopupManager::sharedManager()->pushPopupOneButton(
      PopupManager::serverUnreachable,
      isStorageFull ? "저장 공간이 부족해요.\n어플은 지우지 말고 공간을 비운 뒤\n게임을 다시 시작해 주세요." : "");
}
