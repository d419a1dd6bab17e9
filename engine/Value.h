#pragma once

#include <concepts>
#include <cstdint>
#include <cstdlib>
#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

/// The number a text begins with, written with a point in every language of the machine; 0 for none, and for one that
/// is not finite.
float numberIn(std::string_view text);

/// Data whose kind is known only at run time: request data, nested rows, property lists.
/// The readers never fail: a number reads as its decimal text, a text as the number it begins with, and
/// anything else of another kind as empty, 0 or the empty text.
class Value {
 public:
  using List = std::vector<Value>;
  using Map = std::map<std::string, Value>;

  Value() = default;
  Value(const char* text) : data_(std::string(text)) {}
  Value(std::string text) : data_(std::move(text)) {}
  template <std::integral T>
  Value(T number) : data_(static_cast<int64_t>(number)) {}
  Value(List list) : data_(std::move(list)) {}
  /// So that List{{"0", "0"}} is a list in a list.
  Value(std::initializer_list<Value> list) : data_(List(list)) {}
  Value(Map map) : data_(std::move(map)) {}

  bool isText() const { return std::holds_alternative<std::string>(data_); }
  bool isInteger() const { return std::holds_alternative<int64_t>(data_); }
  bool isList() const { return std::holds_alternative<List>(data_); }
  bool isMap() const { return std::holds_alternative<Map>(data_); }

  std::string text() const { return isInteger() ? std::to_string(as<int64_t>()) : as<std::string>(); }
  int64_t integer() const { return isText() ? std::atoll(as<std::string>().c_str()) : as<int64_t>(); }
  const List& list() const { return as<List>(); }
  const Map& map() const { return as<Map>(); }

  /// The entry of a map, or an empty text when there is none.
  const Value& operator[](const std::string& key) const;

  bool operator==(const Value&) const = default;

 private:
  template <class T>
  const T& as() const {
    static const T empty{};
    const T* held = std::get_if<T>(&data_);
    return held ? *held : empty;
  }

  std::variant<std::string, int64_t, List, Map> data_;
};
