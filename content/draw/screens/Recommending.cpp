#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// Windows about friends who recommended the game and about presents between friends, and the request to rate the
// game.

namespace {

using namespace palette;
using namespace shapes;

void gem(Canvas& canvas, Point corner, double size) {
  canvas.placed(corner, size / 64, [&] { icons::gem(canvas); });
}

/// The window about recommendations. Two friends are at the left, and a card for text is at the right.
void recommending(Canvas& canvas) {
  constexpr double width = 700, height = 430, band = 64;
  panels::window(canvas, {0, 0, width, height}, band);
  panels::card(canvas, {238, band + 14, width - 262, 254});
  canvas.inside(box({9, band + 10, 226, height - band - 19}, 17), [&] {
    canvas.draw(circle({120, 250}, 120), {.fill = {white.faded(0.8), pink.faded(0.35)}});
    canvas.placed({-30, 134}, 0.84, [&] { people::smiling(canvas, people::blonde); });
    canvas.placed({66, 150}, 0.8, [&] { people::smiling(canvas, {}); });
  });
  decor::stickers(canvas, {{"💞", {118, 112}, 56, -8}});
  decor::sparkles(canvas, {{{38, 120}, 13}, {{208, 142}, 15}});
}

void nameField(Canvas& canvas) {
  canvas.draw(box({3, 3, 374, 50}, 16), {.fill = {white, blush}, .edge = {3, pink}});
  canvas.icon("✏️", {350, 28}, 28);
}

void amount(Canvas& canvas) {
  canvas.draw(box({3, 3, 214, 60}, 30), {.fill = {white, ice}, .edge = {3, sky}, .shadow = {.blur = 3, .drop = 1}});
}

void present(Canvas& canvas) {
  canvas.draw(circle({110, 62}, 58), {.fill = {butter.faded(0.8), white.faded(0.2)}});
  decor::stickers(canvas, {{"🎁", {104, 62}, 100, -6}});
  gem(canvas, {158, 66}, 52);
  decor::sparkles(canvas, {{{36, 28}, 14}, {{180, 30}, 16}});
}

/// The balloon for the thanks of a friend.
void balloon(Canvas& canvas) {
  const Shape shape = path(
      "M 58 6 L 270 6 C 300 6 312 24 312 48 C 312 74 300 92 270 92 "
      "L 58 92 C 36 92 28 78 28 62 L 4 52 L 28 40 C 28 18 38 6 58 6 Z");
  canvas.draw(shape, {.fill = {white, blush}, .edge = {3, pink}});
  canvas.icon("💗", {286, 50}, 34);
}

void stars(Canvas& canvas) {
  for (int i = 0; i < 5; ++i) {
    const double rise = i == 2 ? 0 : i % 2 ? 5 : 12;
    canvas.draw(star({50.0 + 75 * i, 44 + rise}, 34),
                {.fill = {butter, gold, amber}, .edge = {4, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
  }
}

constexpr int wide = 320;
const Pictures recommendations("UI_Resources/Image_UI_Recommend",
                               {{"window.png", 700, 430, recommending},
                                {"name.png", 380, 56, nameField},
                                {"cash_bg.png", 220, 68, amount},
                                icons::picture("cash.png", 72, icons::gem),
                                panels::titlePicture("title-hd.png", wide, 36, "나를 데려온 친구"),
                                panels::titlePicture("title_bonus-hd.png", wide, 36, "추천 보너스")});
const Pictures presents("UI_Resources/Image_UI_GiftEvent",
                        {{"present.png", 220, 124, present}, {"thanks.png", 316, 98, balloon}});
const Pictures reviews("UI_Resources/Image_UI_Review",
                       {{"stars-hd.png", 400, 92, stars},
                        panels::titlePicture("title-hd.png", wide, 36, "별점을 부탁해요")});

}  // namespace
