#pragma once

#include <cstdint>
#include <string>

/// How long work takes, for the player: "3분", "2시간 5분".
inline std::string workTime(int64_t seconds) {
  const int64_t minutes = (seconds + 59) / 60, hours = minutes / 60;
  if (hours == 0) return std::to_string(minutes) + "분";
  return std::to_string(hours) + "시간" + (minutes % 60 ? " " + std::to_string(minutes % 60) + "분" : "");
}
