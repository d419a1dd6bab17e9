#pragma once

#include <algorithm>

/// How long delivered beauty products wait for the player to collect them, in seconds. After that, they are sent
/// back. This is twice the time of the delivery, but at least two hours.
constexpr int deliveryTimeout(int deliverySeconds) { return std::max(2 * 60 * 60, 2 * deliverySeconds); }
