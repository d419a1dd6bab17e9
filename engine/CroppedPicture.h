#pragma once

#include <cstdint>

#include "engine/Pixels.h"

/// A part of a picture without the transparent area around it. The colours are already multiplied by the opacity, as
/// Collage needs them.
struct CroppedPicture {
  CroppedPicture(const Pixels& picture, const Rect& area);
  bool isEmpty() const { return pixels.width == 0; }

  const uint64_t id = ++lastId;  // different for each cropped picture
  Rect sourceArea;               // the part with its transparent edges, in pixels of the whole picture
  Rect filledArea;               // the area that `pixels` covers, in pixels from the top left of `sourceArea`
  Pixels pixels;                 // the picture in that area
  Pixels halfSizePixels;         // the same picture at half the size, for drawing it small

 private:
  static inline uint64_t lastId = 0;
};
