#include "src/features/decorating/DecoBar.h"

#include <string>

#include "engine/Timers.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/decorating/decoButton.h"
#include "src/ui/cUIButton.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

struct DecoBar::ButtonRow {
  bool isForRelocating;
  const char* picture;
  Point position;  // the lower left corner; a negative x is measured from the right edge
  const char* icon;
  float iconScale;
  const char* caption;
  Callback<> Callbacks::*callback;
  bool isLockedInTutorial = false;
};

namespace {

constexpr char folder[] = "UI_Resources/Image_ShopDeco/";

}  // namespace

DecoBar::DecoBar(bool isRelocating, const Callbacks& callbacks) : callbacks_(callbacks) {
  static constexpr ButtonRow rows[] = {
      {false, "btn_main", {4, 4}, "shop_icon", 0.6f, "가구상점", &Callbacks::openShop, true},
      {false, "btn_main", {91, 4}, "wand_icon", 0.6f, "편집모드", &Callbacks::startRelocating, true},
      {false, "btn_main", {-87, 4}, "relocation_done2", 1, "배치완료", &Callbacks::leave},
      {true, "btn_x_main", {-40, 2}, nullptr, 1, "", &Callbacks::leave},
      {true, "btn_main", {4, 4}, "shop_icon", 0.6f, "가구상점", &Callbacks::openShop},
  };
  if (isRelocating) {
    Node* tip = uiutil::addPicture(*this, "tip", folder, {});
    tip->setAnchor({0, 0});
    uiutil::addText(*tip, "재배치하고 싶은 가구를 터치 혹은 드래그하시면 이동, 회전, 보관이 가능합니다.", 9,
                    {255, 255, 255}, {size().width / 2 + 25, 10});
  }
  for (const ButtonRow& row : rows) {
    if (row.isForRelocating != isRelocating) continue;
    auto* button = new cUIButton(std::string(folder) + row.picture);
    button->setAnchor({0, 0});
    button->setPosition(row.position + Point{row.position.x < 0 ? size().width : 0, 0});
    if (row.icon) uiutil::addPicture(*button, row.icon, folder, {18, 16})->setScale(row.iconScale);
    uiutil::addText(*button, row.caption, 10, textColors::caption, {51, 16});
    addChild(button);
    buttons_.emplace_back(button, &row);
  }
}

void DecoBar::onEnter() { timers::callEvery(timers::eachFrame, {this, &DecoBar::loopCheckTouched}); }

void DecoBar::loopCheckTouched() {
  for (const auto& [button, row] : buttons_) {
    if (!button->isSelected()) continue;
    if (row->isLockedInTutorial && decoButton::isLockedByTutorial(decoButton::switchMode)) return;
    playEffect(ZupSoundManager::click);
    (callbacks_.*row->callback)();
    return;  // the callback may have deleted this object
  }
}
