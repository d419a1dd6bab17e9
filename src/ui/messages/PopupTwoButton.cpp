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
#include "src/ui/Ink.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color wine{119, 57, 72};
constexpr int front = 440;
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
  playEffect(ZupSoundManager::popup);
  window_ = uiutil::addPicture(*this, "popup_S", folder, {size().width / 2, size().height / 2}, front);

  const float middle = window_->size().width / 2;
  addLabel(confirmation.title, 12, {}, {middle, 168});
  const bool isPlain = !confirmation.icon;
  const bool isOverPiece = confirmation.piece.picture >= 0;
  constexpr Size room{250, 70}, oneLine{222, 24};
  auto* message =
      new Label(confirmation.createMessage ? confirmation.createMessage() : confirmation.message, fontFile,
                isPlain ? 12 : 14, isOverPiece ? oneLine : room, Label::Align::centre, isPlain ? ink::brown : wine);
  message->fitTextToBox();
  message->setPosition({middle, isPlain ? 100.f : 125.f});
  window_->addChild(message, front);
  if (confirmation.no) {
    ok_ = addButton("btn_popup", confirmation.ok, {88, 28});
    no_ = addButton("Popup/btn_no-hd", confirmation.no, {183, 28});
  } else {
    ok_ = addButton("btn_popup", confirmation.ok, {140, 29});
    uiutil::addPicture(*window_, "title_notice", folder, {middle, 167}, front);
  }
  if (confirmation.icon)
    icon_ = uiutil::addPicture(*window_, confirmation.icon, folder, confirmation.iconPosition, front);
  if (isOverPiece) addPiece();
  if (confirmation.price > 0 && icon_)
    addLabel(groupDigits(confirmation.price), 15, wine, icon_->position() + Point{20, 0}, {0, 0.5f});
}

cUIButtonAction* PopupTwoButton::addButton(const std::string& picture, const std::string& caption, Point at) {
  auto* button = new cUIButtonAction(folder + picture, caption, 11, ink::caption);
  button->setPosition(at);
  window_->addChild(button, front);
  return button;
}

Label* PopupTwoButton::addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor) {
  return uiutil::addText(*window_, text, fontSize, color, at, anchor, front);
}

void PopupTwoButton::addPiece() {
  constexpr std::array mannequins = {2000, 2001};
  const bool isMannequin =
      std::find(mannequins.begin(), mannequins.end(), confirmation_.piece.picture) != mannequins.end();
  if (icon_) icon_->setPosition(icon_->position() + Point{0, 8});
  window_->addChild(
      new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                            .file = MakeStrForPath(isMannequin ? "MannequinIcon%d.png" : "FurnitureIcon%d.png",
                                                   confirmation_.piece.picture),
                            .position = {window_->size().width / 2 - 30, window_->size().height / 2 - 10},
                            .frames = confirmation_.piece.frames,
                            .frameMilliseconds = confirmation_.piece.frameMilliseconds,
                            .scale = 0.85f}),
      415);
}

void PopupTwoButton::onEnter() { timers::every(0, {this, &PopupTwoButton::loopCheckTouched}); }

void PopupTwoButton::loopCheckTouched() {
  if (ok_->isSelected()) close(confirmation_.onOk);
  else if (no_ && no_->isSelected()) close(confirmation_.onNo);
}

void PopupTwoButton::close(const std::function<void()>& onClosed) {
  playEffect(ZupSoundManager::click);
  popups::close(this);
  if (onClosed) onClosed();
}
