#include "src/features/staff/dressing/OutfitChange.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/world/people/GCharacterManager.h"

namespace {

/// The request that waits for the server's reply.
std::optional<OutfitChange>& pendingChange() {
  static std::optional<OutfitChange> request;
  return request;
}

/// Returns the clothes as pairs of the kind and the type, which is how the server needs them.
Value kindsAndTypes(const CzupCharacter::Items& worn) {
  constexpr int lastKind = CzupCharacter::glasses;
  Value::List pairs;
  for (int kind = 0; kind <= lastKind; ++kind) pairs.push_back(Value::List{kind, worn[static_cast<size_t>(kind)]});
  return pairs;
}

}  // namespace

Price OutfitChange::price(Money money) const { return {money, isBought_ ? priceOf(garments_, money).amount : 0}; }

void OutfitChange::send() const {
  // callDataBeautyClerkDressBuy() sets this below, and finish() clears it when the reply has arrived.
  if (player().isClothesPurchasePending) return;
  for (const Money money : {Money::gold, Money::cash})
    if (const Price total = price(money); !total.canPay())
      return total.offerMissingMoney();  // tells the player that there isn't enough money
  // For each garment: [kind, type, 1 if it is bought, kind of money, 1 if it is bought]. The server's format has the
  // same value in two places.
  Value::List trade;
  for (const CharacItemsData* garment : garments_) {
    const Money money = isBought_ ? garment->cost().currency : Money::nothing;
    trade.push_back(Value::List{convertNum(garment->Kind), garment->Type, int{isBought_}, static_cast<int>(money),
                                int{isBought_}});
  }
  Value::List equip;  // for each clerk: [id, what the clerk will wear]
  equip.push_back(Value::List{clerkId_, kindsAndTypes(worn_)});
  pendingChange() = *this;
  ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(
      {{"trade", trade}, {"equip", equip}}, static_cast<int>(price(Money::gold).amount),
      static_cast<int>(price(Money::cash).amount), static_cast<int>(garments_.size()));
}

void OutfitChange::finish(bool isGranted) {
  player().isClothesPurchasePending = false;
  if (const auto request = std::exchange(pendingChange(), std::nullopt); request && isGranted) request->payAndDress();
}

/// Takes the money, adds the garments to the player's clothes, and dresses the clerk.
void OutfitChange::payAndDress() const {
  for (const Money money : {Money::gold, Money::cash}) price(money).pay();
  if (isBought_)
    for (const CharacItemsData* garment : garments_)
      CharacItemsInven::getInstance()->add(garment->Kind, garment->Type, 1);
  dress(clerkId_, worn_);
}

void OutfitChange::dress(int clerkId, const CzupCharacter::Items& worn) {
  constexpr int lastKindInRecord = 18;  // in the clerk's record, the higher slots of a doll are left out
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
