#include <cmath>
#include <numbers>

#include "content/draw/licences/Motifs.h"

using namespace dolls;
using namespace licences;
using namespace palette;
using namespace shapes;

namespace {

/// A finger that points up from `root` and is then turned around it by `degrees`.
struct Finger {
  Point root;
  double length, width, degrees;

  Shape shape() const {
    return turned(box({root.x - width / 2, root.y - length, width, length + 12}, width / 2), root, degrees);
  }
  /// Calls `drawing` with the coordinate system of the nail: its middle is at (0, 0), and the fingertip is above it.
  void onNail(Canvas& canvas, const std::function<void()>& drawing) const {
    const double angle = degrees * std::numbers::pi / 180, reach = length - 9;
    const Point right{std::cos(angle), std::sin(angle)};
    canvas.tilted({root.x + right.y * reach, root.y - right.x * reach}, right, {-right.y, right.x}, drawing);
  }
};

constexpr Finger fingers[] = {{{45, 122}, 56, 21, -31},
                              {{45, 84}, 56, 20, -10},
                              {{65, 80}, 66, 20.5, -2},
                              {{85, 82}, 60, 20, 6},
                              {{104, 88}, 46, 18.5, 15}};

void drawHand(Canvas& canvas) {
  std::vector<Shape> all = {path(
      "M 35 84 C 34 70 112 72 113 88 C 114 108 108 122 102 132 L 102 170 L 50 170 L 48 136 C 40 124 35 104 35 84 Z")};
  for (const Finger& finger : fingers) all.push_back(finger.shape());
  canvas.draw(joined(all), {.fill = {skin, skin, palette::tan}, .edge = {2.4, umber}});
  for (const auto& [x, y] : {Point{55, 82}, Point{75, 80}, Point{95, 84}})
    canvas.draw(outline("M", x, y - 14, "L", x + 0.5, y), {.edge = {1.6, umber.faded(0.75)}});
}

const Shape nail = path("M -7.6 8 C -8.4 -4 -6 -17 0 -18 C 6 -17 8.4 -4 7.6 8 C 5 12.5 -5 12.5 -7.6 8 Z");

void paint(Canvas& canvas, const Tint& tint, Nail kind) {
  canvas.draw(nail, {.fill = tint, .edge = {1.5, shaded(tint.back(), 0.6)}});
  canvas.inside(nail, [&] {
    if (kind == Nail::french)
      canvas.draw(path("M -10 -20 L 10 -20 L 10 -6 C 4 -11 -4 -11 -10 -6 Z"), {.fill = {white}});
    if (kind == Nail::glitter)
      for (const Point at : {Point{-3.5, -9}, Point{3, -12}, Point{3.8, -2}, Point{-3, 2}, Point{2, 7}, Point{0, -5}})
        canvas.draw(sparkle(at, 4), {.fill = {white}});
  });
  const Edge rim{1, white};
  if (kind == Nail::heart) canvas.draw(heart({0, -2}, 5.4), {.fill = {rose}, .edge = rim});
  if (kind == Nail::star) canvas.draw(star({0, -2}, 6.6), {.fill = {butter, gold}, .edge = rim});
  if (kind == Nail::gem)
    canvas.draw(polygon({{0, -10}, {5.6, -3}, {0, 6}, {-5.6, -3}}),
                {.fill = {white, sky, blue}, .edge = {1.2, butter}});
  canvas.draw(path("M -4.4 -9 C -4.8 -5 -4.8 -1 -4.4 3"), {.edge = {1.7, white.faded(0.75)}});
}

constexpr Color leafPaste{0x9c3c1c};

void blossom(Canvas& canvas) {
  for (int petal = 0; petal < 8; ++petal)
    canvas.draw(turned(path("M 0 -5 C -9 -11 -6 -20 0 -24 C 6 -20 9 -11 0 -5 Z"), {0, 0}, petal * 45),
                {.fill = {leafPaste.faded(0.25)}, .edge = {1.8, leafPaste}});
  canvas.draw(circle({0, 0}, 5), {.fill = {leafPaste}});
}

void butterfly(Canvas& canvas) {
  for (const double side : {-1, 1})
    canvas.tilted({0, 0}, {side, 0}, {0, 1}, [&] {
      canvas.draw(path("M 2 -2 C 6 -24 28 -26 27 -12 C 26 -2 14 2 2 0 Z"),
                  {.fill = {leafPaste.faded(0.35)}, .edge = {2, leafPaste}});
      canvas.draw(path("M 2 2 C 12 2 22 8 18 17 C 13 24 4 14 2 4 Z"),
                  {.fill = {leafPaste.faded(0.35)}, .edge = {2, leafPaste}});
      canvas.draw(circle({18, -13}, 3), {.fill = {leafPaste}});
      canvas.draw(path("M 1 -8 C 2 -16 5 -20 9 -22"), {.edge = {1.3, leafPaste}});
    });
  canvas.draw(box({-2, -10, 4, 24}, 2), {.fill = {leafPaste}});
}

void dragon(Canvas& canvas) {
  const Shape body = path("M 12 -20 C -12 -32 -32 -4 -18 14 C -6 30 24 28 22 9 C 20 -5 2 -4 3 9");
  canvas.draw(path("M -8 -24 L -14 -32 M -18 -16 L -28 -20 M -22 -4 L -32 -3 M -20 10 L -29 15 M -12 20 L -18 28 M 1 "
                   "25 L 0 34 "
                   "M 13 23 L 18 31"),
              {.edge = {3, leafPaste}});
  canvas.draw(body, {.edge = {8, leafPaste}});
  canvas.draw(body, {.edge = {2, palette::tan}});
  canvas.draw(path("M 4 -30 L 16 -32 L 32 -22 L 32 -16 L 20 -16 L 28 -10 L 12 -10 L 2 -16 Z"), {.fill = {leafPaste}});
  canvas.draw(path("M 10 -30 L 2 -41 M 16 -31 L 12 -42"), {.edge = {2.4, leafPaste}});
  canvas.draw(circle({17, -24}, 2.2), {.fill = {white}});
}

void vine(Canvas& canvas) {
  canvas.draw(path("M -10 38 C 18 26 -22 10 4 -4 C 20 -14 4 -26 -8 -20 C -16 -14 -6 -8 -2 -14"),
              {.edge = {2.6, leafPaste}});
  for (const auto& [at, degrees] : {std::pair{Point{8, 24}, 60.0},
                                    {Point{-15, 16}, -70.0},
                                    {Point{14, -4}, 70.0},
                                    {Point{-12, 2}, -50.0},
                                    {Point{10, 10}, 100.0},
                                    {Point{14, -20}, 40.0}})
    canvas.draw(turned(outline("M", at.x, at.y - 8, "C", at.x + 6, at.y - 3, at.x + 5, at.y + 4, at.x, at.y + 7, "C",
                               at.x - 5, at.y + 4, at.x - 6, at.y - 3, at.x, at.y - 8, "Z"),
                       at, degrees),
                {.fill = {leafPaste.faded(0.7)}, .edge = {1.4, leafPaste}});
}

}  // namespace

Motif licences::nails(const Polish& polish) {
  return {lilac, [=](Canvas& canvas) {
            drawHand(canvas);
            for (int i = 0; i < std::ssize(fingers); ++i) {
              const bool isOther = i % 2;
              fingers[i].onNail(canvas, [&] {
                paint(canvas, isOther ? polish.other : polish.tint, isOther ? polish.otherNail : polish.nail);
              });
            }
          }};
}

Motif licences::henna(Henna pattern) {
  return {mint,
          [=](Canvas& canvas) {
            canvas.placed({8, -28}, 1, [&] {
              drawHand(canvas);
              for (const Finger& finger : fingers)
                finger.onNail(canvas, [&] {
                  canvas.placed({0, 1}, 0.82, [&] { paint(canvas, {salmon, leafPaste}, Nail::plain); });
                });
              constexpr void (*patterns[])(Canvas&) = {blossom, butterfly, dragon, vine};
              canvas.placed({75, 118}, 1, [&] { patterns[static_cast<int>(pattern)](canvas); });
            });
          },
          false};
}
