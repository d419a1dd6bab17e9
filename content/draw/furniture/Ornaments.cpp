#include "content/draw/furniture/Ornaments.h"

#include <cmath>
#include <numbers>

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.3, plum};

void glint(Canvas& canvas, Point at) { canvas.draw(sparkle(at, 5), {.fill = {white}}); }

/// Draws `count` petals around the middle. `petal` is the one that points up.
void petals(Canvas& canvas, int count, const Shape& petal, const std::vector<Color>& fill) {
  for (const bool isOutline : {true, false})
    for (int i = 0; i < count; ++i)
      canvas.draw(turned(petal, {0, 0}, 360.0 / count * i),
                  isOutline ? Style{.edge = line} : Style{.fill = fill, .edge = {0.4, plum.faded(0.5)}});
}

}  // namespace

void ornament::none(Canvas&) {}

void ornament::bow(Canvas& canvas) {
  canvas.draw(path("M 0 1 L -9 12 L -4 11 L -2 14 L 1 3 Z M 0 1 L 9 12 L 4 11 L 2 14 L -1 3 Z"),
              {.fill = {rose, Color(0xd92f74)}, .edge = line});
  canvas.draw(path("M 0 0 C -4 -10 -14 -10 -13 -1 C -14 8 -4 8 0 0 Z M 0 0 C 4 -10 14 -10 13 -1 C 14 8 4 8 0 0 Z"),
              {.fill = {pink, rose}, .edge = line, .gloss = 1.5});
  canvas.draw(box({-3.5, -4, 7, 8}, 3), {.fill = {blush, pink}, .edge = line});
}

void ornament::crown(Canvas& canvas) {
  canvas.draw(path("M -11 8 L -14 -5 L -6 0 L 0 -10 L 6 0 L 14 -5 L 11 8 Z"),
              {.fill = {butter, gold, amber}, .edge = line, .gloss = 1.2});
  for (const Point tip : {Point{-14, -6}, {0, -11}, {14, -6}})
    canvas.draw(circle(tip, 2.2), {.fill = {white, pink}, .edge = line});
  canvas.draw(box({-11, 5, 22, 4}, 1.5), {.fill = {butter, gold}, .edge = {0.8, plum}});
  canvas.draw(circle({0, 1.5}, 2.4), {.fill = {pink, rose}, .edge = {0.8, plum}});
  glint(canvas, {-8, 1});
}

void ornament::shell(Canvas& canvas) {
  canvas.draw(path("M -4 10 C -10 7 -15 1 -13 -4 C -13 -8 -9 -10 -7 -9 C -5 -13 -1 -13 0 -11 C 1 -13 5 -13 7 -9 "
                   "C 9 -10 13 -8 13 -4 C 15 1 10 7 4 10 Z"),
              {.fill = {white, blush, pink}, .edge = line, .gloss = 1.5});
  for (const double x : {-9.0, -3.5, 3.5, 9.0})
    canvas.draw(polygon({{x * 0.2, 8}, {x, std::abs(x) > 5 ? -5.0 : -8.0}}), {.edge = {0.6, rose.faded(0.6)}});
  canvas.draw(circle({0, 10}, 3.4), {.fill = {white, lilac}, .edge = line});
}

void ornament::tulip(Canvas& canvas) {
  canvas.draw(path("M 0 8 C -12 8 -10 -3 -8 -9 L -4 -5 L 0 -11 L 4 -5 L 8 -9 C 10 -3 12 8 0 8 Z"),
              {.fill = {blush, pink, rose}, .edge = line, .gloss = 1.5});
  canvas.draw(path("M 0 8 C -5 4 -5 -3 0 -8 C 5 -3 5 4 0 8 Z"),
              {.fill = {pink, rose}, .edge = {0.6, plum.faded(0.6)}});
}

void ornament::planet(Canvas& canvas) {
  const Shape ring = turned(tilted(circle({0, 0}, 15), {0, 0}, {1, 0}, {0, 0.3}), {0, 0}, -18);
  const auto drawRing = [&] {
    canvas.draw(ring, {.edge = {2.4, plum}});
    canvas.draw(ring, {.edge = {1.2, butter}});
  };
  drawRing();
  canvas.draw(circle({0, 0}, 9), {.fill = {butter, gold, salmon}, .edge = line, .gloss = 2});
  canvas.draw(path("M -8 2 C -3 5 4 3 8 -1"), {.edge = {0.8, salmon}});
  canvas.inside(polygon({{-20, 7}, {20, -6}, {20, 20}, {-20, 20}}), drawRing);
  glint(canvas, {-4, -5});
}

void ornament::star(Canvas& canvas) {
  canvas.draw(shapes::star({0, 0}, 12), {.fill = {cream, butter, gold}, .edge = line, .gloss = 1.5});
}

void ornament::gem(Canvas& canvas) {
  canvas.draw(path("M -7 -8 L 7 -8 L 12 -2 L 0 10 L -12 -2 Z"), {.fill = {sky, iris}, .edge = line});
  canvas.draw(path("M -7 -8 L 7 -8 L 4 -2 L -4 -2 Z"), {.fill = {white, ice}});
  canvas.draw(path("M -7 -8 L -4 -2 L -12 -2 Z"), {.fill = {ice, sky}});
  canvas.draw(path("M -4 -2 L 4 -2 L 0 10 Z"), {.fill = {ice, sky}});
  glint(canvas, {-5, -4});
}

void ornament::cloud(Canvas& canvas) {
  canvas.draw(path("M -9 7 C -18 7 -17 -4 -9 -3 C -8 -12 4 -12 5 -5 C 12 -8 16 0 12 2 C 15 7 10 8 8 7 Z"),
              {.fill = {white, white, ice, sky}, .edge = line});
}

void ornament::heart(Canvas& canvas) {
  canvas.draw(shapes::heart({0, 0}, 11), {.fill = {pink, rose}, .edge = line, .gloss = 1.8});
}

void ornament::blossom(Canvas& canvas) {
  petals(canvas, 5, path("M 0 0 C -7 -3 -6 -11 -2 -11 L 0 -9 L 2 -11 C 6 -11 7 -3 0 0 Z"), {white, blush, pink});
  canvas.draw(circle({0, 0}, 2.6), {.fill = {butter, gold}, .edge = {0.6, rose}});
}

void ornament::daisy(Canvas& canvas) {
  petals(canvas, 8, path("M 0 0 C -4 -4 -4 -11 0 -11 C 4 -11 4 -4 0 0 Z"), {white, cream});
  canvas.draw(circle({0, 0}, 3.8), {.fill = {butter, gold}, .edge = {0.8, amber}});
}

void ornament::rosebud(Canvas& canvas) {
  canvas.draw(path("M 8 5 C 14 2 16 7 13 10 C 9 11 7 9 8 5 Z M -8 5 C -14 2 -16 7 -13 10 C -9 11 -7 9 -8 5 Z"),
              {.fill = {mint, teal}, .edge = line});
  canvas.draw(circle({0, 0}, 9.5), {.fill = {pink, rose}, .edge = line, .gloss = 1.5});
  canvas.draw(path("M -7 0 C -6 7 6 7 7 0 M -4 -2 C -4 4 5 4 4 -2 C 3 -6 -3 -5 -2 -1"),
              {.edge = {0.7, Color(0xb81f5c)}});
}

void ornament::drop(Canvas& canvas) {
  canvas.draw(path("M 0 -11 C 3 -4 8 0 8 4 C 8 12 -8 12 -8 4 C -8 0 -3 -4 0 -11 Z"),
              {.fill = {ice, sky, blue}, .edge = line, .gloss = 1.5});
}

void ornament::button(Canvas& canvas) { canvas.draw(circle({0, 0}, 6), {.fill = {butter, gold}, .edge = line}); }

void ornament::henna(Canvas& canvas) {
  petals(canvas, 8, path("M 0 -3 C -3 -6 -3 -9 0 -12 C 3 -9 3 -6 0 -3 Z"), {butter, gold});
  canvas.draw(circle({0, 0}, 4), {.fill = {butter, amber}, .edge = {0.8, plum}});
}

void ornament::leaf(Canvas& canvas) {
  canvas.draw(path("M 0 10 C -10 4 -8 -6 0 -12 C 8 -6 10 4 0 10 Z"), {.fill = {mint, teal}, .edge = line});
  canvas.draw(path("M 0 9 L 0 -7"), {.edge = {0.5, white.faded(0.8)}});
}

void ornament::bubbles(Canvas& canvas) {
  for (const auto& [x, y, radius] : {std::tuple{-5.0, 2.0, 6.5}, {6.0, 4.0, 4.5}, {3.0, -7.0, 4.0}}) {
    canvas.draw(circle({x, y}, radius), {.fill = {white, ice, sky}, .edge = line});
    canvas.draw(circle({x - radius * 0.35, y - radius * 0.35}, radius * 0.22), {.fill = {white}});
  }
}

void ornament::bag(Canvas& canvas) {
  canvas.draw(path("M -5 -4 C -5 -13 5 -13 5 -4"), {.edge = line});
  canvas.draw(path("M -10 -5 L 10 -5 L 11 10 L -11 10 Z"), {.fill = {blush, pink, rose}, .edge = line, .gloss = 1.5});
  canvas.draw(shapes::heart({0, 3}, 4.5), {.fill = {white}});
}

void ornament::fish(Canvas& canvas) {
  canvas.draw(path("M 6 0 L 14 -7 L 13 0 L 14 7 Z"), {.fill = {gold, amber}, .edge = line});
  canvas.draw(path("M -12 0 C -8 -10 4 -10 9 0 C 4 10 -8 10 -12 0 Z"),
              {.fill = {butter, gold, coral}, .edge = line, .gloss = 1.5});
  canvas.draw(path("M -2 -7 C 1 -3 1 3 -2 7 L 2 6 C 4 2 4 -2 2 -6 Z"), {.fill = {white}});
  canvas.draw(circle({-7, -1}, 1.5), {.fill = {plum}});
}

void product::lotion(Canvas& canvas) {
  canvas.draw(path("M -1 -9 L -1 -13 L -5 -13 L -5 -15 L 2 -15 L 2 -9 Z"), {.fill = {white, lilac}, .edge = line});
  canvas.draw(box({-4, -10, 8, 10}, 2.5), {.fill = {mint, teal}, .edge = line});
  canvas.draw(box({-2.5, -6.5, 5, 3.5}, 1), {.fill = {white}});
}

void product::jar(Canvas& canvas) {
  canvas.draw(box({-5, -6, 10, 6}, 2), {.fill = {white, pink}, .edge = line});
  canvas.draw(box({-5.5, -9, 11, 3.5}, 1.2), {.fill = {butter, gold}, .edge = line});
}

void product::perfume(Canvas& canvas) {
  canvas.draw(box({-1.5, -13, 3, 5}, 1), {.fill = {butter, gold}, .edge = line});
  canvas.draw(path("M -2 -9 L 2 -9 L 6 -4 L 4 0 L -4 0 L -6 -4 Z"),
              {.fill = {lilac, lavender}, .edge = line, .gloss = 1});
}

void product::lipstick(Canvas& canvas) {
  canvas.draw(path("M -2 -6 L -2 -11 L 2 -14 L 2 -6 Z"), {.fill = {coral, rose}, .edge = line});
  canvas.draw(box({-3, -7, 6, 7}, 1), {.fill = {butter, gold}, .edge = line});
}

void product::polish(Canvas& canvas) {
  canvas.draw(box({-1.5, -13, 3, 7}, 1), {.fill = {violet, plum}, .edge = {0.8, plum}});
  canvas.draw(box({-4, -7, 8, 7}, 2.5), {.fill = {pink, rose}, .edge = line, .gloss = 1});
}

void product::brushes(Canvas& canvas) {
  for (const auto& [x, color] : {std::pair{-3.5, rose}, {0.0, violet}, {3.5, teal}}) {
    canvas.draw(polygon({{x * 0.5, -6}, {x, -14}}), {.edge = {1.4, plum}});
    canvas.draw(circle({x, -14}, 1.6), {.fill = {color}, .edge = {0.8, plum}});
  }
  canvas.draw(path("M -4.5 -8 L 4.5 -8 L 3.5 0 L -3.5 0 Z"), {.fill = {ice, sky}, .edge = line});
}

void product::vase(Canvas& canvas) {
  for (const auto& [x, y] : {std::pair{-4.5, -13.0}, {4.5, -13.0}, {0.0, -17.0}})
    canvas.placed({x, y}, 0.42, [&] { ornament::rosebud(canvas); });
  canvas.draw(path("M -3 -9 L 3 -9 C 2 -6 5 -5 4 0 L -4 0 C -5 -5 -2 -6 -3 -9 Z"),
              {.fill = {white, lilac}, .edge = line});
}
