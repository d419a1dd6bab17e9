#include "src/features/decorating/DecoPopPointUI.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/DecoPop.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/ui/Ink.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char pictures[] = "UI_Resources/Image_ShopDeco/";
constexpr Color white{255, 255, 255};

/// `at` is the position of the picture's lower left corner.
Sprite* add(Node& parent, const char* name, const char* folder, Point at) {
  Sprite* picture = uiutil::addPicture(parent, name, folder, at);
  picture->setAnchor({0, 0});
  return picture;
}

/// The symbols have different sizes. Here they get the height of a line of text.
void addSign(Node& parent, const char* name, Point at) {
  constexpr float height = 17;
  Sprite* sign = add(parent, name, "UI_Resources/", at);
  if (sign->texture()) sign->setScale(height / sign->size().height);
}

}  // namespace

void DecoPopPointUI::showUI() {
  hideUI();
  director::runningScene()->addChild(new DecoPopPointUI, 2, sceneTag);
}

void DecoPopPointUI::hideUI() { director::runningScene()->removeChildByTag(sceneTag); }

DecoPopPointUI::DecoPopPointUI() : changes_(DecoPop::points().changeCount) {
  bar_ = add(*this, "relocation_top-hd", pictures, {0, 296});
  addSign(*this, "gold_m", {6, 301});
  addSign(*this, "cash_m", {95, 302});
  addSign(*this, "heart_m-hd", {176, 300});
  gold_ = uiutil::addText(*this, "", 10, white, {55, 310});
  cash_ = uiutil::addText(*this, "", 10, white, {130, 310});
  hearts_ = uiutil::addText(*this, "", 10, white, {210, 310});

  add(*this, "gage_gift_back", "UI_Resources/", {383, 304});
  gauge_ = add(*this, "gage_pop", pictures, {384, 306});
  gaugeText_ = uiutil::addText(*this, "", 8, white, {427, 310});
  icon_ = uiutil::addPicture(*this, "popul_normal_s", "UI_Resources/Image_UI_main/", {382, 311});

  details_ = add(*this, "pop_over", pictures, {374, 256});
  Sprite* crown = add(*details_, "popul_normal_s", "UI_Resources/Image_UI_main/", {24, 23});
  crown->setScale(0.6f);  // leaves room for a long number beside it
  points_ = uiutil::addText(*details_, "", 9, ink::brown, {50, 28});
  guests_ = uiutil::addText(*details_, "", 9, {140, 39, 63}, {46, 14});

  if (const float squeeze = director::screenScaleY(); squeeze > 0 && squeeze < 1) setScale(squeeze);
  update();
}

void DecoPopPointUI::onEnter() { timers::every(0, {this, &DecoPopPointUI::update}); }

void DecoPopPointUI::update() {
  setLabelGoldCash();
  const bool isKnown = Shop::shown().areClerksLoaded;  // the popularity includes the clerks' clothes
  if (isKnown) setLabelPopularity();
  UpdateDecoPointGauge(isKnown ? DecoPop::getPopPointPercent() : 0);
  if (std::exchange(changes_, DecoPop::points().changeCount) != changes_) runActionDecoPopIcon();
}

void DecoPopPointUI::setLabelGoldCash() {
  gold_->setText(groupDigits(player().getM_gold()));
  cash_->setText(groupDigits(player().getM_cash()));
  hearts_->setText(groupDigits(player().hearts));
}

void DecoPopPointUI::setLabelPopularity() {
  const std::string points = groupDigits(DecoPop::getCurrentPopPoint());
  points_->setText(points);
  gaugeText_->setText(points + "/" + groupDigits(DecoPop::getPopPointMax()));
  guests_->setText(MakeEngineString("시간당 %d명 방문", player().getGuestNumberPerHour()));
}

void DecoPopPointUI::UpdateDecoPointGauge(int percent) {
  constexpr float full = 86;
  gauge_->setTextureRect({0, 0, full * static_cast<float>(std::min(percent, 100)) / 100, gauge_->size().height});
}

void DecoPopPointUI::runActionDecoPopIcon() {
  icon_->stopActions();
  icon_->setScale(1);
  icon_->run(actions::sequence({actions::scaleTo(0.2f, 1.3f), actions::scaleTo(0.2f, 1)}));
}

bool DecoPopPointUI::touchPopPointEnded(Point point) {
  const bool isShown = details_->isVisible();
  if (!bar_->containsWindowPoint(point) && !(isShown && details_->containsWindowPoint(point))) return false;
  details_->setVisible(!isShown);
  return true;
}
