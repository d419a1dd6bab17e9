#include "src/app/PlistTable.h"

#include <algorithm>
#include <pugixml.hpp>
#include <string_view>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

pugi::xml_node elementFrom(pugi::xml_node node) {
  while (node.type() != pugi::node_element && node) node = node.next_sibling();
  return node;
}

const char* textOf(const pugi::xml_node& value) {
  const char* text = value.child_value();
  if (*text) return text;
  return std::string_view(value.name()) == "true" ? "1" : "0";
}

/// The key's place in the list, where it is added if it is new. Most rows have their keys in the same order.
size_t placeOf(std::string_view key, std::vector<std::string>& keys, size_t expected) {
  if (expected < keys.size() && keys[expected] == key) return expected;
  const auto found = std::ranges::find(keys, key);
  const size_t place = found - keys.begin();
  if (found == keys.end()) keys.emplace_back(key);
  return place;
}

}  // namespace

PlistTable PlistTable::read(const std::string& path) {
  auto bytes = files::read(path);
  pugi::xml_document document;
  if (!bytes || !document.load_buffer_inplace(bytes->data(), bytes->size())) {
    logLine("table %s: %s", bytes ? "not readable" : "not found", path.c_str());
    return {};
  }
  PlistTable table;
  auto dict = document.child("plist").child("array").child("dict");
  for (; dict; dict = elementFrom(dict.next_sibling())) {
    auto& row = table.rows.emplace_back();
    row.reserve(table.keys.size());
    // Keys and values take turns; of a key that is there twice the first one counts.
    for (auto key = elementFrom(dict.first_child()); key;) {
      const auto value = elementFrom(key.next_sibling());
      const size_t place = placeOf(key.child_value(), table.keys, row.empty() ? 0 : row.back().key + 1);
      if (std::ranges::find(row, place, &Cell::key) == row.end()) row.push_back({place, textOf(value)});
      key = elementFrom(value.next_sibling());
    }
  }
  return table;
}

Rows PlistTable::toRows() const {
  Rows list(rows.size());
  for (size_t i = 0; i < rows.size(); ++i)
    for (const auto& [key, text] : rows[i]) list[i][keys[key]] = text;
  return list;
}
