#include "src/app/PlistTable.h"

#include <algorithm>
#include <pugixml.hpp>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

/// The option parse_embed_pcdata saves half of the memory: the document has no extra nodes for texts.
constexpr unsigned parseOptions = pugi::parse_default | pugi::parse_embed_pcdata;

/// Returns the node if it is an XML element, otherwise the next element after it. So comments are skipped.
pugi::xml_node nextElement(pugi::xml_node node) {
  while (node.type() != pugi::node_element && node) node = node.next_sibling();
  return node;
}

/// Returns the text of a value: "1" for the element <true/>, and "0" for <false/> and empty elements.
const char* textOf(const pugi::xml_node& value) {
  const char* text = value.child_value();
  if (*text) return text;
  return std::string_view(value.name()) == "true" ? "1" : "0";
}

/// Returns the index of a key in `keys`. A new key is added at the end. `expectedIndex` is tried first, because most
/// rows have their keys in the same order.
size_t indexOf(std::string_view key, std::vector<std::string_view>& keys, size_t expectedIndex) {
  if (expectedIndex < keys.size() && keys[expectedIndex] == key) return expectedIndex;
  const auto found = std::ranges::find(keys, key);
  const size_t index = found - keys.begin();
  if (found == keys.end()) keys.push_back(key);
  return index;
}

}  // namespace

PlistTable PlistTable::read(const std::string& path) {
  auto bytes = files::read(path);
  const auto document = std::make_shared<pugi::xml_document>();
  const auto parsed =
      bytes ? document->load_buffer_inplace(bytes->data(), bytes->size(), parseOptions) : pugi::xml_parse_result();
  if (!parsed) {
    logLine("table %s: %s", bytes ? "not readable" : "not found", path.c_str());
    return {};
  }
  PlistTable table;
  table.path = path;
  auto dict = document->child("plist").child("array").child("dict");
  for (; dict; dict = nextElement(dict.next_sibling())) {
    RowValues& values = table.rows.emplace_back(table.keys.size());
    // Keys and values alternate. If a key occurs twice, the first one counts.
    size_t expectedIndex = 0;
    for (auto key = nextElement(dict.first_child()); key;) {
      const auto value = nextElement(key.next_sibling());
      const size_t index = indexOf(key.child_value(), table.keys, expectedIndex);
      if (index >= values.size()) values.resize(index + 1);
      if (!values[index]) values[index] = textOf(value);
      expectedIndex = index + 1;
      key = nextElement(value.next_sibling());
    }
  }
  // The values point to the text of the file, so it must be kept. If the text had to be converted to UTF-8, the
  // document contains the converted text and is kept instead.
  if (parsed.encoding == pugi::encoding_utf8) table.textStorage = std::make_shared<std::string>(std::move(*bytes));
  else table.textStorage = document;
  return table;
}

Rows PlistTable::toRows() const {
  Rows list(rows.size());
  for (size_t row = 0; row < rows.size(); ++row)
    for (size_t key = 0; key < rows[row].size(); ++key)
      if (const char* text = rows[row][key]) list[row].emplace(keys[key], text);
  return list;
}
