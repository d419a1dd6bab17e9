#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "src/app/Row.h"

/// The content of a table file, such as the table of all furniture. `keys` are the names of the columns. `keys` and
/// `rows` only point to the texts, which are kept in `textStorage`. Copies of a table share this storage.
struct PlistTable {
  /// The values of a row, in the order of `keys`. A missing value is null. Missing values at the end of a row may be
  /// left out.
  using RowValues = std::vector<const char*>;

  /// Reads a table file. If it is missing or damaged, the table has no rows, and an error is logged.
  static PlistTable read(const std::string& path);
  /// Returns a copy of the rows, in which each row is a map from column to value.
  Rows toRows() const;

  std::string path;
  std::vector<std::string_view> keys;
  std::vector<RowValues> rows;
  std::shared_ptr<const void> textStorage;
};
