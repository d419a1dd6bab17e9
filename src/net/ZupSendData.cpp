#include "src/net/ZupSendData.h"

#include <algorithm>
#include <iterator>

#include "src/net/Request.h"

namespace {

void writeText(std::string& json, const std::string& text) {
  constexpr std::string_view escaped = "\"\\\b\f\n\r\t";
  constexpr std::string_view letters = "\"\\bfnrt";
  constexpr std::string_view digits = "0123456789abcdef";
  json += '"';
  for (const char c : text) {
    if (const size_t found = escaped.find(c); found != std::string_view::npos) (json += '\\') += letters[found];
    else if (static_cast<unsigned char>(c) < ' ') ((json += "\\u00") += digits[c >> 4]) += digits[c & 15];
    else json += c;
  }
  json += '"';
}

void write(std::string& json, const Value& value) {
  const size_t start = json.size();
  if (value.isInteger()) json += std::to_string(value.integer());
  if (value.isText()) writeText(json, value.text());
  for (const Value& element : value.list()) {
    json += json.size() == start ? '[' : ',';
    write(json, element);
  }
  for (const auto& [key, member] : value.map()) {
    json += json.size() == start ? '{' : ',';
    writeText(json, key);
    json += ':';
    write(json, member);
  }
  if (json.size() == start) json += "null";
  else if (value.isList()) json += ']';
  else if (value.isMap()) json += '}';
}

}  // namespace

std::recursive_mutex& ZupSendData::buildMutex() {
  static std::recursive_mutex mutex;
  return mutex;
}

bool ZupSendData::isNeedSesskeyDB(const std::string& mode) {
  constexpr std::string_view without[] = {"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return std::ranges::find(without, mode) == std::end(without);
}

std::string ZupSendData::getJsonString(const Value& value) {
  std::string json;
  write(json, value);
  return json;
}

Value ZupSendData::numbers(std::initializer_list<int> list) { return Value::List(list.begin(), list.end()); }

void ZupSendData::sendNamed(const std::string& mode, const Value::Map& members) {
  Request request(mode);
  for (const auto& [name, value] : members) request.field(name, value.text());
  request.send(Procedure::user);
}
