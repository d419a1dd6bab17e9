#pragma once

#include <cstdint>
#include <string>

#include "src/app/Money.h"
#include "src/app/UpperLayerInterface.h"

int64_t ownedAmount(Money money);

/// What something costs.
///
///   const Price price{Money::cash, 30};
///   if (!price.canPay()) return price.offerMoreMoney();
///   ZupSendDataUser::callExtendMap(size, price.currency);
///
/// The server charges the price. pay() is for replies that don't say how much money is left.
struct Price {
  Money currency = Money::nothing;
  int64_t amount = 0;

  bool canPay() const;
  /// The currency's picture: a name in the folder UI_Resources.
  const char* icon() const;
  /// The amount as text, to be shown next to the picture. "free" if it is 0.
  std::string text() const;
  /// Takes the money from the player, without asking the server.
  void pay() const;
  /// Tells the player that he doesn't have enough, and offers to sell him more if possible.
  void offerMoreMoney() const;
};

/// Does what Price::offerMoreMoney() promises. Implemented in features/commerce.
class MoneyShop : public UpperLayerInterface<MoneyShop> {
 public:
  virtual void offer(Money money, int64_t missingAmount) = 0;

 protected:
  ~MoneyShop() = default;
};
