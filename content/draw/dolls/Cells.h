#pragma once

#include <functional>
#include <sstream>

#include "content/dolls/Looks.h"
#include "content/draw/Pictures.h"

/// What all pictures of people share. They are drawn in the space of content/dolls/Body.h, from each part's joint on.
namespace dolls {

inline constexpr Edge line{1, palette::umber};
inline constexpr Edge thinLine{0.6, palette::umber};

/// Draws a part from its joint on; what leaves its cell is cut off.
using PartDrawing = std::function<void(Canvas&, Part, int frame)>;

Picture drawn(const LookSheet& sheet, const PartDrawing& drawing);
/// The same part elsewhere, again from its joint on; `type` is its number as an item.
void showPart(Canvas& canvas, Part part, int type, int frame);

// Each draws one part of a look from its joint on: for the sheets that dolls wear, and for the shop's pictures.
void draw(Canvas& canvas, const FaceLook& look, Part part, int frame);
void draw(Canvas& canvas, const HairLook& look, Part part, int frame);
void draw(Canvas& canvas, const TopLook& look, Part part, int frame);
void draw(Canvas& canvas, const BottomLook& look, Part part, int frame);
void draw(Canvas& canvas, const ShoeLook& look, Part part, int frame);
void draw(Canvas& canvas, const HatLook& look, Part part, int frame);
void draw(Canvas& canvas, const CareLook& look, Part part, int frame);
/// From its middle on, between 1, open, and 0.
void drawEye(Canvas& canvas, const FaceLook& look, double openness, double outwards);
/// All of a face that doesn't move, from the front.
void drawFeatures(Canvas& canvas, const FaceLook& look, Color brows);
/// The bare body's.
void draw(Canvas& canvas, BareBody body, Part part, int frame);

template <class Look>
Pictures drawnLooks(const std::vector<Look>& looks) {
  std::vector<Picture> all;
  for (const Look& look : looks)
    all.push_back(
        drawn(sheetOf(look), [&look](Canvas& canvas, Part part, int frame) { draw(canvas, look, part, frame); }));
  return {"Images", all, Home::server};
}

/// What shapes::path reads, put together from words, numbers and points.
class Way {
 public:
  Way& operator<<(Point point) { return *this << point.x << point.y; }
  template <class Word>
  Way& operator<<(const Word& word) {
    words_ << word << ' ';
    return *this;
  }
  Shape shape() const { return shapes::path(words_.str()); }

 private:
  std::ostringstream words_;
};

/// outline("M", x, y, "L", x + 4, y)
template <class... Words>
Shape outline(const Words&... words) {
  Way way;
  (way << ... << words);
  return way.shape();
}

/// A darker or, above 1, a lighter one.
Color shaded(Color color, double by);

}  // namespace dolls
