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
/// Reading what isn't there gives a missing value, and so does reading on inside that. It is gone when the handler
/// returns: what lasts longer is read out first.
class Reply {
 public:
  Reply() = default;

  // The reply as a whole
  /// 0 for success.
  int code() const;
  // One of these is true
  bool ok() const { return code() == 0; }
  bool saysNo() const { return !ok() && !isInDoubt(); }
  /// Nobody knows what the server did. It is being looked into (ZupCallBack.h), so there is nothing to tell the
  /// player.
  bool isInDoubt() const { return isInDoubt_; }

  /// The older modes say it once more.
  bool isOkay() const { return ok() && (*this)["return"].asText() == "OK"; }
  /// False when what came was no answer of the server's.
  bool isAnswer() const;
  /// As if the server had said no: nothing but the echo is left to be read.
  Reply asRefusal() const;
  /// The same where nobody knows.
  Reply asDoubt() const;
  std::string mode() const { return (*this)["rdata"].asText(); }
  /// What the request asked to have back.
  Reply echo() const { return echo_ ? Reply(echo_) : (*this)["rdata2"]; }
  /// The same reply, whatever the server has made of the echo. `echo` has to outlive it.
  Reply withEcho(const Reply& echo) const;

  // Inside maps and lists
  Reply operator[](std::string_view key) const;
  Reply at(size_t index) const;
  /// How many elements or members there are; 0 for anything else.
  size_t size() const;

  bool isMissing() const { return !object_; }
  /// Whether there is a number: an integer, a double, or a text that begins with one. Each server has its own way.
  bool isNumber() const;
  bool isText() const;
  /// Null is how some servers write an empty one.
  bool isList() const;
  bool isMap() const;

  // Values. A missing number is -1, what is none 0. A number too large for its reader ends the handler.
  int asInt() const;
  int64_t asInt64() const;
  /// What was paid or gained: a missing number is nothing.
  int asAmount() const { return std::max(asInt(), 0); }
  /// A text, or the decimal text of a number; anything else is empty.
  std::string asText() const;
  /// A map's members as any text.
  Row asRow() const;

  /// Walks the elements of a list.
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
  friend class Unpacked;
  explicit Reply(const void* object) : object_(object) {}

  const void* object_ = nullptr;  // msgpack's, whose headers would slow every handler's build
  const void* echo_ = nullptr;
  bool isRefusal_ = false;
  bool isInDoubt_ = false;
};

/// The one a text begins with: each server has its own way to write numbers. One too large ends the handler, too.
std::optional<int64_t> wholeNumberIn(std::string_view text);
