#include "src/features/decorating/UIDecoShopExtendDP.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr Color pale{213, 213, 213}, tooMuch{255, 106, 106};
constexpr float alone = 18;  // pixels by which the price is moved up if there is nothing above it

const char* signOf(Money money) {
  switch (money) {
    case Money::gold: return "icon_gold";
    case Money::cash: return "icon_cash";
    case Money::hearts: return "icon_heart";
    default: return "";
  }
}

}  // namespace

void UIDecoShopExtendDP::createControl(const SpriteResource& element) {
  const bool isPriceSign = element.id == "icon_gold" || element.id == "icon_cash" || element.id == "icon_heart";
  const bool isOfPopularity = element.id == "sp_earn" || element.id == "icon_deco";
  if (isPriceSign && (offer_.price.amount == 0 || element.id != signOf(offer_.price.money))) return;
  if (isOfPopularity && offer_.neededPopularity == 0) return;
  cZupSprite* sprite = createSprite(element.id);
  const bool isOfPrice = isPriceSign || element.id == "icon_cost";
  if (sprite && isOfPrice && offer_.neededPopularity == 0)
    sprite->setPosition(sprite->position() + Point{0, alone / 2});
}

void UIDecoShopExtendDP::loadSprite() {
  load(offer_.isNext() ? "UI_Resources/expand_box1.xml" : "UI_Resources/expand_box2.xml");
  createDefaultTTF(MakeStr("%d X %d", offer_.size, offer_.size), {90, 12}, fonts::Align::centre, {32, 336}, 10, pale);
  const Point price{offer_.price.money == Money::gold ? 105.f : 125.f,
                    offer_.neededPopularity == 0 ? 16 + alone : 16};
  addAmount(offer_.price.amount, offer_.price.canPay(), price);
  addAmount(offer_.neededPopularity, offer_.isPopularEnough(), {125, 54});
}

void UIDecoShopExtendDP::addAmount(int64_t amount, bool isEnough, Point at) {
  if (amount <= 0) return;
  createDefaultTTF(groupDigits(amount), {80, 9}, fonts::Align::left, at, 12, isEnough ? pale : tooMuch);
}

bool UIDecoShopExtendDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();
  return true;
}
