#pragma once

struct BoxPrize;

/// The messages about mystery boxes and gold keys.
namespace mysteryMessages {

// `boxStaysShut` is shown with PopupXmlOneButton::open(), or with openWithText() and another text
enum Kind { prizeWon = 39, boxStaysShut = 41 };

/// Tells the player that there are too few gold keys.
void showKeysMissing();
/// `shop` is the boxShops::Shop that sells the box.
void showPrize(int shop, const BoxPrize& prize);

}  // namespace mysteryMessages
