#include "src/features/decorating/ShopExtension.h"

#include <algorithm>

#include "src/data/DecoPop.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/ShopSizes.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/shortages.h"

namespace {

ShopExtension offerOf(const ShopSizeData& size) {
  const int64_t prices[] = {size.free, size.gold, size.cash, size.heart};
  const int currency = std::clamp(size.price, 0, 3);  // `price` is the number of a currency, not an amount
  return {.step = size.ShopLevel,
          .size = size.X,
          .neededLevel = size.Level,
          .price = {static_cast<Money>(currency), prices[currency]},
          .neededPopularity = currency == static_cast<int>(Money::hearts) ? size.deco : 0};
}

}  // namespace

std::vector<ShopExtension> ShopExtension::offers() {
  constexpr int lowestLevel = 1;  // extensions that need a higher level are never offered
  std::vector<ShopExtension> offers;
  for (const ShopSizeData* size : ShopSizeManager::getInstance()->getList()) {
    const ShopExtension offer = offerOf(*size);
    if (offer.step > player().shopExtensionStep && offer.neededLevel <= std::min(lowestLevel, player().getM_level()))
      offers.push_back(offer);
  }
  return offers;
}

bool ShopExtension::isNext() const { return step == player().shopExtensionStep + 1; }
bool ShopExtension::isPopularEnough() const { return DecoPop::getCurrentPopPoint() >= neededPopularity; }

void ShopExtension::onChosen() const {
  if (!isNext()) PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::smallerExtensionFirst);
  else if (!isPopularEnough() && !Shop::shown().areClerksLoaded)
    return;  // the popularity includes the clerks' clothes
  else if (!isPopularEnough()) shortages::showDecoration(neededPopularity - DecoPop::getCurrentPopPoint());
  else if (!price.canPay()) price.offerMore();
  else decoratingMessages::askToExtendShop(price);
}
