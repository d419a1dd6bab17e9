#pragma once

#include <vector>

#include "src/data/Price.h"
#include "src/data/tables/Clothes.h"
#include "src/world/dolls/CzupCharacter.h"

/// What a clerk wears while trying on clothes: the clerk's own clothes, and in place of some of them the new ones.
///
///   Fitting fitting(people::woman, CzupCharacter::itemsFromRecord(clerk.clothes));
///   fitting.tryOn(*blouse);
///   doll->dressLike(fitting.worn());
///   gold->setText(std::to_string(priceOf(fitting.triedOn(), Money::gold).amount));
class Fitting {
 public:
  using Garments = std::vector<const CharacItemsData*>;

  Fitting(int sex, const CzupCharacter::Items& own) : sex_(sex), own_(own), worn_(own) {}

  /// Puts on a garment, and takes off what can't be worn with it. If a top or a bottom replaces a one-piece dress,
  /// this also puts on a standard garment for the other half, because the clerk would otherwise be half undressed.
  void tryOn(const CharacItemsData& garment);

  int sex() const { return sex_; }
  /// Whether this is one of the clerk's own clothes, which needn't be bought.
  bool isOwn(const CharacItemsData& garment) const;
  const CzupCharacter::Items& worn() const { return worn_; }
  /// The clothes that aren't the clerk's own, in the order in which they were put on.
  const Garments& triedOn() const { return triedOn_; }
  /// Everything that the clerk wears, including further parts such as the sleeves of a shirt.
  CzupCharacter::Items completeOutfit() const;
  /// How much these clothes would add to the shop's popularity, compared with the clerk's own. Can be negative.
  int addedPopularity() const;

 private:
  bool isInOnePiece() const;
  void putOn(const CharacItemsData& garment);

  int sex_;
  CzupCharacter::Items own_;
  CzupCharacter::Items worn_;
  Garments triedOn_;
};

/// The total price of those garments that are sold for this kind of money.
Price priceOf(const Fitting::Garments& garments, Money money);
