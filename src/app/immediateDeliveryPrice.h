#pragma once

#include <algorithm>

/// The price in cash for having ordered beauty products delivered now. It begins with the full price, and falls while
/// the order is on its way.
constexpr int immediateDeliveryPrice(int fullPrice, int deliverySeconds, int secondsLeft) {
  if (fullPrice <= 0) return 0;
  const int secondsPerCash = std::max(deliverySeconds / fullPrice, 1);
  return std::clamp((secondsLeft + secondsPerCash - 1) / secondsPerCash, 0, fullPrice);
}
