#pragma once

#include <algorithm>
#include <utility>
#include <vector>

/// The numbered rows of one kind of message. Each feature defines its own rows beside its screens, outside any
/// function:
///
///   const XmlMessages messages({{.kind = 6, .title = ...}, {.kind = 7, ...}});
///
/// The number of a row is its `kind`. There is only one row for each number.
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
  static std::vector<Row>& allRows() {
    static std::vector<Row> rows;
    return rows;
  }
};
