#include "engine/Collage.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <utility>

#include "engine/Cutting.h"

namespace {

/// Nothing is larger than this, in pixels, whatever a damaged file says.
constexpr float farOut = 2048;
/// In this order what isn't a number becomes one, too.
float bounded(float pixels) { return std::min(std::max(-farOut, pixels), farOut); }

/// Whole pixels that hold all points, y up.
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

/// Narrows the steps from `first` to `end` down to those at which start + step * by lies from 0 to below `most`.
void keepWithin(float start, float by, float most, int& first, int& end) {
  if (by == 0) {
    if (start < 0 || start >= most) end = first;
    return;
  }
  const auto [from, to] = std::minmax({-start / by, (most - start) / by});
  first = std::max(first, static_cast<int>(std::ceil(bounded(from))));
  end = std::min(end, static_cast<int>(std::ceil(bounded(to))));
}

/// Places within a picture are counted in parts of a pixel.
constexpr int fraction = 16;
int inParts(float pixels) { return static_cast<int>(bounded(pixels) * (1 << fraction)); }

/// Two channels at once, each with room for a product.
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

/// From a piece's cutting, in its pixels and rows from its top, into the collage.
Transform placeOf(const Collage::Piece& piece, const Cutting& cutting) {
  const Rect& filled = cutting.filled;
  const float width = piece.size.width / piece.pixels.width, height = piece.size.height / piece.pixels.height;
  const float left = filled.x * width, top = piece.size.height - filled.y * height;
  return piece.place * (piece.flipX ? Transform{-width, 0, 0, -height, piece.size.width - left, top}
                                    : Transform{width, 0, 0, -height, left, top});
}

/// What lies before it hides a piece: the canvas is filled from the front to the back.
void layUnder(Pixels& canvas, const Pixels& cutting, const Collage::Piece& piece, const Transform& toCanvas) {
  const Size size{static_cast<float>(cutting.width), static_cast<float>(cutting.height)};
  Bounds bounds;
  bounds.include(size, toCanvas);
  // From pixels of the canvas, rows from its top
  const Transform own = toCanvas.inverse() * Transform{1, 0, 0, -1, 0, static_cast<float>(canvas.height)};
  const int stepX = inParts(own.a), stepY = inParts(own.b), rowBytes = cutting.width * 4;
  const Pair tint[] = {piece.color.red, piece.color.green, piece.color.blue, 255};
  // Rounding errors must not lead out of either picture.
  const int top = std::max(canvas.height - static_cast<int>(bounds.top), 0);
  const int bottom = std::min(canvas.height - static_cast<int>(bounds.bottom), canvas.height);
  constexpr float inside = 0.05f;
  for (int row = top; row < bottom; ++row) {
    // Between the middles of the outermost pixels, which are clear
    const Point start = own.apply({0.5f, static_cast<float>(row) + 0.5f}) - Point{0.5f, 0.5f};
    int first = std::max(static_cast<int>(bounds.left), 0);
    int end = std::min(static_cast<int>(bounds.right), canvas.width);
    keepWithin(start.x - inside, own.a, size.width - 1 - 2 * inside, first, end);
    keepWithin(start.y - inside, own.b, size.height - 1 - 2 * inside, first, end);
    int x = inParts(start.x + static_cast<float>(first) * own.a);
    int y = inParts(start.y + static_cast<float>(first) * own.b);
    for (int column = first; column < end; ++column, x += stepX, y += stepY) {
      uint8_t* pixel = canvas.at(column, row);
      const Pair free = (255u - pixel[3]) * piece.opacity / 255;
      if (free == 0) continue;
      // Blended from the four nearest
      const uint8_t* upper = &cutting.rgba[(y >> fraction) * rowBytes + (x >> fraction) * 4];
      const uint8_t* lower = upper + rowBytes;
      if ((upper[3] | upper[7] | lower[3] | lower[7]) == 0) continue;
      const Pair right = x >> (fraction - 8) & 255, below = y >> (fraction - 8) & 255, both = right * below >> 8;
      Pairs blend;
      blend.add(upper, 256 - right - below + both);
      blend.add(upper + 4, right - both);
      blend.add(lower, below - both);
      blend.add(lower + 4, both);
      const Pair channels[] = {blend.redBlue >> 8 & 255, blend.greenOpacity >> 8 & 255, blend.redBlue >> 24,
                               blend.greenOpacity >> 24};
      for (int i = 0; i < 4; ++i)
        pixel[i] = static_cast<uint8_t>(pixel[i] + channels[i] * tint[i] * free / (255 * 255));
    }
  }
}

/// A texture's colours don't hold their opacity.
void makeFull(Pixels& pixels) {
  for (size_t i = 0; i < pixels.rgba.size(); i += 4)
    if (const int opacity = pixels.rgba[i + 3]; opacity > 0 && opacity < 255)
      for (size_t channel = i; channel < i + 3; ++channel)
        pixels.rgba[channel] = static_cast<uint8_t>(std::min(pixels.rgba[channel] * 255 / opacity, 255));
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
  static auto& canvas = *new Pixels;  // so much memory is slow to get each time
  canvas.width = std::max(static_cast<int>(bounds.right - bounds.left), 0);
  canvas.height = std::max(static_cast<int>(bounds.top - bounds.bottom), 0);
  canvas.rgba.assign(size_t(canvas.width) * canvas.height * 4, 0);
  for (auto piece = pieces_.rbegin(); piece != pieces_.rend(); ++piece) {
    const Cutting& cutting = piece->texture->cut(piece->pixels);
    if (cutting.isEmpty()) continue;
    const Transform toCanvas = Transform{1, 0, 0, 1, -corner_.x, -corner_.y} * toPixels_ * placeOf(*piece, cutting);
    // Where two pixels and more fall on one, some would be left out.
    constexpr float small = 0.6f;
    if (std::hypot(toCanvas.a, toCanvas.b) < small)
      layUnder(canvas, cutting.smaller, *piece, toCanvas * Transform{2, 0, 0, 2, 0, 0});
    else layUnder(canvas, cutting.pixels, *piece, toCanvas);
  }
  makeFull(canvas);
  if (!picture_) picture_ = new Texture(Pixels());
  picture_->repaint(canvas);
  isUpToDate_ = true;
}

void Collage::draw(Canvas& canvas, const Transform& toWindow) {
  if (pieces_.empty()) return;
  const float scale = canvas.pixelsAPoint();
  const Transform toPixels{toWindow.a * scale, toWindow.b * scale, toWindow.c * scale, toWindow.d * scale};
  if (!isUpToDate_ || !picture_->onScreen() || toPixels != toPixels_) {
    toPixels_ = toPixels;
    putTogether();
  }
  const Size pixels = picture_->size() * pixelsPerPoint;
  canvas.drawBox(*picture_, {0, 0, pixels.width, pixels.height}, pixels / scale,
                 {1, 0, 0, 1, toWindow.tx + corner_.x / scale, toWindow.ty + corner_.y / scale}, {});
}
