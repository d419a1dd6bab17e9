#pragma once

#include <array>

/// An offer of wings, with which the clerks walk faster for some hours.
struct WingOffer {
  int serverNumber;  // the number by which the server knows the offer
  int hours;
  int cashPrice;
};
inline constexpr std::array<WingOffer, 6> wingOffers{
    {{41, 1, 2}, {42, 8, 8}, {43, 24, 15}, {44, 7 * 24, 50}, {45, 15 * 24, 70}, {46, 30 * 24, 100}}};
