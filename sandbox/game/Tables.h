#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// One row of a game table. The values are texts, and each belongs to a column.
class TableRow {
 public:
  explicit TableRow(std::map<std::string, std::string, std::less<>> values) : values_(std::move(values)) {}

  bool has(std::string_view column) const { return values_.contains(column); }
  std::string text(std::string_view column) const;
  /// Returns 0 if the row has no number in this column.
  int number(std::string_view column) const;
  /// Returns the numbers of a value that is a list, such as "1,2,5".
  std::vector<int> numbers(std::string_view column) const;

 private:
  std::map<std::string, std::string, std::less<>> values_;
};

/// The game's tables. The server reads the same files as the game, so that both agree on prices, levels and rewards.
class Tables {
 public:
  explicit Tables(std::filesystem::path folder) : folder_(std::move(folder)) {}

  /// Returns all rows in the order of the file, or none if there is no such table.
  const std::vector<TableRow>& rows(const std::string& table) const;
  /// Returns the first row with this number in the column, or null if there is none.
  const TableRow* find(const std::string& table, std::string_view column, int number) const;
  /// Like find(), but refuses the request if there is no such row.
  const TableRow& row(const std::string& table, std::string_view column, int number) const;

 private:
  std::filesystem::path folder_;
  mutable std::map<std::string, std::vector<TableRow>> loadedTables_;
};
