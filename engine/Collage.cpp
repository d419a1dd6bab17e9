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
#include "engine/CroppedPicture.h"

namespace {

/// Coordinates are limited to this number of pixels. Larger ones can only come from damaged files.
constexpr float coordinateLimit = 2048;
/// With min and max in this order, NaN becomes a valid number, too.
float limitCoordinate(float pixels) { return std::min(std::max(-coordinateLimit, pixels), coordinateLimit); }

/// The smallest box of whole pixels that contains all included points. y points up.
struct Bounds {
  float left = coordinateLimit, bottom = coordinateLimit, right = -coordinateLimit, top = -coordinateLimit;

  void include(Point point) {
    left = std::max(std::min(left, std::floor(point.x)), -coordinateLimit);
    right = std::min(std::max(right, std::ceil(point.x)), coordinateLimit);
    bottom = std::max(std::min(bottom, std::floor(point.y)), -coordinateLimit);
    top = std::min(std::max(top, std::ceil(point.y)), coordinateLimit);
  }
  /// Includes the box (0, 0, size) after the transform.
  void include(Size size, const Transform& transform) {
    for (const Point corner : {Point{0, 0}, {size.width, 0}, {0, size.height}, {size.width, size.height}})
      include(transform.apply(corner));
  }
};

/// How much a coordinate within a piece's picture changes from one column of the canvas to the next.
struct ColumnStep {
  explicit ColumnStep(float perColumn) : perColumn(perColumn), columnsPerPixel(1 / perColumn) {}

  /// Reduces the columns from `first` to `end` to those whose coordinate is at least 0 and below `limit`. `start` is
  /// the coordinate of column 0.
  void limitColumns(float start, float limit, int& first, int& end) const {
    if (perColumn == 0) {
      if (start < 0 || start >= limit) end = first;
      return;
    }
    const float columnAtZero = -start * columnsPerPixel, columnAtLimit = (limit - start) * columnsPerPixel;
    first = std::max(first, static_cast<int>(std::ceil(limitCoordinate(std::min(columnAtZero, columnAtLimit)))));
    end = std::min(end, static_cast<int>(std::ceil(limitCoordinate(std::max(columnAtZero, columnAtLimit)))));
  }

  float perColumn, columnsPerPixel;
};

/// Coordinates within a picture are integers; this many of their bits are the fraction.
constexpr int fractionBits = 16;
int toFixedPoint(float pixels) { return static_cast<int>(limitCoordinate(pixels) * (1 << fractionBits)); }

/// Two colour channels in one number. Each has 16 bits, so that both can be multiplied at the same time.
using ChannelPair = uint32_t;
constexpr ChannelPair lowByteMask = 0x00FF00FF;
struct ChannelSums {
  ChannelPair redBlue = 0, greenOpacity = 0;

  void add(const uint8_t* pixel, ChannelPair weight) {
    uint32_t allChannels;
    std::memcpy(&allChannels, pixel, sizeof allChannels);
    redBlue += (allChannels & lowByteMask) * weight;
    greenOpacity += (allChannels >> 8 & lowByteMask) * weight;
  }
};

/// Both channels of a pair times `factor` / 255
ChannelPair scaleChannels(ChannelPair channels, ChannelPair factor) {
  const ChannelPair products = channels * factor;
  // Divides both products by 255. The result is exact, and a real division would be slower.
  return (products + 0x00010001 + (products >> 8 & lowByteMask)) >> 8 & lowByteMask;
}

/// Converts pixels of a piece's cropped picture, with the rows counted from its top, into coordinates of the collage.
Transform croppedToCollage(const Collage::Piece& piece, const CroppedPicture& cropped) {
  const Rect& filled = cropped.filledArea;
  const float width = piece.size.width / piece.textureArea.width,
              height = piece.size.height / piece.textureArea.height;
  const float left = filled.x * width, top = piece.size.height - filled.y * height;
  return piece.toCollage * (piece.flipX ? Transform{-width, 0, 0, -height, piece.size.width - left, top}
                                        : Transform{width, 0, 0, -height, left, top});
}

/// Draws a piece behind everything that is already on the canvas, because the canvas is filled from front to back.
void drawBehind(Pixels& canvas, const Pixels& cropped, const Collage::Piece& piece, const Transform& toCanvas) {
  const Size size{static_cast<float>(cropped.width), static_cast<float>(cropped.height)};
  Bounds bounds;
  bounds.include(size, toCanvas);
  // Converts pixels of the canvas, with the rows counted from its top, into pixels of the cropped picture
  const Transform toCropped = toCanvas.inverse() * Transform{1, 0, 0, -1, 0, static_cast<float>(canvas.height)};
  // The canvas is filled column by column. In the cropped picture, each column is a step to another x and y.
  const ColumnStep xPerColumn(toCropped.a), yPerColumn(toCropped.b);
  const int stepX = toFixedPoint(toCropped.a), stepY = toFixedPoint(toCropped.b), rowBytes = cropped.width * 4;
  const bool isUntinted = piece.color == Color();
  const ChannelPair tint[] = {piece.color.red, piece.color.green, piece.color.blue, 255};
  // The limits and the margin below keep rounding errors from leading out of the canvas or the cropped picture.
  const int top = std::max(canvas.height - static_cast<int>(bounds.top), 0);
  const int bottom = std::min(canvas.height - static_cast<int>(bounds.bottom), canvas.height);
  constexpr float safetyMargin = 0.05f;
  for (int row = top; row < bottom; ++row) {
    // Only the area between the centres of the cropped picture's outermost pixels, which are transparent
    const Point start = toCropped.apply({0.5f, static_cast<float>(row) + 0.5f}) - Point{0.5f, 0.5f};
    int first = std::max(static_cast<int>(bounds.left), 0);
    int end = std::min(static_cast<int>(bounds.right), canvas.width);
    xPerColumn.limitColumns(start.x - safetyMargin, size.width - 1 - 2 * safetyMargin, first, end);
    yPerColumn.limitColumns(start.y - safetyMargin, size.height - 1 - 2 * safetyMargin, first, end);
    int x = toFixedPoint(start.x + static_cast<float>(first) * toCropped.a);
    int y = toFixedPoint(start.y + static_cast<float>(first) * toCropped.b);
    for (int column = first; column < end; ++column, x += stepX, y += stepY) {
      uint8_t* pixel = canvas.at(column, row);
      // How much of the piece can be seen behind what is already drawn here, from 0 to 255.
      const ChannelPair uncovered = (255u - pixel[3]) * piece.opacity / 255;
      if (uncovered == 0) continue;
      // The colour is a mixture of the four nearest pixels. Their weights add up to 256.
      const uint8_t* upperPixels = &cropped.rgba[(y >> fractionBits) * rowBytes + (x >> fractionBits) * 4];
      const uint8_t* lowerPixels = upperPixels + rowBytes;
      if ((upperPixels[3] | upperPixels[7] | lowerPixels[3] | lowerPixels[7]) == 0) continue;
      const ChannelPair rightWeight = x >> (fractionBits - 8) & 255, lowerWeight = y >> (fractionBits - 8) & 255,
                        cornerWeight = rightWeight * lowerWeight >> 8;
      ChannelSums blend;
      blend.add(upperPixels, 256 - rightWeight - lowerWeight + cornerWeight);
      blend.add(upperPixels + 4, rightWeight - cornerWeight);
      blend.add(lowerPixels, lowerWeight - cornerWeight);
      blend.add(lowerPixels + 4, cornerWeight);
      const ChannelPair redBlue = blend.redBlue >> 8 & lowByteMask,
                        greenOpacity = blend.greenOpacity >> 8 & lowByteMask;
      if (isUntinted) {
        uint32_t allChannels;
        std::memcpy(&allChannels, pixel, sizeof allChannels);
        allChannels += scaleChannels(redBlue, uncovered) | scaleChannels(greenOpacity, uncovered) << 8;
        std::memcpy(pixel, &allChannels, sizeof allChannels);
        continue;
      }
      const ChannelPair channels[] = {redBlue & 255, greenOpacity & 255, redBlue >> 16, greenOpacity >> 16};
      for (int i = 0; i < 4; ++i)
        pixel[i] = static_cast<uint8_t>(pixel[i] + channels[i] * tint[i] * uncovered / (255 * 255));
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
struct FinishedPicture {
  Ptr<Texture> texture;
  Point corner;  // its bottom left, in pixels of the output
};

/// The latest pictures of collages. Many can be used again, because people repeat their movements and many look the
/// same.
class PictureCache {
 public:
  /// Returns null if there is no picture for this look.
  const FinishedPicture* find(uint64_t lookHash) {
    const auto found = entriesByLook_.find(lookHash);
    if (found == entriesByLook_.end() || !found->second->picture.texture->gpuTexture()) return nullptr;
    entries_.splice(entries_.begin(), entries_, found->second);
    return &found->second->picture;
  }
  void add(uint64_t lookHash, const FinishedPicture& picture) {
    if (entries_.empty()) application::atEnd([this] { shrinkTo(0); });
    if (const auto old = entriesByLook_.find(lookHash); old != entriesByLook_.end()) remove(old->second);
    entries_.push_front({lookHash, picture});
    entriesByLook_[lookHash] = entries_.begin();
    bytes_ += bytesOf(entries_.front());
    constexpr size_t maxBytes = 16 << 20;
    shrinkTo(maxBytes);
  }

 private:
  struct Entry {
    uint64_t lookHash;
    FinishedPicture picture;
  };

  static size_t bytesOf(const Entry& entry) {
    const Texture& texture = *entry.picture.texture;
    return size_t(texture.pixelWidth()) * texture.pixelHeight() * 4;
  }
  void remove(std::list<Entry>::iterator entry) {
    bytes_ -= bytesOf(*entry);
    entriesByLook_.erase(entry->lookHash);
    entries_.erase(entry);
  }
  /// Removes the pictures that were not used for the longest time, until at most `bytes` are left. A collage that
  /// still shows one of them keeps it.
  void shrinkTo(size_t bytes) {
    while (bytes_ > bytes) remove(std::prev(entries_.end()));
  }

  std::list<Entry> entries_;  // the most recently used one first
  std::unordered_map<uint64_t, std::list<Entry>::iterator> entriesByLook_;
  size_t bytes_ = 0;
};

PictureCache& pictureCache() {
  static auto& cache = *new PictureCache;
  return cache;
}

/// A hash value of everything that determines how the collage looks.
uint64_t hashOfLook(const std::vector<Collage::Piece>& pieces, const Transform& toPixels) {
  uint64_t hash = 0;
  const auto add = [&](auto value) {
    hash = (hash ^ std::bit_cast<uint64_t>(value)) * 0x9E3779B97F4A7C15;
    hash ^= hash >> 32;
  };
  const auto addTransform = [&](const Transform& transform) {
    add(Point{transform.a, transform.b});
    add(Point{transform.c, transform.d});
    add(Point{transform.tx, transform.ty});
  };
  addTransform(toPixels);
  for (const Collage::Piece& piece : pieces) {
    const auto& [red, green, blue] = piece.color;
    add(piece.texture->crop(piece.textureArea).id);
    add(piece.size);
    addTransform(piece.toCollage);
    add(std::array<uint8_t, 8>{red, green, blue, piece.opacity, piece.flipX});
  }
  return hash;
}

}  // namespace

void Collage::set(std::vector<Piece> pieces) {
  pieces_ = std::move(pieces);
  isUpToDate_ = false;
}

void Collage::combinePieces() {
  Bounds bounds;
  for (const Piece& piece : pieces_)
    if (const CroppedPicture& cropped = piece.texture->crop(piece.textureArea); !cropped.isEmpty())
      bounds.include(cropped.filledArea.size(), toPixels_ * croppedToCollage(piece, cropped));
  corner_ = {bounds.left, bounds.bottom};
  static auto& canvas = *new Pixels;  // reused, because allocating so much memory is slow
  canvas.width = std::max(static_cast<int>(bounds.right - bounds.left), 0);
  canvas.height = std::max(static_cast<int>(bounds.top - bounds.bottom), 0);
  canvas.rgba.assign(size_t(canvas.width) * canvas.height * 4, 0);
  for (auto piece = pieces_.rbegin(); piece != pieces_.rend(); ++piece) {
    const CroppedPicture& cropped = piece->texture->crop(piece->textureArea);
    if (cropped.isEmpty()) continue;
    const Transform toCanvas =
        Transform{1, 0, 0, 1, -corner_.x, -corner_.y} * toPixels_ * croppedToCollage(*piece, cropped);
    // If the piece is drawn much smaller than it is, uses the smaller copy. Otherwise some pixels would be skipped.
    constexpr float maxScaleOfSmallCopy = 0.6f;
    if (std::hypot(toCanvas.a, toCanvas.b) < maxScaleOfSmallCopy)
      drawBehind(canvas, cropped.halfSizePixels, *piece, toCanvas * Transform{2, 0, 0, 2, 0, 0});
    else drawBehind(canvas, cropped.pixels, *piece, toCanvas);
  }
  unpremultiply(canvas);
  picture_ = new Texture(Pixels());
  picture_->replacePicture(canvas);
}

void Collage::draw(Canvas& canvas, const Transform& toWindow) {
  if (pieces_.empty()) return;
  const float scale = canvas.currentPixelsPerPoint();
  const Transform toPixels{toWindow.a * scale, toWindow.b * scale, toWindow.c * scale, toWindow.d * scale};
  if (!isUpToDate_ || !picture_->gpuTexture() || toPixels != toPixels_) {
    toPixels_ = toPixels;
    isUpToDate_ = true;
    const uint64_t lookHash = hashOfLook(pieces_, toPixels_);
    if (const FinishedPicture* known = pictureCache().find(lookHash)) {
      picture_ = known->texture;
      corner_ = known->corner;
    } else {
      combinePieces();
      pictureCache().add(lookHash, {picture_, corner_});
    }
  }
  const Size pixels = picture_->size() * pixelsPerPoint;
  canvas.drawBox(*picture_, {0, 0, pixels.width, pixels.height}, pixels / scale,
                 {1, 0, 0, 1, toWindow.tx + corner_.x / scale, toWindow.ty + corner_.y / scale}, {});
}
