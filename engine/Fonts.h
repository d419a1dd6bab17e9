#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

/// Draws text into pictures. All sizes are in pixels. Thread-safe.
namespace fonts {

/// drawText() calculates with these numbers.
enum class Align { left = 0, centre = 1, right = 2 };

float width(const std::string& fontFile, float size, const std::string& line);
float lineHeight(const std::string& fontFile, float size);
/// Returns a transparent picture of the size `picture` with white text. The lines are centred vertically.
Pixels drawText(const std::string& fontFile, float size, const std::vector<std::string>& lines, Align align,
                Size picture);

}  // namespace fonts
