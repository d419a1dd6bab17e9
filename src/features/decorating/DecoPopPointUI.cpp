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
#include "src/ui/cZupSprite.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char furnishingFolder[] = "UI_Resources/Image_ShopDeco/";
constexpr Color white{255, 255, 255};

/// `position` is that of the picture's lower left corner.
Sprite* addPictureFromCorner(Node& parent, const char* name, const char* folder, Point position) {
  Sprite* picture = uiutil::addPicture(parent, name, folder, position);
  picture->setAnchor({0, 0});
  return picture;
}

/// Adds the symbol of a currency. The pictures have different sizes, so each is scaled to the height of the text.
void addCurrencyIcon(Node& parent, const char* name, Point position) {
  constexpr float height = 17;
  Sprite* icon = addPictureFromCorner(parent, name, "UI_Resources/", position);
  if (icon->texture()) icon->setScale(height / icon->size().height);
}

}  // namespace

void DecoPopPointUI::showUI() {
  constexpr int zOrder = 2;
  hideUI();
  director::runningScene()->addChild(new DecoPopPointUI, zOrder, screenState);
}

void DecoPopPointUI::hideUI() { director::runningScene()->removeChildByTag(screenState); }

DecoPopPointUI::DecoPopPointUI() : lastChangeCount_(DecoPop::points().changeCount) {
  bar_ = addPictureFromCorner(*this, "relocation_top-hd", furnishingFolder, {0, 296});
  addCurrencyIcon(*this, "gold_m", {6, 301});
  addCurrencyIcon(*this, "cash_m", {95, 302});
  addCurrencyIcon(*this, "heart_m-hd", {176, 300});
  goldText_ = uiutil::addText(*this, "", 10, white, {55, 310});
  cashText_ = uiutil::addText(*this, "", 10, white, {130, 310});
  heartsText_ = uiutil::addText(*this, "", 10, white, {210, 310});

  addPictureFromCorner(*this, "gage_gift_back", "UI_Resources/", {383, 304});
  gauge_ = addPictureFromCorner(*this, "gage_pop", furnishingFolder, {384, 306});
  gaugeText_ = uiutil::addText(*this, "", 8, white, {427, 310});
  popularityIcon_ = uiutil::addPicture(*this, "popul_normal_s", "UI_Resources/Image_UI_main/", {382, 311});

  details_ = addPictureFromCorner(*this, "pop_over", furnishingFolder, {374, 256});
  Sprite* crown = addPictureFromCorner(*details_, "popul_normal_s", "UI_Resources/Image_UI_main/", {24, 23});
  crown->setScale(0.6f);  // leaves room for a long number beside it
  popularityText_ = uiutil::addText(*details_, "", 9, textColors::brown, {50, 28});
  customersPerHourText_ = uiutil::addText(*details_, "", 9, {140, 39, 63}, {46, 14});

  // The scale is always 1 at the moment. On a device that shows the game with less height, the bar would get smaller.
  if (const float verticalScale = director::screenScaleY(); verticalScale > 0 && verticalScale < 1)
    setScale(verticalScale);
  update();
}

void DecoPopPointUI::onEnter() { timers::callEvery(timers::eachFrame, {this, &DecoPopPointUI::update}); }

void DecoPopPointUI::update() {
  setLabelGoldCash();
  // The clerks' clothes count, too, so the popularity is unknown until the clerks are loaded.
  const bool isPopularityKnown = Shop::shown().areClerksLoaded;
  if (isPopularityKnown) setLabelPopularity();
  UpdateDecoPointGauge(isPopularityKnown ? DecoPop::getPopPointPercent() : 0);
  if (lastChangeCount_ != DecoPop::points().changeCount) {
    lastChangeCount_ = DecoPop::points().changeCount;
    runActionDecoPopIcon();
  }
}

void DecoPopPointUI::setLabelGoldCash() {
  goldText_->setText(groupDigits(player().getM_gold()));
  cashText_->setText(groupDigits(player().getM_cash()));
  heartsText_->setText(groupDigits(player().hearts));
}

void DecoPopPointUI::setLabelPopularity() {
  const std::string points = groupDigits(DecoPop::getCurrentPopPoint());
  popularityText_->setText(points);
  gaugeText_->setText(points + "/" + groupDigits(DecoPop::getPopPointMax()));
  customersPerHourText_->setText(MakeEngineString("시간당 %d명 방문", player().getGuestNumberPerHour()));
}

void DecoPopPointUI::UpdateDecoPointGauge(int percent) {
  constexpr float fullWidth = 86;
  gauge_->setTextureRect({0, 0, fullWidth * static_cast<float>(std::min(percent, 100)) / 100, gauge_->size().height});
}

void DecoPopPointUI::runActionDecoPopIcon() {
  popularityIcon_->stopActions();
  popularityIcon_->setScale(1);
  popularityIcon_->run(actions::sequence({actions::scaleTo(0.2f, 1.3f), actions::scaleTo(0.2f, 1)}));
}

bool DecoPopPointUI::touchPopPointEnded(Point point) {
  const bool areDetailsShown = details_->isVisible();
  if (!bar_->containsWindowPoint(point) && !(areDetailsShown && details_->containsWindowPoint(point))) return false;
  details_->setVisible(!areDetailsShown);
  return true;
}
