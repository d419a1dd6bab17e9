#include "sandbox/game/Tables.h"

#include <algorithm>
#include <cstdlib>
#include <pugixml.hpp>
#include <sstream>

#include "sandbox/game/Refusal.h"

std::string TableRow::text(std::string_view column) const {
  const auto found = values_.find(column);
  return found == values_.end() ? "" : found->second;
}

int TableRow::number(std::string_view column) const { return std::atoi(text(column).c_str()); }

std::vector<int> TableRow::numbers(std::string_view column) const {
  std::vector<int> numbers;
  std::istringstream list(text(column));
  for (std::string part; std::getline(list, part, ',');) numbers.push_back(std::atoi(part.c_str()));
  return numbers;
}

const std::vector<TableRow>& Tables::rows(const std::string& table) const {
  const auto [loaded, isNew] = loadedTables_.try_emplace(table);
  if (!isNew) return loaded->second;
  pugi::xml_document document;
  document.load_file((folder_ / (table + ".plist")).c_str());
  // Each row is a <dict>, in which every <key> is followed by its value.
  for (const auto& row : document.child("plist").child("array").children("dict")) {
    std::map<std::string, std::string, std::less<>> values;
    for (const auto& key : row.children("key")) {
      const auto value = key.next_sibling();
      values.emplace(key.child_value(), std::string_view(value.name()) == "true" ? "1" : value.child_value());
    }
    loaded->second.emplace_back(std::move(values));
  }
  return loaded->second;
}

const TableRow* Tables::find(const std::string& table, std::string_view column, int number) const {
  const auto& all = rows(table);
  const auto found =
      std::ranges::find_if(all, [&](const TableRow& row) { return row.has(column) && row.number(column) == number; });
  return found == all.end() ? nullptr : &*found;
}

const TableRow& Tables::row(const std::string& table, std::string_view column, int number) const {
  if (const TableRow* found = find(table, column, number)) return *found;
  throw Refusal(Refusal::invalid, table + " has no " + std::string(column) + " " + std::to_string(number));
}
