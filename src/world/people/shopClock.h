#pragma once

#include <cstdint>

/// The clock that measures how long people in the shop wait. It stops while the shop is paused, for example behind a
/// message. Otherwise all customers would have run out of patience when the player closes the message.
namespace shopClock {

inline double passed = 1;  // in milliseconds; starts with 1, because 0 means "never" in other variables

inline int64_t now() { return static_cast<int64_t>(passed); }
inline void advance(float seconds) { passed += seconds * 1000.; }

}  // namespace shopClock
