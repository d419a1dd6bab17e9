#pragma once

#include <functional>

#include "src/data/Price.h"

struct FurnitureData;

/// Buying and selling while the player furnishes the shop. If the player can't pay or can't place more of a kind, a
/// message says so. If the server refuses a purchase, the piece is removed again, and nothing is paid.
namespace furnitureTrade {

/// The price of one piece. If `forWholeShop` is true, the price of the floor or wallpaper for the whole shop.
Price priceOf(const FurnitureData& item, bool forWholeShop);
/// Whether the player is trying a floor or wallpaper that already covers the whole shop.
bool alreadyCoversWholeShop(const FurnitureData& item);
/// Buys the piece that the player is trying, and leaves it where it is. Does nothing if the player is trying another
/// piece by now. `onBought` is called after the purchase.
void buy(const FurnitureData& item, bool forWholeShop, const std::function<void()>& onBought);
/// Sells one piece from the storage.
void sell(const FurnitureData& item);

}  // namespace furnitureTrade
