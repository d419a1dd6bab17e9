#pragma once

#include <cstdint>
#include <string>

/// With a comma before every three digits, as prices in won are written.
inline std::string groupDigits(int64_t number) {
  std::string digits = std::to_string(number);
  const int first = number < 0 ? 1 : 0;
  for (int comma = static_cast<int>(digits.size()) - 3; comma > first; comma -= 3) digits.insert(static_cast<size_t>(comma), 1, ',');
  return digits;
}
