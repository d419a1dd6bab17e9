#pragma once

struct BoxPrize;

/// The messages about mystery boxes and gold keys.
namespace mysteryMessages {

/// The numbers of the messages. `boxStaysShut` says that the player already has every licence in the box.
/// showKeysMissing() uses the same message with another text.
enum Kind { prizeWon = 39, boxStaysShut = 41 };

void showKeysMissing();
/// Shows what the player has won. `shop` is the boxShops::Shop that sells the box.
void showPrize(int shop, const BoxPrize& prize);

}  // namespace mysteryMessages
