#pragma once

#include "engine/Callback.h"
#include "src/data/PlayerRecord.h"

struct CashData;

/// Sells cash for real money in the platform's store. The player has to wait until the payment is done, refused or
/// cancelled. The game then sends the receipt to its server. If the server doesn't accept it, the game sends it again
/// at the next start.
namespace storePurchase {

/// Starts the purchase of a pack. `purchase` says for example whether the pack is a present for a friend. The
/// function fills in the product and the price itself.
void start(const CashData& pack, PlayerRecord::Purchase purchase);

/// Sets the callback for a purchase that ends without a payment. The open cash shop uses it to tell the player.
void setUnpaidCallback(const Callback<>& callback);

}  // namespace storePurchase
