#pragma once

#include <cstdint>

#include "engine/Callback.h"

struct CashData;

/// Cash from the platform's store, for real money. The player waits until it is done, refused or given up; the
/// receipt is told to the game server until that has taken it.
namespace storePurchase {

enum class Offer { ordinary, firstPurchase, ofTheDay };

/// Who gets it is another member, or nobody but the player himself. Nothing is left of one purchase for the next.
void start(const CashData& pack, Offer offer = Offer::ordinary, int64_t receiver = 0);

/// The shop that is open tells the player when he has paid nothing after all.
void tellIfUnpaid(const Callback<>& openShop);

}  // namespace storePurchase
