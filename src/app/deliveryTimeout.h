#pragma once

#include <algorithm>

/// Seconds that a delivery of beauty products waits for the player before it goes back: twice as long as it took, and
/// two hours at least.
constexpr int deliveryTimeout(int secondsItTook) { return std::max(2 * 60 * 60, 2 * secondsItTook); }
