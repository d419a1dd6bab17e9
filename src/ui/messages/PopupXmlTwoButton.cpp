#include "src/ui/messages/PopupXmlTwoButton.h"

#include "src/data/ZupSoundManager.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/popups.h"

PopupXmlTwoButton* PopupXmlTwoButton::open(const XmlQuestion& question) {
  auto* popup = new PopupXmlTwoButton(question);
  popup->createAndShow();
  return popup;
}

PopupXmlTwoButton* PopupXmlTwoButton::open(int kind) {
  const XmlQuestion* question = XmlQuestions::find(kind);
  return question ? open(*question) : nullptr;
}

void PopupXmlTwoButton::createAndShow() {
  playEffect(ZupSoundManager::openedOrClosed);
  load(question_.script);
  showTexts();
  if (question_.addContent) question_.addContent(*this);
  setPopupAnimation();
  popups::open(this, question_.state, stageOrder::popups, question_.state);
}

/// Of a text's place, questions only use the colour and the position, which is the middle of the text. It is measured
/// from the lower left corner of the window.
void PopupXmlTwoButton::showTexts() {
  for (const MessageText& text : {question_.title, question_.message})
    addText(text.text, text.fontSize, text.place.color, text.place.position);
}

void PopupXmlTwoButton::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  // Only some questions show these pictures. Their XmlQuestion::addContent creates them.
  const bool isOptionalPicture = id == "sp_blue" || id == "sp_yell" || id.starts_with("sp_start_");
  if (id == "btn_ok" || id == "btn_yes") addButton(id, {this, &PopupXmlTwoButton::onBuyYes}, question_.ok.caption);
  else if (id == "btn_cancel" || id == "btn_no")
    addButton(id, {this, &PopupXmlTwoButton::onClose}, question_.cancel.caption);
  else if (id == "btn_close") addButton(id, {this, &PopupXmlTwoButton::close});
  else if (!isOptionalPicture) createSprite(id);
}

void PopupXmlTwoButton::addPrice(const Price& price, Point iconPosition) {
  addPicture(price.icon(), "UI_Resources/", iconPosition);
  constexpr Point rightOfIcon{18, 0};
  addText(price.text(), 13, textColors::brown, iconPosition + rightOfIcon, {0, 0.5f});
}

void PopupXmlTwoButton::onBuyYes() {
  close();  // this object exists until the end of the frame (engine/Ref.h)
  if (question_.ok.onChosen) question_.ok.onChosen();
}

void PopupXmlTwoButton::onClose() {
  close();
  if (question_.cancel.onChosen) question_.cancel.onChosen();
}

void PopupXmlTwoButton::close() {
  BackToGamePlay();  // shows the shop again if it was hidden
  popups::close(this);
  playEffect(ZupSoundManager::click);
}
