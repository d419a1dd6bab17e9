#include "src/ui/cUIButton.h"

#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/PopupManager.h"

namespace {

constexpr int messageState = 64;

/// A message is in front that may be answered although the game is busy.
bool isMessageInFront(const GameScene& play) {
  return play.getGamePopupState() == messageState && PopupManager::sharedManager()->isEnableTouch();
}

}  // namespace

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
  else setLableString(text, 10, {});
}

void cUIButton::setLabelColor(Color color) {
  if (caption_) caption_->setColor(color);
}

void cUIButton::setCenterAnchorPoint() {
  setPosition(position() + Point{size().width / 2, size().height / 2});
  setAnchor({0.5f, 0.5f});
}

bool cUIButtonAction::touchBegan(const Touch& touch) {
  const GameScene* play = ZupUtility::getGameScene();
  const bool isBusy = play && (play->isNetworkLocked() || play->getGameUI()->holdsTouches());
  if (isBusy && !isMessageInFront(*play)) return false;
  if ((!isShown() && !isForced()) || !press(touch)) return false;
  setScale(1.1f);
  return true;
}

void cUIButtonAction::touchEnded(const Touch& touch) {
  const GameScene* play = ZupUtility::getGameScene();
  if (play && play->getGameUI()->holdsTouches() && !isMessageInFront(*play)) return touchCancelled(touch);
  release(touch);
  setScale(1);
}

void cUIButtonAction::touchCancelled(const Touch&) {
  setUnselected();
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
  const GameScene* play = ZupUtility::getGameScene();
  if (play && (play->isNetworkLocked() || PlayState::current().isLoadingShown)) return false;
  const bool screenIsShown = !parent() || parent()->isShown();
  return enabled_ && screenIsShown && press(touch);
}

void cUIButtonTab::touchEnded(const Touch& touch) {
  release(touch);
  if (state() == tapped) setVisible(!isVisible());
}
