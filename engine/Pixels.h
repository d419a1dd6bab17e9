#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

/// A decoded picture: 4 bytes a pixel (red, green, blue, opacity), rows from the top. Plain data, any thread.
struct Pixels {
  int width = 0;
  int height = 0;
  std::vector<uint8_t> rgba;

  Pixels() = default;
  /// Transparent.
  Pixels(int width, int height) : width(width), height(height), rgba(size_t(width) * height * 4) {}
  /// All of one colour.
  Pixels(int width, int height, Color color);

  uint8_t* at(int x, int y) { return &rgba[(size_t(y) * width + x) * 4]; }
  const uint8_t* at(int x, int y) const { return &rgba[(size_t(y) * width + x) * 4]; }

  /// Gives clear pixels the colour of a neighbour: a picture that is scaled mixes them in, and black ones would draw
  /// a dark line around it. Pictures from files have it done.
  void colorClearOnes();

  /// The game's own pictures are never larger, in pixels a side.
  static constexpr unsigned largestSide = 4096;

  /// Reads a PNG or JPEG by its content, whatever its name. Nothing, and one log line, when it cannot be read.
  static std::optional<Pixels> fromFile(const std::string& name);
  /// The same for bytes, with a name for the log. A picture that says it is larger is not even begun.
  static std::optional<Pixels> fromBytes(std::string_view bytes, const std::string& name,
                                         unsigned mostPixelsASide = largestSide);
  /// Writes to a path on this machine; false, and one log line, when it cannot.
  bool savePng(const std::string& diskPath) const;
  bool saveJpeg(const std::string& diskPath) const;
};

/// A picture as it lies in its file: whole and of a known size, but not decoded, which takes far longer. Any thread.
struct EncodedPicture {
  std::string file;
  std::string bytes;
  int width;
  int height;

  /// Nothing, and one log line, when it cannot be read.
  static std::optional<EncodedPicture> read(const std::string& file);
  std::optional<Pixels> decode() const;
};
