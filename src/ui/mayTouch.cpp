#include "src/ui/mayTouch.h"

#include "engine/Clock.h"
#include "src/data/PlayState.h"
#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"

namespace {

/// Whether the message in front ends the game or the loading, so that the player doesn't have to wait any longer.
bool isWaitEndingMessageShown() {
  const NumberedMessage* message = Messages::find(PopupManager::sharedManager()->getCurrentPopupKind());
  return message && (message->endsTheGame || message->endsLoading);
}

/// Whether the game ignores all touches now.
bool isBusy(const PlayState& now) {
  if (!now.isPlaying) return false;
  if (gameClock::now() < now.ignoreTapsUntil) return true;
  const bool isLoading = now.isLoadingShown && !now.isPopupOverLoading;
  // While the server hasn't replied, buttons on screens don't react. Otherwise the same could be requested twice.
  const bool couldRepeatRequest =
      now.isRequestPending && (!now.isAnyShopInFront() || now.isInteriorMode);  // HUD buttons only open screens
  if (!isLoading && !now.isNetworkLocked && !couldRepeatRequest) return false;
  if (isWaitEndingMessageShown()) return false;  // the player can answer this message, and pop-ups in front of it
  // A message in front can be answered, unless isEnableTouch() says that it has to wait for the end of the loading.
  return now.popupState != inFront::message || !PopupManager::sharedManager()->isEnableTouch();
}

bool isBlockedByList(const Node& widget, Point windowPoint) {
  const ScrollLayer* list = ScrollLayer::enclosingList(widget);
  return list &&
         (list->isGliding() || !list->containsWindowPoint(windowPoint) || isBlockedByList(*list, windowPoint));
}

}  // namespace

bool mayTouch(const Node& widget, Point windowPoint) {
  return !isBusy(PlayState::current()) && !isBlockedByList(widget, windowPoint);
}
