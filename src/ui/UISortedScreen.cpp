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

/// Reports where a finger lands, before any other node gets the touch. All other nodes still get it.
struct TouchObserver : Node {
  explicit TouchObserver(const Callback<Point>& landed) : landed_(landed) {}
  void onEnter() override { touches::add(this, -10000, false); }
  void onExit() override { touches::remove(this); }
  bool touchBegan(const Touch& touch) override { return landed_(touch.point), false; }

 private:
  const Callback<Point> landed_;
};

}  // namespace

bool UISortedScreen::isFilled() const { return isVisitingFriend() || Shop::shown().isStaffKnown; }

void UISortedScreen::onEnter() {
  UIBase::onEnter();
  if (!isFilled()) timers::every(0, {this, &UISortedScreen::fillOnceKnown});
}

void UISortedScreen::fillOnceKnown() {
  if (!isFilled()) return;
  timers::stop({this, &UISortedScreen::fillOnceKnown});
  sorted();
  if (onceFilled_) onceFilled_();
}

void UISortedScreen::createControl(const SpriteResource& element) {
  constexpr int overList = 1000;
  const std::string& id = element.id;
  if (id == "dropBtn") {
    buttons_[0] = createSpriteButton(id, "", 10, {}, overList);
    if (buttons_[0]) buttons_[0]->setCallback({this, &UISortedScreen::toggle});
  } else if (id.starts_with("dropList")) {
    const size_t place = id.back() - '0';
    if (place < 1 || place >= orders_.size() || !orders_[place].caption) return;
    buttons_[place] = createSpriteButton(id, "", 10, {}, overList);
    if (!buttons_[place]) return;
    buttons_[place]->setCallback({this, &UISortedScreen::choose});
    buttons_[place]->setMinTouchSize(0);  // otherwise it would take taps on the entry above it
  } else if (id == "arrowBottom") {
    down_ = createSprite(id, overList);
  } else if (id == "arrowTop") {
    up_ = createSprite(id, overList);
  } else {
    createSprite(id);
  }
  show(false);
  write();
}

void UISortedScreen::sortBy(int mode) {
  const auto way = std::ranges::find(orders_, mode, &SortOrder::mode);
  if (way == orders_.end() || way == orders_.begin()) return;
  std::swap(*way, orders_[0]);
  write();
  sorted();
}

void UISortedScreen::toggle() {
  if (isSortLocked()) return;
  playEffect(ZupSoundManager::click);
  show(!isOpen_);
}

void UISortedScreen::choose(ZupSpriteTouch* entry) {
  playEffect(ZupSoundManager::click);
  show(false);
  for (size_t i = 1; i < buttons_.size(); ++i)
    if (buttons_[i].get() == entry) return sortBy(orders_[i].mode);
}

void UISortedScreen::show(bool isOpen) {
  isOpen_ = isOpen;
  for (size_t i = 1; i < buttons_.size(); ++i)
    if (buttons_[i]) buttons_[i]->setVisible(isOpen);
  if (touchObserver_) touchObserver_->removeFromParent();
  touchObserver_ = isOpen ? new TouchObserver({this, &UISortedScreen::fingerLanded}) : nullptr;
  if (touchObserver_) addChild(touchObserver_);
  if (down_) down_->setVisible(!isOpen);
  if (up_) up_->setVisible(isOpen);
}

/// Closes the drop-down if the player touches something outside it.
void UISortedScreen::fingerLanded(Point windowPoint) {
  const bool isHis = std::ranges::any_of(buttons_, [&](const Ptr<cUIButton>& button) {
    return button && ZupUtility::PtInRectToSpace(button, windowPoint);
  });
  if (!isHis) show(false);
}

void UISortedScreen::write() {
  constexpr Color white{255, 255, 255}, sand{213, 202, 179};
  for (size_t i = 1; i < buttons_.size(); ++i)
    if (buttons_[i]) buttons_[i]->setLableString(orders_[i].caption, 10, sand);
  if (!buttons_[0]) return;
  constexpr float leftOfArrow = 64;
  if (orderLabel_) orderLabel_->removeFromParent();
  orderLabel_ = uiutil::addText(*buttons_[0], orders_[0].caption, 10, white, {38, buttons_[0]->size().height / 2});
  uiutil::fitText(orderLabel_, leftOfArrow);
}
