#pragma once

#include <algorithm>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "src/app/Row.h"

/// A reply of the game server, or any value inside it:
///
///   if (!reply.ok()) return;
///   for (const Reply row : reply["data"]) inventory.add(row.at(0).asInt(), row.at(1).asInt());
///
/// Reading a member or an element that doesn't exist returns a missing value, and so does reading inside a missing
/// value. A Reply is only valid until the handler returns, so copy the values that you need for longer.
class Reply {
 public:
  Reply() = default;

  // The reply as a whole
  /// The server's result: 0 means success.
  int code() const;
  // For each reply, exactly one of ok(), wasRefused() and isInDoubt() is true.
  bool ok() const { return code() == 0; }
  bool wasRefused() const { return !ok() && !isInDoubt(); }
  /// Whether it is unknown what the server did, because its reply got lost or is unusable. The handler needn't tell
  /// the player anything: the game requests the player's data again, and so finds out (ZupCallBack.h).
  bool isInDoubt() const { return isInDoubt_; }

  /// Like ok(), but for requests of an older kind. Their replies also contain "return", which is "OK" after a
  /// success.
  bool isReturnOk() const { return ok() && (*this)["return"].asText() == "OK"; }
  /// False if the game has created this reply itself, because the server has sent no usable one.
  bool isFromServer() const;
  /// Returns a copy of this reply that counts as a refusal. Only its echo can still be read.
  Reply asRefusal() const;
  /// Returns a copy of this reply for which isInDoubt() is true. Only its echo can still be read.
  Reply asInDoubt() const;
  /// The name of the request to which this is the reply, such as "licenselearn".
  std::string requestName() const { return (*this)["rdata"].asText(); }
  /// The values that the request has asked the server to send back unchanged. They tell the handler what the request
  /// was about.
  Reply echo() const { return echo_ ? Reply(echo_) : (*this)["rdata2"]; }
  /// Returns a copy of this reply with the given echo, because some servers don't send the echo back. `echo` must
  /// exist as long as the copy.
  Reply withEcho(const Reply& echo) const;

  // Values inside maps and lists
  Reply operator[](std::string_view key) const;
  Reply at(size_t index) const;
  /// The number of elements or members; 0 if this is neither a list nor a map.
  size_t size() const;

  bool isMissing() const { return !object_; }
  /// Also true for a text that begins with an integer, because some servers send numbers as texts.
  bool isNumber() const;
  bool isText() const;
  /// Also true for null, because some servers write empty lists as null.
  bool isList() const;
  bool isMap() const;

  // Values. asInt() and asInt64() return -1 for a missing value, and 0 for a value that isn't a number. They throw an
  // exception if the number is too large for the type. The reply then counts as unusable.
  int asInt() const;
  int64_t asInt64() const;
  /// For prices and gains: like asInt(), but 0 for a missing or negative number.
  int asAmount() const { return std::max(asInt(), 0); }
  /// A text, or a number as decimal text. Empty for anything else.
  std::string asText() const;
  /// The members of a map, each converted by asText().
  Row membersAsTexts() const;

  class Iterator {
   public:
    Iterator(const void* list, size_t index) : list_(list), index_(index) {}
    Reply operator*() const { return Reply(list_).at(index_); }
    Iterator& operator++() { return ++index_, *this; }
    bool operator==(const Iterator&) const = default;

   private:
    const void* list_;
    size_t index_;
  };
  Iterator begin() const { return {object_, 0}; }
  Iterator end() const { return {object_, isList() ? size() : 0}; }

 private:
  friend class DecodedReply;
  explicit Reply(const void* object) : object_(object) {}

  // Pointers to a msgpack::object. Its header isn't included here, because that would slow down the build.
  const void* object_ = nullptr;
  const void* echo_ = nullptr;
  bool isRefusal_ = false;
  bool isInDoubt_ = false;
};

/// The integer at the beginning of a text, or nullopt if there is none. Throws an exception if it is too large.
std::optional<int64_t> leadingInteger(std::string_view text);
