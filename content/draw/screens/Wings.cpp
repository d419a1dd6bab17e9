#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// Wings for the clerks, sold by the hour or the day. The longer they last, the more splendid they are.

namespace {

using namespace palette;
using namespace shapes;

constexpr double horizon = 196;

void cloud(Canvas& canvas, Point at, double size) {
  canvas.placed(at, size, [&] {
    canvas.draw(joined({box({0, 22, 130, 34}, 17), circle({40, 26}, 24), circle({78, 18}, 28)}),
                {.fill = {white, ice}, .shadow = {.blur = 5, .color = iris.faded(0.25), .drop = 3}});
  });
}

void page(Canvas& canvas) {
  pages::page(canvas, lilac, blush);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
  canvas.draw(box({0, 130, 960, horizon - 130}), {.fill = {Color{0xffd3e5}, Color{0xffaccd}}});
  canvas.draw(box({0, horizon, 960, 640 - horizon}), {.fill = {Color{0x9fb4ff}, Color{0xd9c8ff}, Color{0xffdcec}}});
  canvas.inside(box({0, horizon, 960, 640 - horizon}), [&] {
    decor::rays(canvas, {480, 660});
    for (const auto& [centre, radius] : {std::pair(Point{-40, 380}, 1.0),
                                         {{850, 350}, 1.1},
                                         {{300, 600}, 1.3},
                                         {{640, 590}, 1.0},
                                         {{-60, 590}, 1.2}})
      cloud(canvas, centre, radius);
  });
  canvas.draw(box({0, horizon, 960, 5}), {.fill = {butter, gold}});
}

void tab(Canvas& canvas, bool isChosen) { pages::tab(canvas, {0, 0, 150, 53}, isChosen); }

/// The background of the text that says what the wings double.
void chip(Canvas& canvas) {
  canvas.draw(box({3, 3, 218, 42}, 21),
              {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 3, .drop = 1}});
}

struct Pair {
  std::vector<Color> fill;
  Color line;
  const char* heart;
};

const Pair pairs[] = {{{white, ice, sky}, blue, "💙"},
                      {{white, blush, pink}, cerise, "💗"},
                      {{white, Color{0xd4f8e4}, mint}, Color{0x1f8f7c}, "💚"},
                      {{white, lilac, lavender}, plum, "💜"},
                      {{cream, butter, gold}, Color{0xb4601c}, "🌟"},
                      {{pink, lavender, sky, mint}, plum, "👑"}};

/// The right wing. Its shoulder is at the origin.
void wing(Canvas& canvas, const Pair& pair) {
  const Shape outline = path(
      "M 0 10 C 2 -26 40 -58 96 -54 C 110 -52 110 -36 97 -32 C 107 -27 103 -12 90 -11 C 97 -4 91 9 77 9 "
      "C 81 18 71 28 58 26 C 57 36 42 40 33 33 C 16 36 2 26 0 10 Z");
  const Shape down = path(
      "M 0 10 C 2 -14 22 -34 52 -36 C 62 -35 62 -24 54 -21 C 61 -16 57 -5 47 -5 C 49 4 40 11 31 8 "
      "C 28 18 4 22 0 10 Z");
  canvas.draw(outline, {.edge = {6, white}, .shadow = {.blur = 5, .drop = 3}});
  canvas.draw(outline, {.fill = pair.fill, .edge = {2.5, pair.line}, .gloss = 4});
  canvas.draw(path("M 96 -32 C 84 -29 74 -28 64 -28 M 89 -11 C 78 -9 68 -10 60 -12 M 76 9 C 66 8 58 5 51 1 "
                   "M 57 26 C 50 23 44 18 40 12"),
              {.edge = {1, pair.line}});
  canvas.draw(down, {.fill = {white, pair.fill[1]}, .edge = {1.5, pair.line.faded(0.7)}});
}

void wings(Canvas& canvas, const Pair& pair, Point centre) {
  for (const double side : {-1.0, 1.0})
    canvas.tilted({centre.x + side * 10, centre.y + 6}, {side, 0}, {0, 1}, [&] { wing(canvas, pair); });
  canvas.icon(pair.heart, centre, 46, {.edge = {4}, .shadow = {.blur = 5, .drop = 2}});
}

Picture offer(int number) {
  return {"offer" + std::to_string(number) + ".png", 296, 208, [number](Canvas& canvas) {
            pages::card(canvas, {.width = 296, .height = 208, .band = 46, .light = violet, .dark = plum});
            wings(canvas, pairs[number], {148, 108});
            canvas.placed({104, 165}, 0.5, [&] { icons::gem(canvas); });
          }};
}

/// The button on the clerks' screen that leads here.
void door(Canvas& canvas) {
  panels::key(canvas, {3, 3, 194, 42}, panels::rosy);
  canvas.placed({41, 24}, 0.27, [&] { wings(canvas, pairs[0], {}); });
}

void speed(Canvas& canvas) { canvas.icon("👟", {20, 20}, 34); }
void sales(Canvas& canvas) { canvas.icon("👗", {20, 20}, 34); }
void points(Canvas& canvas) { canvas.icon("⚡", {20, 20}, 34); }
void hangers(Canvas& canvas) {
  canvas.draw(path("M 20 17 L 20 14 C 20 11 25 10 24 7 C 23 3 17 4 17 8"), {.edge = {1.5, violet}});
  canvas.draw(path("M 20 17 L 36 31 L 4 31 Z"), {.edge = {1.8, violet}});
}

const Pictures pictures("UI_Resources/Image_UI_angel",
                        {{"page.png", 960, 640, page},
                         {"chip.png", 224, 50, chip},
                         {"door.png", 200, 50, door},
                         {"tab_on.png", 150, 53, [](Canvas& canvas) { tab(canvas, true); }},
                         {"tab_off.png", 150, 53, [](Canvas& canvas) { tab(canvas, false); }},
                         {"icon_speed.png", 40, 40, speed},
                         {"icon_sales.png", 40, 40, sales},
                         {"icon_ap.png", 40, 40, points},
                         {"icon_hanger.png", 40, 40, hangers},
                         offer(0),
                         offer(1),
                         offer(2),
                         offer(3),
                         offer(4),
                         offer(5)});

}  // namespace
