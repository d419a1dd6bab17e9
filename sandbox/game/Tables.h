#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// One row of a game table.
class TableRow {
 public:
  explicit TableRow(std::map<std::string, std::string, std::less<>> values) : values_(std::move(values)) {}

  bool has(std::string_view key) const { return values_.contains(key); }
  std::string text(std::string_view key) const;
  /// 0 when there is none.
  int number(std::string_view key) const;
  /// A list with commas.
  std::vector<int> numbers(std::string_view key) const;

 private:
  std::map<std::string, std::string, std::less<>> values_;
};

/// The tables that the game itself plays by, so that both agree on prices, levels and rewards.
class Tables {
 public:
  explicit Tables(std::filesystem::path folder) : folder_(std::move(folder)) {}

  /// In the file's order; none when there is no such table.
  const std::vector<TableRow>& rows(const std::string& table) const;
  /// The first row that holds this number, or null.
  const TableRow* find(const std::string& table, std::string_view key, int number) const;
  /// The same for what the game may not ask for unless it exists: refuses the request.
  const TableRow& row(const std::string& table, std::string_view key, int number) const;

 private:
  std::filesystem::path folder_;
  mutable std::map<std::string, std::vector<TableRow>> read_;
};
