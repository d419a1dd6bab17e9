#include "src/ui/lists/cUISCroll.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/lists/ScrollLayer.h"

cUISCroll::cUISCroll(Size listSize, int firstColumnAtEnd, bool isWide)
    : firstColumnAtEnd_(std::max(firstColumnAtEnd, 0)) {
  constexpr char folder[] = "UI_Resources/";
  track_ = new cZupSprite(isWide ? ZupUtility::initTexture("scroll_back", folder)
                                 : ZupUtility::initTexture("scroll_back_s", "Image_UI/phone/"));
  track_->setPosition({listSize.width / 2, 10});
  addChild(track_);
  thumb_ = new cZupSprite(ZupUtility::initTexture("scroll", folder));
  thumb_->setAnchor({0, 0});
  track_->addChild(thumb_);
  auto* bubble = new cZupSprite(ZupUtility::initTexture("scroll_bubble", folder));
  bubble->setPosition({thumb_->size().width / 2, thumb_->size().height + 5});
  thumb_->addChild(bubble);
  columnLabel_ = new Label("0", fontFile, 10, {255, 108, 155});
  columnLabel_->setPosition({bubble->size().width / 2, 13});
  bubble->addChild(columnLabel_);
  updateSBPosition();
}

void cUISCroll::setMaxRange(int firstColumnAtEnd) {
  firstColumnAtEnd_ = std::max(firstColumnAtEnd, 0);
  updateSBPosition();
}

void cUISCroll::setCurrentRange(int newColumn) {
  const int column = std::clamp(newColumn, 0, firstColumnAtEnd_);
  // While the player drags the thumb, the thumb doesn't follow the list. The list's column is only stored.
  (isDragged_ ? listColumn_ : currentColumn_) = column;
  if (!isDragged_) updateSBPosition();
}

float cUISCroll::thumbTravel() const { return std::max(track_->size().width - thumb_->size().width, 0.f); }

void cUISCroll::updateSBPosition() {
  const float scrolledPart =
      firstColumnAtEnd_ > 0 ? static_cast<float>(currentColumn_) / static_cast<float>(firstColumnAtEnd_) : 0;
  thumb_->setPosition({thumbTravel() * scrolledPart, 0});
  showColumnNumber();
}

void cUISCroll::showColumnNumber() { columnLabel_->setText(IntToStr(currentColumn_)); }

void cUISCroll::onEnter() {
  ZupUtility::addTargetedDelegateSafely(this, -ZupUtility::getGamePopupState(), /*swallows=*/true);
}

void cUISCroll::onExit() {
  touches::removeHandler(this);
  isDragged_ = false;
}

bool cUISCroll::touchBegan(const Touch& touch) {
  if (isDragged_) return false;  // another finger already drags the thumb
  const auto* list = dynamic_cast<const ScrollLayer*>(parent());
  const bool isListTouched = list && list->isTouched();
  constexpr int margin = 10;  // points around the thumb that can be touched as well
  const Rect thumbArea = ZupUtility::getBoundingBox(thumb_, margin, margin);
  isDragged_ = isVisibleWithParents() && !isListTouched && thumbArea.contains(thumb_->fromWindow(touch.point));
  listColumn_ = currentColumn_;
  return isDragged_;
}

void cUISCroll::touchMoved(const Touch& touch) {
  const float x = std::clamp(thumb_->position().x + touch.point.x - touch.previousPoint.x, 0.f, thumbTravel());
  thumb_->setPosition({x, 0});
  currentColumn_ =
      thumbTravel() > 0 ? static_cast<int>(x * static_cast<float>(firstColumnAtEnd_) / thumbTravel()) : 0;
  showColumnNumber();
}

void cUISCroll::touchEnded(const Touch&) {
  isDragged_ = false;
  updateSBPosition();
  if (currentColumn_ != listColumn_) onCallFn();  // lets the list scroll to the new column
}

void cUISCroll::touchCancelled(const Touch& touch) { touchEnded(touch); }
