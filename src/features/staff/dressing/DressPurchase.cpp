#include "src/features/staff/dressing/DressPurchase.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/world/people/GCharacterManager.h"

namespace {

std::optional<DressPurchase>& pendingPurchase() {
  static std::optional<DressPurchase> purchase;
  return purchase;
}

/// Returns the clothes as the server needs them: pairs of the kind and the type.
Value kindsAndTypes(const CzupCharacter::Items& worn) {
  constexpr int lastKind = CzupCharacter::glasses;
  Value::List pairs;
  for (int kind = 0; kind <= lastKind; ++kind) pairs.push_back(Value::List{kind, worn[static_cast<size_t>(kind)]});
  return pairs;
}

}  // namespace

Price DressPurchase::price(Money money) const { return {money, isBought_ ? priceOf(garments_, money).amount : 0}; }

void DressPurchase::send() const {
  if (player().isClothesPurchasePending) return;
  for (const Money money : {Money::gold, Money::cash})
    if (const Price total = price(money); !total.canPay()) return total.offerMore();
  Value::List trade;  // for each garment: [kind, type, is it bought, kind of money, is it bought]
  for (const CharacItemsData* garment : garments_) {
    const Money money = isBought_ ? garment->cost().money : Money::nothing;
    trade.push_back(Value::List{convertNum(garment->Kind), garment->Type, int{isBought_}, static_cast<int>(money),
                                int{isBought_}});
  }
  Value::List equip;  // for each clerk: [id, what the clerk will wear]
  equip.push_back(Value::List{clerkId_, kindsAndTypes(worn_)});
  pendingPurchase() = *this;
  ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(
      {{"trade", trade}, {"equip", equip}}, static_cast<int>(price(Money::gold).amount),
      static_cast<int>(price(Money::cash).amount), static_cast<int>(garments_.size()));
}

void DressPurchase::finish(bool isGranted) {
  player().isClothesPurchasePending = false;
  if (const auto purchase = std::exchange(pendingPurchase(), std::nullopt); purchase && isGranted)
    purchase->carryOut();
}

void DressPurchase::carryOut() const {
  for (const Money money : {Money::gold, Money::cash}) price(money).pay();
  if (isBought_)
    for (const CharacItemsData* garment : garments_)
      CharacItemsInven::getInstance()->add(garment->Kind, garment->Type, 1);
  dress(clerkId_, worn_);
}

void DressPurchase::dress(int clerkId, const CzupCharacter::Items& worn) {
  constexpr int lastKindInRecord = 18;
  auto& clerks = Shop::shown().clerks;
  const auto clerk = std::ranges::find(clerks, clerkId, &Clerk::id);
  if (clerk != clerks.end()) {
    clerk->clothes.clear();
    for (int kind = 0; kind <= lastKindInRecord; ++kind)
      clerk->clothes.emplace_back(kind, worn[static_cast<size_t>(kind)]);
  }
  CharacItemsInven::getInstance()->updateWornCounts();
  if (GCharacter* person = GCharacterManager::sharedManager()->clerkWithId(clerkId))
    person->m_zupCharacter->dressLike(worn);
}
