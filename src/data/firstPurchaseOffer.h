#pragma once

/// The offer of presents for players who buy cash for the first time. If the player taps "Not today", the button that
/// opens the offer is hidden until the day ends.
namespace firstPurchaseOffer {

bool isHiddenToday();
void setHiddenToday(bool isHidden);

}  // namespace firstPurchaseOffer
