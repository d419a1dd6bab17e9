#include "src/features/commerce/cashShop/Goods.h"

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

/// What the player gets, and what it costs.
struct Deal {
  double gain, cost;
};

int percentMore(const Deal& deal, const Deal& smallest) {
  if (deal.cost <= 0 || smallest.gain <= 0) return 0;
  return static_cast<int>(std::lround(100 * (deal.gain * smallest.cost / (deal.cost * smallest.gain) - 1)));
}

/// Returns a function that calls `ask` if the player has enough cash. Otherwise it offers to buy more.
std::function<void()> forCash(int cost, const std::function<void()>& ask) {
  return [price = Price{Money::cash, cost}, ask] { price.canPay() ? ask() : price.offerMore(); };
}

goods::List cashPacks(void (*ask)(const CashData&)) {
  goods::List list;
  const auto presents = cashShops::isMonthSale() ? Goods::ofTheMonth : Goods::none;
  const auto& packs = CashDataManager::getInstance()->getList();
  for (const CashData* pack : packs)
    list.push_back({.kind = Goods::cash,
                    .step = pack->index + 1,
                    .picture = MakeStr("shopcash_%d", pack->index + 1),
                    .name = pack->Name,
                    .amount = groupDigits(pack->Cash),
                    .price = static_cast<int64_t>(pack->Won),
                    .bonus = percentMore({1.0 * pack->Cash, pack->Won}, {1.0 * packs[0]->Cash, packs[0]->Won}),
                    .presents = presents,
                    .choose = [=] { ask(*pack); }});
  return list;
}

}  // namespace

goods::List goods::cashForOneself() {
  List list = cashPacks(cashShops::askToBuy);
  for (Goods& pack : list)
    if (cashShops::isFirstPurchase(pack.step - 1)) pack.presents = Goods::ofTheFirstPurchase;
  return list;
}

goods::List goods::cashForFriend() { return cashPacks(cashShops::askToGive); }

goods::List goods::gold() {
  List list;
  const auto& packs = GoldDataManager::getInstance()->getList();
  for (const GoldData* pack : packs)
    list.push_back(
        {.kind = Goods::gold,
         .step = pack->index + 1,
         .picture = MakeStr("shopgold_%d", pack->index + 1),
         .name = pack->Name,
         .amount = groupDigits(pack->Gold),
         .price = pack->Cash,
         .bonus = percentMore({1.0 * pack->Gold, 1.0 * pack->Cash}, {1.0 * packs[0]->Gold, 1.0 * packs[0]->Cash}),
         .choose = forCash(pack->Cash, [=] { cashShops::askToBuy(*pack); })});
  return list;
}

goods::List goods::cleaners() {
  List list;
  for (const AllCleanData* cleaner : AllCleanDataManager::getInstance()->getList())
    list.push_back({.kind = Goods::cleaning,
                    .step = cleaner->index + 1,
                    .picture = MakeStr("shopIcon_clean_%d-hd", PopupBuyTrash::daysOf(*cleaner)),
                    .name = cleaner->name,
                    .amount = MakeStr("%d일", PopupBuyTrash::daysOf(*cleaner)),
                    .price = cleaner->cost,
                    .choose = forCash(cleaner->cost, [=] { PopupBuyTrash::open(*cleaner); })});
  return list;
}

goods::List goods::jobRequests() {
  List list;
  const int now = player().get_TrainingRequestMax();
  for (const AlbaReqExtendData* extension : AlbaReqExtendDataManager::getInstance()->getList())
    list.push_back({.kind = Goods::jobRequests,
                    .step = extension->index + 1,
                    .picture = MakeStr("shopjobs_%d", extension->index + 1),
                    .name = extension->name,
                    .amount = now < cashShops::mostJobRequests ? MakeStr("%d → %d", now, now + 1) : "최대 30",
                    .price = extension->cost,
                    .choose = forCash(extension->cost, [=] { cashShops::askToExtendOrders(*extension); })});
  return list;
}
