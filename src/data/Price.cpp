#include "src/data/Price.h"

#include <algorithm>
#include <climits>

#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"

int64_t ownedAmount(Money money) {
  switch (money) {
    case Money::gold: return player().getM_gold();
    case Money::cash: return player().getM_cash();
    case Money::hearts: return player().hearts;
    case Money::beautyProducts: return player().beautyProducts;
    case Money::goldKeys: return player().goldKeys;
    case Money::nothing: return 0;
  }
  return 0;
}

bool Price::canPay() const { return currency == Money::nothing || ownedAmount(currency) >= amount; }

const char* Price::icon() const {
  return currency == Money::cash ? "cash_m" : currency == Money::hearts ? "heart_m-hd" : "gold_m";
}

std::string Price::text() const { return amount > 0 ? groupDigits(amount) : "free"; }

void Price::pay() const {
  switch (currency) {
    case Money::gold: return player().reduceGold(amount);
    case Money::cash: return player().reduceCash(static_cast<int>(std::min<int64_t>(amount, INT_MAX)));
    case Money::hearts: return player().reduceHearts(amount);
    case Money::goldKeys: return player().addGoldKey(-amount);
    default: return;  // nothing that is paid here costs beauty products
  }
}

void Price::offerMoreMoney() const { MoneyShop::current().offer(currency, amount - ownedAmount(currency)); }
