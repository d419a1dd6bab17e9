#pragma once

#include <cstdint>
#include <optional>
#include <string>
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

  /// Reads a PNG or JPEG by its content, whatever its name. Nothing, and one log line, when it cannot be read.
  static std::optional<Pixels> fromFile(const std::string& name);
  /// Writes to a path on this machine; false, and one log line, when it cannot.
  bool savePng(const std::string& diskPath) const;
  bool saveJpeg(const std::string& diskPath) const;
};
