#include "src/net/Reply.h"

#include <json/json.h>

#include <array>
#include <charconv>
#include <cstdlib>
#include <msgpack.hpp>
#include <span>
#include <sstream>
#include <stdexcept>
#include <utility>

#include "src/net/DecodedReply.h"

using Type = msgpack::type::object_type;

struct DecodedReply::Values {
  msgpack::object_handle handle;
};

namespace {

/// The value null, which msgpack calls nil.
const msgpack::object nil;

const msgpack::object& objectOrNil(const void* object) {
  return object ? *static_cast<const msgpack::object*>(object) : nil;
}

bool isInteger(const msgpack::object& object) {
  return object.type == Type::POSITIVE_INTEGER || object.type == Type::NEGATIVE_INTEGER;
}

std::string_view textOf(const msgpack::object& object) {
  if (object.type == Type::BIN) return {object.via.bin.ptr, object.via.bin.size};  // texts may arrive as bytes
  if (object.type != Type::STR) return {};
  return {object.via.str.ptr, object.via.str.size};
}

[[noreturn]] void throwTooLarge() { throw std::range_error("a number is too large"); }

template <class T>
T numberOf(const msgpack::object& object) {
  const bool fits =
      object.type == Type::POSITIVE_INTEGER ? std::in_range<T>(object.via.u64) : std::in_range<T>(object.via.i64);
  if (!fits) throwTooLarge();
  return static_cast<T>(object.via.i64);  // also right for positive numbers: i64 and u64 share their memory
}

bool isDouble(const msgpack::object& object) { return object.type == Type::FLOAT32 || object.type == Type::FLOAT64; }

int64_t toInteger(double number) {
  constexpr double tooLarge = 0x1p63;                                // 2 to the power of 63
  if (!(number >= -tooLarge && number < tooLarge)) throwTooLarge();  // also throws for NaN
  return static_cast<int64_t>(number);
}

/// Writes a number as decimal text. A whole number gets no decimal point, because it may be a player's id.
std::string textOf(double number) {
  std::array<char, 400> text;  // the longest number has 327 characters
  return {text.data(), std::to_chars(text.begin(), text.end(), number, std::chars_format::fixed).ptr};
}

using Packer = msgpack::packer<msgpack::sbuffer>;

void packJson(Packer& packer, const Json::Value& value) {
  if (value.isIntegral()) {
    packer.pack(value.asInt64());
  } else if (value.isString()) {
    packer.pack(value.asString());
  } else if (value.isArray()) {
    packer.pack_array(value.size());
    for (const Json::Value& element : value) packJson(packer, element);
  } else if (value.isObject()) {
    packer.pack_map(value.size());
    for (auto member = value.begin(); member != value.end(); ++member) {
      packer.pack(member.name());
      packJson(packer, *member);
    }
  } else {
    packer.pack_nil();
  }
}

std::span<const msgpack::object_kv> membersOf(const msgpack::object& object) {
  if (object.type != Type::MAP) return {};
  return {object.via.map.ptr, object.via.map.size};
}

/// What Reply::code() returns if the server has sent no usable reply.
constexpr int unusableReplyCode = -1;

}  // namespace

std::optional<int64_t> leadingInteger(std::string_view text) {
  int64_t number = 0;
  const auto read = std::from_chars(text.data(), text.data() + text.size(), number);
  if (read.ec == std::errc::result_out_of_range) throwTooLarge();
  return read.ec == std::errc{} ? std::optional(number) : std::nullopt;
}

DecodedReply::DecodedReply(std::string bytes) : bytes_(std::move(bytes)) {
  // Without these limits, a reply of five bytes could claim to be a list of four billion elements.
  const size_t maxElements = bytes_.size();
  constexpr size_t maxDepth = 64;
  const msgpack::unpack_limit limits(maxElements, maxElements, maxElements, maxElements, maxElements, maxDepth);
  // Texts aren't copied: the values refer to `bytes_`.
  const auto referToBytes = [](Type, size_t, void*) { return true; };
  try {
    size_t end = 0;
    auto handle = msgpack::unpack(bytes_.data(), bytes_.size(), end, referToBytes, nullptr, limits);
    values_ = std::make_unique<Values>(std::move(handle));
  } catch (const std::exception&) {  // the bytes are unreadable; reply() returns a missing value then
  }
}

DecodedReply DecodedReply::refusal(const std::string& requestName, const std::string& echo) {
  Json::Value refusal;
  refusal["retCode"] = unusableReplyCode;
  refusal["rdata"] = requestName;
  if (!echo.empty()) std::istringstream(echo) >> refusal["rdata2"];
  msgpack::sbuffer bytes;
  Packer packer(bytes);
  packJson(packer, refusal);
  return DecodedReply({bytes.data(), bytes.size()});
}

DecodedReply::~DecodedReply() = default;

Reply DecodedReply::reply() const { return Reply(values_ ? &values_->handle.get() : nullptr); }

/// Without "retCode", this would be a success. But processWithRecivedData() passes no such reply to a handler.
int Reply::code() const { return isRefusal_ ? unusableReplyCode : std::atoi((*this)["retCode"].asText().c_str()); }

bool Reply::isFromServer() const { return code() != unusableReplyCode; }

Reply Reply::withEcho(const Reply& echo) const {
  Reply reply = *this;
  reply.echo_ = echo.object_;
  return reply;
}

Reply Reply::asRefusal() const {
  Reply refusal = *this;
  refusal.isRefusal_ = true;
  return refusal;
}

Reply Reply::asInDoubt() const {
  Reply doubt = asRefusal();
  doubt.isInDoubt_ = true;
  return doubt;
}

Reply Reply::operator[](std::string_view key) const {
  // In a refusal, only the echo can be read. Its key is "rdata2".
  if (isRefusal_ && key != "rdata2") return {};
  const auto members = membersOf(objectOrNil(object_));
  // If two members have the same key, the later one counts.
  for (auto member = members.rbegin(); member != members.rend(); ++member)
    if (member->key.type == Type::STR && textOf(member->key) == key) return Reply(&member->val);
  return {};
}

Reply Reply::at(size_t index) const {
  if (objectOrNil(object_).type != Type::ARRAY || index >= size()) return {};
  return Reply(objectOrNil(object_).via.array.ptr + index);
}

size_t Reply::size() const {
  if (objectOrNil(object_).type == Type::ARRAY) return objectOrNil(object_).via.array.size;
  return membersOf(objectOrNil(object_)).size();
}

bool Reply::isNumber() const {
  const msgpack::object& object = objectOrNil(object_);
  return isInteger(object) || isDouble(object) || leadingInteger(textOf(object));
}

bool Reply::isText() const {
  return objectOrNil(object_).type == Type::STR || objectOrNil(object_).type == Type::BIN;
}
bool Reply::isList() const {
  return object_ && (objectOrNil(object_).type == Type::ARRAY || objectOrNil(object_).type == Type::NIL);
}
bool Reply::isMap() const { return objectOrNil(object_).type == Type::MAP; }

int Reply::asInt() const {
  const int64_t number = asInt64();
  if (!std::in_range<int>(number)) throwTooLarge();
  return static_cast<int>(number);
}

int64_t Reply::asInt64() const {
  if (isMissing()) return -1;
  const msgpack::object& object = objectOrNil(object_);
  if (isInteger(object)) return numberOf<int64_t>(object);
  if (isDouble(object)) return toInteger(object.via.f64);
  return leadingInteger(textOf(object)).value_or(0);
}

std::string Reply::asText() const {
  const msgpack::object& object = objectOrNil(object_);
  if (object.type == Type::POSITIVE_INTEGER) return std::to_string(object.via.u64);
  if (object.type == Type::NEGATIVE_INTEGER) return std::to_string(object.via.i64);
  if (isDouble(object)) return textOf(object.via.f64);
  return std::string(textOf(object));
}

Row Reply::membersAsTexts() const {
  Row row;
  for (const auto& member : membersOf(objectOrNil(object_)))
    row.insert_or_assign(std::string(textOf(member.key)), Reply(&member.val).asText());
  return row;
}
