#pragma once

/// Messages that say what the player doesn't have enough of.
namespace shortages {

/// Says that the player needs `missing` more hearts to buy something.
void showTooFewHearts(int missing);
/// Says that the shop needs `missing` more decoration points before the player can buy something.
void showTooLittleDecoration(int missing);

}  // namespace shortages
