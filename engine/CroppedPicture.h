#pragma once

#include <cstdint>

#include "engine/Pixels.h"

/// A part of a picture without the transparent area around it. It is ready for blending: the colours are
/// premultiplied by the opacity.
struct CroppedPicture {
  CroppedPicture(const Pixels& picture, const Rect& part);
  bool isEmpty() const { return pixels.width == 0; }

  const uint64_t id = ++lastId;  // different for each cutting
  Rect part;                     // the part of the picture, in pixels
  Rect filledArea;               // the area that `pixels` covers, from the top left of `part`
  Pixels pixels;                 // the picture in that area
  Pixels halfSize;               // the same at half the size, for drawing it small

 private:
  static inline uint64_t lastId = 0;
};
