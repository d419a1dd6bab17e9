#pragma once

#include <cstdint>

/// The clock that measures how long people in the shop wait. It stops while the shop is paused, for example behind a
/// message. Otherwise all customers would have run out of patience when the player closes the message.
namespace shopClock {

inline double elapsedMilliseconds = 1;  // starts with 1, because 0 means "never" in other variables

inline int64_t now() { return static_cast<int64_t>(elapsedMilliseconds); }
inline void advance(float seconds) { elapsedMilliseconds += seconds * 1000.; }

}  // namespace shopClock
