#include "src/features/commerce/offers/presents.h"

#include <algorithm>

#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Materials.h"
#include "src/features/commerce/cashShop/cashShops.h"

namespace {

std::string nameOf(const Present& present) {
  switch (present.type) {
    case Present::hearts: return "하트";
    case Present::goldKeys: return "황금열쇠";
    case Present::cleaning: return "자동 청소";
    case Present::furniture: {
      const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(present.target);
      return piece ? piece->Name : "가구";
    }
    default: {
      const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(present.target);
      return material ? material->mtrlName : "재료";
    }
  }
}

}  // namespace

Presents presents::ofFirstPurchase() {
  return {{.type = Present::goldKeys, .amount = 10}, {.type = Present::cleaning, .amount = 1}};
}

Presents presents::ofMonthSale() {
  const MonthSaleData* bonus = MonthSaleDataManager::getInstance()->bonusForLevel(player().getM_level());
  return bonus && player().getMonthSaleState() == cashShops::monthSaleOn ? bonus->presents() : Presents{};
}

Presents presents::ofDailySale(int saleNumber) {
  const DailySaleData* dailySale =
      DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), saleNumber);
  return dailySale ? dailySale->presents() : Presents{};
}

int presents::amountOf(Present::Type type, const Presents& presents) {
  int amount = 0;
  for (const Present& present : presents) amount += present.type == type ? present.amount : 0;
  return amount;
}

std::string presents::toText(const Presents& presents) {
  Presents merged;  // each kind of present once, with its total amount
  for (const Present& present : presents) {
    // Furniture and materials are only of the same kind if their numbers (`target`) are equal. The types above
    // `material` have no numbers.
    const auto same = std::ranges::find_if(merged, [&](const Present& other) {
      return other.type == present.type && (present.type > Present::material || other.target == present.target);
    });
    if (same != merged.end()) same->amount += present.amount;
    else if (present.type != Present::cash) merged.push_back(present);
  }
  std::string list;
  for (const Present& present : merged) {
    const char* unit = present.type == Present::cleaning ? "일" : "개";  // days or pieces
    list += (list.empty() ? "" : ", ") + nameOf(present) + ' ' + groupDigits(present.amount) + unit;
  }
  return list;
}
