#pragma once

#include <algorithm>

/// Returns how many seconds delivered beauty products wait for the player to collect them. After that time they are
/// sent back. They wait twice as long as the delivery took, but at least two hours.
constexpr int deliveryTimeout(int deliverySeconds) { return std::max(2 * 60 * 60, 2 * deliverySeconds); }
