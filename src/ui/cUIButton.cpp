#include "src/ui/cUIButton.h"

#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/ui/mayTouch.h"

cUIButton::cUIButton(const std::string& image, const std::string& caption, int fontSize, Color color)
    : ZupSpriteTouch(ZupUtility::initTexture(image)) {
  if (!caption.empty()) setLableString(caption, fontSize, color);
}

void cUIButton::setLableString(const std::string& text, int fontSize, Color color) {
  removeChild(caption_);
  caption_ = new Label(text, fontFile, static_cast<float>(fontSize), color);
  caption_->setPosition({size().width / 2, size().height / 2});
  addChild(caption_);
}

void cUIButton::setLableString(const std::string& text) {
  if (caption_) caption_->setText(text);
  else setLableString(text, /*fontSize=*/10, /*color=*/{});
}

void cUIButton::setLabelColor(Color color) {
  if (caption_) caption_->setColor(color);
}

void cUIButton::setCenterAnchorPoint() {
  setPosition(position() + Point{size().width / 2, size().height / 2});
  setAnchor({0.5f, 0.5f});
}

bool cUIButtonAction::touchBegan(const Touch& touch) {
  if (!cUIButton::touchBegan(touch)) return false;
  setScale(1.1f);
  return true;
}

void cUIButtonAction::touchMoved(const Touch& touch) {
  cUIButton::touchMoved(touch);
  if (state() != pressed) setScale(1);
}

void cUIButtonAction::touchEnded(const Touch& touch) {
  cUIButton::touchEnded(touch);
  setScale(1);
}

void cUIButtonAction::touchCancelled(const Touch& touch) {
  cUIButton::touchCancelled(touch);
  setScale(1);
}

void cUIButtonTab::selected() {
  setState(tapped);
  setVisible(true);
}

void cUIButtonTab::unselected() {
  setUnselected();
  setVisible(false);
}

bool cUIButtonTab::touchBegan(const Touch& touch) {
  // The tab itself may be hidden, because its picture is only shown while it is selected.
  const bool isParentShown = !parent() || parent()->isVisibleWithParents();
  return isEnabled_ && isParentShown && mayTouch(*this, touch.point) && press(touch);
}

/// Unlike other buttons, a tab accepts the tap even if the loading screen has appeared in the meantime.
void cUIButtonTab::touchEnded(const Touch& touch) { release(touch); }
