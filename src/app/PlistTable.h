#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "src/app/Row.h"

/// A table file as it was read. Its texts are not copied: they lie where it was read, which goes with the last copy.
struct PlistTable {
  /// What a row says for each of the keys; null, or too short, where it says nothing.
  using Texts = std::vector<const char*>;

  /// No rows, and one log line, when the file is missing or broken.
  static PlistTable read(const std::string& path);
  Rows toRows() const;

  std::string path;
  std::vector<std::string_view> keys;
  std::vector<Texts> rows;
  std::shared_ptr<const void> texts;
};
