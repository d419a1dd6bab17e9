#include "engine/CroppedPicture.h"

#include <algorithm>

namespace {

struct Box {
  int left, top, right, bottom;
};

/// The smallest box with all pixels of the area that are not transparent.
Box filledBox(const Pixels& picture, const Box& area) {
  Box box{area.right, area.bottom, area.left, area.top};
  for (int y = area.top; y < area.bottom; ++y)
    for (int x = area.left; x < area.right; ++x)
      if (picture.at(x, y)[3] > 0)
        box = {std::min(box.left, x), std::min(box.top, y), std::max(box.right, x + 1), std::max(box.bottom, y + 1)};
  return box;
}

Pixels scaleToHalf(const Pixels& pixels) {
  Pixels half(pixels.width / 2, pixels.height / 2);
  for (int y = 0; y < half.height; ++y)
    for (int x = 0; x < half.width; ++x) {
      const uint8_t* upper = pixels.at(2 * x, 2 * y);
      const uint8_t* lower = pixels.at(2 * x, 2 * y + 1);
      for (int i = 0; i < 4; ++i)
        half.at(x, y)[i] = static_cast<uint8_t>((upper[i] + upper[i + 4] + lower[i] + lower[i + 4] + 2) / 4);
    }
  return half;
}

}  // namespace

CroppedPicture::CroppedPicture(const Pixels& picture, const Rect& area) : sourceArea(area) {
  const int x = static_cast<int>(area.x), y = static_cast<int>(area.y);
  const Box box = filledBox(picture, {x, y, x + static_cast<int>(area.width), y + static_cast<int>(area.height)});
  if (box.left >= box.right) return;
  // The picture gets a transparent border, so that its edges blend with the background. Its size is even, so that it
  // can be halved.
  constexpr int border = 2;
  const auto even = [](int size) { return (size + 1) / 2 * 2; };
  pixels = Pixels(even(box.right - box.left) + 2 * border, even(box.bottom - box.top) + 2 * border);
  for (int row = box.top; row < box.bottom; ++row)
    for (int column = box.left; column < box.right; ++column) {
      const uint8_t* from = picture.at(column, row);
      uint8_t* to = pixels.at(column - box.left + border, row - box.top + border);
      for (int i = 0; i < 3; ++i) to[i] = static_cast<uint8_t>(from[i] * from[3] / 255);
      to[3] = from[3];
    }
  halfSizePixels = scaleToHalf(pixels);
  filledArea = {static_cast<float>(box.left - border - x), static_cast<float>(box.top - border - y),
                static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
}
