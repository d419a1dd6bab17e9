#include "src/data/Price.h"
#include "src/features/commerce/cashShops.h"
#include "src/features/commerce/mysteryMessages.h"
#include "src/ui/PopupTwoButton.h"
#include "src/ui/shortages.h"

namespace {

/// Gold and cash are sold, hearts come from friends, and a key a day is found in the shop.
class Offers : public MoneyShop {
  void offer(Money money, int64_t missing) override {
    if (money == Money::hearts) shortages::showHearts(static_cast<int>(missing), {});
    else if (money == Money::goldKeys) mysteryMessages::showNoKey();
    else PopupTwoButton::open(money == Money::cash ? cashShops::cashShort : cashShops::goldShort);
  }
} offers;

}  // namespace
