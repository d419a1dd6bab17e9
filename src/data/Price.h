#pragma once

#include <cstdint>
#include <string>

#include "src/app/FromAbove.h"
#include "src/app/Money.h"

/// How much of it the player has.
int64_t owned(Money money);

/// What something costs.
///
///   const Price price{Money::cash, 30};
///   if (!price.canPay()) return price.offerMore();
///   ZupSendDataUser::callExtendMap(size, price.money);
///
/// The server charges. Where its reply leaves out what is left, the price is paid here.
struct Price {
  Money money = Money::nothing;
  int64_t amount = 0;

  bool canPay() const;
  /// The picture of what is paid with, below UI_Resources.
  const char* icon() const;
  /// What stands beside that picture.
  std::string text() const;
  void pay() const;
  /// The player has too little: he is told, and shown the way to more.
  void offerMore() const;
};

/// Sells what Price::offerMore() offers.
class MoneyShop : public FromAbove<MoneyShop> {
 public:
  virtual void offer(Money money, int64_t missing) = 0;

 protected:
  ~MoneyShop() = default;
};
