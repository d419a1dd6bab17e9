#pragma once

#include <memory>
#include <string>

#include "src/net/Reply.h"

/// Decodes the bytes of a server's reply. A Reply only refers to the values in this object, so keep the object while
/// you use the Reply.
class DecodedReply {
 public:
  /// `bytes` is what the server has sent, in the format msgpack.
  explicit DecodedReply(std::string bytes);
  /// Creates a reply that refuses a request. It replaces the server's reply if that isn't usable. `echo` is what the
  /// server should have sent back (Reply::echo()), as JSON or empty.
  static DecodedReply refusal(const std::string& requestName, const std::string& echo);
  ~DecodedReply();

  /// Returns the decoded reply. If the bytes are incomplete or unreadable, isMissing() is true for it. But an error
  /// page can look like a number.
  Reply reply() const;

 private:
  struct Values;
  std::string bytes_;
  std::unique_ptr<Values> values_;
};
