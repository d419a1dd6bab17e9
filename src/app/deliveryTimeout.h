#pragma once

#include <algorithm>

/// Returns how many seconds delivered beauty products wait for the player before they are sent back.
constexpr int deliveryTimeout(int deliverySeconds) { return std::max(2 * 60 * 60, 2 * deliverySeconds); }
