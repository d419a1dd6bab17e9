#pragma once

#include <cstdint>

#include "engine/Pixels.h"

/// What a part of a picture shows, without the clear ground around it, ready to be blended: the colours hold their
/// opacity.
struct Cutting {
  Cutting(const Pixels& picture, const Rect& part);
  bool isEmpty() const { return pixels.width == 0; }

  const uint64_t number = ++last;  // no other ever has the same
  Rect part;                       // of the picture
  Rect filled;                     // from the part's top left
  Pixels pixels;                   // of the filled box
  Pixels smaller;                  // half as large, for who is drawn small

 private:
  static inline uint64_t last = 0;
};
