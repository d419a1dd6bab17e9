#pragma once

#include <memory>
#include <string>

#include "src/net/Reply.h"

/// Holds the bytes and values of one reply while it is handled.
class Unpacked {
 public:
  /// Bytes behind the first value are ignored.
  explicit Unpacked(std::string bytes);
  /// What a server answers that refuses the request. `echo` is JSON, or empty.
  static Unpacked refusal(const std::string& mode, const std::string& echo);
  ~Unpacked();

  /// Missing when the bytes are cut or make no sense.
  Reply reply() const;

 private:
  struct Values;
  std::string bytes_;
  std::unique_ptr<Values> values_;
};
