#include "src/data/Price.h"
#include "src/features/commerce/cashShop/CPannelFShopAddCashGold.h"
#include "src/features/commerce/cashShop/PopupChargeCash.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/shortages.h"

namespace {

/// Called when the player can't pay a price. Offers to buy more gold or cash. Hearts and gold keys aren't sold, and
/// the cash shop during a visit sells no cash. In these cases, a message only says that the player has too little.
class MissingMoneyOffer : public MoneyShop {
  void offer(Money money, int64_t missingAmount) override {
    if (money == Money::hearts) shortages::showTooFewHearts(static_cast<int>(missingAmount));
    else if (money == Money::goldKeys) mysteryMessages::showKeysMissing();
    else if (findScreen<CPannelFShopAddCashGold>()) PopupXmlOneButton::open(cashShops::tooLittleCashAtFriends);
    else PopupChargeCash::open(money, missingAmount);
  }
} missingMoneyOffer;

}  // namespace
