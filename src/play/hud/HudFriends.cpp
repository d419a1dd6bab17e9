#include "src/play/hud/HudFriends.h"

#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

PlayState& playState() { return PlayState::current(); }

/// Whether the HUD has room for the alarm or icon that shows visitors: no menu and no screen covers that place.
/// Pop-ups don't matter, because stateBehindAllPopups() ignores them.
bool isRoomForVisitors() {
  return !isHudMenuOpen() && !playState().isFurnishingShop &&
         Screen::definitionOf(popups::stateBehindAllPopups()).hud != Screen::nothing;
}

}  // namespace

void HudFriends::onEnter() { timers::callEvery(timers::eachFrame, {this, &HudFriends::poll}); }

void HudFriends::poll() {
  if (recommendButton_ && recommendButton_->isVisibleWithParents() && playState().isShopInFront())
    recommendButton_->isSelected();  // calls the callback if the button was tapped
}

Node* HudFriends::findWindow(int state) const { return parent()->childByTag(state); }

void HudFriends::openIfClosed(int state) {
  if (!findWindow(state)) Screen::open(state);
}

bool HudFriends::removeWindowIfOpen(int state) {
  Node* found = findWindow(state);
  if (found) found->removeFromParent();
  return found;
}

void HudFriends::onBtnFriend() {
  if (!playState().isShopInFront() || playState().menu != PlayState::noMenu) return;
  playEffect(ZupSoundManager::openedOrClosed);
  if (playState().isFriendListOpen) return BackToGameFromFriendList(/*returnsToShop=*/true);
  showFriendList();
}

void HudFriends::showFriendList() {
  if (!playState().isAnyShopInFront()) return;
  openIfClosed(inFront::friendListScreen);
  playState().isFriendListOpen = findWindow(inFront::friendListScreen);
  if (playState().isFriendListOpen) hideFriendListQuick();
}

void HudFriends::showFriendRequests() {
  constexpr int requestsFirst = 1;
  // This opens the list, and never closes it: while the list is open, the button that leads here is hidden.
  onBtnFriend();
  // The list is already open. This call only moves it to the people who want to become friends.
  if (playState().isFriendListOpen) Screen::open(inFront::friendListScreen, {requestsFirst});
}

void HudFriends::BackToGameFromFriendList(bool returnsToShop) {
  playState().isFriendListOpen = false;
  if (const Ptr<ZupBaseLayer> list = parent()->childByTag<ZupBaseLayer>(inFront::friendListScreen)) {
    list->BackToGamePlay();
    list->removeFromParent();
  }
  if (playState().isVisitingFriend) showFriendListQuick();
  else if (returnsToShop) ZupUtility::setGamePopupState(inFront::shop);
}

void HudFriends::onBtnAddFriend() { Screen::open(inFront::friendSearch); }

void HudFriends::showFriendListQuick() { Screen::open(inFront::neighbours); }

void HudFriends::hideFriendListQuick() { removeWindowIfOpen(inFront::neighbours); }

void HudFriends::showVisitAlarm() {
  hideVisitIcon();  // the alarm replaces the icon for earlier visitors
  if (isRoomForVisitors()) openIfClosed(inFront::visitAlarm);
  else isVisitIconWanted_ = true;
}

void HudFriends::showOnlyVisitIcon() {
  if (findWindow(inFront::visitAlarm)) return;
  isVisitIconWanted_ = true;
  if (isRoomForVisitors()) showVisitIcon();
}

void HudFriends::hideVisitAlarm() {
  if (removeWindowIfOpen(inFront::visitAlarm)) isVisitIconWanted_ = true;
}

void HudFriends::showVisitIcon() { openIfClosed(inFront::visitIcon); }

void HudFriends::hideVisitIcon() { removeWindowIfOpen(inFront::visitIcon); }

void HudFriends::showVisitPopup() { openIfClosed(inFront::visitors); }

void HudFriends::hideVisitPopup() {
  if (Node* list = findWindow(inFront::visitors)) popups::close(list);
}

void HudFriends::removeVisitorWindows() {
  hideVisitIcon();
  hideVisitAlarm();
  hideVisitPopup();
  isVisitIconWanted_ = false;
}

void HudFriends::showRecommendIcon() {
  if (recommendButton_) return;
  recommendButton_ = new cUIButton("UI_Resources/Image_UI_Quest/recommend_icon-hd");
  recommendButton_->setPosition({400, 200});
  recommendButton_->setCallback({this, &HudFriends::onRecommendReceive});
  callIfOpen(&GameSceneUI::addTemporaryButton, recommendButton_);
}

void HudFriends::hideRecommendIcon() {
  if (recommendButton_) recommendButton_->removeFromParent();
  recommendButton_ = nullptr;
}

void HudFriends::onRecommendReceive() { Screen::open(inFront::recommendation); }
