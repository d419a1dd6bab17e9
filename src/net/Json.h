#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Value.h"

// JSON as the server takes it: compact, members by name, UTF-8 as it stands. What is empty is written as null.

void writeJsonText(std::string& json, std::string_view text);
void writeJson(std::string& json, const Value& value);

/// A list that is written while it is filled, since some hold a whole shop:
///
///   JsonList shop;
///   for (const Piece& piece : pieces) shop.row(piece.code, piece.x, piece.y);
///
/// Its values are numbers, texts, Values and lists like itself.
class JsonList {
 public:
  template <class T>
  JsonList& add(const T& value) {
    open();
    write(value);
    json_ += ']';
    return *this;
  }
  /// Adds a list of these.
  template <class First, class... Rest>
  JsonList& row(const First& first, const Rest&... rest) {
    open();
    json_ += '[';
    write(first);
    ((json_ += ',', write(rest)), ...);
    json_ += "]]";
    return *this;
  }

  bool empty() const { return json_ == "null"; }
  const std::string& json() const { return json_; }

 private:
  void open() {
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

  std::string json_ = "null";
};
