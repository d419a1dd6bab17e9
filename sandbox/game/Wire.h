#pragma once

#include <json/json.h>

#include <cstdint>
#include <string>

/// Packs a value the way the game unpacks it: no binary types, and what doesn't fit 32 bits as decimal text.
std::string packed(const Json::Value& value);

/// JSON in one line, as the game writes it too.
std::string compact(const Json::Value& value);

/// A number of a request, which some modes send as text. Refuses everything else.
int64_t number(const Json::Value& value);
/// The same for what tables and counts hold.
int smallNumber(const Json::Value& value);
/// A text of a request, or a number as text.
std::string text(const Json::Value& value);

template <class... T>
Json::Value list(T&&... values) {
  Json::Value list(Json::arrayValue);
  (list.append(Json::Value(std::forward<T>(values))), ...);
  return list;
}

template <class Condition>
void removeWhere(Json::Value& list, Condition isGone) {
  Json::Value left(Json::arrayValue);
  for (const Json::Value& element : list)
    if (!isGone(element)) left.append(element);
  list = left;
}
