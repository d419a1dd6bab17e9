#include "src/features/commerce/storePurchase.h"

#include <array>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShops.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

struct Product {
  const char* id;
  int won;
};
/// By the packs' places in their table.
constexpr std::array<Product, 6> products{{{"prismelle.item.1", 1900},
                                           {"prismelle.item.2", 4900},
                                           {"prismelle.item.3", 9900},
                                           {"prismelle.item.4", 29000},
                                           {"prismelle.item.5", 49000},
                                           {"prismelle.item.6", 99000}}};

}  // namespace

void storePurchase::start(const CashData& pack, Offer offer, int64_t receiver) {
  if (pack.index < 0 || pack.index >= std::ssize(products)) return;
  constexpr int firstKeys = 10;  // gold keys that come with the first purchase
  const auto& [id, won] = products[pack.index];
  const int item = player().getDailyItem();
  player().forgetPurchase();
  player().purchase = {id, won};
  player().setGiftFriend(std::to_string(receiver));
  player().set_SelectFirstBuy(offer == Offer::firstPurchase);
  player().setMonthSaleRewardKey(offer == Offer::firstPurchase ? firstKeys : 0);
  if (offer == Offer::ofTheDay) {
    player().setDailyCash(1);
    player().setDailyItem(item);
  }
  cashShops::showPaymentWait("결제 진행중 입니다.", "잠시만 기다려 주세요");
  ZMPManagerAndroid::getInstance()->reqBuyCashItem(id, cashShops::endPaymentWait);
}
