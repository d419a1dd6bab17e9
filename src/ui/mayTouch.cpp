#include "src/ui/mayTouch.h"

#include "engine/Clock.h"
#include "src/data/PlayState.h"
#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/messages/MessageKind.h"
#include "src/ui/messages/PopupManager.h"

namespace {

bool isWaitEndingMessageShown() {
  const MessageKind* message = Messages::find(PopupManager::sharedManager()->getCurrentPopupKind());
  return message && (message->endsTheGame || message->endsLoading);
}

bool isBusy(const PlayState& now) {
  if (!now.isPlaying) return false;
  if (gameClock::now() < now.ignoreTapsUntil) return true;
  const bool isLoading = now.isLoadingShown && !now.isPopupOverLoading;
  // While the server hasn't replied, buttons on screens don't react. Otherwise the same could be requested twice.
  const bool couldRepeatRequest =
      now.isRequestPending && (!now.isAnyShopInFront() || now.isInteriorMode);  // HUD buttons only open screens
  if (!isLoading && !now.isNetworkLocked && !couldRepeatRequest) return false;
  if (isWaitEndingMessageShown()) return false;  // the player can answer this message, and pop-ups in front of it
  return now.popupState != inFront::message || !PopupManager::sharedManager()->isEnableTouch();
}

bool isBlockedByList(const Node& widget, Point at) {
  const ScrollLayer* list = ScrollLayer::enclosingList(widget);
  return list && (list->isGliding() || !list->containsWindowPoint(at) || isBlockedByList(*list, at));
}

}  // namespace

bool mayTouch(const Node& widget, Point at) { return !isBusy(PlayState::current()) && !isBlockedByList(widget, at); }
