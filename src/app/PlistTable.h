#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "src/app/Row.h"

/// The content of a table file, such as the catalogue of the furniture. `keys` and `rows` point to the texts in
/// memory, which `textStorage` keeps alive. All copies of the table share them.
struct PlistTable {
  /// The values of a row, in the order of `keys`. A missing value is null, or is left out at the end.
  using RowValues = std::vector<const char*>;

  /// If the file is missing or damaged, the table has no rows, and an error is logged.
  static PlistTable read(const std::string& path);
  /// Copies the rows, each as a map from key to value.
  Rows toRows() const;

  std::string path;
  std::vector<std::string_view> keys;
  std::vector<RowValues> rows;
  std::shared_ptr<const void> textStorage;
};
