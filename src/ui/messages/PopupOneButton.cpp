#include "src/ui/messages/PopupOneButton.h"

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/paths.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/uiutil.h"

PopupOneButton::PopupOneButton(const NumberedMessage& definition) : definition_(definition), onOk_(definition.onOk) {
  constexpr int zInFront = 440;  // over the dark background behind the window, and over the texts in it
  const MessageWindow& layout = definition.window;
  window_ = uiutil::addPicture(*this, layout.image, layout.folder, {size().width / 2, size().height / 2}, zInFront);
  addLabel(definition.title, 12, {}, layout.titlePosition, {0, 0});
  message_ = new Label(definition.text(), fontFile, static_cast<float>(layout.fontSize), layout.textBox,
                       Label::Align::centre, textColors::brown);
  message_->fitTextToBox();
  message_->setPosition(definition.textPosition);
  window_->addChild(message_);
  if (definition.addContent) definition.addContent(*this);
  okButton_ = new cUIButtonAction(layout.buttonPicture, definition.buttonCaption, layout.captionFontSize,
                                  layout.captionColor);
  okButton_->setPosition(layout.buttonPosition);
  window_->addChild(okButton_, zInFront);
}

int PopupOneButton::getM_nPopupType() const { return definition_.kind; }

Sprite* PopupOneButton::addPicture(const std::string& image, const std::string& folder, Point picturePosition) {
  return uiutil::addPicture(*window_, image, folder, picturePosition);
}

Label* PopupOneButton::addLabel(const std::string& text, int fontSize, Color color, Point textPosition,
                                Point anchor) {
  return uiutil::addText(*window_, text, fontSize, color, textPosition, anchor);
}

void PopupOneButton::setMainText(const std::string& text) { message_->setText(text); }

void PopupOneButton::onEnter() { timers::callEvery(timers::eachFrame, {this, &PopupOneButton::loopCheckTouched}); }

void PopupOneButton::loopCheckTouched() {
  if (!okButton_->isSelected()) return;
  playEffect(ZupSoundManager::click);
  if (definition_.endsTheGame) return director::end();
  PopupManager::sharedManager()->pop(this);
  // The message is closed, but this object exists until the end of the frame (engine/Ref.h).
  if (onOk_) onOk_();
}
