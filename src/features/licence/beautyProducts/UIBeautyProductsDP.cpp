#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"

void UIBeautyProductsDP::createControl(const SpriteResource& element) {
  // A locked card only needs its background and the lock from the script, other cards everything except the lock.
  if (element.id == "bg_box" || (element.id == "icon_lock") == isLocked_) createSprite(element.id);
}

void UIBeautyProductsDP::loadSprite() {
  using fonts::Align;
  constexpr Color pale{213, 213, 213}, white{255, 255, 255};
  constexpr int lockedOpacity = 110;
  isLocked_ = player().getM_level() < products_.level;
  load("UI_Resources/order_box.xml");
  // The positions of texts are in pixels, two for each point.
  createDefaultTTF(products_.Name, {123, 12}, Align::centre, {0, 236}, 10, pale);
  addPicture(products_.Name, "UI_Resources/", {62, 79}, 1)->setOpacity(isLocked_ ? lockedOpacity : 255);
  if (isLocked_) {
    createDefaultTTF(MakeStr("레벨 %d 이상", products_.level), {110, 12}, Align::left, {76, 15}, 10, pale);
    return;
  }
  createDefaultTTF(groupDigits(products_.Gold), {100, 12}, Align::left, {108, 14}, 12, white);
  createDefaultTTF("+ " + groupDigits(products_.GetMtrl), {50, 9}, Align::left, {52, 54}, 10, pale);
  createDefaultTTF(cabinetOrder::durationText(products_.Time), {50, 9}, Align::left, {164, 54}, 10, pale);
}

bool UIBeautyProductsDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point) || isLocked_) return false;
  onCallFn();
  return true;
}
