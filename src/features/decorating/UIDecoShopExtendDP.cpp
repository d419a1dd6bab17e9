#include "src/features/decorating/UIDecoShopExtendDP.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr Color pale{213, 213, 213}, lightRed{255, 106, 106};
/// If no popularity is shown above the price, the price is moved up by this distance. It is in pixels, like the
/// positions of texts. Those of sprites are in points.
constexpr float priceShiftWhenAlone = 18;

const char* iconIdOf(Money money) {
  switch (money) {
    case Money::gold: return "icon_gold";
    case Money::cash: return "icon_cash";
    case Money::hearts: return "icon_heart";
    default: return "";
  }
}

}  // namespace

void UIDecoShopExtendDP::createControl(const SpriteResource& element) {
  const bool isCurrencyIcon = element.id == "icon_gold" || element.id == "icon_cash" || element.id == "icon_heart";
  const bool belongsToPopularity = element.id == "sp_earn" || element.id == "icon_deco";
  if (isCurrencyIcon && (offer_.price.amount == 0 || element.id != iconIdOf(offer_.price.currency))) return;
  if (belongsToPopularity && offer_.neededPopularity == 0) return;
  cZupSprite* sprite = createSprite(element.id);
  const bool belongsToPrice = isCurrencyIcon || element.id == "icon_cost";
  if (sprite && belongsToPrice && offer_.neededPopularity == 0)
    sprite->setPosition(sprite->position() + Point{0, priceShiftWhenAlone / pixelsPerPoint});
}

void UIDecoShopExtendDP::loadSprite() {
  load(offer_.isNext() ? "UI_Resources/expand_box1.xml" : "UI_Resources/expand_box2.xml");
  createDefaultTTF(MakeStr("%d X %d", offer_.size, offer_.size), {90, 12}, fonts::Align::centre, {32, 336}, 10, pale);
  const Point pricePosition{offer_.price.currency == Money::gold ? 105.f : 125.f,
                            offer_.neededPopularity == 0 ? 16 + priceShiftWhenAlone : 16};
  addAmount(offer_.price.amount, offer_.price.canPay(), pricePosition);
  addAmount(offer_.neededPopularity, offer_.isPopularEnough(), {125, 54});
}

void UIDecoShopExtendDP::addAmount(int64_t amount, bool isEnough, Point position) {
  if (amount <= 0) return;
  createDefaultTTF(groupDigits(amount), {80, 9}, fonts::Align::left, position, 12, isEnough ? pale : lightRed);
}

bool UIDecoShopExtendDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();
  return true;
}
