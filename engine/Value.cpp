#include "engine/Value.h"

#include <algorithm>
#include <charconv>
#include <cmath>

const Value& Value::operator[](const std::string& key) const {
  static const Value missing;
  const auto entry = map().find(key);
  return entry == map().end() ? missing : entry->second;
}

float leadingNumber(std::string_view text) {
  const size_t afterSpaces = std::min(text.find_first_not_of(" \t\r\n"), text.size());
  // Leaves out a plus sign, because std::from_chars() doesn't accept it.
  const size_t numberStart = afterSpaces + (afterSpaces < text.size() && text[afterSpaces] == '+');
  float number = 0;
  std::from_chars(text.data() + numberStart, text.data() + text.size(), number);
  return std::isfinite(number) ? number : 0;
}
