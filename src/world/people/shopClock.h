#pragma once

#include <cstdint>

/// How long people wait is counted in the shop's own time. It stands while nobody moves there, as under a message, so
/// that afterwards they don't all leave at once.
namespace shopClock {

inline double passed = 1;  // milliseconds; 0 is never

inline int64_t now() { return static_cast<int64_t>(passed); }
inline void advance(float seconds) { passed += seconds * 1000.; }

}  // namespace shopClock
