#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"

/// A part of a texture. `textureArea` is its area, in pixels from the top left of the texture.
struct Frame {
  Ptr<Texture> texture;
  Rect textureArea;

  explicit operator bool() const { return texture; }
};

namespace frames {

/// Divides a texture into frames of equal size, row by row from the top left. `columns` and `rows` are limited to the
/// range from 1 to 100. If `count` is above 0, returns at most that many frames. If `texture` is null, the frames are
/// empty.
std::vector<Frame> split(Texture* texture, int columns, int rows = 1, int count = 0);

/// Adds a sheet: an image that contains many frames. The property list has two entries: "image" is the sheet's image
/// file in the same folder, and "frames" is a dictionary from each frame's name to its "x", "y", "width" and "height"
/// in pixels. Returns false if the list or the image can't be read.
bool addSheet(const std::string& plistFile);
/// Returns the frame with this name from any sheet added so far, or an empty frame if there is none.
Frame find(const std::string& name);
/// Removes the sheets that no sprite uses.
void removeUnused();

}  // namespace frames
