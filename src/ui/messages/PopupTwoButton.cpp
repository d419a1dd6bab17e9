#include "src/ui/messages/PopupTwoButton.h"

#include <algorithm>
#include <array>

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color wineRed{119, 57, 72};
constexpr int zInFront = 440;  // over the dark background behind the window, and over its other contents
constexpr char folder[] = "UI_Resources/";

}  // namespace

PopupTwoButton* PopupTwoButton::open(const Confirmation& confirmation) {
  auto* popup = new PopupTwoButton(confirmation);
  popups::open(popup, inFront::question, stageOrder::popupsOverLoading, inFront::question);
  return popup;
}

PopupTwoButton* PopupTwoButton::open(int kind) {
  const Confirmation* confirmation = Confirmations::find(kind);
  return confirmation ? open(*confirmation) : nullptr;
}

PopupTwoButton::PopupTwoButton(const Confirmation& confirmation) : confirmation_(confirmation) {
  playEffect(ZupSoundManager::openedOrClosed);
  window_ = uiutil::addPicture(*this, "popup_S", folder, {size().width / 2, size().height / 2}, zInFront);

  const float middleX = window_->size().width / 2;
  addLabel(confirmation.title, 12, {}, {middleX, 168});
  const bool isWithoutPrice = !confirmation.currencyIcon;
  const bool showsFurniture = confirmation.furnitureIcon.pictureNumber >= 0;
  constexpr Size wholeTextBox{250, 70}, oneLineBox{222, 24};
  auto* message = new Label(confirmation.createMessage ? confirmation.createMessage() : confirmation.message,
                            fontFile, isWithoutPrice ? 12 : 14, showsFurniture ? oneLineBox : wholeTextBox,
                            Label::Align::centre, isWithoutPrice ? textColors::brown : wineRed);
  message->fitTextToBox();
  message->setPosition({middleX, isWithoutPrice ? 100.f : 125.f});
  window_->addChild(message, zInFront);
  if (confirmation.cancelCaption) {
    okButton_ = addButton("btn_popup", confirmation.okCaption, {88, 28});
    noButton_ = addButton("Popup/btn_no-hd", confirmation.cancelCaption, {183, 28});
  } else {  // a notice with only an OK button
    okButton_ = addButton("btn_popup", confirmation.okCaption, {140, 29});
    uiutil::addPicture(*window_, "title_notice", folder, {middleX, 167}, zInFront);
  }
  if (confirmation.currencyIcon)
    currencyIcon_ =
        uiutil::addPicture(*window_, confirmation.currencyIcon, folder, confirmation.iconPosition, zInFront);
  if (showsFurniture) addFurniturePicture();
  constexpr Point rightOfIcon{20, 0};
  if (confirmation.price > 0 && currencyIcon_)
    addLabel(groupDigits(confirmation.price), 15, wineRed, currencyIcon_->position() + rightOfIcon, {0, 0.5f});
}

cUIButtonAction* PopupTwoButton::addButton(const std::string& picture, const std::string& caption,
                                           Point buttonPosition) {
  auto* button = new cUIButtonAction(folder + picture, caption, 11, textColors::caption);
  button->setPosition(buttonPosition);
  window_->addChild(button, zInFront);
  return button;
}

Label* PopupTwoButton::addLabel(const std::string& text, int fontSize, Color color, Point textPosition,
                                Point anchor) {
  return uiutil::addText(*window_, text, fontSize, color, textPosition, anchor, zInFront);
}

void PopupTwoButton::addFurniturePicture() {
  constexpr std::array mannequins = {2000, 2001};  // their picture numbers
  constexpr int zBehindTexts = 415;
  const bool isMannequin =
      std::find(mannequins.begin(), mannequins.end(), confirmation_.furnitureIcon.pictureNumber) != mannequins.end();
  constexpr Point priceShift{0, 8};  // beside furniture, the price is a little higher
  if (currencyIcon_) currencyIcon_->setPosition(currencyIcon_->position() + priceShift);
  window_->addChild(
      new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                            .file = MakeStrForPath(isMannequin ? "MannequinIcon%d.png" : "FurnitureIcon%d.png",
                                                   confirmation_.furnitureIcon.pictureNumber),
                            .position = {window_->size().width / 2 - 30, window_->size().height / 2 - 10},
                            .frameCount = confirmation_.furnitureIcon.frameCount,
                            .frameMilliseconds = confirmation_.furnitureIcon.frameMilliseconds,
                            .scale = 0.85f}),
      zBehindTexts);
}

void PopupTwoButton::onEnter() { timers::callEvery(timers::eachFrame, {this, &PopupTwoButton::loopCheckTouched}); }

void PopupTwoButton::loopCheckTouched() {
  if (okButton_->isSelected()) close(confirmation_.onOk);
  else if (noButton_ && noButton_->isSelected()) close(confirmation_.onNo);
}

void PopupTwoButton::close(const std::function<void()>& onClosed) {
  playEffect(ZupSoundManager::click);
  popups::close(this);  // this object exists until the end of the frame (engine/Ref.h)
  if (onClosed) onClosed();
}
