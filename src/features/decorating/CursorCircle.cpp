#include "src/features/decorating/CursorCircle.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <string>

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/decorating/decoButton.h"
#include "src/play/hud/UIArrowAni.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cUIButton.h"
#include "src/ui/uiutil.h"
#include "src/world/map/CIsometricMap.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_ShopDeco/";
constexpr float ringRadius = 100;
// The smallest distances between the middle of the ring and the edges of the window
constexpr float sideMargin = 125, topMargin = 146, bottomMargin = 135;
constexpr Color white{255, 255, 255};

/// A point on the ring, relative to its middle. 0 degrees is on the right, 90 degrees at the top.
Point pointOnRing(float degrees) {
  const float angle = degrees * std::numbers::pi_v<float> / 180;
  return {ringRadius * std::cos(angle), ringRadius * std::sin(angle)};
}

/// Whether the tutorial is explaining how to place furniture. The ring appears in no other lesson, so this only
/// checks whether the tutorial is running and its current quest isn't complete.
bool isPlacingLesson() {
  const QuestBook& quests = *QuestBook::getInstance();
  return quests.isTutorialRunning() && !quests.get_cur_quest(questSlots::main)->isComplete();
}

/// Indexes of the first two buttons, which always exist.
constexpr size_t cancelButton = 0, placeButton = 1;

// Numbers in the table of sounds. ZupSoundManager names those that several screens use, such as `click`.
constexpr int turnSound = 5, storageSound = 28, clickSound = ZupSoundManager::click;

}  // namespace

struct CursorCircle::ButtonRow {
  const char* picture;
  const char* caption;
  float degrees;
  int sound;
  Callback<> Callbacks::*callback;
  const char* greyPicture = nullptr;
};

CursorCircle::CursorCircle(const Callbacks& callbacks) : callbacks_(callbacks) {
  static constexpr ButtonRow rows[] = {
      {"relocation_cancel", "취소", 162, clickSound, &Callbacks::cancel},
      {"relocation_done", "배치", 18, clickSound, &Callbacks::place, "relocation_doneoff"},
      {"relocation_rotation", "회전", 90, turnSound, &Callbacks::turn},
      {"relocation_inven", "보관", -54, storageSound, &Callbacks::putInStorage},
      {"relocation_all-hd", "모두배치", -54, clickSound, &Callbacks::placeAll, "relocation_alloff-hd"}};
  uiutil::addPicture(*this, "relocation_back", folder, {});
  for (const ButtonRow& row : rows)
    if (callbacks.*row.callback) addButton(row);
  setScale(0.7f);
  run(actions::sequence({actions::scaleTo(0.12f, 1.06f), actions::scaleTo(0.08f, 1)}));
}

void CursorCircle::addButton(const ButtonRow& row) {
  auto* button = new cUIButton(std::string(folder) + row.picture);
  button->setPosition(pointOnRing(row.degrees));
  uiutil::addText(*button, row.caption, 9, white, {button->size().width / 2, 13});
  addChild(button);
  buttons_.push_back(button);
  buttonRows_.push_back(&row);
}

void CursorCircle::onEnter() {
  timers::callEvery(timers::eachFrame, {this, &CursorCircle::setCursorPosition});
  timers::callEvery(timers::eachFrame, {this, &CursorCircle::updateArrowOverPlaceButton});
  timers::callEvery(timers::eachFrame, {this, &CursorCircle::loopCheckTouched});
  setCursorPosition();
}

void CursorCircle::setCursorPosition() {
  const FurnitureSelection& selection = CIsometricMap::sharedMap()->selection();
  const Node* map = PlayStage::mapLayer();
  const auto tile = selection.tile();
  if (!map || !tile) return;
  const Furniture* piece = selection.getSelectedFurniture();
  const Sprite* picture = piece ? piece->getIso_Sprite() : nullptr;
  const Point middle =
      picture ? picture->position() + Point{0, picture->size().height / 2} : grid::positionOnMap(*tile);
  piecePosition_ = map->toWindow().apply(middle);
  // Keeps all buttons inside the window.
  const Size windowSize = ZupUtility::getScreenSize();
  setPosition({std::clamp(piecePosition_.x, sideMargin, windowSize.width - sideMargin),
               std::clamp(piecePosition_.y, bottomMargin, windowSize.height - topMargin)});
}

void CursorCircle::updateArrowOverPlaceButton() {
  const bool isWanted = isPlacingLesson() && CIsometricMap::sharedMap()->selection().isFurnitureValidLocation();
  if (isWanted == (arrow_ != nullptr)) return;
  if (!isWanted) {
    arrow_->removeFromParent();
    arrow_ = nullptr;
    return;
  }
  arrow_ = new UIArrowAni;
  arrow_->setMoveAni(UIArrowAni::pointingDown, buttons_[placeButton]->position());
  addChild(arrow_);
}

void CursorCircle::loopCheckTouched() {
  for (size_t i = 0; i < buttons_.size(); ++i) {
    if (!buttons_[i]->isSelected()) continue;
    const ButtonRow& row = *buttonRows_[i];
    // In the tutorial, the player can't cancel and has to place the piece.
    if (i == cancelButton && decoButton::isLockedByTutorial(decoButton::cancel)) return;
    playEffect(row.sound);
    (callbacks_.*row.callback)();
    return;  // the callback may have deleted this object
  }
}

bool CursorCircle::isTouchBeganInCircle(Point point) const {
  return std::ranges::any_of(std::array{position(), piecePosition_}, [=](Point middle) {
    const Point offset = point - middle;
    return std::hypot(offset.x, offset.y) < ringRadius;
  });
}

void CursorCircle::setButtonEnabled(Callback<> Callbacks::*callback, bool isEnabled) {
  for (size_t i = 0; i < buttonRows_.size(); ++i)
    if (buttonRows_[i]->callback == callback)
      buttons_[i]->setTexture(
          ZupUtility::initTexture(isEnabled ? buttonRows_[i]->picture : buttonRows_[i]->greyPicture, folder));
}
