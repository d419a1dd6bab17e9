#pragma once

#include <cstdint>
#include <string>

/// How long work takes, for the player: "약 3분", "약 2시간 5분". Clerks who work at the same time share the
/// customers, so it changes with each order.
inline std::string workTime(int64_t seconds) {
  const int64_t minutes = (seconds + 59) / 60, hours = minutes / 60;
  if (hours == 0) return "약 " + std::to_string(minutes) + "분";
  return "약 " + std::to_string(hours) + "시간" + (minutes % 60 ? " " + std::to_string(minutes % 60) + "분" : "");
}
