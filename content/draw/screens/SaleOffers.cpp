#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// Offers for real money: the sale of the day, and the presents for the first purchase of a month and for the very
// first one.

namespace {

using namespace palette;
using namespace shapes;

constexpr double band = 76;

/// The area of a window below its awning.
Shape belowAwning(double width, double height) {
  return joined({box({9, band + 10, width - 18, 100}), box({9, band + 10, width - 18, height - band - 19}, 17)});
}

/// A window with rays of light, as a background for presents.
void showcase(Canvas& canvas, double width, double height, Color light, Color dark) {
  panels::window(canvas, {0, 0, width, height}, band);
  canvas.inside(belowAwning(width, height), [&] {
    canvas.draw(box({0, 0, width, height}), {.fill = {light, dark}});
    decor::rays(canvas, {width / 2, height * 0.5});
    canvas.draw(circle({width / 2, height * 0.5}, 30), {.shadow = {120, white.faded(0.8)}});
  });
}

void headline(Canvas& canvas, const std::string& words, double width) {
  const Shape letters = lettering(words, 40, {width / 2, 40});
  canvas.draw(letters, {.edge = {6, cerise}, .shadow = {.blur = 4, .drop = 3}});
  canvas.draw(letters, {.fill = {white, cream}});
}

void dailySale(Canvas& canvas) {
  constexpr double width = 800, height = 590;
  showcase(canvas, width, height, Color{0xffc1da}, Color{0xfff0d0});
  headline(canvas, "오늘의 특별 할인", width);
  canvas.draw(box({40, 100, width - 80, 40}, 20), {.fill = {white.faded(0.85)}});
  decor::sparkles(canvas, {{{30, 180}, 15}, {{770, 170}, 18}, {{26, 390}, 12}, {{774, 396}, 14}});
  decor::stickers(canvas, {{"🎀", {58, 46}, 58, -14}});
}

/// The card of a piece in the sale. The name is in the band at the top.
void saleSlot(Canvas& canvas) {
  pages::card(canvas, {.width = 224, .height = 218, .band = 0, .light = violet, .dark = plum});
}

/// The strip with the normal price and the price of today.
void prices(Canvas& canvas) {
  panels::strip(canvas, {0, 0, 720, 68});
  canvas.placed({24, 14}, 0.62, [&] { icons::gem(canvas); });
  canvas.draw(box({176, 12, 2, 44}), {.fill = {white.faded(0.4)}});
  panels::caption(canvas, "정가", 21, {216, 34}, lilac);
  canvas.draw(path("M 378 20 L 396 34 L 378 48"), {.edge = {4, butter}});
  panels::caption(canvas, "할인가", 23, {450, 34}, butter);
  panels::caption(canvas, "₩", 31, {513, 34}, white);
}

/// Crosses out a price of five digits.
void crossing(Canvas& canvas) { canvas.draw(path("M 5 17 L 105 7"), {.edge = {1.6, coral}}); }

void burst(Canvas& canvas) {
  std::vector<Shape> spikes;
  for (int i = 0; i < 6; ++i) spikes.push_back(turned(box({22, 22, 76, 76}, 5), {60, 60}, i * 15));
  canvas.draw(joined(spikes), {.edge = {5, white}, .shadow = {.blur = 5, .drop = 3}});
  canvas.draw(joined(spikes), {.fill = {coral, rose}});
}

void monthSale(Canvas& canvas) {
  constexpr double width = 700, height = 590;
  showcase(canvas, width, height, Color{0xcdb8ff}, Color{0xffe0ee});
  canvas.draw(box({40, 100, width - 80, 40}, 20), {.fill = {white.faded(0.85)}});
  canvas.draw(box({40, 410, width - 80, 40}, 20), {.fill = {white.faded(0.7)}});
  decor::stickers(canvas, {{"🗓️", {62, 46}, 54, -10}});
  decor::sparkles(canvas, {{{32, 180}, 15}, {{668, 170}, 18}, {{350, 190}, 13}, {{350, 360}, 17}});
}

/// The card of a present. The largest possible amount is at the top, and the amount for this player at the bottom.
void monthSlot(Canvas& canvas) {
  pages::card(canvas, {.width = 270, .height = 244, .band = 48, .light = violet, .dark = plum});
}

void firstPurchase(Canvas& canvas) {
  constexpr double width = 840, height = 600;
  showcase(canvas, width, height, Color{0xffb3d2}, Color{0xffeeb8});
  headline(canvas, "첫 구매 특별 선물", width);
  canvas.inside(belowAwning(width, height), [&] {
    canvas.draw(circle({150, 330}, 158), {.fill = {white.faded(0.6), white.faded(0.2)}});
    canvas.placed({14, 124}, 1.16, [&] { people::smiling(canvas, {}); });
  });
  canvas.draw(box({9, 488, width - 18, 103}, 17), {.fill = {Color{0x6a2a7c}, Color{0x4a1c5e}}});
  canvas.draw(box({9, 486, width - 18, 4}), {.fill = {butter, gold}});
  decor::stickers(canvas, {{"🎁", {246, 420}, 96, 10}, {"💝", {60, 152}, 52, -12}});
  decor::sparkles(canvas, {{{250, 130}, 16}, {{30, 250}, 13}, {{806, 120}, 15}});
}

void firstSlot(Canvas& canvas) {
  canvas.draw(
      box({4, 4, 488, 98}, 26),
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 6, .color = plum.faded(0.5), .drop = 3}});
  canvas.draw(circle({62, 53}, 41), {.fill = {butter, gold.mixed(white, 0.4)}});
}

void checkBox(Canvas& canvas) {
  canvas.draw(box({4, 4, 36, 36}, 9), {.fill = {white, lilac}, .edge = {2.5, lavender}});
}

void tick(Canvas& canvas) {
  canvas.draw(path("M 11 22 L 19 31 L 35 10"), {.edge = {7, white}});
  canvas.draw(path("M 11 22 L 19 31 L 35 10"), {.edge = {4.5, rose}});
}

Picture heap(int size) {
  return {"monthsale_icon_0" + std::to_string(size) + "-hd.png", 150, 150, [size](Canvas& canvas) {
            constexpr Point places[] = {{43, 44}, {8, 72}, {78, 72}, {43, 84}, {14, 20}, {74, 18}};
            for (int i = size - 1; i >= 0; --i) canvas.placed(places[i], 1, [&] { icons::gem(canvas); });
          }};
}

Picture emblem(int number, const std::string& emoji, const std::string& beside) {
  return {(number < 10 ? "monthsale_icon_0" : "monthsale_icon_") + std::to_string(number) + "-hd.png", 150, 150,
          [=](Canvas& canvas) {
            decor::stickers(canvas, {{emoji.c_str(), {70, 78}, 102, -8}, {beside.c_str(), {114, 38}, 46, 12}});
          }};
}

const Pictures pictures("UI_Resources/Image_UI_DailySale", {{"daily.png", 800, 590, dailySale},
                                                            {"daily_slot.png", 224, 218, saleSlot},
                                                            {"prices.png", 720, 68, prices},
                                                            {"crossing.png", 110, 24, crossing},
                                                            {"burst.png", 120, 120, burst},
                                                            {"month.png", 700, 590, monthSale},
                                                            {"month_slot.png", 270, 244, monthSlot},
                                                            {"first.png", 840, 600, firstPurchase},
                                                            {"first_slot.png", 496, 108, firstSlot},
                                                            {"check_box.png", 44, 44, checkBox},
                                                            {"check.png", 44, 44, tick},
                                                            panels::keyPicture("buy.png", 344, 78, panels::rosy)});
const Pictures presents("UI_Resources/Image_UI_DailySale",
                        {heap(1), heap(2), heap(3), heap(4), heap(5), heap(6), emblem(7, "💖", "💗"),
                         emblem(9, "🔑", "✨"), emblem(10, "🧹", "✨")});

}  // namespace
