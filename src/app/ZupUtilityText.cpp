#include <algorithm>
#include <array>
#include <cstdlib>

#include "src/app/ZupUtility.h"

std::vector<std::string> ZupUtility::ArrayByString(const std::string& text, const std::string& separators) {
  std::vector<std::string> fields;
  for (size_t start = 0; (start = text.find_first_not_of(separators, start)) != std::string::npos;) {
    const size_t end = std::min(text.find_first_of(separators, start), text.size());
    fields.push_back(text.substr(start, end - start));
    start = end;
  }
  return fields;
}

int ZupUtility::GetPlayerType(const std::string& text) {
  const bool isType = text.size() == 2 && text[0] == '3' && text[1] >= '0' && text[1] <= '7';
  return isType ? std::atoi(text.c_str()) : 0;
}

int ZupUtility::convertNumWithInput(int code) {
  // The doll's slots for the face, top, bottom, one-piece, shoes, hat and hair
  constexpr std::array slots = {0, 9, 10, 9, 6, 2, 1};
  return code >= 0 && code < static_cast<int>(slots.size()) ? slots[code] : 0;
}

int ZupUtility::convertNumWithMagicInput(int code) {
  constexpr int first = 2;
  // The kinds of clothes for the doll's slots from 2 on: 1 is a top, 2 a bottom, 4 shoes, 5 a hat
  constexpr std::array kinds = {5, 0, 0, 0, 4, 0, 0, 1, 2, 5};
  return code >= first && code < first + static_cast<int>(kinds.size()) ? kinds[code - first] : 0;
}
