#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

/// Turns text into pixels. Sizes are in pixels here. Any thread.
namespace fonts {

/// The numbers are those that callers keep.
enum class Align { left = 0, centre = 1, right = 2 };

/// How wide a line of text is.
float width(const std::string& fontFile, float size, const std::string& line);
float lineHeight(const std::string& fontFile, float size);
/// White letters on transparent ground, line under line, in the middle from top to bottom.
Pixels write(const std::string& fontFile, float size, const std::vector<std::string>& lines, Align align,
             Size picture);

}  // namespace fonts
