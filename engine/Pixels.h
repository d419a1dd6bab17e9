#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

/// A decoded picture with 4 bytes per pixel: red, green, blue, opacity. The first row is the top one. Pictures can be
/// used on any thread.
struct Pixels {
  int width = 0;
  int height = 0;
  std::vector<uint8_t> rgba;

  Pixels() = default;
  /// A transparent picture.
  Pixels(int width, int height) : width(width), height(height), rgba(size_t(width) * height * 4) {}
  Pixels(int width, int height, Color color);

  /// Points to the four bytes of a pixel. (0, 0) is the top left.
  uint8_t* at(int x, int y) { return &rgba[(size_t(y) * width + x) * 4]; }
  const uint8_t* at(int x, int y) const { return &rgba[(size_t(y) * width + x) * 4]; }

  /// Gives transparent pixels the colour of a visible neighbour. Most transparent pixels are black, and scaling would
  /// otherwise draw a dark line around the picture. For pictures from files this is done already.
  void colorTransparentPixels();
  /// Divides the colours by their opacity. Drawing on a transparent background has multiplied them by it, but a
  /// texture needs the original colours.
  void divideByOpacity();

  /// The largest allowed width and height of a picture, unless a caller of fromBytes() sets another limit.
  static constexpr unsigned maxSide = 4096;

  /// Reads a PNG or JPEG; the file extension doesn't matter. If this fails, returns nullopt and writes a line to the
  /// log.
  static std::optional<Pixels> fromFile(const std::string& name);
  /// Like fromFile(), for the content of a file. `name` is only written to the log. If the header states a larger
  /// width or height than `longestAllowedSide`, the picture isn't decoded.
  static std::optional<Pixels> fromBytes(std::string_view bytes, const std::string& name,
                                         unsigned longestAllowedSide = maxSide);
  /// Writes to a path on this machine. If this fails, returns false and writes a line to the log.
  bool savePng(const std::string& diskPath) const;
  bool saveJpeg(const std::string& diskPath) const;
};

/// The content of a picture file. Its header was checked, but it isn't decoded yet, because that takes much longer.
/// It can be used on any thread.
struct EncodedPicture {
  std::string file;
  std::string bytes;
  int width;
  int height;

  /// If the file can't be read, returns nullopt and writes a line to the log.
  static std::optional<EncodedPicture> read(const std::string& file);
  std::optional<Pixels> decode() const;
};
