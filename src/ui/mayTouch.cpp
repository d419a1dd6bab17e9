#include "src/ui/mayTouch.h"

#include "engine/Clock.h"
#include "src/data/PlayState.h"
#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"

namespace {

/// Whether the message in front ends the game or the loading when the player taps OK.
bool isWaitEndingMessageShown() {
  const NumberedMessage* message = NumberedMessages::find(PopupManager::sharedManager()->getCurrentPopupKind());
  return message && (message->endsTheGame || message->endsLoading);
}

bool ignoresAllTouches(const PlayState& playState) {
  if (!playState.isPlaySceneRunning) return false;
  if (gameClock::now() < playState.ignoreTapsUntil) return true;
  const bool isLoading = playState.isLoadingShown && !playState.isPopupOverLoading;
  // While the server hasn't replied, the buttons on screens and those for furnishing the shop don't react. Otherwise
  // the player could request the same twice. The other buttons over the shop only open screens.
  const bool couldRepeatRequest =
      playState.isRequestPending && (!playState.isAnyShopInFront() || playState.isFurnishingShop);
  if (!isLoading && !playState.areTouchesLocked && !couldRepeatRequest) return false;
  if (isWaitEndingMessageShown()) return false;  // otherwise the player couldn't tap OK
  // A message in front can be answered, unless isEnableTouch() says that it has to wait for the end of the loading.
  return playState.screenInFront != inFront::message || !PopupManager::sharedManager()->isEnableTouch();
}

bool isBlockedByList(const Node& widget, Point windowPoint) {
  const ScrollLayer* list = ScrollLayer::enclosingList(widget);
  return list &&
         (list->isGliding() || !list->containsWindowPoint(windowPoint) || isBlockedByList(*list, windowPoint));
}

}  // namespace

bool mayTouch(const Node& widget, Point windowPoint) {
  return !ignoresAllTouches(PlayState::current()) && !isBlockedByList(widget, windowPoint);
}
