#include "content/draw/licences/Motifs.h"

using namespace dolls;
using namespace licences;
using namespace palette;
using namespace shapes;

namespace {

constexpr Edge rim{2.4, umber};

/// The hand of a clerk, with the cuff of her sleeve. If `degrees` is 0, the fingers point to the right.
void pressingHand(Canvas& canvas, Point at, double degrees) {
  const auto around = [&](Shape shape) { return turned(std::move(shape), at, degrees); };
  canvas.draw(around(box({at.x - 56, at.y - 11, 36, 22}, 5)), {.fill = {white, blush}, .edge = rim});
  std::vector<Shape> all = {around(box({at.x - 24, at.y - 12, 28, 24}, 10))};
  for (const double y : {-10.0, -3.5, 3.0}) all.push_back(around(box({at.x - 8, at.y + y, 26, 8.5}, 4)));
  canvas.draw(joined(all), {.fill = {skin, tan}, .edge = rim});
}

void strew(Canvas& canvas, Strewn what, Point at) {
  switch (what) {
    case Strewn::leaves: canvas.icon("🌿", at, 26, {.degrees = at.x, .edge = {1}}); break;
    case Strewn::stones:
      canvas.draw(box({at.x - 11, at.y - 7, 22, 13}, 6.5),
                  {.fill = {Color{0xa49cb8}, Color{0x544c64}}, .edge = {2, umber}, .gloss = 2});
      break;
    default: break;
  }
}

void steam(Canvas& canvas, Point at) {
  for (const double x : {-12.0, 0.0, 12.0})
    canvas.draw(
        outline("M", at.x + x, at.y, "C", at.x + x - 7, at.y - 8, at.x + x + 7, at.y - 14, at.x + x, at.y - 22),
        {.edge = {3.4, white.faded(0.9)}});
}

/// A foot as its owner sees it. The big toe is on the left if `side` is 1, and on the right if it is -1.
void drawFoot(Canvas& canvas, Point ankle, double side) {
  constexpr std::pair<Point, double> toes[] = {
      {{-10, -42}, 9}, {{3, -44}, 6.6}, {{12, -40}, 6.2}, {{19, -33}, 5.8}, {{23.5, -24}, 5}};
  std::vector<Shape> all = {
      path("M -11 80 L -11 6 C -20 -12 -22 -30 -17 -42 L 18 -38 C 28 -26 20 -4 12 8 L 12 80 Z")};
  for (const auto& [toe, radius] : toes) all.push_back(circle(toe, radius));
  canvas.tilted(ankle, {0.84 * side, 0}, {0, 0.84}, [&] {
    canvas.draw(joined(all), {.fill = {skin, skin, tan}, .edge = rim});
    for (const auto& [toe, radius] : toes)
      canvas.draw(circle({toe.x, toe.y - radius * 0.35}, radius * 0.48),
                  {.fill = {white, pink}, .edge = {0.8, salmon}});
  });
}

}  // namespace

Motif licences::massage(const Bust& customer, Strewn strewn, Color towel, const char* tool) {
  return {mint,
          [=](Canvas& canvas) {
            canvas.draw(path("M 34 120 C 40 70 70 52 98 54 C 130 56 146 84 146 120 Z"),
                        {.fill = {skin, tan}, .edge = rim});
            canvas.draw(path("M 108 55 C 140 62 152 90 152 122 L 112 122 C 120 100 118 72 108 55 Z"),
                        {.fill = {white, towel, shaded(towel, 0.9)}, .edge = rim});
            if (strewn == Strewn::nothing)
              for (const Point at : {Point{70, 50}, Point{96, 44}}) pressingHand(canvas, at, 80);
            else
              for (const Point at : {Point{70, 60}, Point{90, 50}, Point{111, 51}}) strew(canvas, strewn, at);
            canvas.placed({50, 112}, 1.5, [&] { drawBust(canvas, customer); });
            canvas.draw(box({-10, 114, 170, 60}, 12), {.fill = {white, towel, shaded(towel, 0.85)}, .edge = rim});
            canvas.draw(box({14, 104, 74, 17}, 8.5), {.fill = {skin, tan}, .edge = rim});
            canvas.draw(path("M 50 106 C 54 111 54 115 50 120"), {.edge = {1.6, umber}});
          },
          false, tool};
}

Motif licences::pressed(const Bust& customer, bool onCheeks) {
  return {mint, [=](Canvas& canvas) {
            canvas.placed({72, 112}, 2.3, [&] { drawBust(canvas, customer); });
            for (const double side : {-1, 1})
              canvas.tilted({72, 0}, {side, 0}, {0, 1}, [&] {
                if (onCheeks) pressingHand(canvas, {-38, 92}, -22);
                else pressingHand(canvas, {-34, 118}, 10);
              });
          }};
}

Motif licences::footBath(const Bath& bath) {
  return {
      mint,
      [=](Canvas& canvas) {
        canvas.draw(box({10, 12, 124, 122}, 46), {.fill = {white, lilac}, .edge = rim});
        canvas.draw(box({20, 22, 104, 102}, 38), {.fill = {bath.light, bath.dark}, .edge = {1.6, umber}});
        drawFoot(canvas, {48, 92}, -1);
        drawFoot(canvas, {96, 92}, 1);
        canvas.draw(path("M 58 34 C 66 30 78 30 86 34 M 28 62 C 30 54 30 50 34 44 M 116 66 C 116 56 114 50 110 44"),
                    {.edge = {2.4, white.faded(0.8)}});
        for (const auto& [at, size] :
             {std::pair{Point{72, 34}, 22.0}, {Point{72, 104}, 28.0}, {Point{24, 96}, 24.0}, {Point{121, 92}, 24.0}})
          canvas.icon(bath.added, at, size, {.degrees = at.y, .edge = {1}});
      },
      false, bath.beside};
}

Motif licences::spa(const Bust& customer, const Bath& bath) {
  return {
      mint, [=](Canvas& canvas) {
        steam(canvas, {24, 60});
        steam(canvas, {122, 62});
        canvas.draw(box({4, 78, 136, 30}, 15), {.fill = {bath.light, bath.dark}, .edge = rim});
        canvas.placed({72, 84}, 1.9, [&] { drawBust(canvas, customer); });
        canvas.inside(box({7, 81, 130, 60}, 12), [&] {
          canvas.draw(
              path("M 0 99 C 16 94 32 104 48 98 C 64 93 80 103 96 98 C 112 93 128 103 146 98 L 146 130 L 0 130 Z"),
              {.fill = {bath.light, bath.dark}, .edge = {1.6, white}});
        });
        canvas.draw(path("M 2 108 L 142 108 L 134 152 L 10 152 Z"),
                    {.fill = {Color{0xf0b880}, Color{0xb87444}}, .edge = rim});
        for (const double x : {28.0, 50.0, 72.0, 94.0, 116.0})
          canvas.draw(outline("M", x, 110, "L", 72 + (x - 72) * 0.93, 150), {.edge = {1.4, umber.faded(0.5)}});
        canvas.draw(box({-4, 114, 152, 7}), {.fill = {butter, gold}, .edge = {1.4, umber}});
        for (const auto& [at, size] :
             {std::pair{Point{24, 95}, 22.0}, {Point{108, 98}, 20.0}, {Point{126, 90}, 18.0}})
          canvas.icon(bath.added, at, size, {.degrees = at.x, .edge = {1}});
        canvas.icon(bath.beside, {120, 34}, 34, {.edge = {2}});
      }};
}
