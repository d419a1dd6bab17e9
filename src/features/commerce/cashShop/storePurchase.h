#pragma once

#include "engine/Callback.h"
#include "src/data/PlayerRecord.h"

struct CashData;

/// Cash from the platform's store, for real money. The player waits until it is done, refused or given up; the
/// receipt is told to the game server until that has taken it.
namespace storePurchase {

/// `offer` is what is special about it. Nothing is left of one purchase for the next.
void start(const CashData& pack, PlayerRecord::Purchase offer = {});

/// The shop that is open tells the player when he has paid nothing after all.
void tellIfUnpaid(const Callback<>& openShop);

}  // namespace storePurchase
