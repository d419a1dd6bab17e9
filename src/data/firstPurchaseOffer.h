#pragma once

/// The offer of presents for the first purchase of cash. The player can hide its button until the next day.
namespace firstPurchaseOffer {

bool isHiddenToday();
void setHiddenToday(bool isHidden);

}  // namespace firstPurchaseOffer
