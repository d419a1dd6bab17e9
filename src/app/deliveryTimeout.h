#pragma once

#include <algorithm>

/// The number of seconds that delivered beauty products wait for the player before they go back: twice the time of
/// the delivery, but at least two hours.
constexpr int deliveryTimeout(int deliverySeconds) { return std::max(2 * 60 * 60, 2 * deliverySeconds); }
