#include "src/features/staff/dressing/Fitting.h"

#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/People.h"

namespace {

using enum CzupCharacter::Slot;

size_t slotOf(const CharacItemsData& garment) { return static_cast<size_t>(convertNum(garment.Kind)); }

/// Whether two garments can't be worn together: they have the same slot, or a one-piece dress covers the other one.
bool excludeEachOther(const CharacItemsData& one, const CharacItemsData& other) {
  const auto hides = [](const CharacItemsData& dress, const CharacItemsData& below) {
    return dress.Kind == CharacItemsData::onePiece && below.Kind == CharacItemsData::bottom;
  };
  return slotOf(one) == slotOf(other) || hides(one, other) || hides(other, one);
}

/// The standard bottom for a top, or the standard top for a bottom. Null for other kinds.
const CharacItemsData* otherHalf(int kind, int sex) {
  // The types of the standard garments
  constexpr int mansTop = 62, womansTop = 20, mansBottom = 187, womansBottom = 215;
  const bool isMan = sex == people::man;
  const CharacItemsManager& catalogue = *CharacItemsManager::getInstance();
  if (kind == CharacItemsData::top)
    return catalogue.getItemByKindAndType(CharacItemsData::bottom, isMan ? mansBottom : womansBottom);
  if (kind == CharacItemsData::bottom)
    return catalogue.getItemByKindAndType(CharacItemsData::top, isMan ? mansTop : womansTop);
  return nullptr;
}

}  // namespace

void Fitting::tryOn(const CharacItemsData& garment) {
  const CharacItemsData* half = isInOnePiece() ? otherHalf(garment.Kind, sex_) : nullptr;
  putOn(garment);
  if (half) putOn(*half);
}

/// Whether the clerk wears a one-piece dress. These have the same slot as tops.
bool Fitting::isInOnePiece() const {
  return CharacItemsManager::getInstance()->getItemByKindAndType(CharacItemsData::onePiece, worn_[chest]);
}

bool Fitting::isOwn(const CharacItemsData& garment) const { return own_[slotOf(garment)] == garment.Type; }

void Fitting::putOn(const CharacItemsData& garment) {
  std::erase_if(triedOn_, [&](const CharacItemsData* other) { return excludeEachOther(garment, *other); });
  worn_[slotOf(garment)] = garment.Type;
  // Some rows of the table aren't garments, but stand for wearing none of their kind. They aren't tried on.
  if (!garment.isTakeOffOption() && !isOwn(garment)) triedOn_.push_back(&garment);
  // A one-piece dress includes the bottom, and a face includes the mouth.
  if (garment.Kind == CharacItemsData::onePiece) worn_[hips] = 0;
  if (garment.Kind == CharacItemsData::face) worn_[mouth] = 0;
}

CzupCharacter::Items Fitting::completeOutfit() const {
  const Ptr<CzupCharacter> doll = new CzupCharacter;
  doll->prepareForRendering(sex_);
  doll->dressLike(worn_);
  return doll->getClothesInfo();
}

int Fitting::addedPopularity() const { return DecoPopPoint::popularityOf(worn_) - DecoPopPoint::popularityOf(own_); }

/// The price of those garments that are sold for this kind of money.
Price priceOf(const Fitting::Garments& garments, Money money) {
  Price total{money};
  for (const CharacItemsData* garment : garments)
    if (const Price one = garment->cost(); one.currency == money) total.amount += one.amount;
  return total;
}
