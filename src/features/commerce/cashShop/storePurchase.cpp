#include "src/features/commerce/cashShop/storePurchase.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

void end(bool isPaid) {
  cashShops::endPaymentWait();
  if (UIGoodsShop* shop = UIGoodsShop::current(); shop && !isPaid)
    shop->tell("구매하지 않았어요. 결제된 금액은 없어요.");
}

}  // namespace

void storePurchase::start(const CashData& pack, Offer offer, int64_t receiver) {
  constexpr int products = 6;
  constexpr int firstKeys = 10;  // gold keys that come with the first purchase
  if (pack.index < 0 || pack.index >= products) return;
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  // The last one's key would be taken for this one's.
  if (platform.isPaymentKeyAwaited())
    return cashShops::showPaymentWait("이전 결제를 확인하고 있습니다.", "잠시만 기다려 주세요");
  const int item = player().getDailyItem();
  player().forgetPurchase();
  player().purchase = {"prismelle.item." + std::to_string(pack.index + 1), static_cast<int>(pack.Won)};
  player().setGiftFriend(std::to_string(receiver));
  player().set_SelectFirstBuy(offer == Offer::firstPurchase);
  player().setMonthSaleRewardKey(offer == Offer::firstPurchase ? firstKeys : 0);
  if (offer == Offer::ofTheDay) {
    player().setDailyCash(1);
    player().setDailyItem(item);
  }
  cashShops::showPaymentWait("결제 진행중 입니다.", "잠시만 기다려 주세요");
  platform.reqBuyCashItem(player().purchase.product, end);
}
