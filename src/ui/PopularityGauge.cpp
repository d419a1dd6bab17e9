#include "src/ui/PopularityGauge.h"

#include <algorithm>

#include "engine/Timers.h"
#include "src/app/groupDigits.h"
#include "src/data/DecoPop.h"
#include "src/data/Shop.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

PopularityGauge::PopularityGauge() {
  constexpr char folder[] = "UI_Resources/";
  uiutil::addPicture(*this, "deco_s-hd", folder, {190, 303});
  uiutil::addPicture(*this, "gage_gift_back", folder, {245, 302.5f});
  bar_ = uiutil::addPicture(*this, "Image_ShopDeco/gage_pop", folder, {202, 302.5f});
  bar_->setAnchor({0, 0.5f});
  text_ = uiutil::addText(*this, "", 8, {255, 255, 255}, {245, 302.5f});
}

void PopularityGauge::onEnter() {
  refresh();
  timers::callEvery(timers::eachFrame, {this, &PopularityGauge::refresh});
}

void PopularityGauge::refresh() {
  constexpr float barWidth = 86;
  // The clerks' clothes count, too, so the popularity is unknown until the clerks are loaded.
  const bool isKnown = Shop::shown().areClerksLoaded;
  // In spite of its name, getMaxPopularPoint() returns the current points. They include those of the clothes that are
  // being tried on.
  const int points = isKnown ? DecoPop::getMaxPopularPoint(triedOnPoints_) : 0, maxPoints = DecoPop::getPopPointMax();
  text_->setText(isKnown ? groupDigits(points) + "/" + groupDigits(maxPoints) : "");
  const float filledPart =
      maxPoints > 0 ? std::clamp(static_cast<float>(points) / static_cast<float>(maxPoints), 0.f, 1.f) : 0;
  bar_->setTextureRect({0, 0, barWidth * filledPart, bar_->size().height});
}
