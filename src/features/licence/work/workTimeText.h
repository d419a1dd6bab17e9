#pragma once

#include <cstdint>
#include <string>

/// Returns a text that says how long some work takes, such as "약 3분" (about 3 minutes) or "약 2시간 5분". The time
/// is only an estimate: the clerks share the customers, so each clerk waits longer for the next customer when another
/// clerk begins to work.
inline std::string workTimeText(int64_t seconds) {
  const int64_t minutes = (seconds + 59) / 60, hours = minutes / 60;
  if (hours == 0) return "약 " + std::to_string(minutes) + "분";
  return "약 " + std::to_string(hours) + "시간" + (minutes % 60 ? " " + std::to_string(minutes % 60) + "분" : "");
}
