#include "engine/Plist.h"

#include <pugixml.hpp>
#include <string_view>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

/// Values that are nested more deeply are read as empty. Only a harmful file has them, and they could overflow the
/// stack.
constexpr int maxDepth = 50;

Value toValue(const pugi::xml_node& node, int depth = 0) {
  if (depth > maxDepth) return {};
  const std::string_view elementName = node.name();
  if (elementName == "true") return "1";
  if (elementName == "false") return "0";
  if (elementName == "array") {
    Value::List list;
    for (const auto& child : node.children()) list.push_back(toValue(child, depth + 1));
    return list;
  }
  if (elementName != "dict") return node.text().get();
  Value::Map map;
  for (auto key = node.child("key"); key; key = key.next_sibling("key"))
    map.emplace(key.text().get(), toValue(key.next_sibling(), depth + 1));
  return map;
}

}  // namespace

std::optional<Value> readPlist(const std::string& file) {
  const auto bytes = files::read(file);
  pugi::xml_document document;
  const bool parsed = bytes && document.load_buffer(bytes->data(), bytes->size());
  const pugi::xml_node root = document.child("plist").first_child();
  if (parsed && root) return toValue(root);
  logLine("property list %s: %s", bytes ? "not readable" : "not found", file.c_str());
  return {};
}
