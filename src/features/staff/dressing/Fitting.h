#pragma once

#include <vector>

#include "src/data/Price.h"
#include "src/data/tables/Clothes.h"
#include "src/world/dolls/CzupCharacter.h"

/// What a clerk wears while the player tries clothes on the clerk's picture. The new clothes replace some of the
/// clerk's own.
///
///   Fitting fitting(people::woman, CzupCharacter::itemsFromRecord(clerk.clothes));
///   fitting.tryOn(*blouse);
///   doll->dressLike(fitting.worn());
///   goldPriceLabel->setText(std::to_string(priceOf(fitting.triedOn(), Money::gold).amount));
class Fitting {
 public:
  using Garments = std::vector<const CharacItemsData*>;

  Fitting(int sex, const CzupCharacter::Items& ownClothes) : sex_(sex), ownClothes_(ownClothes), worn_(ownClothes) {}

  /// Puts on a garment, and takes off what can't be worn with it. A top or a bottom that replaces a one-piece dress
  /// comes with a standard garment for the other half of the body. Otherwise the clerk would be half undressed.
  void tryOn(const CharacItemsData& garment);

  int sex() const { return sex_; }
  /// Whether this is one of the clerk's own clothes, which needn't be bought.
  bool isOwn(const CharacItemsData& garment) const;
  /// The clothes that the clerk wears now, both own and new ones.
  const CzupCharacter::Items& worn() const { return worn_; }
  /// The clothes that aren't the clerk's own, in the order in which they were put on.
  const Garments& triedOn() const { return triedOn_; }
  /// Like worn(), but with the parts that belong to a garment, such as the sleeves of a shirt.
  CzupCharacter::Items completeOutfit() const;
  /// How much these clothes would add to the shop's popularity, compared with the clerk's own. Can be negative.
  int addedPopularity() const;

 private:
  bool wearsOnePieceDress() const;
  void putOn(const CharacItemsData& garment);

  int sex_;
  CzupCharacter::Items ownClothes_;
  CzupCharacter::Items worn_;
  Garments triedOn_;
};

/// The sum that has to be paid in this kind of money. Garments that are sold for another kind don't count.
Price priceOf(const Fitting::Garments& garments, Money money);
