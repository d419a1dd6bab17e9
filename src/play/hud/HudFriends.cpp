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

PlayState& now() { return PlayState::current(); }

bool isRoomForVisitors() {
  return !isHudMenuOpen() && !now().isInteriorMode && Screen::rowFor(popups::stateBehindAll()).hud != Screen::nothing;
}

}  // namespace

void HudFriends::onEnter() { timers::every(0, {this, &HudFriends::poll}); }

void HudFriends::poll() {
  if (recommendButton_ && recommendButton_->isShown() && now().isShopInFront()) recommendButton_->isSelected();
}

Node* HudFriends::window(int state) const { return parent()->childByTag(state); }

void HudFriends::openIfClosed(int state) {
  if (!window(state)) Screen::open(state);
}

bool HudFriends::remove(int state) {
  Node* found = window(state);
  if (found) found->removeFromParent();
  return found;
}

void HudFriends::onBtnFriend() {
  if (!now().isShopInFront() || now().menu != PlayState::noMenu) return;
  playEffect(ZupSoundManager::popup);
  if (now().isFriendListOpen) return BackToGameFromFriendList(true);
  showFriendList();
}

void HudFriends::showFriendList() {
  if (!now().isAnyShopInFront()) return;
  openIfClosed(inFront::friendListScreen);
  now().isFriendListOpen = window(inFront::friendListScreen);
  if (now().isFriendListOpen) hideFriendListQuick();
}

void HudFriends::showFriendRequests() {
  constexpr int requestsFirst = 1;
  onBtnFriend();
  if (now().isFriendListOpen) Screen::open(inFront::friendListScreen, {requestsFirst});
}

void HudFriends::BackToGameFromFriendList(bool toShop) {
  now().isFriendListOpen = false;
  if (const Ptr<ZupBaseLayer> list = parent()->childByTag<ZupBaseLayer>(inFront::friendListScreen)) {
    list->BackToGamePlay();
    list->removeFromParent();
  }
  if (now().isVisitingFriend) showFriendListQuick();
  else if (toShop) ZupUtility::setGamePopupState(inFront::shop);
}

void HudFriends::onBtnAddFriend() { Screen::open(inFront::friendSearch); }

void HudFriends::showFriendListQuick() { Screen::open(inFront::friendStrip); }

void HudFriends::hideFriendListQuick() { remove(inFront::friendStrip); }

void HudFriends::showVisitAlarm() {
  hideVisitIcon();  // the icon for earlier visitors; it comes back after the alarm
  if (isRoomForVisitors()) openIfClosed(inFront::visitAlarm);
  else isVisitIcon_ = true;
}

void HudFriends::showOnlyVisitIcon() {
  if (window(inFront::visitAlarm)) return;
  isVisitIcon_ = true;
  if (isRoomForVisitors()) showVisitIcon();
}

void HudFriends::hideVisitAlarm() {
  if (remove(inFront::visitAlarm)) isVisitIcon_ = true;
}

void HudFriends::showVisitIcon() { openIfClosed(inFront::visitIcon); }

void HudFriends::hideVisitIcon() { remove(inFront::visitIcon); }

void HudFriends::showVisitPopup() { openIfClosed(inFront::visitors); }

void HudFriends::hideVisitPopup() {
  if (Node* list = window(inFront::visitors)) popups::close(list);
}

void HudFriends::removeVisitorWindows() {
  hideVisitIcon();
  hideVisitAlarm();
  hideVisitPopup();
  isVisitIcon_ = false;
}

void HudFriends::showRecommendIcon() {
  if (recommendButton_) return;
  recommendButton_ = new cUIButton("UI_Resources/Image_UI_Quest/recommend_icon-hd");
  recommendButton_->setPosition({400, 200});
  recommendButton_->setCallback({this, &HudFriends::onRecommendReceive});
  callIfOpen(&GameSceneUI::addIcon, recommendButton_);
}

void HudFriends::hideRecommendIcon() {
  if (recommendButton_) recommendButton_->removeFromParent();
  recommendButton_ = nullptr;
}

void HudFriends::onRecommendReceive() { Screen::open(inFront::recommendation); }
