#include "src/play/hud/HudFriends.h"

#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudParts.h"
#include "src/play/tellScreen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

PlayState& now() { return PlayState::current(); }

bool isRoomForVisitors() {
  return !isHudMenuOpen() && !now().isInteriorMode && Screen::of(popups::beneath()).hud != Screen::nothing;
}

}  // namespace

void HudFriends::onEnter() { timers::every(0, {this, &HudFriends::poll}); }

void HudFriends::poll() {
  if (recommend_ && recommend_->isShown() && now().isShopInFront()) recommend_->isSelected();
}

Node* HudFriends::window(int state) const { return parent()->childByTag(state); }

void HudFriends::openOnce(int state) {
  if (!window(state)) Screen::open(state);
}

bool HudFriends::remove(int state) {
  Node* gone = window(state);
  if (gone) gone->removeFromParent();
  return gone;
}

void HudFriends::onBtnFriend() {
  if (!now().isShopInFront() || now().menu != PlayState::noMenu) return;
  playEffect(ZupSoundManager::popup);
  if (now().isFriendListOpen) return BackToGameFromFriendList(true);
  showFriendList();
}

void HudFriends::showFriendList() {
  if (!now().isAnyShopInFront()) return;
  openOnce(inFront::friendListScreen);
  now().isFriendListOpen = window(inFront::friendListScreen);
  if (now().isFriendListOpen) hideFriendListQuick();
}

void HudFriends::showFriendRequests() {
  constexpr int whoAsks = 1;
  onBtnFriend();
  if (now().isFriendListOpen) Screen::open(inFront::friendListScreen, {whoAsks});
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
  if (isRoomForVisitors()) openOnce(inFront::visitAlarm);
  else isVisitIcon_ = true;
}

void HudFriends::keepVisitors() {
  if (window(inFront::visitAlarm)) return;
  isVisitIcon_ = true;
  if (isRoomForVisitors()) showVisitIcon();
}

void HudFriends::hideVisitAlarm() {
  if (remove(inFront::visitAlarm)) isVisitIcon_ = true;
}

void HudFriends::showVisitIcon() { openOnce(inFront::visitIcon); }

void HudFriends::hideVisitIcon() { remove(inFront::visitIcon); }

void HudFriends::showVisitPopup() { openOnce(inFront::visitors); }

void HudFriends::hideVisitPopup() {
  if (Node* list = window(inFront::visitors)) popups::close(list);
}

void HudFriends::forgetVisitors() {
  hideVisitIcon();
  hideVisitAlarm();
  hideVisitPopup();
  isVisitIcon_ = false;
}

void HudFriends::showRecommendIcon() {
  if (recommend_) return;
  recommend_ = new cUIButton("UI_Resources/Image_UI_Quest/recommend_icon-hd");
  recommend_->setPosition({400, 200});
  recommend_->setCallback({this, &HudFriends::onRecommendReceive});
  tellScreen(&GameSceneUI::addIcon, recommend_);
}

void HudFriends::hideRecommendIcon() {
  if (recommend_) recommend_->removeFromParent();
  recommend_ = nullptr;
}

void HudFriends::onRecommendReceive() { Screen::open(inFront::recommendation); }
