#include <cmath>

#include "content/dolls/Looks.h"
#include "content/draw/Pictures.h"
#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

struct Feature {
  double x, width;  // from the neck; turned away it looks narrower
};

constexpr double eyeHeight = -18, browHeight = -25.5, mouthHeight = -9.5;

/// Both eyes of somebody seen from the front or half from the side, one from the side.
std::vector<Feature> eyesOf(View view) {
  if (view == front) return {{-7.8, 1}, {7.8, 1}};
  if (view == frontSide) return {{-3, 1}, {11, 0.85}};
  return {{9.5, 0.8}};
}

/// Where its nose is: 1 is to the right.
double inwards(const Feature& eye, View view) { return view == side || eye.x < 4 ? 1 : -1; }

void openEye(Canvas& canvas, const FaceLook& look, double openness) {
  const Shape ball = outline("M -3.4 0 C -3.4", -6.4 * openness, "3.4", -6.4 * openness, "3.4 0 C 3.4",
                             6.4 * openness, "-3.4", 6.4 * openness, "-3.4 0 Z");
  canvas.draw(ball, {.fill = {umber, shaded(look.iris, 0.62), look.iris}, .edge = {0.5, umber}});
  canvas.inside(ball, [&] {
    canvas.draw(circle({-1.2, -2 * openness}, 1.5), {.fill = {white}});
    canvas.draw(circle({1.4, 2.3 * openness}, 0.8), {.fill = {white.faded(0.9)}});
  });
  canvas.draw(
      outline("M -4.2", -2.6 * openness, "C -3", -6.2 * openness, "3", -6.2 * openness, "4.2", -2.6 * openness),
      {.edge = {0.75, umber}});
}

void eye(Canvas& canvas, const FaceLook& look, Mood mood) {
  if (look.trait == Trait::shadow)
    canvas.draw(path("M -4.8 -1.5 C -4 -7.5 4 -7.5 4.8 -1.5 Z"), {.fill = {violet.faded(0.4)}});
  if (mood == resting) canvas.draw(path("M -4 0.5 C -2.4 3.2 2.4 3.2 4 0.5"), {.edge = {0.8, umber}});
  else if (mood == happy) canvas.draw(path("M -4 1.5 C -2.6 -3.4 2.6 -3.4 4 1.5"), {.edge = {0.9, umber}});
  else openEye(canvas, look, mood == upset ? 0.85 : 1);
}

void lashes(Canvas& canvas, double outwards) {
  canvas.draw(outline("M", 3.8 * outwards, -2, "L", 6 * outwards, -4), {.edge = {0.6, umber}});
}

void brow(Canvas& canvas, const FaceLook& look, Mood mood, double inwards) {
  const double drop = mood == upset ? 2.4 : mood == happy ? -0.8 : 0;
  const bool strong = look.trait == Trait::strongBrows;
  canvas.draw(outline("M", -3.6 * inwards, drop / 3, "C", -1.5 * inwards, -1.6, 1.5 * inwards, -1.4 + drop / 2,
                      3.2 * inwards, drop),
              {.edge = {strong || mood == upset ? 1 : 0.65, chestnut}});
}

/// Small things on a cheek.
void cheek(Canvas& canvas, Trait trait) {
  for (const double radius : {2.0, 3.0}) canvas.draw(circle({0, 0}, radius), {.fill = {coral.faded(0.16)}});
  if (trait == Trait::freckles)
    for (const Point at : {Point{-1.8, -0.6}, Point{0, 0.7}, Point{1.8, -0.6}})
      canvas.draw(circle(at, 0.5), {.fill = {chestnut.faded(0.8)}});
}

void drawFace(Canvas& canvas, const FaceLook& look, View view, Mood mood) {
  for (const Feature& feature : eyesOf(view)) {
    const double inner = inwards(feature, view);
    canvas.placed({feature.x - inner * 3, -11.5}, 1, [&] { cheek(canvas, look.trait); });
    canvas.placed({feature.x, browHeight + (mood == upset ? 1.8 : 0)}, 1, [&] { brow(canvas, look, mood, inner); });
    canvas.placed({feature.x, eyeHeight}, 1, [&] {
      eye(canvas, look, mood);
      if (look.trait == Trait::lashes && mood != happy) lashes(canvas, -inner);
      if (look.trait == Trait::glasses)
        canvas.draw(outline("M", -5.6 * feature.width, 0, "C", -5.6 * feature.width, -7.4, 5.6 * feature.width, -7.4,
                            5.6 * feature.width, 0, "C", 5.6 * feature.width, 7.4, -5.6 * feature.width, 7.4,
                            -5.6 * feature.width, 0, "Z"),
                    {.edge = {0.45, plum}});
    });
  }
  const double middle = view == front ? 0 : view == frontSide ? 4.5 : 9.5;
  if (look.trait == Trait::glasses && view != side)
    canvas.draw(outline("M", middle - 1.8, -18.5, "C", middle - 1, -19.6, middle + 1, -19.6, middle + 1.8, -18.5),
                {.edge = {0.45, plum}});
  if (look.trait == Trait::mole) canvas.draw(circle({middle - 5, -8.5}, 0.7), {.fill = {umber}});
  if (look.trait == Trait::moustache)
    for (const double end : {-5, 5})
      canvas.draw(
          outline("M", middle, -12.8, "C", middle + end / 2, -13.8, middle + end * 0.8, -12.4, middle + end, -10.8),
          {.edge = {0.7, brown}});
  if (look.trait == Trait::stubble && view != side)
    for (const double x : {-4, -2, 0, 2, 4})
      canvas.draw(outline("M", middle + x, -5 + std::abs(x) / -4, "L", middle + x, -3.8 + std::abs(x) / -4),
                  {.edge = {0.25, brown.faded(0.6)}});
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

std::vector<Picture> pictures() {
  std::vector<Picture> all;
  for (const FaceLook& look : faceLooks())
    all.push_back({"face_" + std::to_string(look.type) + ".png", 792, 84, [&look](Canvas& canvas) {
                     drawCells(canvas, face, {0, 0},
                               [&](int frame) { drawFace(canvas, look, View(frame / moods), Mood(frame % moods)); });
                     drawCells(canvas, mouth, {0, 66},
                               [&](int frame) { drawMouth(canvas, look, View(frame / moods), Mood(frame % moods)); });
                   }});
  return all;
}

const Pictures allFaces("Images", pictures(), Home::server);

}  // namespace
