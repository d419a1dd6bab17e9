#include "src/features/staff/dressing/Fitting.h"

#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/People.h"

namespace {

using enum CzupCharacter::Slot;

/// Returns the slot of a garment: the layer of a person's picture in which it is drawn.
size_t slotOf(const CharacItemsData& garment) { return static_cast<size_t>(convertNum(garment.Kind)); }

bool excludeEachOther(const CharacItemsData& one, const CharacItemsData& other) {
  const auto hides = [](const CharacItemsData& dress, const CharacItemsData& below) {
    return dress.Kind == CharacItemsData::onePiece && below.Kind == CharacItemsData::bottom;
  };
  return slotOf(one) == slotOf(other) || hides(one, other) || hides(other, one);
}

/// The standard bottom for a top, or the standard top for a bottom. Null for other kinds.
const CharacItemsData* standardOtherHalf(int kind, int sex) {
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
  const CharacItemsData* otherHalf = wearsOnePieceDress() ? standardOtherHalf(garment.Kind, sex_) : nullptr;
  putOn(garment);
  if (otherHalf) putOn(*otherHalf);
}

/// A one-piece dress has the same slot as a top.
bool Fitting::wearsOnePieceDress() const {
  return CharacItemsManager::getInstance()->getItemByKindAndType(CharacItemsData::onePiece, worn_[chest]);
}

bool Fitting::isOwn(const CharacItemsData& garment) const { return ownClothes_[slotOf(garment)] == garment.Type; }

void Fitting::putOn(const CharacItemsData& garment) {
  std::erase_if(triedOn_, [&](const CharacItemsData* other) { return excludeEachOther(garment, *other); });
  worn_[slotOf(garment)] = garment.Type;
  // Some rows of the table stand for taking something off, for example for wearing no hat. They needn't be bought.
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

int Fitting::addedPopularity() const {
  return DecoPopPoint::popularityOfClothes(worn_) - DecoPopPoint::popularityOfClothes(ownClothes_);
}

Price priceOf(const Fitting::Garments& garments, Money money) {
  Price total{money};
  for (const CharacItemsData* garment : garments)
    if (const Price cost = garment->cost(); cost.currency == money) total.amount += cost.amount;
  return total;
}
