#pragma once

#include "src/data/Price.h"

struct FurnitureData;

/// What the furniture shop and the furnishing mode ask and say. The furnishing mode carries out what was agreed to.
namespace decoratingMessages {

void askToBuy(const FurnitureData& piece, const Price& price);
/// A floor or a wall for the whole shop. It shows at once when it can be paid for.
void askToBuyEverywhere(const FurnitureData& cover, const Price& price);
/// For gold or hearts.
void askToSell(const FurnitureData& piece, const Price& price);
void askToExtendShop(const Price& price);

// Where an answer leads, also to a question of others about money that is short
/// From the furniture shop to the player's own.
void leaveShop();
/// The furniture shop and the furnishing mode go on: nothing is asked any more.
void backToShop();

}  // namespace decoratingMessages
