#include "src/features/commerce/cashShop/storePurchase.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/paymentWait.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/commerce/offers/presents.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

Callback<> shop;

void end(bool isPaid) {
  paymentWait::end();
  if (!isPaid) shop();
}

}  // namespace

void storePurchase::tellIfUnpaid(const Callback<>& openShop) { shop = openShop; }

void storePurchase::start(const CashData& pack, Offer offer, int64_t receiver) {
  constexpr int products = 6;
  if (pack.index < 0 || pack.index >= products) return;
  // The last one's key would be taken for this one's.
  if (platform().isPaymentKeyAwaited())
    return paymentWait::show("이전 결제를 확인하고 있습니다.", "잠시만 기다려 주세요");
  const int item = player().getDailyItem();
  player().forgetPurchase();
  player().purchase = {"prismelle.item." + std::to_string(pack.index + 1), static_cast<int>(pack.Won)};
  player().setGiftFriend(std::to_string(receiver));
  player().set_SelectFirstBuy(offer == Offer::firstPurchase);
  const Presents first = offer == Offer::firstPurchase ? presents::ofFirstPurchase() : Presents{};
  player().setMonthSaleRewardKey(presents::amountOf(Present::goldKeys, first));
  if (offer == Offer::ofTheDay) {
    player().setDailyCash(1);
    player().setDailyItem(item);
  }
  constexpr int onlyToKnow = 1;
  ZupSendDataUser::callMonthSale(onlyToKnow);  // what comes with it
  paymentWait::show("결제 진행중 입니다.", "잠시만 기다려 주세요");
  platform().reqBuyCashItem(player().purchase.product, end);
}
