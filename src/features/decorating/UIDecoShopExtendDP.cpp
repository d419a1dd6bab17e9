#include "src/features/decorating/UIDecoShopExtendDP.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr Color pale{213, 213, 213}, lightRed{255, 106, 106};
/// The price moves up by this distance if the card shows no popularity above it. The distance is in pixels, because
/// texts are placed in pixels. Sprites are placed in points.
constexpr float priceShiftInPixels = 18;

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
  if (isCurrencyIcon && (extension_.price.amount == 0 || element.id != iconIdOf(extension_.price.currency))) return;
  if (belongsToPopularity && extension_.neededPopularity == 0) return;
  cZupSprite* sprite = createSprite(element.id);
  const bool belongsToPrice = isCurrencyIcon || element.id == "icon_cost";
  if (sprite && belongsToPrice && extension_.neededPopularity == 0)
    sprite->setPosition(sprite->position() + Point{0, priceShiftInPixels / pixelsPerPoint});
}

void UIDecoShopExtendDP::loadSprite() {
  // The player can only buy the next extension. The cards of larger ones look different.
  load(extension_.isNext() ? "UI_Resources/expand_box1.xml" : "UI_Resources/expand_box2.xml");
  createDefaultTTF(MakeStr("%d X %d", extension_.size, extension_.size), {90, 12}, fonts::Align::centre, {32, 336},
                   10, pale);
  const Point pricePosition{extension_.price.currency == Money::gold ? 105.f : 125.f,
                            extension_.neededPopularity == 0 ? 16 + priceShiftInPixels : 16};
  addAmount(extension_.price.amount, extension_.price.canPay(), pricePosition);
  addAmount(extension_.neededPopularity, extension_.isPopularEnough(), {125, 54});
}

void UIDecoShopExtendDP::addAmount(int64_t neededAmount, bool hasEnough, Point position) {
  if (neededAmount <= 0) return;
  createDefaultTTF(groupDigits(neededAmount), {80, 9}, fonts::Align::left, position, 12, hasEnough ? pale : lightRed);
}

bool UIDecoShopExtendDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();  // tells the screen that the player has chosen this card
  return true;
}
