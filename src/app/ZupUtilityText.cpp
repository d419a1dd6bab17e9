#include <algorithm>
#include <array>
#include <cstdlib>

#include "src/app/ZupUtility.h"

/// Splits a text at each of the characters in `separators`.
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

/// Returns the place on a person's picture where a kind of clothes is worn.
int ZupUtility::convertNumWithInput(int clothesKind) {
  // The places for the face, top, bottom, one-piece, shoes, hat and hair
  constexpr std::array slots = {0, 9, 10, 9, 6, 2, 1};
  return clothesKind >= 0 && clothesKind < static_cast<int>(slots.size()) ? slots[clothesKind] : 0;
}

/// Returns the kind of clothes that is worn in a place on a person's picture.
int ZupUtility::convertNumWithMagicInput(int slot) {
  // The kind for each place: 1 is a top, 2 a bottom, 4 shoes and 5 a hat. Both 2 and 11 are places for hats. Places
  // for anything else have 0, which is also the kind of faces.
  constexpr std::array kinds = {0, 0, 5, 0, 0, 0, 4, 0, 0, 1, 2, 5};
  return slot >= 0 && slot < static_cast<int>(kinds.size()) ? kinds[slot] : 0;
}
