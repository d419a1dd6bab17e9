#include "content/draw/furniture/Portraits.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 240, height = 366;

void card(Canvas& canvas, Color light, Color dark) { pages::card(canvas, {width, height, 84, light, dark}); }
void piece(Canvas& canvas) { card(canvas, Color{0x8a3578}, Color{0x57205c}); }

void price(Canvas& canvas) {
  canvas.draw(box({3, 3, 216, 36}, 18), {.fill = {rose, cerise}, .edge = {2, pink}, .gloss = 3});
}
void gains(Canvas& canvas) { canvas.draw(box({2, 2, 212, 32}, 16), {.fill = {Color{0x42184a}}}); }
void experience(Canvas& canvas) { canvas.draw(box({1, 1, 108, 28}, 14), {.fill = {Color{0x693072}}}); }

void sell(Canvas& canvas) {
  panels::key(canvas, {0, 0, 84, 46}, panels::golden);
  panels::caption(canvas, "판매", 21, {42, 20});
}

void fresh(Canvas& canvas) {
  canvas.draw(box({3, 3, 66, 28}, 14),
              {.fill = {mint, teal}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
  panels::caption(canvas, "NEW", 19, {36, 17}, white);
}

Picture reduced(int percent) {
  return {"sale" + std::to_string(percent) + ".png", 76, 76, [=](Canvas& canvas) {
            canvas.draw(joined({star({38, 38}, 35), turned(star({38, 38}, 35), {38, 38}, 36)}),
                        {.fill = {coral, rose}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
            canvas.draw(circle({38, 38}, 25), {.fill = {coral, rose}});
            panels::caption(canvas, std::to_string(percent) + "%", 21, {38, 33}, white);
            panels::caption(canvas, "SALE", 12, {38, 50}, butter);
          }};
}

/// Returns a point in the small shop on the card. `right` and `left` are counted in tiles from the far corner of the
/// shop, along the right and the left wall. `up` is the height above the floor in pixels.
Point corner(double right, double left, double up = 0) {
  constexpr double tileWidth = 34, tileHeight = 17;
  return {width / 2 + (right - left) * tileWidth / 2, 100 + (right + left) * tileHeight / 2 - up};
}

void walls(Canvas& canvas, int tiles) {
  constexpr double high = 44;
  const double end = tiles;
  canvas.draw(polygon({corner(0, end), corner(0, end, high), corner(0, 0, high), corner(end, 0, high), corner(end, 0),
                       corner(0, 0)}),
              {.fill = {white}, .edge = {2.5, plum}, .shadow = {.blur = 4, .drop = 2}});
  for (double i = 0; i < end; i += 0.5) {
    const Color paper = int(2 * i) % 2 ? blush : pink;
    canvas.draw(polygon({corner(0, i, 12), corner(0, i, high), corner(0, i + 0.5, high), corner(0, i + 0.5, 12)}),
                {.fill = {paper}});
    canvas.draw(polygon({corner(i, 0, 12), corner(i, 0, high), corner(i + 0.5, 0, high), corner(i + 0.5, 0, 12)}),
                {.fill = {paper}});
  }
}

void tile(Canvas& canvas, int right, int left, double down, const Style& style) {
  canvas.draw(polygon({corner(right, left, -down), corner(right + 1, left, -down), corner(right + 1, left + 1, -down),
                       corner(right, left + 1, -down)}),
              style);
}

/// A shop that gets another row of tiles on both of its near sides.
void largerShop(Canvas& canvas, bool isOpen) {
  card(canvas, isOpen ? Color{0x2f8f86} : Color{0x8d7d9c}, isOpen ? Color{0x1d5f6b} : Color{0x5c4c70});
  constexpr int side = 4;
  walls(canvas, side);
  for (int a = 0; a <= side; ++a)
    for (int b = 0; b <= side; ++b)
      if (a == side || b == side)
        tile(canvas, a, b, 12,
             {.fill = {(a + b) % 2 ? gold : butter}, .edge = {1.2, amber}, .shadow = {.blur = 2, .drop = 2}});
      else tile(canvas, a, b, 0, {.fill = {(a + b) % 2 ? pink : blush}, .edge = {0.6, white}});
  showPiece(canvas, 15006, {62, 96, 44, 42});
  showPiece(canvas, 9014, {130, 78, 50, 60});
  for (const double way : {-1.0, 1.0}) {
    const Shape arrow =
        turned(polygon({{-9, -14}, {9, -14}, {9, 2}, {19, 2}, {0, 22}, {-19, 2}, {-9, 2}}), {0, 0}, way * -58);
    canvas.placed({width / 2 + way * 74, 206}, 1, [&] {
      canvas.draw(arrow, {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 2}, .gloss = 2});
    });
  }
}
void open(Canvas& canvas) { largerShop(canvas, true); }
void closed(Canvas& canvas) { largerShop(canvas, false); }

/// The background of the text about what a stand or a cabinet can do.
void abilities(Canvas& canvas) { canvas.draw(box({3, 3, 206, 26}, 13), {.fill = {white, cream}, .edge = {2, gold}}); }

/// The clock beside the time that a stand needs to sell everything.
void hours(Canvas& canvas) {
  canvas.draw(circle({13, 13}, 9), {.fill = {white, ice}, .edge = {2.4, violet}});
  canvas.draw(path("M 13 7 L 13 13 L 17 15"), {.edge = {1.1, plum}});
}

const Pictures cards("UI_Resources/Image_FurnitureShop",
                     {{"card.png", width, height, piece},
                      {"price.png", 222, 42, price},
                      {"gains.png", 216, 36, gains},
                      {"abilities.png", 212, 32, abilities},
                      {"earns.png", 110, 30, experience},
                      {"closed.png", 34, 36, icons::padlock},
                      {"sell.png", 84, 46, sell},
                      {"new_piece.png", 72, 34, fresh},
                      reduced(30),
                      reduced(40),
                      reduced(50),
                      {"extension.png", width, height, open},
                      {"extension_locked.png", width, height, closed},
                      icons::picture("gold.png", 32, icons::coin),
                      icons::picture("cash.png", 32, icons::gem),
                      icons::picture("hearts.png", 32, icons::love),
                      {"flower.png", 30, 30,
                       [](Canvas& canvas) {
                         canvas.icon("🌸", {15, 15}, 27, {.edge = {1}});
                       }},
                      // Smaller than the picture, so that there is a gap before the number
                      {"experience.png", 30, 30, [](Canvas& canvas) {
                         canvas.placed({0, 3}, 24 / 64.0, [&] { icons::badge(canvas); });
                       }}});
const Pictures signs("UI_Resources", {{"time-hd.png", 26, 26, hours},
                                      icons::picture("gold_s-hd.png", 26, icons::coin),
                                      icons::picture("material_s-hd.png", 26, icons::lotion)});

}  // namespace
