#pragma once

struct BoxPrize;

/// What the mystery boxes say.
namespace mysteryMessages {

// By its number, or with other words: PopupXmlOneButton::notice(mysteryMessages::boxStaysShut, ...)
enum Kind { boxStaysShut = 41 };

void showNoKey();
/// `shop`, a boxShops::Shop, is where its box was sold.
void showPrize(int shop, const BoxPrize& prize);

}  // namespace mysteryMessages
