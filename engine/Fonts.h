#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

/// Turns text into pixels. Sizes are in pixels here.
namespace fonts {

/// How wide a line of text is.
float width(const std::string& fontFile, float size, const std::string& line);
float lineHeight(const std::string& fontFile, float size);
/// White letters on transparent ground, line under line: alignment 0 left, 1 centre, 2 right.
Pixels write(const std::string& fontFile, float size, const std::vector<std::string>& lines, int alignment,
             Size picture);

}  // namespace fonts
