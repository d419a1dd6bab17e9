#pragma once

#include <functional>

#include "src/features/staff/dressing/DressPurchase.h"

/// The messages and questions of the dressing shop.
namespace dressMessages {

// A message that is opened by its number: PopupXmlOneButton::open(dressMessages::refused)
enum Kind { refused = 61 };

void askToBuy(const DressPurchase& one, int popularity);
void askToBuyAll(const DressPurchase& all, int popularity);
/// Asks whether the new character is finished.
void askToFinish(const std::function<void()>& onOk);

}  // namespace dressMessages
