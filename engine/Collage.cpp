#include "engine/Collage.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <cstring>
#include <iterator>
#include <list>
#include <unordered_map>
#include <utility>

#include "engine/Application.h"
#include "engine/Cutting.h"

namespace {

/// Coordinates are limited to this number of pixels. Larger ones can only come from damaged files.
constexpr float farOut = 2048;
/// With min and max in this order, NaN becomes a valid number, too.
float bounded(float pixels) { return std::min(std::max(-farOut, pixels), farOut); }

/// The smallest box of whole pixels that contains all included points. y points up.
struct Bounds {
  float left = farOut, bottom = farOut, right = -farOut, top = -farOut;

  void include(Point point) {
    left = std::max(std::min(left, std::floor(point.x)), -farOut);
    right = std::min(std::max(right, std::ceil(point.x)), farOut);
    bottom = std::max(std::min(bottom, std::floor(point.y)), -farOut);
    top = std::min(std::max(top, std::ceil(point.y)), farOut);
  }
  void include(Size box, const Transform& place) {
    for (const Point corner : {Point{0, 0}, {box.width, 0}, {0, box.height}, {box.width, box.height}})
      include(place.apply(corner));
  }
};

/// How much a coordinate within a piece's picture changes from one column of the canvas to the next.
struct Steps {
  explicit Steps(float by) : by(by), perPixel(1 / by) {}

  /// Reduces the columns from `first` to `end` to those where `start + column * by` is at least 0 and below `most`.
  void keepWithin(float start, float most, int& first, int& end) const {
    if (by == 0) {
      if (start < 0 || start >= most) end = first;
      return;
    }
    const float one = -start * perPixel, other = (most - start) * perPixel;
    first = std::max(first, static_cast<int>(std::ceil(bounded(std::min(one, other)))));
    end = std::min(end, static_cast<int>(std::ceil(bounded(std::max(one, other)))));
  }

  float by, perPixel;
};

/// Coordinates within a picture are integers; this many of their bits are the fraction.
constexpr int fraction = 16;
int inParts(float pixels) { return static_cast<int>(bounded(pixels) * (1 << fraction)); }

/// Two colour channels in one number. Each has 16 bits, so that both can be multiplied at the same time.
using Pair = uint32_t;
constexpr Pair low = 0x00FF00FF;
struct Pairs {
  Pair redBlue = 0, greenOpacity = 0;

  void add(const uint8_t* pixel, Pair weight) {
    uint32_t all;
    std::memcpy(&all, pixel, sizeof all);
    redBlue += (all & low) * weight;
    greenOpacity += (all >> 8 & low) * weight;
  }
};

/// Both channels of a pair times `part` / 255
Pair timesPart(Pair channels, Pair part) {
  const Pair products = channels * part;
  return (products + 0x00010001 + (products >> 8 & low)) >> 8 & low;
}

/// Converts pixels of a piece's cutting, with the rows counted from its top, into coordinates of the collage.
Transform placeOf(const Collage::Piece& piece, const Cutting& cutting) {
  const Rect& filled = cutting.filled;
  const float width = piece.size.width / piece.pixels.width, height = piece.size.height / piece.pixels.height;
  const float left = filled.x * width, top = piece.size.height - filled.y * height;
  return piece.place * (piece.flipX ? Transform{-width, 0, 0, -height, piece.size.width - left, top}
                                    : Transform{width, 0, 0, -height, left, top});
}

/// Draws a piece behind everything that is already on the canvas, because the canvas is filled from front to back.
void drawBehind(Pixels& canvas, const Pixels& cutting, const Collage::Piece& piece, const Transform& toCanvas) {
  const Size size{static_cast<float>(cutting.width), static_cast<float>(cutting.height)};
  Bounds bounds;
  bounds.include(size, toCanvas);
  // Converts pixels of the canvas, with the rows counted from its top, into pixels of the cutting
  const Transform own = toCanvas.inverse() * Transform{1, 0, 0, -1, 0, static_cast<float>(canvas.height)};
  const Steps across(own.a), down(own.b);
  const int stepX = inParts(own.a), stepY = inParts(own.b), rowBytes = cutting.width * 4;
  const bool isPlain = piece.color == Color();
  const Pair tint[] = {piece.color.red, piece.color.green, piece.color.blue, 255};
  // The limits below make sure that rounding errors don't lead out of the canvas or the cutting.
  const int top = std::max(canvas.height - static_cast<int>(bounds.top), 0);
  const int bottom = std::min(canvas.height - static_cast<int>(bounds.bottom), canvas.height);
  constexpr float inside = 0.05f;
  for (int row = top; row < bottom; ++row) {
    // Only the area between the centres of the cutting's outermost pixels, which are transparent
    const Point start = own.apply({0.5f, static_cast<float>(row) + 0.5f}) - Point{0.5f, 0.5f};
    int first = std::max(static_cast<int>(bounds.left), 0);
    int end = std::min(static_cast<int>(bounds.right), canvas.width);
    across.keepWithin(start.x - inside, size.width - 1 - 2 * inside, first, end);
    down.keepWithin(start.y - inside, size.height - 1 - 2 * inside, first, end);
    int x = inParts(start.x + static_cast<float>(first) * own.a);
    int y = inParts(start.y + static_cast<float>(first) * own.b);
    for (int column = first; column < end; ++column, x += stepX, y += stepY) {
      uint8_t* pixel = canvas.at(column, row);
      const Pair free = (255u - pixel[3]) * piece.opacity / 255;
      if (free == 0) continue;
      // The colour is a mixture of the four nearest pixels
      const uint8_t* upper = &cutting.rgba[(y >> fraction) * rowBytes + (x >> fraction) * 4];
      const uint8_t* lower = upper + rowBytes;
      if ((upper[3] | upper[7] | lower[3] | lower[7]) == 0) continue;
      const Pair right = x >> (fraction - 8) & 255, below = y >> (fraction - 8) & 255, both = right * below >> 8;
      Pairs blend;
      blend.add(upper, 256 - right - below + both);
      blend.add(upper + 4, right - both);
      blend.add(lower, below - both);
      blend.add(lower + 4, both);
      const Pair redBlue = blend.redBlue >> 8 & low, greenOpacity = blend.greenOpacity >> 8 & low;
      if (isPlain) {
        uint32_t all;
        std::memcpy(&all, pixel, sizeof all);
        all += timesPart(redBlue, free) | timesPart(greenOpacity, free) << 8;
        std::memcpy(pixel, &all, sizeof all);
        continue;
      }
      const Pair channels[] = {redBlue & 255, greenOpacity & 255, redBlue >> 16, greenOpacity >> 16};
      for (int i = 0; i < 4; ++i)
        pixel[i] = static_cast<uint8_t>(pixel[i] + channels[i] * tint[i] * free / (255 * 255));
    }
  }
}

/// Divides the colours by their opacity, because the colours of textures are not premultiplied.
void unpremultiply(Pixels& pixels) {
  for (size_t i = 0; i < pixels.rgba.size(); i += 4)
    if (const int opacity = pixels.rgba[i + 3]; opacity > 0 && opacity < 255)
      for (size_t channel = i; channel < i + 3; ++channel)
        pixels.rgba[channel] = static_cast<uint8_t>(std::min(pixels.rgba[channel] * 255 / opacity, 255));
}

/// A finished picture of a collage.
struct Print {
  Ptr<Texture> texture;
  Point corner;  // its bottom left, in pixels of the output
};

/// The latest pictures of collages. Many can be used again, because people repeat their movements and many look the
/// same.
class Album {
 public:
  /// Returns null if there is no picture for this look.
  const Print* find(uint64_t look) {
    const auto found = places_.find(look);
    if (found == places_.end() || !found->second->print.texture->gpuTexture()) return nullptr;
    pages_.splice(pages_.begin(), pages_, found->second);
    return &found->second->print;
  }
  void keep(uint64_t look, const Print& print) {
    if (pages_.empty()) application::atEnd([this] { removeUntil(0); });
    if (const auto lost = places_.find(look); lost != places_.end()) remove(lost->second);
    pages_.push_front({look, print});
    places_[look] = pages_.begin();
    bytes_ += bytesOf(pages_.front());
    constexpr size_t most = 16 << 20;
    removeUntil(most);
  }

 private:
  struct Page {
    uint64_t look;
    Print print;
  };

  static size_t bytesOf(const Page& page) {
    const Texture& texture = *page.print.texture;
    return size_t(texture.pixelWidth()) * texture.pixelHeight() * 4;
  }
  void remove(std::list<Page>::iterator page) {
    bytes_ -= bytesOf(*page);
    places_.erase(page->look);
    pages_.erase(page);
  }
  /// Removes the pictures that were not used for the longest time, until at most `bytes` are left. A collage that
  /// still shows one of them keeps it.
  void removeUntil(size_t bytes) {
    while (bytes_ > bytes) remove(std::prev(pages_.end()));
  }

  std::list<Page> pages_;  // the most recently used one first
  std::unordered_map<uint64_t, std::list<Page>::iterator> places_;
  size_t bytes_ = 0;
};

Album& album() {
  static auto& album = *new Album;
  return album;
}

/// A hash value of everything that determines how the collage looks.
uint64_t lookOf(const std::vector<Collage::Piece>& pieces, const Transform& toPixels) {
  uint64_t look = 0;
  const auto add = [&](auto value) {
    look = (look ^ std::bit_cast<uint64_t>(value)) * 0x9E3779B97F4A7C15;
    look ^= look >> 32;
  };
  const auto addTransform = [&](const Transform& transform) {
    add(Point{transform.a, transform.b});
    add(Point{transform.c, transform.d});
    add(Point{transform.tx, transform.ty});
  };
  addTransform(toPixels);
  for (const Collage::Piece& piece : pieces) {
    const auto& [red, green, blue] = piece.color;
    add(piece.texture->cut(piece.pixels).number);
    add(piece.size);
    addTransform(piece.place);
    add(std::array<uint8_t, 8>{red, green, blue, piece.opacity, piece.flipX});
  }
  return look;
}

}  // namespace

void Collage::set(std::vector<Piece> pieces) {
  pieces_ = std::move(pieces);
  isUpToDate_ = false;
}

void Collage::putTogether() {
  Bounds bounds;
  for (const Piece& piece : pieces_)
    if (const Cutting& cutting = piece.texture->cut(piece.pixels); !cutting.isEmpty())
      bounds.include(cutting.filled.size(), toPixels_ * placeOf(piece, cutting));
  corner_ = {bounds.left, bounds.bottom};
  static auto& canvas = *new Pixels;  // reused, because allocating so much memory is slow
  canvas.width = std::max(static_cast<int>(bounds.right - bounds.left), 0);
  canvas.height = std::max(static_cast<int>(bounds.top - bounds.bottom), 0);
  canvas.rgba.assign(size_t(canvas.width) * canvas.height * 4, 0);
  for (auto piece = pieces_.rbegin(); piece != pieces_.rend(); ++piece) {
    const Cutting& cutting = piece->texture->cut(piece->pixels);
    if (cutting.isEmpty()) continue;
    const Transform toCanvas = Transform{1, 0, 0, 1, -corner_.x, -corner_.y} * toPixels_ * placeOf(*piece, cutting);
    // If the piece is drawn much smaller than it is, uses the smaller copy. Otherwise some pixels would be skipped.
    constexpr float small = 0.6f;
    if (std::hypot(toCanvas.a, toCanvas.b) < small)
      drawBehind(canvas, cutting.smaller, *piece, toCanvas * Transform{2, 0, 0, 2, 0, 0});
    else drawBehind(canvas, cutting.pixels, *piece, toCanvas);
  }
  unpremultiply(canvas);
  picture_ = new Texture(Pixels());
  picture_->repaint(canvas);
}

void Collage::draw(Canvas& canvas, const Transform& toWindow) {
  if (pieces_.empty()) return;
  const float scale = canvas.currentPixelsPerPoint();
  const Transform toPixels{toWindow.a * scale, toWindow.b * scale, toWindow.c * scale, toWindow.d * scale};
  if (!isUpToDate_ || !picture_->gpuTexture() || toPixels != toPixels_) {
    toPixels_ = toPixels;
    isUpToDate_ = true;
    const uint64_t look = lookOf(pieces_, toPixels_);
    if (const Print* known = album().find(look)) {
      picture_ = known->texture;
      corner_ = known->corner;
    } else {
      putTogether();
      album().keep(look, {picture_, corner_});
    }
  }
  const Size pixels = picture_->size() * pixelsPerPoint;
  canvas.drawBox(*picture_, {0, 0, pixels.width, pixels.height}, pixels / scale,
                 {1, 0, 0, 1, toWindow.tx + corner_.x / scale, toWindow.ty + corner_.y / scale}, {});
}
