#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

/// Draws text into pictures. All sizes are in pixels. Thread-safe.
namespace fonts {

/// The place of each line in the picture. The number says how much of the line's free space is on its left: none,
/// one half or both halves.
enum class Align { left = 0, centre = 1, right = 2 };

float textWidth(const std::string& fontFile, float fontSize, const std::string& line);
float lineHeight(const std::string& fontFile, float fontSize);
/// Returns a transparent picture with white text. The lines are centred vertically.
Pixels drawText(const std::string& fontFile, float fontSize, const std::vector<std::string>& lines, Align align,
                Size pictureSize);

}  // namespace fonts
