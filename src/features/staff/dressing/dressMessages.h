#pragma once

#include <functional>

#include "src/features/staff/dressing/DressPurchase.h"

/// The messages and questions of the dressing shop.
namespace dressMessages {

// A message that is opened by its number: PopupXmlOneButton::open(dressMessages::clothesNotChanged)
enum Kind { clothesNotChanged = 61 };

/// `popularity` is how much the clothes add to the shop's popularity.
void askToBuy(const DressPurchase& purchase, int popularity);
void askToBuyAll(const DressPurchase& purchase, int popularity);
/// Asks whether the new character is finished.
void askToFinish(const std::function<void()>& onOk);

}  // namespace dressMessages
