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
  // In the order of `Money`
  const int64_t prices[] = {size.freePrice, size.goldPrice, size.cashPrice, size.heartPrice};
  const int currency = std::clamp(size.currency, 0, 3);
  return {.step = size.extensionStep,
          .size = size.tilesPerSide,
          .neededLevel = size.requiredLevel,
          .price = {static_cast<Money>(currency), prices[currency]},
          .neededPopularity = currency == static_cast<int>(Money::hearts) ? size.requiredPopularity : 0};
}

}  // namespace

std::vector<ShopExtension> ShopExtension::offers() {
  // An extension that needs a higher level than 1 isn't offered at all. The table contains none at the moment.
  constexpr int maxNeededLevel = 1;
  std::vector<ShopExtension> offers;
  for (const ShopSizeData* size : ShopSizeManager::getInstance()->getList()) {
    const ShopExtension offer = offerOf(*size);
    if (offer.step > player().shopExtensionStep &&
        offer.neededLevel <= std::min(maxNeededLevel, player().getM_level()))
      offers.push_back(offer);
  }
  return offers;
}

bool ShopExtension::isNext() const { return step == player().shopExtensionStep + 1; }
bool ShopExtension::isPopularEnough() const { return DecoPop::getCurrentPopPoint() >= neededPopularity; }

void ShopExtension::onChosen() const {
  if (!isNext()) PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::smallerExtensionFirst);
  else if (!isPopularEnough() && !Shop::shown().areClerksLoaded)
    return;  // the popularity isn't known yet, because it includes the clerks' clothes
  else if (!isPopularEnough()) shortages::showTooLittleDecoration(neededPopularity - DecoPop::getCurrentPopPoint());
  else if (!price.canPay()) price.offerMoreMoney();
  else decoratingMessages::askToExtendShop(price);
}
