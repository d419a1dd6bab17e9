#pragma once

/// The offer of presents with the player's first purchase of cash. "Not today" hides its button until the day ends.
namespace firstPurchaseOffer {

bool isHiddenToday();
void setHiddenToday(bool isHidden);

}  // namespace firstPurchaseOffer
