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
#include "src/ui/Ink.h"
#include "src/ui/Screen.h"
#include "src/ui/uiutil.h"

namespace {

constexpr int zAboveStrip = 415;

PlayStage& stage() { return *PlayStage::current(); }

Sprite* addPicture(Node& parent, const std::string& image, Point position, int z = 1) {
  return uiutil::addPicture(parent, image, "", position, z);
}

}  // namespace

CPannelFriendShop::CPannelFriendShop(const Callback<int64_t>& onFriendChosen) : onFriendChosen_(onFriendChosen) {}

/// Shows the buttons over a friend's shop.
void CPannelFriendShop::showFriendShop() {
  const struct {
    const char* image;
    Point at;
    Point slideIn;
    void (CPannelFriendShop::*tapped)();
  } buttons[buttonCount] = {
      {"Image_UI_main/phone/order", {-30, 152}, {62, 0}, &CPannelFriendShop::touchOrder},
      {"Image_UI_friend/btn_letter", {510, 142}, {-58, 0}, &CPannelFriendShop::touchLetter},
      {"Image_UI_friend/btn_strip", {50, -20}, {0, 37}, &CPannelFriendShop::onBtnFriend},
  };
  removeAllChildren();
  strip_ = nullptr;
  for (int i = 0; i < buttonCount; ++i) {
    const auto& [image, at, slideIn, tapped] = buttons[i];
    buttons_[i] = new cUIButtonAction(image);
    buttons_[i]->setCallback({this, tapped});
    buttons_[i]->setPosition(at);
    buttons_[i]->run(actions::moveBy(0.3f, slideIn));
    addChild(buttons_[i]);
  }
  // The game's own characters don't receive letters.
  buttons_[letter]->setVisible(!cFriendManager::isMemberNoForNPC(player().shownMemberNo));
  timers::every(0, {this, &CPannelFriendShop::loopCheckTouched});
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
  setVisible(isFriendShopUncovered());  // otherwise its buttons would take taps that are meant for a screen
  if (playState.isLoadingShown) return;
  if (isStripOpen() && playState.isFriendListOpen) closeStrip();  // the friend list shows the same friends
  const bool isInFront = PlayState::current().popupState == popupState;
  for (cUIButtonAction* button :
       {buttons_[order].get(), buttons_[letter].get(), addFriendButton_.get(), buttons_[friends].get()}) {
    if (!button || !button->isOnStage()) continue;
    if (!isInFront) button->setUnselected();
    else if (button->isSelected()) return;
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
  if (!isStripOpen()) showFriendList();
}

void CPannelFriendShop::onBtnAddFriend() { callIfOpen(&HudFriends::onBtnAddFriend); }

void CPannelFriendShop::showFriendList() {
  constexpr Point stripPosition{210, 74}, pageNumberPosition = stripPosition + Point{0, 58};
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.SortFaFriendList();
  friends_ = friendManager.m_vFaFriendList;

  buttons_[friends]->setVisible(false);
  callIfOpen(&HudFriends::hideFriendListQuick);
  strip_ = new Layer;
  strip_->setPosition({30, 0});
  addChild(strip_);
  addPicture(*strip_, "Image_UI_list/phone/list_back", stripPosition);
  leftArrow_ = addPicture(*strip_, "Image_UI/phone/arrow_left", pageNumberPosition + Point{-44, 0}, zAboveStrip);
  rightArrow_ = addPicture(*strip_, "Image_UI/phone/arrow_right", pageNumberPosition + Point{44, 0}, zAboveStrip);
  pageNumber_ = uiutil::addText(*strip_, "", 12, ink::brown, pageNumberPosition, {0.5f, 0.5f}, zAboveStrip);
  addFriendButton_ = new cUIButtonAction("Image_UI_list/phone/invite_box");
  addFriendButton_->setCallback({this, &CPannelFriendShop::onBtnAddFriend});
  addFriendButton_->setPosition({38, 50});
  strip_->addChild(addFriendButton_, zAboveStrip);
  uiutil::addText(*strip_, "친구추가", 9, ink::brown, {38, 80}, {0.5f, 0.5f}, zAboveStrip);
  showPage(0);
}

void CPannelFriendShop::showPage(int page) {
  page_ = page;
  leftArrow_->setVisible(page > 0);
  rightArrow_->setVisible(page < lastPage());

  pageNumber_->setText(std::to_string(page + 1) + " / " + std::to_string(lastPage() + 1));

  for (CPannelFriendListDP* box : boxes_) strip_->removeChild(box);
  boxes_.clear();
  for (int i = 0; i < friendsOnPage; ++i) {
    const size_t rank = page * friendsOnPage + i;
    boxes_.emplace_back(new CPannelFriendListDP(rank < friends_.size() ? friends_[rank] : nullptr, int(rank)));
    boxes_.back()->setPosition({73.f + 69 * i, 0});
    strip_->addChild(boxes_.back(), zAboveStrip);
  }
}

void CPannelFriendShop::closeStrip() {
  removeChild(strip_);
  strip_ = nullptr;
  boxes_.clear();
  buttons_[friends]->setVisible(true);
}

/// Closes the strip of this panel, and shows the smaller one again.
void CPannelFriendShop::BackToFriendList() {
  closeStrip();
  callIfOpen(&HudFriends::showFriendListQuick);
  stage().setGamePopupState(popupState);
}

void CPannelFriendShop::touchEnded(Point point) {
  constexpr float topOfFriendList = 173;
  if (PlayState::current().popupState != popupState) return;
  if (!isStripOpen()) {
    if (point.y >= topOfFriendList && PlayState::current().isFriendListOpen)
      callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/false);
    return;
  }
  for (const auto& [arrow, pageStep] : {std::pair(leftArrow_, -1), std::pair(rightArrow_, 1)})
    if (arrow->isVisible() && ZupUtility::PtInRectToSpace(arrow, point)) return showPage(page_ + pageStep);

  for (const CPannelFriendListDP* box : boxes_) {
    const auto tap = box->touchEndedWithLocation(point);
    if (tap == CPannelFriendListDP::missed) continue;
    if (tap == CPannelFriendListDP::addBox) return onBtnAddFriend();
    playEffect(ZupSoundManager::click);
    const int64_t memberNo = box->person->memberNo;
    BackToFriendList();
    if (memberNo != player().shownMemberNo) onFriendChosen_(memberNo);
    return;
  }
  BackToFriendList();
}
