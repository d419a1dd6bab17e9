#include "src/ui/messages/PopupOneButton.h"

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/paths.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/MessageKind.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/uiutil.h"

PopupOneButton::PopupOneButton(const MessageKind& kind) : kind_(kind), onOk_(kind.onOk) {
  constexpr int front = 440;
  const MessageWindow& look = kind.window;
  window_ = uiutil::addPicture(*this, look.image, look.folder, {size().width / 2, size().height / 2}, front);
  addLabel(kind.title, 12, {}, look.title, {0, 0});
  message_ = new Label(kind.text(), fontFile, static_cast<float>(look.textSize), look.textBox, Label::Align::centre,
                       ink::brown);
  message_->fitTextToBox();
  message_->setPosition(kind.textPosition);
  window_->addChild(message_);
  if (kind.addContent) kind.addContent(*this);
  ok_ = new cUIButtonAction(look.button, kind.button, look.captionSize, look.caption);
  ok_->setPosition(look.buttonPosition);
  window_->addChild(ok_, front);
}

int PopupOneButton::getM_nPopupType() const { return kind_.kind; }

Sprite* PopupOneButton::addPicture(const std::string& image, const std::string& folder, Point at) {
  return uiutil::addPicture(*window_, image, folder, at);
}

Label* PopupOneButton::addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor) {
  return uiutil::addText(*window_, text, fontSize, color, at, anchor);
}

void PopupOneButton::setMainText(const std::string& text) { message_->setText(text); }

void PopupOneButton::onEnter() { timers::every(0, {this, &PopupOneButton::loopCheckTouched}); }

void PopupOneButton::loopCheckTouched() {
  if (!ok_->isSelected()) return;
  playEffect(ZupSoundManager::click);
  if (kind_.endsTheGame) return director::end();
  PopupManager::sharedManager()->pop(this);
  if (onOk_) onOk_();
}
