#pragma once

#include "engine/Utf8.h"

/// A name of any length leaves room for the sentence around it.
inline std::string nameInText(const std::string& name) {
  constexpr size_t longest = 45;
  return utf8::shortened(name, longest);
}

/// The same where the sentence goes on with 님, which somebody called 왕자님 brings himself.
inline std::string nameBeforeTitle(const std::string& name) {
  constexpr std::string_view title = "님";
  const bool hasTitle = name.size() > title.size() && name.ends_with(title);
  return nameInText(hasTitle ? name.substr(0, name.size() - title.size()) : name);
}
