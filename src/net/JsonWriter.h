#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Value.h"

// Writes JSON as the server expects it: without white space, members sorted by name, and with unescaped UTF-8
// characters. Empty lists and maps are written as null.

/// Adds a text to the end of `json`, in quotation marks.
void writeJsonText(std::string& json, std::string_view text);
/// Adds a value of any type to the end of `json`.
void writeJson(std::string& json, const Value& value);

/// A JSON list. Each value is written as text as soon as it is added. This is fast for long lists, such as the
/// furniture of a whole shop:
///
///   JsonList shop;
///   for (const Piece& piece : pieces) shop.addRow(piece.id, piece.x, piece.y);
///
/// The values can be whole numbers, texts, Values and other JsonLists.
class JsonList {
 public:
  template <class T>
  JsonList& add(const T& value) {
    beginElement();
    write(value);
    json_ += ']';
    return *this;
  }
  /// Adds one element, which is itself a list of the given values.
  template <class First, class... Rest>
  JsonList& addRow(const First& first, const Rest&... rest) {
    beginElement();
    json_ += '[';
    write(first);
    ((json_ += ',', write(rest)), ...);
    json_ += "]]";
    return *this;
  }

  bool empty() const { return json_ == "null"; }
  const std::string& json() const { return json_; }

 private:
  /// Prepares for the next element: begins the list, or replaces the closing bracket by a comma.
  void beginElement() {
    if (empty()) json_ = '[';
    else json_.back() = ',';
  }
  template <class T>
  void write(const T& value) {
    if constexpr (std::same_as<T, JsonList>) json_ += value.json_;
    else if constexpr (std::integral<T> || std::is_enum_v<T>) json_ += std::to_string(static_cast<int64_t>(value));
    else if constexpr (std::convertible_to<T, std::string_view>) writeJsonText(json_, value);
    else writeJson(json_, value);
  }

  std::string json_ = "null";  // an empty list is written like this
};
