#pragma once

#include <algorithm>
#include <utility>
#include <vector>

/// The numbered rows of a kind of message, which each feature defines beside its screens. To define them, outside any
/// function, is enough:
///
///   const Kinds<XmlMessage> messages({{.kind = 6, .title = ...}, {.kind = 7, ...}});
///
/// A number has one row.
template <class Row>
class Kinds {
 public:
  explicit Kinds(std::vector<Row> rows) {
    for (Row& row : rows) known().push_back(std::move(row));
  }

  static const std::vector<Row>& all() { return known(); }
  /// Null when nobody has defined that number.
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
