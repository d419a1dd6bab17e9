#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

constexpr double eyeHeight = -18, browHeight = -25.5, mouthHeight = -9.5;

struct Eye {
  double x;
  double nose;  // 1 if the nose is to the right of the eye, -1 if it is to the left
};

std::vector<Eye> eyesOf(View view) {
  if (view == front) return {{-7.8, 1}, {7.8, -1}};
  if (view == frontSide) return {{-3, 1}, {11, -1}};
  return {{9.5, 1}};
}

void openEye(Canvas& canvas, Color iris, double openness) {
  const Shape ball = outline("M -3.4 0 C -3.4", -6.4 * openness, "3.4", -6.4 * openness, "3.4 0 C 3.4",
                             6.4 * openness, "-3.4", 6.4 * openness, "-3.4 0 Z");
  canvas.draw(ball, {.fill = {umber, shaded(iris, 0.62), iris}, .edge = {0.5, umber}});
  canvas.inside(ball, [&] {
    canvas.draw(circle({-1.2, -2 * openness}, 1.5), {.fill = {white}});
    canvas.draw(circle({1.4, 2.3 * openness}, 0.8), {.fill = {white.faded(0.9)}});
  });
  canvas.draw(
      outline("M -4.2", -2.6 * openness, "C -3", -6.2 * openness, "3", -6.2 * openness, "4.2", -2.6 * openness),
      {.edge = {0.58, umber}});
}

void brow(Canvas& canvas, const FaceLook& look, Color color, Mood mood, double nose) {
  // The inner end of the brow is lowered only if the person is upset. Where hair hides the outer end, a lowered inner
  // end would look angry.
  const double drop = mood == upset ? 2.4 : -1.2;
  const bool strong = look.trait == Trait::strongBrows;
  canvas.draw(
      outline("M", -3.6 * nose, drop / 3, "C", -1.5 * nose, -1.6, 1.5 * nose, -1.4 + drop / 2, 3.2 * nose, drop),
      {.edge = {strong || mood == upset ? 1 : 0.65, color}});
}

void cheek(Canvas& canvas, Trait trait) {
  for (const double radius : {2.0, 3.0}) canvas.draw(circle({0, 0}, radius), {.fill = {coral.faded(0.16)}});
  if (trait == Trait::freckles)
    for (const Point at : {Point{-1.8, -0.6}, Point{0, 0.7}, Point{1.8, -0.6}})
      canvas.draw(circle(at, 0.5), {.fill = {chestnut.faded(0.8)}});
}

/// The nose, the bridge of glasses, and what is around the mouth.
void adornMiddle(Canvas& canvas, Trait trait, View view) {
  if (view != side) canvas.draw(path("M -0.8 -13 C -0.5 -12.2 0.5 -12.2 0.8 -13"), {.edge = {0.45, tan}});
  if (trait == Trait::glasses && view != side)
    canvas.draw(path("M -1.8 -18.5 C -1 -19.6 1 -19.6 1.8 -18.5"), {.edge = {0.45, plum}});
  if (trait == Trait::mole) canvas.draw(circle({-5, -8.5}, 0.7), {.fill = {umber}});
  if (trait == Trait::moustache)
    canvas.draw(path("M -5 -10.8 C -4 -12.4 -2.5 -13.8 0 -12.8 C 2.5 -13.8 4 -12.4 5 -10.8"), {.edge = {0.7, brown}});
  if (trait == Trait::stubble && view != side)
    for (const double x : {-4, -2, 0, 2, 4})
      canvas.draw(outline("M", x, -5, "L", x, -4), {.edge = {0.25, brown.faded(0.6)}});
}

/// Everything except the eyes and the mouth. The eyes are drawn over it later.
void features(Canvas& canvas, const FaceLook& look, Color brows, View view, Mood mood) {
  for (const auto& [x, nose] : eyesOf(view)) {
    canvas.placed({x - nose * 3, -11.5}, 1, [&] { cheek(canvas, look.trait); });
    canvas.placed({x, browHeight + (mood == upset ? 1.8 : 0)}, 1, [&] { brow(canvas, look, brows, mood, nose); });
    canvas.placed({x, eyeHeight}, 1, [&] {
      if (look.trait == Trait::shadow)
        canvas.draw(path("M -4.8 -1.5 C -4 -7.5 4 -7.5 4.8 -1.5 Z"), {.fill = {violet.faded(0.4)}});
      if (look.trait == Trait::glasses) canvas.draw(circle({0, 0}, 5.6), {.edge = {0.45, plum}});
    });
  }
  constexpr double middles[] = {0, 4.5, 9.5};
  canvas.placed({middles[view], 0}, 1, [&] { adornMiddle(canvas, look.trait, view); });
}

void drawFace(Canvas& canvas, const FaceLook& look, View view, Mood mood) {
  features(canvas, look, chestnut, view, mood);
  for (const auto& [x, nose] : eyesOf(view))
    canvas.placed({x, eyeHeight}, 1, [&] {
      if (mood == happy) canvas.draw(path("M -4 1.5 C -2.6 -3.4 2.6 -3.4 4 1.5"), {.edge = {0.9, umber}});
      else drawEye(canvas, look, mood == resting ? 0 : mood == upset ? 0.85 : 1, -nose);
    });
}

void drawMouth(Canvas& canvas, const FaceLook& look, View view, Mood mood) {
  const double x = view == front ? 0 : view == frontSide ? 4.5 : 8.5;
  canvas.placed({x, mouthHeight}, 1, [&] {
    if (mood == happy)
      canvas.draw(path("M -3.4 -1 C -3 4.6 3 4.6 3.4 -1 Z"), {.fill = {look.lips, coral}, .edge = {0.6, umber}});
    else if (mood == upset) canvas.draw(path("M -2.8 1.2 C -1.6 -1.6 1.6 -1.6 2.8 1.2"), {.edge = {0.7, umber}});
    else canvas.draw(path("M -3 -0.6 C -1.8 1.8 1.8 1.8 3 -0.6"), {.edge = {0.7, shaded(look.lips, 0.7)}});
  });
}

}  // namespace

void dolls::drawEye(Canvas& canvas, const FaceLook& look, double openness, double outwards) {
  if (openness == 0) canvas.draw(path("M -4 0.5 C -2.4 3.2 2.4 3.2 4 0.5"), {.edge = {0.8, umber}});
  else openEye(canvas, look.iris, openness);
  if (look.trait == Trait::lashes)
    canvas.draw(outline("M", 3.8 * outwards, -2, "L", 6 * outwards, -4), {.edge = {0.6, umber}});
}

void dolls::drawFeatures(Canvas& canvas, const FaceLook& look, Color brows) {
  features(canvas, look, brows, front, calm);
}

void dolls::draw(Canvas& canvas, const FaceLook& look, Part part, int frame) {
  (part == face ? drawFace : drawMouth)(canvas, look, View(frame / moods), Mood(frame % moods));
}

namespace {

const Pictures faces = drawnLooks(faceLooks());

}  // namespace
