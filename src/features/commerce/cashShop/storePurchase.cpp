#include "src/features/commerce/cashShop/storePurchase.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/paymentWait.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

/// Called when a purchase ends without a payment.
Callback<> onUnpaid;

void onPurchaseEnded(bool isPaid) {
  paymentWait::close();
  if (!isPaid) onUnpaid();
}

}  // namespace

void storePurchase::setUnpaidCallback(const Callback<>& callback) { onUnpaid = callback; }

void storePurchase::start(const CashData& pack, PlayerRecord::Purchase purchase) {
  constexpr int productCount = 6;
  if (pack.index < 0 || pack.index >= productCount) return;
  // The game server sends a key for each payment. No new payment can start before the last key has arrived. Otherwise
  // the game would use that key for the new payment.
  // onPurchaseEnded() closes this message when the earlier purchase ends.
  if (platform().isPaymentKeyAwaited())
    return paymentWait::show("이전 결제를 확인하고 있습니다.", "잠시만 기다려 주세요");
  purchase.product = "prismelle.item." + std::to_string(pack.index + 1);
  purchase.priceInWon = static_cast<int>(pack.Won);
  player().purchase = purchase;
  // Asks the server whether the player gets the presents for the month's first purchase.
  ZupSendDataUser::callMonthSale(ZupSendDataUser::onlyUpdateMonthSale);
  paymentWait::show("결제 진행중 입니다.", "잠시만 기다려 주세요");
  platform().reqBuyCashItem(player().purchase.product, onPurchaseEnded);
}
