#pragma once

#include "src/features/staff/dressing/Fitting.h"

/// A clerk gets new clothes: bought ones, or some that the player has already. The server is asked, and what it
/// agrees to is paid and put on then; until it answers no other can be sent, and whatever it says, the player keeps
/// what he hasn't spent.
class DressPurchase {
 public:
  /// What he wears in the end is in `outfit`, of which he gets `garments`: none when he only takes something off.
  DressPurchase(int clerkId, const Fitting& outfit, const Fitting::Garments& garments, bool isBought)
      : clerkId_(clerkId), worn_(outfit.dressed()), garments_(garments), isBought_(isBought) {}

  /// What of that money it costs.
  Price price(Money money) const;
  /// Unless the player has too little, of which he is told.
  void send() const;

  /// What the reply says. Whoever asked has perhaps gone by then.
  static void finish(bool isGranted);
  /// Puts it on the clerk in the shop, and on record.
  static void dress(int clerkId, const CzupCharacter::Items& worn);

 private:
  void carryOut() const;

  int clerkId_;
  CzupCharacter::Items worn_;  // with all that belongs to it
  Fitting::Garments garments_;
  bool isBought_;
};
