#pragma once

#include <algorithm>
#include <utility>
#include <vector>

/// The numbered rows of one kind of message. Each feature defines its own rows beside its screens, outside any
/// function:
///
///   const Kinds<XmlMessage> messages({{.kind = 6, .title = ...}, {.kind = 7, ...}});
///
/// There is only one row for each number.
template <class Row>
class Kinds {
 public:
  explicit Kinds(std::vector<Row> rows) {
    for (Row& row : rows) known().push_back(std::move(row));
  }

  static const std::vector<Row>& all() { return known(); }
  /// Returns null if there is no row with this number.
  static const Row* find(int kind) {
    const auto row = std::ranges::find(known(), kind, &Row::kind);
    return row == known().end() ? nullptr : &*row;
  }

 private:
  static std::vector<Row>& known() {
    static std::vector<Row> known;
    return known;
  }
};
