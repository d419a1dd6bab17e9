#pragma once

#include "engine/Utf8.h"

/// A name of any length leaves room for the sentence around it.
inline std::string nameInText(const std::string& name) {
  constexpr size_t longest = 45;
  return utf8::shortened(name, longest);
}
