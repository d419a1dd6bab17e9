#include "src/features/commerce/storePurchase.h"

#include <optional>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/UIGoodsShop.h"
#include "src/net/Session.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

/// The session in which a purchase began that has not ended.
std::optional<int> begunIn;

/// The store answers even after the player has left and come back; the game server, which gives the key, doesn't.
bool isUndecided() {
  return ZMPManagerAndroid::getInstance()->isStoreAsked() || begunIn == Session::current().number;
}

void end() {
  begunIn.reset();
  cashShops::endPaymentWait();
  const bool isPaid = player().purchase.amount > 0;
  if (UIGoodsShop* shop = UIGoodsShop::current(); shop && !isPaid)
    shop->tell("구매하지 않았어요. 결제된 금액은 없습니다.");
}

}  // namespace

void storePurchase::start(const CashData& pack, Offer offer, int64_t receiver) {
  constexpr int products = 6;
  constexpr int firstKeys = 10;  // gold keys that come with the first purchase
  if (pack.index < 0 || pack.index >= products) return;
  // Its answer would be taken for that to this one.
  if (isUndecided()) return cashShops::showPaymentWait("이전 결제를 확인하고 있습니다.", "잠시만 기다려 주세요");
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
  begunIn = Session::current().number;
  ZMPManagerAndroid::getInstance()->reqBuyCashItem(player().purchase.product, end);
}
