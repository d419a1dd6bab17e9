#include "src/play/hud/CPannelFriendShop.h"

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/Screen.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

constexpr int zAboveStrip = 415;

PlayStage& stage() { return *PlayStage::current(); }

Sprite* addPicture(Node& parent, const std::string& image, Point position, int z = 1) {
  return uiutil::addPicture(parent, image, "", position, z);
}

}  // namespace

CPannelFriendShop::CPannelFriendShop(const Callback<int64_t>& onFriendChosen) : onFriendChosen_(onFriendChosen) {}

void CPannelFriendShop::showFriendShop() {
  const struct {
    const char* image;
    Point startPosition;
    Point slideOffset;
    void (CPannelFriendShop::*onTapped)();
  } buttons[buttonCount] = {
      {"Image_UI_main/phone/order", {-30, 152}, {62, 0}, &CPannelFriendShop::touchOrder},
      {"Image_UI_friend/btn_letter", {510, 142}, {-58, 0}, &CPannelFriendShop::touchLetter},
      {"Image_UI_friend/btn_strip", {50, -20}, {0, 37}, &CPannelFriendShop::onBtnFriend},
  };
  removeAllChildren();
  strip_ = nullptr;
  for (int i = 0; i < buttonCount; ++i) {
    const auto& [image, startPosition, slideOffset, onTapped] = buttons[i];
    buttons_[i] = new cUIButtonAction(image);
    buttons_[i]->setCallback({this, onTapped});
    buttons_[i]->setPosition(startPosition);
    buttons_[i]->run(actions::moveBy(0.3f, slideOffset));
    addChild(buttons_[i]);
  }
  // The game's own characters don't receive letters.
  buttons_[letterButton]->setVisible(!cFriendManager::isMemberNoForNPC(player().shownOwnerMemberNo));
  timers::callEvery(timers::eachFrame, {this, &CPannelFriendShop::loopCheckTouched});
}

void CPannelFriendShop::hide() {
  timers::stop({this, &CPannelFriendShop::loopCheckTouched});
  removeAllChildren();
  strip_ = nullptr;
}

void CPannelFriendShop::BackToGamePlay() {
  hide();
  stage().removeChildByTag(inFront::friendShop);
  stage().setGamePopupState(inFront::shop);
}

void CPannelFriendShop::loopCheckTouched() {
  const PlayState& playState = PlayState::current();
  setVisible(isFriendShopUncovered());  // while a screen covers the shop, the buttons must not accept taps
  if (playState.isLoadingShown) return;
  // When the player opens the friend list of the HUD (HudFriends.h), the strip closes, because both show the same
  // friends.
  if (isFriendStripOpen() && playState.isFriendListOpen) closeStrip();
  const bool isInFront = PlayState::current().screenInFront == panelState;
  for (cUIButtonAction* button : {buttons_[orderButton].get(), buttons_[letterButton].get(), addFriendButton_.get(),
                                  buttons_[friendsButton].get()}) {
    if (!button || !button->isOnStage()) continue;
    if (!isInFront) button->setUnselected();
    else if (button->isSelected()) return;  // it was tapped, and its callback has been called
  }
}

void CPannelFriendShop::touchOrder() {
  if (isVisitingFriend()) Screen::open(inFront::clothesOrder);
}

void CPannelFriendShop::touchLetter() {
  Screen::open(inFront::guestBookEntry, {cFriendManager::GetInstance()->visitedUserId()});
}

void CPannelFriendShop::onBtnFriend() {
  playEffect(ZupSoundManager::click);
  if (!isFriendStripOpen()) showFriendList();
}

void CPannelFriendShop::onBtnAddFriend() { callIfOpen(&HudFriends::onBtnAddFriend); }

void CPannelFriendShop::showFriendList() {
  constexpr Point stripPosition{210, 74}, pageNumberPosition = stripPosition + Point{0, 58};
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.SortFaFriendList();
  friends_ = friendManager.m_vFaFriendList;

  buttons_[friendsButton]->setVisible(false);
  callIfOpen(&HudFriends::hideFriendListQuick);  // its two cards would be behind the strip
  strip_ = new Layer;
  strip_->setPosition({30, 0});
  addChild(strip_);
  addPicture(*strip_, "Image_UI_list/phone/list_back", stripPosition);
  leftArrow_ = addPicture(*strip_, "Image_UI/phone/arrow_left", pageNumberPosition + Point{-44, 0}, zAboveStrip);
  rightArrow_ = addPicture(*strip_, "Image_UI/phone/arrow_right", pageNumberPosition + Point{44, 0}, zAboveStrip);
  pageNumber_ = uiutil::addText(*strip_, "", 12, textColors::brown, pageNumberPosition, {0.5f, 0.5f}, zAboveStrip);
  addFriendButton_ = new cUIButtonAction("Image_UI_list/phone/invite_box");
  addFriendButton_->setCallback({this, &CPannelFriendShop::onBtnAddFriend});
  addFriendButton_->setPosition({38, 50});
  strip_->addChild(addFriendButton_, zAboveStrip);
  uiutil::addText(*strip_, "친구추가", 9, textColors::brown, {38, 80}, {0.5f, 0.5f}, zAboveStrip);
  showPage(0);
}

void CPannelFriendShop::showPage(int page) {
  page_ = page;
  leftArrow_->setVisible(page > 0);
  rightArrow_->setVisible(page < lastPage());

  pageNumber_->setText(std::to_string(page + 1) + " / " + std::to_string(lastPage() + 1));

  for (CPannelFriendListDP* box : friendBoxes_) strip_->removeChild(box);
  friendBoxes_.clear();
  for (int i = 0; i < friendsPerPage; ++i) {
    const size_t rank = page * friendsPerPage + i;
    friendBoxes_.emplace_back(new CPannelFriendListDP(rank < friends_.size() ? friends_[rank] : nullptr, int(rank)));
    constexpr float firstBoxX = 73;
    constexpr int boxDistance = 69;
    friendBoxes_.back()->setPosition({firstBoxX + boxDistance * i, 0});
    strip_->addChild(friendBoxes_.back(), zAboveStrip);
  }
}

void CPannelFriendShop::closeStrip() {
  removeChild(strip_);
  strip_ = nullptr;
  friendBoxes_.clear();
  buttons_[friendsButton]->setVisible(true);
}

void CPannelFriendShop::BackToFriendList() {
  closeStrip();
  callIfOpen(&HudFriends::showFriendListQuick);
  stage().setGamePopupState(panelState);
}

/// If the strip of friends is open, a tap beside it closes it. Otherwise a tap above the friend list closes the list.
void CPannelFriendShop::touchEnded(Point windowPoint) {
  constexpr float friendListTopY = 173;
  if (PlayState::current().screenInFront != panelState) return;
  if (!isFriendStripOpen()) {
    if (windowPoint.y >= friendListTopY && PlayState::current().isFriendListOpen)
      callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/false);
    return;
  }
  for (const auto& [arrow, pageStep] : {std::pair(leftArrow_, -1), std::pair(rightArrow_, 1)})
    if (arrow->isVisible() && ZupUtility::PtInRectToSpace(arrow, windowPoint)) return showPage(page_ + pageStep);

  for (const CPannelFriendListDP* box : friendBoxes_) {
    const auto tap = box->touchEndedWithLocation(windowPoint);
    if (tap == CPannelFriendListDP::missed) continue;
    if (tap == CPannelFriendListDP::addBox) return onBtnAddFriend();
    playEffect(ZupSoundManager::click);
    const int64_t memberNo = box->person->memberNo;
    BackToFriendList();
    if (memberNo != player().shownOwnerMemberNo) onFriendChosen_(memberNo);
    return;
  }
  BackToFriendList();
}
