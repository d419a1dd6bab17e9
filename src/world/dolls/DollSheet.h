#pragma once

#include <string>
#include <utility>

#include "engine/Texture.h"

/// A picture that all dolls share. It is loaded on another thread, and downloaded first if it is missing.
class DollSheet : public Ref {
 public:
  explicit DollSheet(std::string file) : file_(std::move(file)) {}

  enum State { unknown, onItsWay, here, missing };
  /// Starts to load the picture if necessary. After a failed download it is `missing` for some seconds, then the next
  /// call tries again.
  State state();
  Texture* texture() const { return texture_.get(); }

 private:
  void ask();
  bool isGivenUp() const;
  void hasArrived();
  void wasRead(Texture* texture);

  const std::string file_;
  Weak<Texture> texture_;  // owned by the dolls that show it
  State state_ = unknown;
  bool isFetched_ = false;  // the picture is being downloaded
  double askedAt_ = 0;
};
