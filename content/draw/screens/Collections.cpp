#include <cmath>
#include <numbers>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

// The pictures that each collection has of its own

struct Theme {
  int number;
  const char* item;
  std::vector<const char*> around;  // emojis that are scattered in the landscape
  Color skyTop, skyBottom, hill, light, dark;
};

const std::vector<Theme> themes{
    {13, "🍬", {"🍭", "🧁", "🍩", "🍪"}, Color{0xff9fcb}, Color{0xffe3c9}, Color{0xffb3d6}, pink, rose},
    {1, "🌸", {"🌷", "🦋", "🧺", "🌼"}, Color{0xa9dcff}, Color{0xffe6f1}, Color{0xa6e3a8}, pink, rose},
    {2, "🐚", {"⛱️", "🐬", "🍉", "🦀"}, Color{0x5ec3f5}, Color{0xd8f6ff}, Color{0xffe3a6}, sky, blue},
    {3, "🌰", {"🍁", "🍄", "🎃", "🐿️"}, Color{0xffbd72}, Color{0xfff0cd}, Color{0xe08a4e}, gold, Color{0xd96a28}},
    {4, "❄️", {"⛄", "🎄", "🎁", "🧤"}, Color{0x6f86e0}, Color{0xdcebff}, white, lavender, violet},
};

constexpr double width = 960, height = 574;

/// The background of the water tower and the rewards. They cover most of it, except for its left edge and a few gaps.
void landscape(Canvas& canvas, const Theme& theme) {
  canvas.draw(box({0, 0, width, height}), {.fill = {theme.skyTop, theme.skyBottom}});
  canvas.inside(box({0, 0, width, height}), [&] {
    decor::rays(canvas, {108, 250});
    for (const auto& [x, y, size] : {std::tuple{60.0, 66.0, 1.0},
                                     {196.0, 130.0, 0.7},
                                     {420.0, 60.0, 1.2},
                                     {760.0, 90.0, 1.0},
                                     {930.0, 40.0, 0.8}})
      canvas.placed({x, y}, size, [&] {
        canvas.draw(joined({circle({-34, 4}, 20), circle({-8, -8}, 28), circle({24, 2}, 22)}),
                    {.fill = {white.faded(0.85)}});
      });
    const Color near = theme.hill, far = theme.hill.mixed(theme.skyBottom, 0.45);
    canvas.draw(circle({760, 1130}, 730), {.fill = {far, near}});
    canvas.draw(circle({90, 960}, 500),
                {.fill = {near.mixed(white, 0.25), near, near}, .edge = {4, white.faded(0.7)}});
    // On both sides of the tower
    for (int i = 0; i < 9; ++i)
      canvas.icon(theme.around[(i + i / 2) % theme.around.size()],
                  {i % 2 ? 203.0 : 22.0, 160.0 + i / 2 * 68 + i % 2 * 34}, i % 3 ? 34 : 28,
                  {.degrees = i % 2 ? 12.0 : -12.0, .edge = {2.5}, .shadow = {.blur = 4, .drop = 2}});
  });
  // A light board behind the reward cards.
  canvas.draw(box({224, 104, 730, 466}, 26),
              {.fill = {white.faded(0.45), white.faded(0.3)}, .edge = {3, white.faded(0.8)}});
}

/// The banner for the text that says what to do. The button to the friends is at its right end.
void banner(Canvas& canvas, const Theme& theme) {
  canvas.draw(box({5, 5, 722, 84}, 24),
              {.fill = {white, cream}, .edge = {4, theme.light}, .shadow = {.blur = 6, .drop = 3}});
  canvas.inside(box({5, 5, 722, 84}, 24), [&] {
    canvas.draw(circle({46, 46}, 62), {.fill = {theme.light.faded(0.55), theme.light.faded(0.25)}});
    for (int i = 0; i < 7; ++i)
      canvas.draw(circle({130.0 + i * 66, i % 2 ? 16.0 : 80.0}, 5), {.fill = {theme.light.faded(0.35)}});
  });
  canvas.icon(theme.item, {50, 47}, 66, {.degrees = -8, .edge = {4}, .shadow = {.blur = 5, .drop = 2}});
}

void itemIcon(Canvas& canvas, const Theme& theme) { canvas.icon(theme.item, {32, 32}, 50, {.edge = {3}}); }
void hudIcon(Canvas& canvas, const Theme& theme) {
  canvas.icon(theme.item, {36, 35}, 50, {.degrees = -8, .edge = {3}, .shadow = {.blur = 3, .drop = 2}});
}

const auto ofThemes = [] {
  std::vector<Picture> pictures;
  for (const Theme& theme : themes) {
    const std::string number = std::to_string(theme.number);
    const auto add = [&](const std::string& file, int width, int height, void (*draw)(Canvas&, const Theme&)) {
      pictures.push_back({file, width, height, [&theme, draw](Canvas& canvas) { draw(canvas, theme); }});
    };
    add("bg_" + number + ".png", int(width), int(height), landscape);
    add("collection_" + number + "_title_bg.png", 732, 98, banner);
    add("icon_" + number + ".png", 64, 64, itemIcon);
    add("collecting_icon_" + number + "-hd.png", 72, 72, hudIcon);
  }
  return Pictures("UI_Resources/Image_UI_Collection", pictures, Home::server);
}();

// On the HUD: light goes around the button, and stars twinkle over it

constexpr int steps = 14, lightSize = 116;
constexpr Point lightMiddle{lightSize / 2.0, lightSize / 2.0};

void glow(Canvas& canvas, int frame) {
  for (int ray = 0; ray < 8; ++ray)
    canvas.draw(turned(polygon({lightMiddle, {lightMiddle.x - 13, 4}, {lightMiddle.x + 13, 4}}), lightMiddle,
                       45 * (ray + double(frame) / steps)),
                {.fill = {butter.faded(0.15), gold.faded(0.75)}});
}

void twinkle(Canvas& canvas, int frame) {
  for (int star = 0; star < 4; ++star) {
    const double beat = std::sin(std::numbers::pi * std::fmod(double(frame) / steps + star * 0.25, 1.0));
    const double angle = star * 1.57 + 0.6;
    canvas.draw(sparkle({lightMiddle.x + 40 * std::cos(angle), lightMiddle.y + 40 * std::sin(angle)}, 3 + 10 * beat),
                {.fill = {white}, .shadow = {3, gold}});
  }
}

const Pictures lights("UI_Resources/Image_UI_Collection",
                      {film("collection_ani_1-hd.png", {steps, steps, lightSize, lightSize}, glow),
                       film("collection_ani_2-hd.png", {steps, steps, lightSize, lightSize}, twinkle)},
                      Home::server);

// The water tower

constexpr int towerWidth = 208, towerHeight = 548;
constexpr double floorY = 448, full = 360, waterWidth = 132;
constexpr double middle = towerWidth / 2.0;
constexpr Box tank{middle - 70, floorY - full - 18, 140, full + 22};

void towerBody(Canvas& canvas) {
  canvas.draw(box(tank, 16), {.fill = {white.faded(0.8), white.faded(0.55)}});
  // The dome with its scalloped rim, and a star on it.
  canvas.draw(star({middle, 17}, 15), {.fill = {cream, butter, gold}, .edge = {2.5, white}, .shadow = {3, amber}});
  const Shape dome = path("M 18 78 C 24 40 66 28 104 28 C 142 28 184 40 190 78 Z");
  canvas.draw(dome, {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 5, .drop = 2}});
  canvas.inside(dome, [&] {
    for (const auto& [left, right, lowLeft, lowRight] :
         {std::tuple{88.0, 98.0, 48.0, 76.0}, {110.0, 120.0, 132.0, 160.0}})
      canvas.draw(polygon({{left, 26}, {right, 26}, {lowRight, 80}, {lowLeft, 80}}), {.fill = {white, blush}});
  });
}

/// The water of a full tower. The game shows only as much of it as there is.
void water(Canvas& canvas) {
  canvas.draw(box({0, 0, waterWidth, full}),
              {.fill = {Color{0x9fe6ff}, Color{0x62c0fa}, Color{0x6f8cf5}, Color{0x9a6cec}}});
  canvas.draw(box({8, 0, 12, full}), {.fill = {white.faded(0.35), white.faded(0.1)}});
  for (int i = 0; i < 26; ++i)
    canvas.draw(circle({12 + std::fmod(i * 47.0, waterWidth - 24), 10 + i * 13.6}, 2 + i % 3),
                {.fill = {white.faded(0.3)}, .edge = {1, white.faded(0.5)}});
}

void waves(Canvas& canvas, int frame) {
  const auto wave = [&](double depth, double speed, Color color) {
    std::vector<Point> line;
    for (int x = 0; x <= int(waterWidth); x += 4)
      line.push_back(
          {double(x),
           9 + depth + 4 * std::sin(x * 2 * std::numbers::pi / 66 + speed * frame * std::numbers::pi / 4)});
    line.push_back({waterWidth, 22});
    line.push_back({0, 22});
    canvas.draw(polygon(line), {.fill = {color}});
  };
  canvas.inside(box({0, 0, waterWidth, 20}), [&] {
    wave(-2, -1, white.faded(0.75));
    wave(2, 1, Color{0x9fe6ff});
  });
}

void stardust(Canvas& canvas, int frame) {
  for (int i = 0; i < 7; ++i) {
    const double age = std::fmod(frame / 10.0 + i * 0.37, 1.0), size = 7 * std::sin(age * std::numbers::pi);
    canvas.draw(sparkle({14 + std::fmod(i * 41.0, waterWidth - 28), 66 - 52 * age}, size + 0.5),
                {.fill = {white, i % 2 ? butter : blush}});
  }
}

/// The front of the tower, over the water: glass with a scale, and a plate for text.
void glass(Canvas& canvas) {
  canvas.draw(box({tank.x + 14, tank.y + 18, 9, tank.height - 60}, 4.5),
              {.fill = {white.faded(0.7), white.faded(0.25)}});
  for (int mark = 1; mark <= 10; ++mark) {
    const double y = floorY - full * mark / 10;
    canvas.draw(box({tank.x + tank.width - 22, y - 1.5, 18, 3}, 1.5), {.fill = {white}, .shadow = {1.5, violet}});
    canvas.draw(lettering(std::to_string(mark * 100), 13, {tank.x + tank.width - 38, y}),
                {.fill = {white}, .edge = {2, violet}});
  }
  // A hollow frame: its inner edge hides the corners of the water.
  const Shape frame = [](cairo_t* cairo) {
    box(tank, 16)(cairo);
    cairo_new_sub_path(cairo);
    cairo_set_fill_rule(cairo, CAIRO_FILL_RULE_EVEN_ODD);
    box({tank.x + 5, tank.y + 5, tank.width - 10, tank.height - 10}, 12)(cairo);
  };
  canvas.draw(frame, {.fill = {white, lilac}});
  canvas.draw(
      box({6, 452, 196, 90}, 22),
      {.fill = {Color{0x7a3a94}, Color{0x4a1c5e}}, .edge = {4, gold}, .shadow = {.blur = 6, .drop = 3}, .gloss = 3});
}

const Pictures tower("UI_Resources/Image_UI_Collection",
                     {{"gauge_1_bot.png", towerWidth, towerHeight, towerBody},
                      {"gauge_1_mid.png", int(waterWidth), int(full), water},
                      film("gauge_1_top.png", {8, 8, int(waterWidth), 20}, waves),
                      film("stardust.png", {10, 10, int(waterWidth), 74}, stardust),
                      {"gauge_1_glass.png", towerWidth, towerHeight, glass}});

// The rewards

constexpr int cardWidth = 238, cardHeight = 224;

void card(Canvas& canvas) { pages::card(canvas, {cardWidth, cardHeight, 62, Color{0x8a3578}, Color{0x57205c}}); }

/// The card of a reward that the player can have now.
void readyCard(Canvas& canvas) {
  pages::card(canvas, {cardWidth, cardHeight, 62, Color{0xff7fb2}, Color{0xd8347c}});
  canvas.inside(box({4, 44, cardWidth - 8, 116}), [&] { decor::rays(canvas, {cardWidth / 2.0, 102}); });
  decor::sparkles(canvas, {{{30, 66}, 12}, {{212, 62}, 9}, {{28, 140}, 8}});
}

void popularity(Canvas& canvas) {
  canvas.draw(box({2, 2, 66, 26}, 13), {.fill = {white, blush}, .edge = {2, pink}});
  canvas.icon("🌸", {16, 15}, 19, {.edge = {1}});
}

Picture button(const std::string& file, int width, const panels::Tone& tone) {
  return panels::keyPicture(file, width, 52, tone);
}
constexpr panels::Tone asleep{Color{0xf4eff6}, Color{0xe0d6e6}, Color{0xc4b6cc}};

void page(Canvas& canvas) { pages::page(canvas, blush, cream); }

/// The button that leads to another collection, if several run at the same time.
void arrow(Canvas& canvas, bool isLeft) {
  panels::knob(canvas, {27, 26}, 22, panels::rosy);
  const double way = isLeft ? -1 : 1;
  canvas.draw(polygon({{27 - way * 6, 14}, {27 + way * 10, 25}, {27 - way * 6, 36}}),
              {.fill = {white}, .edge = {1.5, white}});
}

void invite(Canvas& canvas) {
  panels::key(canvas, {0, 0, 204, 62}, panels::golden);
  canvas.icon("💌", {30, 27}, 36, {.degrees = -8, .edge = {2}});
}

const Pictures book("UI_Resources/Image_UI_Collection",
                    {{"page.png", 960, 640, page},
                     {"card.png", cardWidth, cardHeight, card},
                     {"card_ready.png", cardWidth, cardHeight, readyCard},
                     {"popularity.png", 70, 30, popularity},
                     button("exchange.png", 122, panels::golden),
                     button("exchange_later.png", 122, asleep),
                     button("buy.png", 108, panels::pale),
                     {"arrow_l.png", 54, 54, [](Canvas& canvas) { arrow(canvas, true); }},
                     {"arrow_r.png", 54, 54, [](Canvas& canvas) { arrow(canvas, false); }},
                     {"invite.png", 204, 62, invite},
                     {"collecting_ground-hd.png", 76, 76, [](Canvas& canvas) {
                        panels::knob(canvas, {38, 37}, 33, panels::rosy);
                        canvas.draw(circle({38, 36}, 26), {.fill = {white, blush}});
                      }}});

}  // namespace
