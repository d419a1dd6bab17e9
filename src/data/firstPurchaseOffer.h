#pragma once

/// What comes with the first cash that a player buys. "Not today" takes its button away until the day ends.
namespace firstPurchaseOffer {

bool isHiddenToday();
void hideToday(bool isHidden);

}  // namespace firstPurchaseOffer
