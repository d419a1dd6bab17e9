#pragma once

#include <memory>
#include <string>

#include "src/net/Reply.h"

/// Decodes a reply, and holds its bytes and values while it is handled.
class DecodedReply {
 public:
  /// Bytes after the first value are ignored.
  explicit DecodedReply(std::string bytes);
  /// Creates a reply that refuses a request, for requests to which the server has sent no usable reply. `mode` is the
  /// name of the request. `echo` is what the server should have sent back (Reply::echo()), as JSON or empty.
  static DecodedReply refusal(const std::string& mode, const std::string& echo);
  ~DecodedReply();

  /// Returns the decoded reply, or a missing value if the bytes are incomplete or unreadable.
  Reply reply() const;

 private:
  struct Values;
  std::string bytes_;
  std::unique_ptr<Values> values_;
};
