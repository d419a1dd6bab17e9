#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"

/// A part of a texture, in its pixels, counted from the top left.
struct Frame {
  Ptr<Texture> texture;
  Rect pixels;

  explicit operator bool() const { return texture; }
};

namespace frames {

/// Cuts a texture into columns x rows frames of whole pixels, 1 to 100 each way, row by row from the top left.
/// No more than `count` of them, when given. Without a texture they show nothing.
std::vector<Frame> cut(Texture* texture, int columns, int rows = 1, int count = 0);

/// Reads a sheet's frame list: a property list with "image", the sheet's file beside the list, and "frames", a
/// dictionary of name to "x", "y", "width" and "height" in pixels.
bool addSheet(const std::string& plistFile);
/// A frame of any sheet added so far; an empty one when there is none of that name.
Frame named(const std::string& name);
/// Forgets the sheets of which no sprite shows anything.
void removeUnused();

}  // namespace frames
