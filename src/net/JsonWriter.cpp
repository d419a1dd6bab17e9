#include "src/net/JsonWriter.h"

#include <algorithm>

namespace {

bool needsEscaping(char c) { return c == '"' || c == '\\' || static_cast<unsigned char>(c) < ' '; }

void writeCharacter(std::string& json, char c) {
  // Each character in `escaped` is written as a backslash and the character at the same index in `letters`.
  constexpr std::string_view escaped = "\"\\\b\f\n\r\t";
  constexpr std::string_view letters = "\"\\bfnrt";
  constexpr std::string_view digits = "0123456789abcdef";
  if (const size_t found = escaped.find(c); found != std::string_view::npos) (json += '\\') += letters[found];
  else if (needsEscaping(c)) ((json += "\\u00") += digits[c >> 4]) += digits[c & 15];
  else json += c;
}

}  // namespace

void writeJsonText(std::string& json, std::string_view text) {
  json += '"';
  // Most texts contain nothing to escape, so they are copied as a whole. Counting is faster than a search here,
  // because the compiler can check several characters at once if the loop never stops early.
  if (std::ranges::count_if(text, needsEscaping) == 0) json += text;
  else
    for (const char c : text) writeCharacter(json, c);
  json += '"';
}

void writeJson(std::string& json, const Value& value) {
  const size_t start = json.size();  // tells below whether anything was written
  if (value.isInteger()) json += std::to_string(value.integer());
  if (value.isText()) writeJsonText(json, value.text());
  for (const Value& element : value.list()) {
    json += json.size() == start ? '[' : ',';
    writeJson(json, element);
  }
  for (const auto& [key, member] : value.map()) {
    json += json.size() == start ? '{' : ',';
    writeJsonText(json, key);
    json += ':';
    writeJson(json, member);
  }
  // For an empty list or map, nothing was written above.
  if (json.size() == start) json += "null";
  else if (value.isList()) json += ']';
  else if (value.isMap()) json += '}';
}
