#include "src/ui/messages/PopupXmlOneButton.h"

#include <sstream>

#include "engine/Director.h"
#include "engine/Label.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Typewriter.h"
#include "src/ui/messages/CPopupEffectSprite.h"
#include "src/ui/messages/popups.h"

PopupXmlOneButton* PopupXmlOneButton::open(const XmlMessage& message) {
  playEffect(message.sound);
  auto* popup = new PopupXmlOneButton(message);
  popup->setPopupAnimation();
  popups::open(popup, message.state, stageOrder::popups, message.state);
  return popup;
}

/// Opens the first message. Its OK button opens the next one, and so on.
void PopupXmlOneButton::openInTurn(std::vector<XmlMessage> messages, const std::function<void()>& onLastClosed) {
  if (messages.empty()) return onLastClosed();
  XmlMessage next = std::move(messages.front());
  messages.erase(messages.begin());
  next.onOk = [others = std::move(messages), onLastClosed] { openInTurn(others, onLastClosed); };
  open(next);
}

PopupXmlOneButton* PopupXmlOneButton::open(int kind) {
  const XmlMessage* message = XmlMessages::find(kind);
  return message ? open(*message) : nullptr;
}

PopupXmlOneButton* PopupXmlOneButton::openWithText(int kind, const std::string& title, const std::string& message) {
  PopupXmlOneButton* popup = open(kind);
  if (popup) popup->setLabelMainText(title, message);
  return popup;
}

PopupXmlOneButton::PopupXmlOneButton(const XmlMessage& message) : message_(message) {
  load(message.script);
  const auto addMessageText = [&](const MessageText& text) {
    const TextPlace& place = text.place;
    const Size window = place.origin == TextPlace::windowMiddle ? director::windowSize() : size();
    const Point origin = place.origin == TextPlace::corner ? Point{} : Point{window.width / 2, window.height / 2};
    return addText(text.text, text.fontSize, place.color, origin + place.position, place.anchor);
  };
  messageLabel_ = addMessageText(message.message);
  titleLabel_ = addMessageText(message.title);
  if (message.addContent) message.addContent(*this);
}

void PopupXmlOneButton::createControl(const SpriteResource& element) {
  constexpr int zAboveTexts = 440;
  if (element.id == "btn_ok" || element.id == "btn_yes" || element.id == "btn_close")
    okButton_ = addButton(element.id, {this, &PopupXmlOneButton::onBtnOk}, message_.buttonCaption, 11,
                          textColors::caption, zAboveTexts);
  else if (element.id == "sub_pop" || element.id == "sp_title") createSprite(element.id);
}

void PopupXmlOneButton::addScriptButton(const std::string& id, const std::function<void()>& onTapped) {
  if (auto* button = addButton(id, {this, &PopupXmlOneButton::onScriptButton}))
    scriptButtons_.emplace_back(button, onTapped);
}

void PopupXmlOneButton::onScriptButton(ZupSpriteTouch* button) {
  const auto buttons = scriptButtons_;  // a copy, because the function may close the message
  for (const auto& [scriptButton, onTapped] : buttons)
    if (scriptButton == button) onTapped();
}

void PopupXmlOneButton::setLabelMainText(const std::string& title, const std::string& message) {
  titleLabel_->setText(title);
  messageLabel_->setText(message);
}

void PopupXmlOneButton::setOkVisible(bool visible) {
  if (okButton_) okButton_->setVisible(visible);
}

void PopupXmlOneButton::addLines(const std::string& text, float lineDistance, Point linePosition, Color color,
                                 int fontSize) {
  std::istringstream lines(text);
  for (std::string line; std::getline(lines, line);) {
    createDefaultTTF(line, {450, static_cast<float>(fontSize) + 2}, fonts::Align::left, linePosition, fontSize,
                     color);
    linePosition.y -= lineDistance;
  }
}

void PopupXmlOneButton::showRays() { CPopupEffectSprite::addRaysBehind(*this); }

void PopupXmlOneButton::typeText(const std::string& text) {
  constexpr float fontSize = 10, width = 205;
  constexpr int zInFront = 100;
  typewriter_ = new Typewriter(text, fontSize, width);
  typewriter_->setPosition({size().width / 2 - 45, size().height / 2 + 15});
  addChild(typewriter_, zInFront);
}

void PopupXmlOneButton::onBtnOk() {
  if (typewriter_ && !typewriter_->tryToContinue()) return;  // the player hasn't read the whole text yet
  close();
  if (message_.onOk) message_.onOk();
  playEffect(ZupSoundManager::click);
}

void PopupXmlOneButton::close() {
  BackToGamePlay();  // shows the shop again if it was hidden
  popups::close(this);
}
