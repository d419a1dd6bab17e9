#pragma once

#include <array>

/// Wings for the clerks, who walk faster with them. The player can buy them for `cashPrice`, and they last for
/// `hours`.
struct WingOffer {
  int code;  // the number of the offer in the game and on its server
  int hours;
  int cashPrice;
};
inline constexpr std::array<WingOffer, 6> wingOffers{
    {{41, 1, 2}, {42, 8, 8}, {43, 24, 15}, {44, 7 * 24, 50}, {45, 15 * 24, 70}, {46, 30 * 24, 100}}};
