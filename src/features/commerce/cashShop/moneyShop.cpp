#include "src/data/Price.h"
#include "src/features/commerce/cashShop/CPannelFShopAddCashGold.h"
#include "src/features/commerce/cashShop/PopupChargeCash.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/shortages.h"

namespace {

/// Offers to buy more gold or cash. Hearts and gold keys aren't sold, so the player only reads that they are missing:
/// hearts come from friends, and one gold key a day is found in the shop.
class MissingMoneyOffer : public MoneyShop {
  void offer(Money money, int64_t missing) override {
    if (money == Money::hearts) shortages::showTooFewHearts(static_cast<int>(missing));
    else if (money == Money::goldKeys) mysteryMessages::showKeysMissing();
    else if (findScreen<CPannelFShopAddCashGold>()) PopupXmlOneButton::open(cashShops::tooLittleCashAtFriends);
    else PopupChargeCash::open(money, missing);
  }
} missingMoneyOffer;

}  // namespace
