#pragma once

#include "engine/Utf8.h"

/// Leaves room for the sentence around the name.
inline std::string shortenName(const std::string& name) {
  constexpr size_t maxBytes = 45;
  return utf8::truncatedWithDots(name, maxBytes);
}

/// Like shortenName(), for sentences in which the title 님 (Mr. or Ms.) follows the name. If the name already ends
/// with 님, as in 왕자님 (prince), the title is removed from the name. Otherwise it would appear twice.
inline std::string shortenNameBeforeTitle(const std::string& name) {
  constexpr std::string_view title = "님";
  const bool hasTitle = name.size() > title.size() && name.ends_with(title);
  return shortenName(hasTitle ? name.substr(0, name.size() - title.size()) : name);
}
