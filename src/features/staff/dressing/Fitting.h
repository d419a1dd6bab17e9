#pragma once

#include <vector>

#include "src/data/Price.h"
#include "src/data/tables/Clothes.h"
#include "src/world/dolls/CzupCharacter.h"

/// What somebody wears before the mirror: his own clothes, and in their place whatever he tries on.
///
///   Fitting fitting(people::woman, CzupCharacter::itemsIn(clerk.clothes));
///   fitting.tryOn(*blouse);
///   doll->dressLike(fitting.worn());
///   gold->setText(std::to_string(priceOf(fitting.tried(), Money::gold).amount));
class Fitting {
 public:
  using Garments = std::vector<const CharacItemsData*>;

  Fitting(int sex, const CzupCharacter::Items& own) : sex_(sex), own_(own), worn_(own) {}

  /// What it can't be worn with goes. Over a dress that leaves him half naked: then the other half comes with it.
  void tryOn(const CharacItemsData& garment);

  int sex() const { return sex_; }
  /// Whether it is among his own clothes, which he needn't buy.
  bool isOwn(const CharacItemsData& garment) const;
  const CzupCharacter::Items& worn() const { return worn_; }
  /// What isn't his own, in the order in which he put it on.
  const Garments& tried() const { return tried_; }
  /// The same with all that belongs to it, sleeves to a shirt.
  CzupCharacter::Items dressed() const;
  /// How much more popular it makes the shop than his own clothes do, which may be less.
  int popularity() const;

 private:
  bool isInOnePiece() const;
  void putOn(const CharacItemsData& garment);

  int sex_;
  CzupCharacter::Items own_;
  CzupCharacter::Items worn_;
  Garments tried_;
};

/// Of all that are sold for that money.
Price priceOf(const Fitting::Garments& garments, Money money);
