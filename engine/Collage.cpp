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

/// Coordinates are limited to this number of pixels, because damaged files can contain any number.
constexpr float coordinateLimit = 2048;
/// With min and max in this order, NaN becomes a valid number, too.
float limitCoordinate(float pixels) { return std::min(std::max(-coordinateLimit, pixels), coordinateLimit); }

/// The smallest box of whole pixels that contains all included points. y points up.
struct Bounds {
  // At first, left and right are exchanged, and so are bottom and top. Any first point then replaces all four.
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

/// How much a coordinate within a piece's picture changes from one column of the combined picture to the next.
struct ColumnStep {
  explicit ColumnStep(float change) : pixelsPerColumn(change), columnsPerPixel(1 / change) {}

  /// Narrows the range of columns to those inside the piece's picture, where the coordinate is at least 0 and below
  /// `limit`. The range begins at `first` and ends before `end`. `start` is the coordinate in column 0.
  void limitColumns(float start, float limit, int& first, int& end) const {
    if (pixelsPerColumn == 0) {
      if (start < 0 || start >= limit) end = first;
      return;
    }
    const float columnAtZero = -start * columnsPerPixel, columnAtLimit = (limit - start) * columnsPerPixel;
    first = std::max(first, static_cast<int>(std::ceil(limitCoordinate(std::min(columnAtZero, columnAtLimit)))));
    end = std::min(end, static_cast<int>(std::ceil(limitCoordinate(std::max(columnAtZero, columnAtLimit)))));
  }

  float pixelsPerColumn, columnsPerPixel;
};

/// To be fast, coordinates within a picture are fixed-point numbers: integers whose lowest 16 bits are the fraction.
constexpr int fractionBits = 16;
int toFixedPoint(float pixels) { return static_cast<int>(limitCoordinate(pixels) * (1 << fractionBits)); }

/// Two colour channels in one number. Each has 16 bits, so that both can be multiplied at the same time.
using ChannelPair = uint32_t;
constexpr ChannelPair lowByteMask = 0x00FF00FF;
struct ChannelSums {
  ChannelPair redBlue = 0, greenOpacity = 0;

  void add(const uint8_t* pixel, uint32_t weight) {
    uint32_t allChannels;
    std::memcpy(&allChannels, pixel, sizeof allChannels);
    redBlue += (allChannels & lowByteMask) * weight;
    greenOpacity += (allChannels >> 8 & lowByteMask) * weight;
  }
};

/// Multiplies both channels of a pair by `factor` / 255.
ChannelPair scaleChannels(ChannelPair channels, uint32_t factor) {
  const ChannelPair products = channels * factor;
  // Divides both products by 255. The result is exact, and a real division would be slower.
  return (products + 0x00010001 + (products >> 8 & lowByteMask)) >> 8 & lowByteMask;
}

/// Converts pixels of a piece's cropped picture, with the rows counted from its top, into coordinates of the collage.
Transform croppedToCollage(const Collage::Piece& piece, const CroppedPicture& cropped) {
  const Rect& filled = cropped.filledArea;
  const float scaleX = piece.size.width / piece.textureArea.width,
              scaleY = piece.size.height / piece.textureArea.height;
  const float left = filled.x * scaleX, top = piece.size.height - filled.y * scaleY;
  return piece.toCollage * (piece.flipX ? Transform{-scaleX, 0, 0, -scaleY, piece.size.width - left, top}
                                        : Transform{scaleX, 0, 0, -scaleY, left, top});
}

/// Draws a piece behind everything that the combined picture already contains, because the pieces are drawn from
/// front to back.
void drawBehind(Pixels& combined, const Pixels& croppedPixels, const Collage::Piece& piece,
                const Transform& toCombined) {
  const Size size{static_cast<float>(croppedPixels.width), static_cast<float>(croppedPixels.height)};
  Bounds bounds;
  bounds.include(size, toCombined);
  // Converts pixels of the combined picture, with the rows counted from its top, into pixels of the cropped picture
  const Transform toCropped = toCombined.inverse() * Transform{1, 0, 0, -1, 0, static_cast<float>(combined.height)};
  // Each row is filled column by column. In the cropped picture, each column is a step to another x and y.
  const ColumnStep xPerColumn(toCropped.a), yPerColumn(toCropped.b);
  const int stepX = toFixedPoint(toCropped.a), stepY = toFixedPoint(toCropped.b),
            bytesPerRow = croppedPixels.width * 4;
  const bool isUntinted = piece.color == Color();
  const uint32_t tint[] = {piece.color.red, piece.color.green, piece.color.blue, 255};
  // Because of rounding errors, the limits and the margin below are needed to stay inside both pictures.
  const int top = std::max(combined.height - static_cast<int>(bounds.top), 0);
  const int bottom = std::min(combined.height - static_cast<int>(bounds.bottom), combined.height);
  constexpr float safetyMargin = 0.05f;
  for (int row = top; row < bottom; ++row) {
    // Each drawn pixel is a mixture of four neighbouring pixels of the cropped picture. At its edges, some of the
    // four don't exist. So half a pixel is left out there. Nobody sees this, because the edges are transparent.
    const Point start = toCropped.apply({0.5f, static_cast<float>(row) + 0.5f}) - Point{0.5f, 0.5f};
    int first = std::max(static_cast<int>(bounds.left), 0);
    int end = std::min(static_cast<int>(bounds.right), combined.width);
    xPerColumn.limitColumns(start.x - safetyMargin, size.width - 1 - 2 * safetyMargin, first, end);
    yPerColumn.limitColumns(start.y - safetyMargin, size.height - 1 - 2 * safetyMargin, first, end);
    int x = toFixedPoint(start.x + static_cast<float>(first) * toCropped.a);
    int y = toFixedPoint(start.y + static_cast<float>(first) * toCropped.b);
    for (int column = first; column < end; ++column, x += stepX, y += stepY) {
      uint8_t* pixel = combined.at(column, row);
      // How much of the piece can be seen behind what is already drawn here, from 0 to 255.
      const uint32_t uncovered = (255u - pixel[3]) * piece.opacity / 255;
      if (uncovered == 0) continue;
      const uint8_t* upperPixels = &croppedPixels.rgba[(y >> fractionBits) * bytesPerRow + (x >> fractionBits) * 4];
      const uint8_t* lowerPixels = upperPixels + bytesPerRow;
      const bool areAllTransparent = (upperPixels[3] | upperPixels[7] | lowerPixels[3] | lowerPixels[7]) == 0;
      if (areAllTransparent) continue;
      // The weights of the four pixels add up to 256.
      const uint32_t rightWeight = x >> (fractionBits - 8) & 255, lowerWeight = y >> (fractionBits - 8) & 255,
                     lowerRightWeight = rightWeight * lowerWeight >> 8;
      ChannelSums blend;
      blend.add(upperPixels, 256 - rightWeight - lowerWeight + lowerRightWeight);
      blend.add(upperPixels + 4, rightWeight - lowerRightWeight);
      blend.add(lowerPixels, lowerWeight - lowerRightWeight);
      blend.add(lowerPixels + 4, lowerRightWeight);
      const ChannelPair redBlue = blend.redBlue >> 8 & lowByteMask,
                        greenOpacity = blend.greenOpacity >> 8 & lowByteMask;
      if (isUntinted) {
        uint32_t allChannels;
        std::memcpy(&allChannels, pixel, sizeof allChannels);
        allChannels += scaleChannels(redBlue, uncovered) | scaleChannels(greenOpacity, uncovered) << 8;
        std::memcpy(pixel, &allChannels, sizeof allChannels);
        continue;
      }
      const uint32_t channels[] = {redBlue & 255, greenOpacity & 255, redBlue >> 16, greenOpacity >> 16};
      for (int i = 0; i < 4; ++i)
        pixel[i] = static_cast<uint8_t>(pixel[i] + channels[i] * tint[i] * uncovered / (255 * 255));
    }
  }
}

struct FinishedPicture {
  Ptr<Texture> texture;
  Point corner;  // the bottom left of the picture, in pixels of the canvas from the collage's origin
};

/// The latest pictures of collages. Many can be used again, because people repeat their movements and many look the
/// same.
class PictureCache {
 public:
  /// Returns null if there is no picture for this look.
  const FinishedPicture* find(uint64_t lookHash) {
    const auto found = entriesByLook_.find(lookHash);
    // When the window's drawing area is lost, the pictures lose their GPU textures and have to be made again.
    if (found == entriesByLook_.end() || !found->second->picture.texture->gpuTexture()) return nullptr;
    entries_.splice(entries_.begin(), entries_, found->second);
    return &found->second->picture;
  }
  void add(uint64_t lookHash, const FinishedPicture& picture) {
    if (entries_.empty()) application::runAtEnd([this] { shrinkTo(0); });
    if (const auto old = entriesByLook_.find(lookHash); old != entriesByLook_.end()) remove(old->second);
    entries_.push_front({lookHash, picture});
    entriesByLook_[lookHash] = entries_.begin();
    totalBytes_ += byteCount(entries_.front());
    constexpr size_t maxBytes = 16 << 20;
    shrinkTo(maxBytes);
  }

 private:
  struct Entry {
    uint64_t lookHash;
    FinishedPicture picture;
  };

  static size_t byteCount(const Entry& entry) {
    const Texture& texture = *entry.picture.texture;
    return size_t(texture.pixelWidth()) * texture.pixelHeight() * 4;
  }
  void remove(std::list<Entry>::iterator entry) {
    totalBytes_ -= byteCount(*entry);
    entriesByLook_.erase(entry->lookHash);
    entries_.erase(entry);
  }
  /// Removes the pictures that were not used for the longest time, until at most `bytes` are left. A collage that
  /// still shows one of them keeps it.
  void shrinkTo(size_t bytes) {
    while (totalBytes_ > bytes) remove(std::prev(entries_.end()));
  }

  std::list<Entry> entries_;  // the most recently used one first
  std::unordered_map<uint64_t, std::list<Entry>::iterator> entriesByLook_;
  size_t totalBytes_ = 0;
};

PictureCache& pictureCache() {
  static auto& cache = *new PictureCache;
  return cache;
}

uint64_t hashOfLook(const std::vector<Collage::Piece>& pieces, const Transform& toPixels) {
  constexpr uint64_t hashMultiplier = 0x9E3779B97F4A7C15;  // a large odd number that spreads the bits
  uint64_t hash = 0;
  const auto add = [&](auto value) {
    hash = (hash ^ std::bit_cast<uint64_t>(value)) * hashMultiplier;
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

void Collage::setPieces(std::vector<Piece> pieces) {
  pieces_ = std::move(pieces);
  isUpToDate_ = false;
}

void Collage::combinePieces() {
  Bounds bounds;
  for (const Piece& piece : pieces_)
    if (const CroppedPicture& cropped = piece.texture->crop(piece.textureArea); !cropped.isEmpty())
      bounds.include(cropped.filledArea.size(), toPixels_ * croppedToCollage(piece, cropped));
  pictureCorner_ = {bounds.left, bounds.bottom};
  static auto& combined = *new Pixels;  // reused, because allocating so much memory is slow
  combined.width = std::max(static_cast<int>(bounds.right - bounds.left), 0);
  combined.height = std::max(static_cast<int>(bounds.top - bounds.bottom), 0);
  combined.rgba.assign(size_t(combined.width) * combined.height * 4, 0);
  for (auto piece = pieces_.rbegin(); piece != pieces_.rend(); ++piece) {
    const CroppedPicture& cropped = piece->texture->crop(piece->textureArea);
    if (cropped.isEmpty()) continue;
    const Transform toCombined =
        Transform{1, 0, 0, 1, -pictureCorner_.x, -pictureCorner_.y} * toPixels_ * croppedToCollage(*piece, cropped);
    // If the piece is drawn much smaller than it is, uses the copy with half its size. Otherwise some pixels would be
    // skipped.
    constexpr float maxScaleOfSmallCopy = 0.6f;
    if (std::hypot(toCombined.a, toCombined.b) < maxScaleOfSmallCopy)
      drawBehind(combined, cropped.halfSizePixels, *piece, toCombined * Transform{2, 0, 0, 2, 0, 0});
    else drawBehind(combined, cropped.pixels, *piece, toCombined);
  }
  combined.divideByOpacity();
  combinedPicture_ = new Texture(Pixels());
  combinedPicture_->replacePicture(combined);  // unlike the constructor, this keeps no copy of the pixels
}

void Collage::draw(Canvas& canvas, const Transform& toWindow) {
  if (pieces_.empty()) return;
  const float scale = canvas.currentPixelsPerPoint();
  const Transform toPixels{toWindow.a * scale, toWindow.b * scale, toWindow.c * scale, toWindow.d * scale};
  if (!isUpToDate_ || !combinedPicture_->gpuTexture() || toPixels != toPixels_) {
    toPixels_ = toPixels;
    isUpToDate_ = true;
    const uint64_t lookHash = hashOfLook(pieces_, toPixels_);
    if (const FinishedPicture* known = pictureCache().find(lookHash)) {
      combinedPicture_ = known->texture;
      pictureCorner_ = known->corner;
    } else {
      combinePieces();
      pictureCache().add(lookHash, {combinedPicture_, pictureCorner_});
    }
  }
  const Size sizeInPixels = combinedPicture_->size() * pixelsPerPoint;
  canvas.drawBox(*combinedPicture_, {0, 0, sizeInPixels.width, sizeInPixels.height}, sizeInPixels / scale,
                 {1, 0, 0, 1, toWindow.tx + pictureCorner_.x / scale, toWindow.ty + pictureCorner_.y / scale}, {});
}
