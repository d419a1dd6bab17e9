#pragma once

#include <functional>
#include <sstream>

#include "content/dolls/Body.h"
#include "content/draw/Canvas.h"

/// What all pictures of people share. They are drawn in the pixels of dolls::detail, from each part's joint on.
namespace dolls {

inline constexpr Edge line{1, palette::umber};
inline constexpr Edge thinLine{0.6, palette::umber};

/// Draws the part's cells side by side, the first at `corner` of the sheet. What leaves a cell is cut off.
void drawCells(Canvas& canvas, Part part, Point corner, const std::function<void(int frame)>& drawing);

/// shapes::path from numbers: outline("M", x, y, "L", x + 4, y).
template <class... Words>
Shape outline(const Words&... words) {
  std::ostringstream commands;
  ((commands << words << ' '), ...);
  return shapes::path(commands.str());
}

/// A darker or, above 1, a lighter one.
Color shaded(Color color, double by);

}  // namespace dolls
