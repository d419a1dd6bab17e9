#include "src/features/commerce/cashShop/ShopArticle.h"

#include <cmath>

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/PopupBuyTrash.h"
#include "src/features/commerce/cashShop/cashShops.h"

namespace {

struct Deal {
  double gain, cost;
};

/// Returns how many percent more the player gets for the same money, compared with the smallest pack.
int percentMore(const Deal& deal, const Deal& smallest) {
  if (deal.cost <= 0 || smallest.gain <= 0) return 0;
  return static_cast<int>(std::lround(100 * (deal.gain * smallest.cost / (deal.cost * smallest.gain) - 1)));
}

std::function<void()> ifAffordable(int cost, const std::function<void()>& onAffordable) {
  return
      [price = Price{Money::cash, cost}, onAffordable] { price.canPay() ? onAffordable() : price.offerMoreMoney(); };
}

goods::List cashPacks(void (*onTapped)(const CashData&)) {
  goods::List list;
  const auto includedPresents = cashShops::isMonthSaleOn() ? ShopArticle::ofMonthSale : ShopArticle::none;
  const auto& packs = CashDataManager::getInstance()->getList();
  for (const CashData* pack : packs)
    list.push_back({.kind = ShopArticle::cash,
                    .packNumber = pack->index + 1,
                    .picture = MakeStr("shopcash_%d", pack->index + 1),
                    .name = pack->Name,
                    .amount = groupDigits(pack->cashAmount),
                    .price = static_cast<int64_t>(pack->Won),
                    .bonusPercent =
                        percentMore({1.0 * pack->cashAmount, pack->Won}, {1.0 * packs[0]->cashAmount, packs[0]->Won}),
                    .includedPresents = includedPresents,
                    .onTapped = [=] { onTapped(*pack); }});
  return list;
}

}  // namespace

goods::List goods::cashForPlayer() {
  List list = cashPacks(cashShops::askToBuy);
  for (ShopArticle& pack : list)
    if (cashShops::hasFirstPurchasePresents(pack.packNumber - 1))
      pack.includedPresents = ShopArticle::ofFirstPurchase;
  return list;
}

goods::List goods::cashForFriend() { return cashPacks(cashShops::askToGiveCash); }

goods::List goods::gold() {
  List list;
  const auto& packs = GoldDataManager::getInstance()->getList();
  for (const GoldData* pack : packs)
    list.push_back({.kind = ShopArticle::gold,
                    .packNumber = pack->index + 1,
                    .picture = MakeStr("shopgold_%d", pack->index + 1),
                    .name = pack->Name,
                    .amount = groupDigits(pack->goldAmount),
                    .price = pack->cashPrice,
                    .bonusPercent = percentMore({1.0 * pack->goldAmount, 1.0 * pack->cashPrice},
                                                {1.0 * packs[0]->goldAmount, 1.0 * packs[0]->cashPrice}),
                    .onTapped = ifAffordable(pack->cashPrice, [=] { cashShops::askToBuy(*pack); })});
  return list;
}

goods::List goods::cleaners() {
  List list;
  for (const AllCleanData* cleaner : AllCleanDataManager::getInstance()->getList())
    list.push_back({.kind = ShopArticle::cleaning,
                    .packNumber = cleaner->index + 1,
                    .picture = MakeStr("shopIcon_clean_%d-hd", PopupBuyTrash::daysOf(*cleaner)),
                    .name = cleaner->name,
                    .amount = MakeStr("%d일", PopupBuyTrash::daysOf(*cleaner)),
                    .price = cleaner->cost,
                    .onTapped = ifAffordable(cleaner->cost, [=] { PopupBuyTrash::open(*cleaner); })});
  return list;
}

goods::List goods::jobRequests() {
  List list;
  const int currentMaximum = player().get_TrainingRequestMax();
  for (const AlbaReqExtendData* extension : AlbaReqExtendDataManager::getInstance()->getList())
    list.push_back(
        {.kind = ShopArticle::jobRequests,
         .packNumber = extension->index + 1,
         .picture = MakeStr("shopjobs_%d", extension->index + 1),
         .name = extension->name,
         .amount = currentMaximum < cashShops::maxJobRequests ? MakeStr("%d → %d", currentMaximum, currentMaximum + 1)
                                                              : "최대 30",
         .price = extension->cost,
         .onTapped = ifAffordable(extension->cost, [=] { cashShops::askToExtendJobRequests(*extension); })});
  return list;
}
