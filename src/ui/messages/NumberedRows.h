#pragma once

#include <algorithm>
#include <utility>
#include <vector>

/// A table of messages or questions of one class, such as XmlMessage. Each feature adds its own rows, which it
/// defines beside its screens and outside any function:
///
///   const XmlMessages messages({{.kind = 6, .title = ...}, {.kind = 7, ...}});
///
/// The messages are opened by their number, `kind`. No two rows have the same number.
template <class Row>
class NumberedRows {
 public:
  explicit NumberedRows(std::vector<Row> rows) {
    for (Row& row : rows) allRows().push_back(std::move(row));
  }

  static const std::vector<Row>& all() { return allRows(); }
  /// Returns null if there is no row with this number.
  static const Row* find(int kind) {
    const auto row = std::ranges::find(allRows(), kind, &Row::kind);
    return row == allRows().end() ? nullptr : &*row;
  }

 private:
  /// A function instead of a variable, so that the list exists before any feature adds its rows.
  static std::vector<Row>& allRows() {
    static std::vector<Row> rows;
    return rows;
  }
};
