#pragma once

#include "engine/Callback.h"
#include "src/data/PlayerRecord.h"

struct CashData;

/// Sells cash for real money in the platform's store. The player has to wait until the payment is done, refused or
/// cancelled. The receipt is sent to the game server, if necessary several times, until the server accepts it.
namespace storePurchase {

/// Starts a purchase. `purchase` says what is special about this one, for example that it is a present for a friend.
void start(const CashData& pack, PlayerRecord::Purchase purchase);

/// Sets the callback for a purchase that ends without a payment. The open cash shop uses it to tell the player.
void setUnpaidCallback(const Callback<>& callback);

}  // namespace storePurchase
