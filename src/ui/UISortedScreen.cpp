#include "src/ui/UISortedScreen.h"

#include <algorithm>

#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

/// Calls `onLanded` with the position of each new touch, before any other node gets the touch. The other nodes still
/// get it afterwards.
struct TouchObserver : Node {
  explicit TouchObserver(const Callback<Point>& onLanded) : onLanded_(onLanded) {}
  void onEnter() override { touches::addHandler(this, beforeAllOthers, /*swallows=*/false); }
  void onExit() override { touches::removeHandler(this); }
  bool touchBegan(const Touch& touch) override { return onLanded_(touch.point), false; }

 private:
  static constexpr int beforeAllOthers = -10000;
  const Callback<Point> onLanded_;
};

}  // namespace

/// Whether the server has sent the data of everything that the player owns. The data of the clerks arrives last. When
/// the player visits a friend, all of it has arrived long before.
bool UISortedScreen::hasContent() const { return isVisitingFriend() || Shop::shown().areClerksLoaded; }

void UISortedScreen::onEnter() {
  UIBase::onEnter();
  if (!hasContent()) timers::callEvery(timers::eachFrame, {this, &UISortedScreen::fillWhenDataArrived});
}

void UISortedScreen::fillWhenDataArrived() {
  if (!hasContent()) return;
  timers::stop({this, &UISortedScreen::fillWhenDataArrived});
  rebuildList();
  if (onFilled_) onFilled_();
}

void UISortedScreen::createControl(const SpriteResource& element) {
  constexpr int zAboveList = 1000;
  const std::string& id = element.id;
  if (id == "dropBtn") {
    dropDownButtons_[0] = createSpriteButton(id, "", 10, {}, zAboveList);
    if (dropDownButtons_[0]) dropDownButtons_[0]->setCallback({this, &UISortedScreen::toggleDropDown});
  } else if (id.starts_with("dropList")) {
    const size_t index = id.back() - '0';  // the number at the end, from 1 to 3
    if (index < 1 || index >= sortOrders_.size() || !sortOrders_[index].caption) return;
    dropDownButtons_[index] = createSpriteButton(id, "", 10, {}, zAboveList);
    if (!dropDownButtons_[index]) return;
    dropDownButtons_[index]->setCallback({this, &UISortedScreen::chooseOrder});
    dropDownButtons_[index]->setMinTouchSize(0);  // otherwise it would take taps on the entry above it
  } else if (id == "arrowBottom") {
    closedArrow_ = createSprite(id, zAboveList);
  } else if (id == "arrowTop") {
    openArrow_ = createSprite(id, zAboveList);
  } else {
    createSprite(id);
  }
  setDropDownOpen(false);
  updateCaptions();
}

void UISortedScreen::sortBy(int mode) {
  const auto order = std::ranges::find(sortOrders_, mode, &SortOrder::mode);
  if (order == sortOrders_.end() || order == sortOrders_.begin()) return;
  std::swap(*order, sortOrders_[0]);
  updateCaptions();
  rebuildList();
}

void UISortedScreen::toggleDropDown() {
  if (isSortLocked()) return;
  playEffect(ZupSoundManager::click);
  setDropDownOpen(!isDropDownOpen_);
}

void UISortedScreen::chooseOrder(ZupSpriteTouch* entry) {
  playEffect(ZupSoundManager::click);
  setDropDownOpen(false);
  for (size_t i = 1; i < dropDownButtons_.size(); ++i)
    if (dropDownButtons_[i].get() == entry) return sortBy(sortOrders_[i].mode);
}

void UISortedScreen::setDropDownOpen(bool isOpen) {
  isDropDownOpen_ = isOpen;
  for (size_t i = 1; i < dropDownButtons_.size(); ++i)
    if (dropDownButtons_[i]) dropDownButtons_[i]->setVisible(isOpen);
  if (touchObserver_) touchObserver_->removeFromParent();
  touchObserver_ = isOpen ? new TouchObserver({this, &UISortedScreen::closeIfTouchedOutside}) : nullptr;
  if (touchObserver_) addChild(touchObserver_);
  if (closedArrow_) closedArrow_->setVisible(!isOpen);
  if (openArrow_) openArrow_->setVisible(isOpen);
}

void UISortedScreen::closeIfTouchedOutside(Point windowPoint) {
  const bool isOnDropDown = std::ranges::any_of(dropDownButtons_, [&](const Ptr<cUIButton>& button) {
    return button && ZupUtility::PtInRectToSpace(button, windowPoint);
  });
  if (!isOnDropDown) setDropDownOpen(false);
}

void UISortedScreen::updateCaptions() {
  constexpr Color white{255, 255, 255}, sand{213, 202, 179};
  for (size_t i = 1; i < dropDownButtons_.size(); ++i)
    if (dropDownButtons_[i]) dropDownButtons_[i]->setLableString(sortOrders_[i].caption, 10, sand);
  if (!dropDownButtons_[0]) return;
  constexpr float captionWidth = 64;  // the rest of the button shows the arrow
  if (orderLabel_) orderLabel_->removeFromParent();
  orderLabel_ = uiutil::addText(*dropDownButtons_[0], sortOrders_[0].caption, 10, white,
                                {38, dropDownButtons_[0]->size().height / 2});
  uiutil::fitText(orderLabel_, captionWidth);
}
