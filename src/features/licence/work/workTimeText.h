#pragma once

#include <cstdint>
#include <string>

/// Writes for the player how long some work takes: "약 3분" (about 3 minutes), "약 2시간 5분". It is an estimate:
/// clerks who work at the same time share the customers, so each new order changes it.
inline std::string workTimeText(int64_t seconds) {
  const int64_t minutes = (seconds + 59) / 60, hours = minutes / 60;
  if (hours == 0) return "약 " + std::to_string(minutes) + "분";
  return "약 " + std::to_string(hours) + "시간" + (minutes % 60 ? " " + std::to_string(minutes % 60) + "분" : "");
}
