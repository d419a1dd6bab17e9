#include "src/features/decorating/ShopExtension.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/DecoPop.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/shortages.h"

namespace {

ShopExtension read(const Row& row) {
  constexpr const char* prices[] = {"free", "gold", "cash", "heart"};
  const int money = std::clamp(ZupUtility::valueForKeyInt("price", row), 0, 3);
  return {.step = ZupUtility::valueForKeyInt("ShopLevel", row),
          .size = ZupUtility::valueForKeyInt("X", row),
          .level = ZupUtility::valueForKeyInt("Level", row),
          .price = {static_cast<Money>(money), ZupUtility::valueForKeyLongLong(prices[money], row)},
          .decoration = money == static_cast<int>(Money::hearts) ? ZupUtility::valueForKeyInt("deco", row) : 0};
}

}  // namespace

std::vector<ShopExtension> ShopExtension::offers() {
  constexpr int forEverybody = 1;
  std::vector<ShopExtension> offers;
  for (const Row& row : *cZupPlistManager::GetInstance()->rows("ShopExtendTable.plist")) {
    const ShopExtension offer = read(row);
    if (offer.step > player().shopExtensionStep && offer.level <= std::min(forEverybody, player().getM_level()))
      offers.push_back(offer);
  }
  return offers;
}

bool ShopExtension::isNext() const { return step == player().shopExtensionStep + 1; }
bool ShopExtension::isPopularEnough() const { return DecoPop::getCurrentPopPoint() >= decoration; }

void ShopExtension::choose() const {
  if (!isNext()) PopupManager::sharedManager()->pushPopupOneButton(decoratingMessages::smallerFirst);
  else if (!isPopularEnough() && !Shop::shown().isStaffKnown) return;  // what they wear counts
  else if (!isPopularEnough()) shortages::showDecoration(decoration - DecoPop::getCurrentPopPoint(), {});
  else if (!price.canPay()) price.offerMore();
  else decoratingMessages::askToExtendShop(price);
}
