/*
 * Shows a question built from a Confirmation row and the item it is about, then passes the answer
 * to the row's action. open() finds the row, builds the popup and puts it on the popup stack; a
 * timer polls the buttons, and close() runs the act for yes or no. The popup keeps a reference to
 * its row, so rows must outlive it, but has its own copy of the item. A row may lack the icon or
 * the second button, which leaves icon_ or no_ null.
 */
#include "src/ui/PopupTwoButton.h"

#include <algorithm>
#include <array>

#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/GameScene.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Confirmation.h"
#include "src/ui/Ink.h"
#include "src/ui/popups.h"

namespace {

constexpr Color wine{119, 57, 72};
constexpr int front = 440;

/// The event's notice brings its own words.
std::string eventText() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? PlayState::current().eventAlert.title + "\n" + PlayState::current().eventAlert.text : "";
}

}  // namespace

// An unknown number gives null before anything is built, so no sound is played either.
PopupTwoButton* PopupTwoButton::open(int kind, const Item& item) {
  const Confirmation* confirmation = Confirmation::find(kind);
  if (!confirmation) return nullptr;
  auto* popup = new PopupTwoButton(*confirmation, item);
  popups::open(popup, 65, front, 65);
  return popup;
}

PopupTwoButton::PopupTwoButton(const Confirmation& kind, const Item& item) : kind_(kind), item_(item) {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::popup);
  window_ = new cZupSprite(ZupUtility::initTexture("popup_S", "UI_Resources/"));
  window_->setPosition({size().width / 2, size().height / 2});
  addChild(window_, front);

  const float middle = window_->size().width / 2;
  addLabel(kind.title, 12, {}, {middle, 168});
  // Without an icon the text is smaller, brown and near the middle at y 100. With one it moves up
  // to 125 to leave room for the icon and price.
  const bool isPlain = !kind.icon;
  // The first character is tested, so a row's message may be empty but not null. Only row 36 is
  // empty and takes the event's words.
  auto* message = new Label(*kind.message ? kind.message : eventText(), fontFile, isPlain ? 12 : 14, {250, 70},
                            Label::Align::centre, isPlain ? ink::brown : wine);
  message->setPosition({middle, isPlain ? 100.f : 125.f});
  window_->addChild(message, front);
  // A row without a "no" caption gets a single button, nearer the middle, and a title picture. Row
  // 42 is the one that uses this.
  if (kind.no) {
    ok_ = addButton(kind.ok, {88, 28});
    no_ = addButton(kind.no, {183, 28});
  } else {
    ok_ = addButton(kind.ok, {140, 29});
    auto* title = new cZupSprite(ZupUtility::initTexture("title_notice", "UI_Resources/"));
    title->setPosition({middle, 167});
    window_->addChild(title, front);
  }
  if (kind.icon) {
    icon_ = new cZupSprite(ZupUtility::initTexture(kind.icon, "UI_Resources/"));
    icon_->setPosition(kind.iconPlace);
    window_->addChild(icon_, front);
  }
  // The item goes in before the price, because addItem() lifts the icon by 8 and the price is
  // placed from the icon. With the icon at {147, 76} the price starts at {167, 84}. Picture 0
  // counts as a picture; only a negative number means none.
  if (item.picture >= 0) addItem();
  if (item.price > 0 && icon_) addLabel(IntToStr(item.price), 15, wine, icon_->position() + Point{20, 0}, {0, 0.5f});
}

cUIButtonAction* PopupTwoButton::addButton(const std::string& caption, Point at) {
  auto* button = new cUIButtonAction("UI_Resources/btn_popup", caption, 11, ink::caption);
  button->setPosition(at);
  window_->addChild(button, front);
  return button;
}

Label* PopupTwoButton::addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), color);
  label->setPosition(at);
  label->setAnchor(anchor);
  window_->addChild(label, front);
  return label;
}

void PopupTwoButton::addItem() {
  constexpr std::array mannequins = {2000, 2001};
  // The two mannequin numbers have their own file names: 2000 gives "MannequinIcon2000.png", while
  // 17 gives "FurnitureIcon17.png".
  const bool isMannequin = std::find(mannequins.begin(), mannequins.end(), item_.picture) != mannequins.end();
  if (icon_) icon_->setPosition(icon_->position() + Point{0, 8});
  window_->addChild(
      new CDownloadObjIcon(
          {.folder = "/UI_Resources/Icon_Furniture",
           .file = MakeStrForPath(isMannequin ? "MannequinIcon%d.png" : "FurnitureIcon%d.png", item_.picture),
           .position = {window_->size().width / 2 - 30, window_->size().height / 2 - 10},
           .frames = item_.frames,
           .frameMilliseconds = item_.frameMilliseconds}),
      415);
}

void PopupTwoButton::onEnter() { timers::every(0, {this, &PopupTwoButton::loopCheckTouched}); }

void PopupTwoButton::loopCheckTouched() {
  // OK is looked at first and wins if both are selected in the same pass, so just one act runs. In
  // a one-button popup no_ is null and is passed over.
  if (ok_->isSelected()) close(kind_.onOk);
  else if (no_ && no_->isSelected()) close(kind_.onNo);
}

void PopupTwoButton::close(Confirmation::Act act) {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
  // Asked before the popup is closed, since afterwards it no longer covers anything.
  const int covered = popups::covered(this);
  popups::close(this);
  // A missing act or a missing play scene means the popup just closes.
  if (GameScene* play = ZupUtility::getGameScene(); play && act) act(*play, covered, item_.price);
}
