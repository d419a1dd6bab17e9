#pragma once

#include <cstdint>
#include <string>

/// Converts a number to text, with a comma before each group of three digits.
inline std::string groupDigits(int64_t number) {
  std::string digits = std::to_string(number);
  const int firstDigit = number < 0 ? 1 : 0;
  for (int comma = static_cast<int>(digits.size()) - 3; comma > firstDigit; comma -= 3)
    digits.insert(static_cast<size_t>(comma), 1, ',');
  return digits;
}
