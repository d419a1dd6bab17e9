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

/// The number at the beginning of a text, or 0 if there is none. The decimal separator is always a point, whatever
/// the language of the system. Infinite numbers become 0.
float leadingNumber(std::string_view text);

/// A value whose type is only known at run time: a text, an integer, a list or a map. Used for requests, tables and
/// property lists. Reading it as another type never fails: text() converts an integer, and integer() returns the
/// number at the beginning of a text. In all other cases the result is 0 or empty.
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
  /// Needed so that List{{"0", "0"}} is a list that contains a list.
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

  /// The entry of a map, or an empty text if there is none.
  const Value& operator[](const std::string& key) const;

  bool operator==(const Value&) const = default;

 private:
  /// Returns the content if it has this type, otherwise an empty value.
  template <class T>
  const T& as() const {
    static const T empty{};
    const T* held = std::get_if<T>(&data_);
    return held ? *held : empty;
  }

  std::variant<std::string, int64_t, List, Map> data_;
};
