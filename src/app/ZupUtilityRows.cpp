#include <cstdlib>
#include <pugixml.hpp>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"

namespace {

pugi::xml_node elementFrom(pugi::xml_node node) {
  while (node && node.type() != pugi::node_element) node = node.next_sibling();
  return node;
}

std::string textOf(const pugi::xml_node& value) {
  const std::string_view text = value.child_value();
  if (!text.empty()) return std::string(text);
  return std::string_view(value.name()) == "true" ? "1" : "0";
}

/// Keys and values take turns; of a key that is there twice the first one counts.
Row toRow(const pugi::xml_node& dict) {
  Row row;
  for (auto key = elementFrom(dict.first_child()); key;) {
    const auto value = elementFrom(key.next_sibling());
    row.emplace(key.child_value(), textOf(value));
    key = elementFrom(value.next_sibling());
  }
  return row;
}

}  // namespace

Rows ZupUtility::getListFromXml(const std::string& path) {
  auto bytes = files::read(path);
  pugi::xml_document document;
  if (!bytes || !document.load_buffer_inplace(bytes->data(), bytes->size())) {
    logLine("table %s: %s", bytes ? "not readable" : "not found", path.c_str());
    return {};
  }
  Rows rows;
  for (auto row = document.child("plist").child("array").child("dict"); row; row = elementFrom(row.next_sibling()))
    rows.push_back(toRow(row));
  return rows;
}

const std::string* ZupUtility::valueForKey(const std::string& key, const Row& row) {
  const auto value = row.find(key);
  return value == row.end() ? nullptr : &value->second;
}

std::string ZupUtility::valueForKeyString(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? *value : "";
}

int ZupUtility::valueForKeyInt(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? std::atoi(value->c_str()) : 0;
}

unsigned ZupUtility::valueForKeyUInt(const std::string& key, const Row& row) {
  return static_cast<unsigned>(valueForKeyInt(key, row));
}

int64_t ZupUtility::valueForKeyLongLong(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? std::atoll(value->c_str()) : 0;
}

float ZupUtility::valueForKeyFloat(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? StrToFloat(*value) : 0;
}

bool ZupUtility::valueForKeyBool(const std::string& key, const Row& row) { return valueForKeyInt(key, row) != 0; }
