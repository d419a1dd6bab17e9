#pragma once

#include <string>
#include <utility>

#include "engine/Texture.h"

/// A picture that dolls share. It is read beside the frame, and fetched when it is missing.
class DollSheet : public Ref {
 public:
  explicit DollSheet(std::string file) : file_(std::move(file)) {}

  enum State { unknown, onItsWay, here, missing };
  /// Asks for it when nobody has it. What can't be fetched is missing until the next try.
  State state();
  Texture* texture() const { return texture_.get(); }

 private:
  void ask();
  bool isGivenUp() const;
  void hasArrived();
  void wasRead(Texture* texture);

  const std::string file_;
  Weak<Texture> texture_;  // whoever shows it keeps it
  State state_ = unknown;
  bool isFetched_ = false;  // from the server, not from the device
  double askedAt_ = 0;
};
