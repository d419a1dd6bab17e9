#pragma once

#include "src/features/staff/dressing/Fitting.h"

/// A request to dress a clerk in clothes that the player buys or already has. When the server has accepted the
/// request, the player pays, and the clerk puts on the clothes. Only one such request can wait for its reply.
class OutfitChange {
 public:
  /// `outfit` is everything that the clerk will wear. `garments` are the new pieces. There are none if the clerk only
  /// takes something off. `mustBeBought` is false if the player already has the new pieces.
  OutfitChange(int clerkId, const Fitting& outfit, const Fitting::Garments& garments, bool mustBeBought)
      : clerkId_(clerkId), worn_(outfit.completeOutfit()), garments_(garments), mustBeBought_(mustBeBought) {}

  /// The part of the price that is paid with this kind of money: gold or cash.
  Price price(Money money) const;
  /// Sends the request. If the player has too little money, shows a message instead.
  void send() const;

  /// Call this when the server has replied. The function is static, because the screen that sent the request may
  /// already be closed.
  static void finish(bool wasAccepted);
  /// Dresses the clerk in the shop, and updates the clerk's record.
  static void dress(int clerkId, const CzupCharacter::Items& worn);

 private:
  void payAndDress() const;

  int clerkId_;
  CzupCharacter::Items worn_;  // everything that the clerk will wear
  Fitting::Garments garments_;
  bool mustBeBought_;
};
