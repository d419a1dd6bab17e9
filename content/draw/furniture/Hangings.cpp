#include <cmath>

#include "content/draw/furniture/Series.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.3, plum};

/// Something that hangs on the wall at the edge of a tile. `picture` draws it from the front, around {0, 0}. `z` is
/// the height of its middle above the floor.
Thing hung(int number, void (*picture)(Canvas&), double z, int height = 130) {
  return {number,
          [=](const ShopProperties& room, double) { room.ornament(picture, Side::right, room.at(0, -0.5, z)); },
          height};
}

void frame(Canvas& canvas, const Shape& outer, const Shape& inner, const Finish& finish,
           const std::vector<Color>& fill) {
  canvas.draw(outer, {.fill = {finish.top, finish.left, finish.right},
                      .edge = {1.6, plum},
                      .shadow = {3, plum.faded(0.3), 2},
                      .gloss = 1.5});
  canvas.draw(inner, {.fill = fill, .edge = {1, plum}});
}

void sheen(Canvas& canvas, const Shape& glass) {
  canvas.inside(glass, [&] {
    for (const auto& [x, thick] : {std::pair{-9.0, 6.0}, {1.0, 2.5}})
      canvas.draw(polygon({{x - 10, 26}, {x - 10 + thick, 26}, {x + 12 + thick, -26}, {x + 12, -26}}),
                  {.fill = {white.faded(0.6)}});
  });
}

void roundMirror(Canvas& canvas) {
  const Shape glass = circle({0, 0}, 15);
  frame(canvas, circle({0, 0}, 19), glass, finish::brass, {ice, sky});
  sheen(canvas, glass);
  canvas.placed({0, 18}, 0.5, [&] { ornament::bow(canvas); });
}

void window(Canvas& canvas) {
  const Shape glass = box({-13, -22, 26, 40}, 2);
  frame(canvas, box({-17, -26, 34, 48}, 3), glass, finish::snow, {sky, ice, blush});
  canvas.inside(glass, [&] { canvas.placed({5, -10}, 0.5, [&] { ornament::cloud(canvas); }); });
  canvas.draw(joined({box({-1, -22, 2, 40}), box({-13, -3, 26, 2})}), {.fill = {white}, .edge = {0.4, lavender}});
  for (const double x : {-9.0, 0.0, 9.0}) canvas.placed({x, 14}, 0.56, [&] { ornament::tulip(canvas); });
  canvas.draw(box({-17, 20, 34, 7}, 2), {.fill = {finish::candy.top, finish::candy.left}, .edge = line});
}

void clock(Canvas& canvas) {
  frame(canvas, circle({0, 0}, 16), circle({0, 0}, 12), finish::candy, {white, cream});
  for (int i = 0; i < 12; ++i)
    canvas.draw(turned(box({-0.6, -10.5, 1.2, i % 3 ? 1.5 : 3.0}), {0, 0}, i * 30),
                {.fill = {i % 3 ? lavender : rose}});
  canvas.draw(polygon({{0, 0}, {0, -8}}), {.edge = {0.9, plum}});
  canvas.draw(polygon({{0, 0}, {5, 2}}), {.edge = {1.1, plum}});
  canvas.draw(circle({0, 0}, 1.8), {.fill = {rose}});
}

void dressPicture(Canvas& canvas) {
  frame(canvas, box({-16, -27, 32, 52}, 3), box({-12, -23, 24, 44}, 1.5), finish::brass, {cream, blush, pink});
  canvas.draw(path("M -4 -4 C -6 6 -10 12 -10 16 C -6 19 -4 16 0 18 C 4 16 6 19 10 16 C 10 12 6 6 4 -4 Z"),
              {.fill = {sky, blue}, .edge = line});
  canvas.draw(
      path("M -6 -17 L -4 -17 C -3 -12 3 -12 4 -17 L 6 -17 C 6 -12 5 -8 4 -4 L -4 -4 C -5 -8 -6 -12 -6 -17 Z"),
      {.fill = {ice, sky}, .edge = line});
  canvas.placed({0, -3}, 0.36, [&] { ornament::bow(canvas); });
}

void wreath(Canvas& canvas) {
  for (const bool isOutline : {true, false})
    for (int i = 0; i < 18; ++i)
      canvas.draw(
          turned(path("M -2 -11 C -7 -16 -6 -21 1 -23 C 5 -18 4 -13 -2 -11 Z"), {0, 0}, i * 20),
          isOutline ? Style{.edge = {1.5, plum}} : Style{.fill = {mint, teal}, .edge = {0.3, plum.faded(0.5)}});
  constexpr Ornament flowers[] = {ornament::rosebud, ornament::blossom, ornament::daisy};
  for (int i = 0; i < 6; ++i) {
    const Point at[] = {{0, -17}, {15, -8.5}, {15, 8.5}, {0, 17}, {-15, 8.5}, {-15, -8.5}};
    canvas.placed(at[i], i == 3 ? 0.01 : 0.5, [&] { flowers[i % 3](canvas); });
  }
  canvas.placed({0, 17}, 0.85, [&] { ornament::bow(canvas); });
}

void neonSign(Canvas& canvas) {
  canvas.draw(box({-19, -18, 38, 36}, 6),
              {.fill = {Color(0x3b2a66), Color(0x5a3a8a)}, .edge = {1.6, plum}, .gloss = 1});
  const auto tube = [&](const Shape& shape, Color color) {
    canvas.draw(shape, {.edge = {1.8, color}, .shadow = {6, color}});
    canvas.draw(shape, {.edge = {0.7, white}});
  };
  tube(heart({0, -3}, 10), rose);
  tube(path("M -13 13 L 13 13"), sky);
  for (const double x : {-14.0, 14.0}) tube(star({x, -12}, 3), gold);
}

void heartWindow(Canvas& canvas) {
  const Shape glass = heart({0, 0}, 19);
  frame(canvas, heart({0, 0}, 25), glass, finish::candy, {sky, ice, blush});
  canvas.inside(glass, [&] { canvas.placed({6, -3}, 0.6, [&] { ornament::cloud(canvas); }); });
  sheen(canvas, glass);
  canvas.placed({0, 21}, 0.55, [&] { ornament::bow(canvas); });
}

void starLights(Canvas& canvas) {
  const Shape cord = path("M -20 -20 C -10 -12 10 -12 20 -20 C 10 -12 -10 -12 -20 -20");
  canvas.draw(cord, {.edge = {1, plum}});
  for (const auto& [x, y, color] : {std::tuple{-17.0, -4.0, gold},
                                    {-8.5, 8.0, pink},
                                    {0.0, -1.0, mint},
                                    {8.5, 9.0, gold},
                                    {17.0, -4.0, lavender}}) {
    canvas.draw(polygon({{x, -17 + (17 - std::abs(x)) / 5}, {x, y}}), {.edge = {0.6, plum}});
    canvas.draw(star({x, y}, 7), {.fill = {white, color}, .edge = line, .shadow = {5, color}});
  }
}

const Pictures hangings("Furniture",
                        thingsOfOneTile({hung(4001, roundMirror, 78), hung(4003, window, 76), hung(4005, clock, 88),
                                         hung(4007, dressPicture, 79), hung(4009, wreath, 80),
                                         hung(4011, neonSign, 83), hung(4013, heartWindow, 80),
                                         hung(4015, starLights, 98, 150)}),
                        Home::server);

}  // namespace
