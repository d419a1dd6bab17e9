#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// One row of a game table. `key` is the name of a column.
class TableRow {
 public:
  explicit TableRow(std::map<std::string, std::string, std::less<>> values) : values_(std::move(values)) {}

  bool has(std::string_view key) const { return values_.contains(key); }
  std::string text(std::string_view key) const;
  /// 0 if the row has no such value.
  int number(std::string_view key) const;
  /// Reads a list of numbers that are separated by commas.
  std::vector<int> numbers(std::string_view key) const;

 private:
  std::map<std::string, std::string, std::less<>> values_;
};

/// The game's tables. The server reads the same files as the game, so that both agree on prices, levels and rewards.
class Tables {
 public:
  explicit Tables(std::filesystem::path folder) : folder_(std::move(folder)) {}

  /// All rows in the order of the file. Empty if there is no such table.
  const std::vector<TableRow>& rows(const std::string& table) const;
  /// Returns the first row that has this number in the column `key`, or null.
  const TableRow* find(const std::string& table, std::string_view key, int number) const;
  /// Like find(), but refuses the request if there is no such row.
  const TableRow& row(const std::string& table, std::string_view key, int number) const;

 private:
  std::filesystem::path folder_;
  mutable std::map<std::string, std::vector<TableRow>> loadedTables_;
};
