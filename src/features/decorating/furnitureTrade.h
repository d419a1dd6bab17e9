#pragma once

#include <functional>

#include "src/data/Price.h"

struct FurnitureData;

/// What the player buys and sells while he furnishes his shop. Each tells him why not, when it can't be; and what the
/// server refuses is as if he had not asked.
namespace furnitureTrade {

/// One, or so much of a floor or wallpaper that it covers the shop.
Price priceOf(const FurnitureData& item, bool isEverywhere);
/// Whether the floor or wallpaper that he tries lies everywhere already.
bool liesEverywhere(const FurnitureData& item);
/// What he tries becomes his and stays; nothing happens when that is something else by now. `done` is for what he
/// does next.
void buy(const FurnitureData& item, bool isEverywhere, const std::function<void()>& done);
/// One out of his store.
void sell(const FurnitureData& item);

}  // namespace furnitureTrade
