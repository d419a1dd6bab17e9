#pragma once

#include "src/features/staff/dressing/Fitting.h"

/// A request to dress a clerk in clothes that the player buys or already has. When the server has accepted it, the
/// player pays and the clerk puts them on. Until the reply arrives, no other request of this kind can be sent.
class OutfitChange {
 public:
  /// `outfit` is everything that the clerk will wear. `garments` are the new pieces; there are none if the clerk only
  /// takes something off. `isBought` is false if the player already has them.
  OutfitChange(int clerkId, const Fitting& outfit, const Fitting::Garments& garments, bool isBought)
      : clerkId_(clerkId), worn_(outfit.completeOutfit()), garments_(garments), isBought_(isBought) {}

  /// The part of the price that is paid with this kind of money: gold or cash.
  Price price(Money money) const;
  /// Sends the request. If the player has too little money, tells the player so instead.
  void send() const;

  /// Call this when the server has replied. `isGranted` says whether it has accepted the request. The function is
  /// static, because the screen that sent the request may already be closed.
  static void finish(bool isGranted);
  /// Dresses the clerk in the shop, and updates the clerk's record.
  static void dress(int clerkId, const CzupCharacter::Items& worn);

 private:
  void payAndDress() const;

  int clerkId_;
  CzupCharacter::Items worn_;  // everything that the clerk will wear, also parts such as the sleeves of a shirt
  Fitting::Garments garments_;
  bool isBought_;
};
