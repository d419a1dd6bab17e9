#pragma once

#include <json/json.h>

#include <cstdint>
#include <string>

/// Converts a reply to MessagePack in a form that the game can read: without binary types, and with integers of more
/// than 32 bits as text.
std::string toMessagePack(const Json::Value& value);

/// Converts a value to JSON on a single line.
std::string toJsonLine(const Json::Value& value);

/// Reads a number from a request. Also accepts a text that consists of a number. Refuses the request if there is no
/// number.
int64_t toNumber(const Json::Value& value);
/// Like toNumber(), but refuses numbers beyond a billion. For amounts, and for numbers that identify a row of a
/// table.
int toSmallNumber(const Json::Value& value);
/// Reads a text from a request. Also accepts a number and returns it as text.
std::string toText(const Json::Value& value);

template <class... T>
Json::Value list(T&&... values) {
  Json::Value list(Json::arrayValue);
  (list.append(Json::Value(std::forward<T>(values))), ...);
  return list;
}

template <class Condition>
void removeWhere(Json::Value& list, Condition condition) {
  Json::Value remaining(Json::arrayValue);
  for (const Json::Value& element : list)
    if (!condition(element)) remaining.append(element);
  list = remaining;
}
