#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <variant>
#include <vector>

/// Data whose kind is known only at run time: request data, nested rows, property lists.
/// The readers never fail: a value of another kind reads as empty, 0 or the empty text.
class Value {
 public:
  using List = std::vector<Value>;
  using Map = std::map<std::string, Value>;

  Value() = default;
  Value(const char* text) : data_(std::string(text)) {}
  Value(std::string text) : data_(std::move(text)) {}
  Value(int number) : data_(int64_t{number}) {}
  Value(int64_t number) : data_(number) {}
  Value(List list) : data_(std::move(list)) {}
  Value(Map map) : data_(std::move(map)) {}

  bool isText() const { return std::holds_alternative<std::string>(data_); }
  bool isInteger() const { return std::holds_alternative<int64_t>(data_); }
  bool isList() const { return std::holds_alternative<List>(data_); }
  bool isMap() const { return std::holds_alternative<Map>(data_); }

  const std::string& text() const { return as<std::string>(); }
  int64_t integer() const { return as<int64_t>(); }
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
