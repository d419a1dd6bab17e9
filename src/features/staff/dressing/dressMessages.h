#pragma once

#include <functional>

#include "src/features/staff/dressing/DressPurchase.h"

/// What the dressing shop asks and says.
namespace dressMessages {

// By its number: PopupXmlOneButton::open(dressMessages::refused)
enum Kind { refused = 61 };

void askToBuy(const DressPurchase& one, int popularity);
void askToBuyAll(const DressPurchase& all, int popularity);
/// Whether the new character is to stay as he is.
void askToFinish(const std::function<void()>& onOk);

}  // namespace dressMessages
