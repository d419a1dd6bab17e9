#pragma once

struct BoxPrize;

namespace mysteryMessages {

// Shown with PopupXmlOneButton::open(mysteryMessages::boxStaysShut), or with notice() and another text
enum Kind { boxStaysShut = 41 };

void showNoKey();
/// `shop` is the boxShops::Shop that sells the box.
void showPrize(int shop, const BoxPrize& prize);

}  // namespace mysteryMessages
