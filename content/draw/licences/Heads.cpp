#include "content/draw/licences/Motifs.h"

using namespace dolls;
using namespace licences;
using namespace palette;
using namespace shapes;

// Hairstyles, make-up and tanning. The eyes, cheeks and lips are in the same places as on the dolls.

namespace {

constexpr double eyeAcross = 7.8, eyeHeight = -18, cheekHeight = -11.5, mouthHeight = -9.5;

void paintLid(Canvas& canvas, const MakeUp& makeUp, double outwards) {
  canvas.tilted({eyeAcross * outwards, eyeHeight}, {outwards, 0}, {0, 1}, [&] {
    canvas.draw(path("M -5 0 C -6 -7.5 2 -10.5 8.6 -5.6 C 7.6 -3 6 1 4.6 1.6 C 2 4.4 -3 4.4 -5 0 Z"),
                {.fill = {makeUp.lids.faded(0.55), makeUp.lids, makeUp.lids.faded(0.7)}});
    canvas.draw(path("M 3.4 -2.6 L 7.4 -5.2"), {.edge = {0.9, umber}});
    canvas.draw(path("M 2.6 -4.2 L 5.4 -7"), {.edge = {0.6, umber}});
  });
}

void paintCheek(Canvas& canvas, const MakeUp& makeUp, double outwards) {
  const Point cheek{10.8 * outwards, cheekHeight};
  if (makeUp.accent == Accent::redDots) {
    canvas.draw(circle(cheek, 2.5), {.fill = {coral, Color{0xd8203c}}});
    return;
  }
  for (const double radius : {2.4, 3.4, 4.4})
    canvas.draw(circle(cheek, radius), {.fill = {makeUp.cheeks.faded(0.3)}});
}

void paintLips(Canvas& canvas, Color color) {
  canvas.placed({0, mouthHeight + 0.4}, 1, [&] {
    canvas.draw(path("M -4.2 0 C -2.8 -2 -1.4 -2.9 0 -1.8 C 1.4 -2.9 2.8 -2 4.2 0 C 2.6 3.6 -2.6 3.6 -4.2 0 Z"),
                {.fill = {color}, .edge = {0.45, shaded(color, 0.6)}});
    canvas.draw(path("M -3.6 -0.1 C -1.6 0.7 1.6 0.7 3.6 -0.1"), {.edge = {0.5, shaded(color, 0.55)}});
    canvas.draw(path("M -1 1.6 C -0.4 1.8 0.4 1.8 1 1.6"), {.edge = {0.5, white.faded(0.8)}});
  });
}

void moon(Canvas& canvas, Point centre, double radius) {
  const double r = radius;
  canvas.draw(
      outline("M", centre.x + r * 0.4, centre.y - r, "C", centre.x - r * 1.3, centre.y - r, centre.x - r * 1.3,
              centre.y + r, centre.x + r * 0.4, centre.y + r, "C", centre.x - r * 0.3, centre.y + r * 0.5,
              centre.x - r * 0.3, centre.y - r * 0.5, centre.x + r * 0.4, centre.y - r, "Z"),
      {.fill = {white, butter}, .edge = {0.4, violet}});
}

void sun(Canvas& canvas, Point centre, double radius) {
  for (int ray = 0; ray < 8; ++ray)
    canvas.draw(turned(box({centre.x - 0.3, centre.y - radius * 1.9, 0.6, radius * 0.7}, 0.3), centre, ray * 45),
                {.fill = {amber}});
  canvas.draw(circle(centre, radius), {.fill = {butter, gold}, .edge = {0.4, amber}});
}

/// Draws the special feature of a make-up. Most of them are below the outer ends of the eyes.
void adorn(Canvas& canvas, Accent accent) {
  for (const double side : {-1, 1}) {
    const Point at{13.2 * side, -14.4};
    switch (accent) {
      case Accent::none: break;
      case Accent::contour:
        canvas.inside(headShape(front), [&] {
          canvas.draw(path(side < 0 ? "M -20 -16 L -14 -14 L -6 -3 L -8 4 L -20 0 Z"
                                    : "M 20 -16 L 14 -14 L 6 -3 L 8 4 L 20 0 Z"),
                      {.fill = {chestnut.faded(0.32)}});
        });
        break;
      case Accent::redDots:
        if (side > 0) canvas.draw(circle({0, -27.5}, 1.9), {.fill = {coral, Color{0xd8203c}}});
        break;
      case Accent::sun: sun(canvas, at, 1.9); break;
      case Accent::moon: moon(canvas, at, 2.6); break;
      case Accent::stars:
        canvas.draw(star(at, 2.9), {.fill = {butter, gold}, .edge = {0.4, amber}});
        canvas.draw(star({10 * side, -10.4}, 1.6), {.fill = {white}, .edge = {0.35, amber}});
        break;
      case Accent::glitter:
        for (const Point spark : {at, Point{10.4 * side, -11}, Point{14.4 * side, -18.6}})
          canvas.draw(sparkle(spark, 2.4), {.fill = {white}});
        break;
    }
  }
}

void sunglasses(Canvas& canvas) {
  canvas.draw(path("M -3 -19 C -1 -20.5 1 -20.5 3 -19"), {.edge = {1.2, umber}});
  for (const double side : {-1, 1}) {
    const Shape lens =
        tilted(path("M -5.4 -3.4 C -3 -4.8 4 -4.8 6.4 -3.6 C 6.6 2 4.4 4.8 0.6 4.8 C -3.4 4.8 -5.4 2 -5.4 -3.4 Z"),
               {eyeAcross * side, eyeHeight}, {side, 0}, {0, 1});
    canvas.draw(lens, {.fill = {plum, rose, salmon}, .edge = {0.9, umber}});
    canvas.draw(outline("M", eyeAcross * side - 3, -19.4, "L", eyeAcross * side - 0.6, -21),
                {.edge = {0.8, white.faded(0.8)}});
  }
}

}  // namespace

Motif licences::hairstyle(const Bust& customer) {
  return {customer.body == woman ? blush : ice, [=](Canvas& canvas) {
            canvas.placed({72, 112}, 2.4, [&] { drawBust(canvas, customer); });
          }};
}

Motif licences::makeUp(const Bust& customer, const MakeUp& makeUp) {
  return {peach,
          [=](Canvas& canvas) {
            canvas.placed({70, 128}, 2.65, [&] {
              drawBust(canvas, customer, [&] {
                for (const double side : {-1, 1}) {
                  if (makeUp.accent != Accent::contour) paintLid(canvas, makeUp, side);
                  paintCheek(canvas, makeUp, side);
                }
                adorn(canvas, makeUp.accent);
              });
              paintLips(canvas, makeUp.lips);
            });
          },
          true, makeUp.accent == Accent::contour ? "🖌️" : "💄"};
}

Motif licences::tanning(const Bust& customer, const Tan& tan) {
  return {butter, [=](Canvas& canvas) {
            canvas.icon(tan.sign, {112, 30}, 50, {.edge = {2}});
            canvas.placed({66, 116}, 2.3, [&] {
              drawBust(canvas, customer, [&] {
                const Style skin{.fill = {shaded(tan.skin, 1.08), tan.skin}, .edge = line};
                canvas.draw(path("M -17 18 C -18 5 -12 2 -4 1 L 4 1 C 12 2 18 5 17 18 Z"), skin);
                canvas.draw(headShape(front), skin);
              });
              sunglasses(canvas);
            });
          }};
}
