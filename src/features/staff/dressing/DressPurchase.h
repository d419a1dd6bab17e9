#pragma once

#include "src/features/staff/dressing/Fitting.h"

/// A request to dress a clerk in clothes that the player buys or already has. When the server has accepted it, the
/// player pays and the clerk puts them on. Until the reply arrives, no other request of this kind can be sent.
class DressPurchase {
 public:
  /// `outfit` is everything that the clerk will wear. `garments` are the new pieces; there are none if the clerk only
  /// takes something off.
  DressPurchase(int clerkId, const Fitting& outfit, const Fitting::Garments& garments, bool isBought)
      : clerkId_(clerkId), worn_(outfit.completeOutfit()), garments_(garments), isBought_(isBought) {}

  /// The price in gold or in cash.
  Price price(Money money) const;
  /// Sends the request. If the player has too little money, tells the player so instead.
  void send() const;

  /// Must be called after the server's reply. It is static because the screen that sent the request may be closed by
  /// then.
  static void finish(bool isGranted);
  /// Dresses the clerk in the shop, and updates the clerk's record.
  static void dress(int clerkId, const CzupCharacter::Items& worn);

 private:
  void carryOut() const;

  int clerkId_;
  CzupCharacter::Items worn_;  // including further parts, such as sleeves
  Fitting::Garments garments_;
  bool isBought_;
};
