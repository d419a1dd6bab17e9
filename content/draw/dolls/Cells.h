#pragma once

#include <functional>
#include <sstream>

#include "content/dolls/Looks.h"
#include "content/draw/Pictures.h"

/// What all drawings of people share. Their coordinates are those of content/dolls/Body.h, but relative to the joint
/// of the part that is drawn.
namespace dolls {

inline constexpr Edge line{1, palette::umber};
inline constexpr Edge thinLine{0.6, palette::umber};

/// Draws one frame of a part, with the joint at the origin. Everything outside the part's cell is cut off.
using PartDrawing = std::function<void(Canvas&, Part, int frame)>;

Picture drawn(const LookSheet& sheet, const PartDrawing& drawing);
/// Draws a part of a doll in another picture, again with the joint at the origin. `type` is the item's number.
void showPart(Canvas& canvas, Part part, int type, int frame);

// Each of these draws one part of a look, with the joint at the origin.
void draw(Canvas& canvas, const FaceLook& look, Part part, int frame);
void draw(Canvas& canvas, const HairLook& look, Part part, int frame);
void draw(Canvas& canvas, const TopLook& look, Part part, int frame);
void draw(Canvas& canvas, const BottomLook& look, Part part, int frame);
void draw(Canvas& canvas, const ShoeLook& look, Part part, int frame);
void draw(Canvas& canvas, const HatLook& look, Part part, int frame);
void draw(Canvas& canvas, const CareLook& look, Part part, int frame);
/// Draws an eye, with its middle at the origin. `openness` goes from 0 (closed) to 1 (open). `outwards` is -1 if the
/// outer end of the eye is on the left, and 1 if it is on the right.
void drawEye(Canvas& canvas, const FaceLook& look, double openness, double outwards);
/// Draws everything in a face except the eyes and the mouth, as seen from the front.
void drawFeatures(Canvas& canvas, const FaceLook& look, Color brows);
void draw(Canvas& canvas, BareBody body, Part part, int frame);

template <class Look>
Pictures drawnLooks(const std::vector<Look>& looks) {
  std::vector<Picture> all;
  for (const Look& look : looks)
    all.push_back(
        drawn(sheetOf(look), [&look](Canvas& canvas, Part part, int frame) { draw(canvas, look, part, frame); }));
  return {"Images", all, Home::server};
}

/// Builds the text for shapes::path() from words, numbers and points.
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

/// Creates a path from words, numbers and points: outline("M", x, y, "L", x + 4, y)
template <class... Words>
Shape outline(const Words&... words) {
  Way way;
  (way << ... << words);
  return way.shape();
}

/// Makes a colour darker if `by` is below 1, and lighter if it is above 1.
Color shaded(Color color, double by);

}  // namespace dolls
