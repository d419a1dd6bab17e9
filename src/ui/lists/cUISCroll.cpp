#include "src/ui/lists/cUISCroll.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/lists/ScrollLayer.h"

cUISCroll::cUISCroll(Size listView, int maxRange, bool large) : maxRange_(std::max(maxRange, 0)) {
  constexpr char folder[] = "UI_Resources/";
  track_ = new cZupSprite(large ? ZupUtility::initTexture("scroll_back", folder)
                                : ZupUtility::initTexture("scroll_back_s", "Image_UI/phone/"));
  track_->setPosition({listView.width / 2, 10});
  addChild(track_);
  thumb_ = new cZupSprite(ZupUtility::initTexture("scroll", folder));
  thumb_->setAnchor({0, 0});
  track_->addChild(thumb_);
  auto* bubble = new cZupSprite(ZupUtility::initTexture("scroll_bubble", folder));
  bubble->setPosition({thumb_->size().width / 2, thumb_->size().height + 5});
  thumb_->addChild(bubble);
  number_ = new Label("0", fontFile, 10, {255, 108, 155});
  number_->setPosition({bubble->size().width / 2, 13});
  bubble->addChild(number_);
  updateSBPosition();
}

void cUISCroll::setMaxRange(int range) {
  maxRange_ = std::max(range, 0);
  updateSBPosition();
}

void cUISCroll::setCurrentRange(int range) {
  const int column = std::clamp(range, 0, maxRange_);
  (dragging_ ? listColumn_ : current_) = column;
  if (!dragging_) updateSBPosition();
}

float cUISCroll::thumbTravel() const { return std::max(track_->size().width - thumb_->size().width, 0.f); }

void cUISCroll::updateSBPosition() {
  const float part = maxRange_ > 0 ? static_cast<float>(current_) / static_cast<float>(maxRange_) : 0;
  thumb_->setPosition({thumbTravel() * part, 0});
  showRange();
}

void cUISCroll::showRange() { number_->setText(IntToStr(current_)); }

void cUISCroll::onEnter() { ZupUtility::addTargetedDelegateSafely(this, -ZupUtility::getGamePopupState(), true); }

void cUISCroll::onExit() {
  touches::remove(this);
  dragging_ = false;
}

bool cUISCroll::touchBegan(const Touch& touch) {
  if (dragging_) return false;  // another finger already drags the thumb
  const auto* list = dynamic_cast<const ScrollLayer*>(parent());
  const bool isListTouched = list && list->isTouched();
  const Rect thumbArea = ZupUtility::getBoundingBox(thumb_, 10, 10);
  dragging_ = isShown() && !isListTouched && thumbArea.contains(thumb_->fromWindow(touch.point));
  listColumn_ = current_;
  return dragging_;
}

void cUISCroll::touchMoved(const Touch& touch) {
  const float x = std::clamp(thumb_->position().x + touch.point.x - touch.previous.x, 0.f, thumbTravel());
  thumb_->setPosition({x, 0});
  current_ = thumbTravel() > 0 ? static_cast<int>(x * static_cast<float>(maxRange_) / thumbTravel()) : 0;
  showRange();
}

void cUISCroll::touchEnded(const Touch&) {
  dragging_ = false;
  updateSBPosition();
  if (current_ != listColumn_) onCallFn();
}

void cUISCroll::touchCancelled(const Touch& touch) { touchEnded(touch); }
