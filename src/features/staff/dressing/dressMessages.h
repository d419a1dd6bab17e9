#pragma once

#include <functional>

#include "src/features/staff/dressing/OutfitChange.h"

/// The messages and questions of the dressing shop.
namespace dressMessages {

// A message that is opened by its number: PopupXmlOneButton::open(dressMessages::clothesNotChanged)
enum Kind { clothesNotChanged = 61 };

/// Asks whether to buy one garment. `popularity` is how much it adds to the shop's popularity.
void askToBuy(const OutfitChange& purchase, int popularity);
/// Asks whether to buy everything that the clerk is trying on.
void askToBuyAll(const OutfitChange& purchase, int popularity);
/// Asks whether the new character is finished.
void askToFinishCharacter(const std::function<void()>& onOk);

}  // namespace dressMessages
