#pragma once

#include <memory>
#include <string>

#include "src/net/Reply.h"

/// Decodes a reply, and holds its bytes and values while it is handled.
class DecodedReply {
 public:
  /// Bytes after the first value are ignored.
  explicit DecodedReply(std::string bytes);
  /// Creates a refusal for a request of this mode that got no usable reply. `echo` is JSON or empty.
  static DecodedReply refusal(const std::string& mode, const std::string& echo);
  ~DecodedReply();

  /// A missing value if the bytes are incomplete or unreadable.
  Reply reply() const;

 private:
  struct Values;
  std::string bytes_;
  std::unique_ptr<Values> values_;
};
