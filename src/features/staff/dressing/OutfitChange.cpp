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

std::optional<OutfitChange>& pendingChange() {
  static std::optional<OutfitChange> request;
  return request;
}

/// Returns the clothes in the server's format: a pair of the slot and the type for each piece.
Value slotsAndTypes(const CzupCharacter::Items& worn) {
  constexpr int lastSlot = CzupCharacter::glasses;
  Value::List pairs;
  for (int slot = 0; slot <= lastSlot; ++slot) pairs.push_back(Value::List{slot, worn[static_cast<size_t>(slot)]});
  return pairs;
}

}  // namespace

Price OutfitChange::price(Money money) const { return {money, mustBeBought_ ? priceOf(garments_, money).amount : 0}; }

void OutfitChange::send() const {
  if (player().isClothesPurchasePending) return;  // an earlier request still waits for its reply
  for (const Money money : {Money::gold, Money::cash})
    if (const Price total = price(money); !total.canPay())
      return total.offerMoreMoney();  // tells the player that there isn't enough money
  // For each garment: [slot, type, 1 if it is bought, kind of money, 1 if it is bought]. The server expects the third
  // value twice.
  Value::List trade;
  for (const CharacItemsData* garment : garments_) {
    const Money money = mustBeBought_ ? garment->cost().currency : Money::nothing;
    trade.push_back(Value::List{convertNum(garment->Kind), garment->Type, int{mustBeBought_}, static_cast<int>(money),
                                int{mustBeBought_}});
  }
  Value::List equip;  // for each clerk: [id, what the clerk will wear]
  equip.push_back(Value::List{clerkId_, slotsAndTypes(worn_)});
  pendingChange() = *this;
  // This call also sets `isClothesPurchasePending`.
  ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(
      {{"trade", trade}, {"equip", equip}}, static_cast<int>(price(Money::gold).amount),
      static_cast<int>(price(Money::cash).amount), static_cast<int>(garments_.size()));
}

void OutfitChange::finish(bool wasAccepted) {
  player().isClothesPurchasePending = false;
  if (const auto request = std::exchange(pendingChange(), std::nullopt); request && wasAccepted)
    request->payAndDress();
}

void OutfitChange::payAndDress() const {
  for (const Money money : {Money::gold, Money::cash}) price(money).pay();
  if (mustBeBought_)
    for (const CharacItemsData* garment : garments_)
      CharacItemsInven::getInstance()->add(garment->Kind, garment->Type, 1);
  dress(clerkId_, worn_);
}

void OutfitChange::dress(int clerkId, const CzupCharacter::Items& worn) {
  constexpr int lastSlotInRecord = 18;
  auto& clerks = Shop::shown().clerks;
  const auto clerk = std::ranges::find(clerks, clerkId, &Clerk::id);
  if (clerk != clerks.end()) {
    clerk->clothes.clear();
    for (int slot = 0; slot <= lastSlotInRecord; ++slot)
      clerk->clothes.emplace_back(slot, worn[static_cast<size_t>(slot)]);
  }
  CharacItemsInven::getInstance()->updateWornCounts();
  if (GCharacter* person = GCharacterManager::sharedManager()->clerkWithId(clerkId))
    person->m_zupCharacter->dressLike(worn);
}
