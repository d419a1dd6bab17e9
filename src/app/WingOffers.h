#pragma once

#include <array>

/// Wings for so many hours.
struct WingOffer {
  int code;  // what the game and its server call them
  int hours;
  int cash;
};
inline constexpr std::array<WingOffer, 6> wingOffers{
    {{41, 1, 2}, {42, 8, 8}, {43, 24, 15}, {44, 7 * 24, 50}, {45, 15 * 24, 70}, {46, 30 * 24, 100}}};
