#include "sandbox/game/jsonValues.h"

#include <array>
#include <bit>
#include <cstdlib>
#include <msgpack.hpp>
#include <sstream>

#include "sandbox/game/Refusal.h"

namespace {

using Packer = msgpack::packer<std::ostringstream>;

/// Packs a floating-point number. The library's own function would turn whole numbers into integers.
void packDouble(Packer& packer, double value) {
  std::array<char, 9> bytes{'\xcb'};  // the code of the type, then eight bytes for the number
  auto bits = std::bit_cast<uint64_t>(value);
  for (size_t i = bytes.size() - 1; i > 0; --i, bits >>= 8) bytes[i] = static_cast<char>(bits);
  packer.pack_str_body(bytes.data(), bytes.size());  // adds the bytes as they are
}

void pack(Packer& packer, const Json::Value& value) {
  switch (value.type()) {
    case Json::nullValue: packer.pack_nil(); break;
    case Json::booleanValue: packer.pack(value.asInt()); break;  // the game expects 1 or 0
    case Json::intValue:
    case Json::uintValue:
      if (value.isInt()) packer.pack(value.asInt());
      else packer.pack(value.asString());
      break;
    case Json::realValue: packDouble(packer, value.asDouble()); break;
    case Json::stringValue: packer.pack(value.asString()); break;
    case Json::arrayValue:
      packer.pack_array(value.size());
      for (const Json::Value& element : value) pack(packer, element);
      break;
    case Json::objectValue:
      packer.pack_map(value.size());
      for (auto member = value.begin(); member != value.end(); ++member) {
        packer.pack(member.name());
        pack(packer, *member);
      }
      break;
  }
}

}  // namespace

std::string toMessagePack(const Json::Value& value) {
  std::ostringstream bytes;
  Packer packer(bytes);
  pack(packer, value);
  return bytes.str();
}

std::string toJsonLine(const Json::Value& value) {
  Json::StreamWriterBuilder writer;
  writer["indentation"] = "";
  return Json::writeString(writer, value);
}

int64_t toNumber(const Json::Value& value) {
  if (value.isInt64()) return value.asInt64();
  if (value.isString()) {
    const std::string text = value.asString();
    char* end = nullptr;
    const int64_t number = std::strtoll(text.c_str(), &end, 10);
    // At the end of the text, `*end` is 0. Otherwise there is more than a number.
    if (!text.empty() && !*end) return number;
  }
  throw Refusal(Refusal::invalid, "a number is missing");
}

int toSmallNumber(const Json::Value& value) {
  const int64_t number = toNumber(value);
  if (number < -1'000'000'000 || number > 1'000'000'000) throw Refusal(Refusal::invalid, "a number is too large");
  return static_cast<int>(number);
}

std::string toText(const Json::Value& value) {
  if (value.isString() || value.isIntegral()) return value.asString();
  throw Refusal(Refusal::invalid, "a text is missing");
}
