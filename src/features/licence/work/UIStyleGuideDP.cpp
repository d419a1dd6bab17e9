#include "src/features/licence/work/UIStyleGuideDP.h"

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

/// Returns a word for how the player can get the licence, or null if the player has it.
const char* howToGet(const LicenseData& licence) {
  switch (LicenseInven::getInstance()->getLicenseState(&licence)) {
    case LicenseInven::notLearnt: return "배우기";
    case LicenseInven::notUnlocked: return "레벨업";  // the player gets it by levelling up another licence
    case LicenseInven::legendNotEarned: return "레전드";
    default: return nullptr;
  }
}

}  // namespace

UIStyleGuideDP::UIStyleGuideDP(const LicenseData* licence, bool isInUse) : licence_(licence), isInUse_(isInUse) {
  setScale(1);  // the whole book is already scaled
  load("UI_Resources/stylebook_guide.xml");
  addIcon();
  addBubble();
}

bool UIStyleGuideDP::isLicenceMissing() const { return licence_ && howToGet(*licence_); }

void UIStyleGuideDP::createControl(const SpriteResource& element) {
  if (element.id == "box_1") {
    box_ = addButton(element.id, {this, &UIStyleGuideDP::onCallFn}, "", 0, {}, /*z=*/0);
  } else if (element.id == "btn_action1") {
    if (!isLicenceMissing()) return;
    constexpr int zAboveIcon = 3;
    cZupSprite* ribbon = createSprite(element.id, zAboveIcon);
    if (!ribbon) return;
    const Size size = ribbon->size();
    uiutil::addText(*ribbon, howToGet(*licence_), 9, textColors::caption, {size.width / 2, size.height / 2 + 1});
  } else if (element.id == "bubble_1") {
    constexpr int zAboveOthers = 5;
    bubble_ = createSprite(element.id, zAboveOthers);
  }
}

void UIStyleGuideDP::addIcon() {
  removeChild(icon_);
  if (!licence_) {
    icon_ = uiutil::addPicture(*this, "riddle", "UI_Resources/StyleBook/", iconPosition, 1);
    return;
  }
  constexpr int unusedOpacity = 90;
  icon_ = icons::licence(*licence_, iconPosition, 0.6f, isInUse_ ? 255 : unusedOpacity);
  addChild(icon_, 1);
  if (licence_->isLegend())
    uiutil::addPicture(*icon_, "box_task_legend_mark_small-hd", "UI_Resources/Image_UI_Legend/",
                       iconPosition + Point{-28, 14}, /*z=*/500);
}

void UIStyleGuideDP::addBubble() {
  if (!bubble_) return;
  bubble_->setVisible(false);
  if (!licence_) return;
  constexpr Color orange{236, 116, 43}, grey{73, 72, 69};
  uiutil::addText(*bubble_, licence_->Name, 10, orange, {18, 36}, {0, 0.5f});
  createSpriteChildTTF(bubble_, "세트를 맞추어 일시키기를 하면\n스타일보너스를 받아요", {160, 0}, fonts::Align::left,
                       {36, 25}, 9, grey);
}

void UIStyleGuideDP::showBubble() {
  if (!licence_ || !bubble_) return;
  constexpr float visibleSeconds = 2;
  bubble_->setVisible(true);
  timers::stop({this, &UIStyleGuideDP::hideBubble});
  timers::callAfter(visibleSeconds, {this, &UIStyleGuideDP::hideBubble});
}

void UIStyleGuideDP::lightUp() {
  isInUse_ = true;
  addIcon();
  if (box_) box_->run(actions::sequence({actions::scaleTo(0.12f, 1.2f), actions::scaleTo(0.2f, 1)}));
}
