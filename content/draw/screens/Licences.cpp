#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Interior.h"
#include "content/draw/screens/LicenceGrades.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr double tabWidth = 160;

/// The background of the licence screen: a decorated school.
const interior::Look school{
    {Color{0x5a2c78}, Color{0x8a4494}, Color{0xcf78a8}},
    {{6003, 90, 130}, {6106, 232, 170}, {12010, 400, 200}, {6013, 560, 190}, {6133, 716, 190}, {6001, 872, 130}},
    4};

void hall(Canvas& canvas) {
  interior::draw(canvas, {0, 128, 960, 512}, school);
  canvas.draw(box({0, 628, 960, 12}), {.fill = {butter, gold, amber}, .gloss = 2});
}

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  for (int i = 0; i < 6; ++i) pages::tab(canvas, {i * tabWidth, 74, tabWidth, 53}, false);
  hall(canvas);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, tabWidth, 59}, true); }

/// The emojis on the tabs, to the left of the names.
Picture signs(const std::string& file, const std::vector<const char*>& things) {
  return {file, 960, 62, [=](Canvas& canvas) {
            for (size_t i = 0; i < things.size(); ++i)
              canvas.icon(things[i], {static_cast<double>(i) * tabWidth + 29, 32}, 27,
                          {.edge = {2}, .shadow = {.blur = 3, .drop = 1}});
          }};
}

/// Replaces the emoji while this kind of licence isn't available yet.
void locked(Canvas& canvas) {
  canvas.draw(circle({22, 22}, 19), {.fill = {white, Color{0xf4e4ee}}, .edge = {2, Color{0xe9c4d8}}});
  canvas.icon("🔒", {22, 21}, 25);
}

// The cards

constexpr int width = 240, height = 480;
constexpr double lowerBand = 84;
constexpr Point licence{120, 132};

void ground(Canvas& canvas, Color light, Color dark) { pages::card(canvas, {width, height, lowerBand, light, dark}); }

void beauty(Canvas& canvas) { ground(canvas, grades::normal.light, grades::normal.dark); }
void bodyCare(Canvas& canvas) { ground(canvas, Color{0x2f9a90}, Color{0x1d5f6b}); }

/// The card of a licence with a higher grade. The higher the grade, the more light falls on the licence.
Picture graded(const std::string& file, const grades::Look& look) {
  return {file, width, height, [=](Canvas& canvas) {
            ground(canvas, look.light, look.dark);
            const double bottom = height - lowerBand;
            canvas.inside(box({7, 45, width - 14.0, bottom - 47}), [&] {
              canvas.draw(box({0, 44, width, bottom - 44}), {.fill = {look.glow, look.ground, white}});
              for (int i = 0; i < look.rays; ++i)
                canvas.draw(turned(polygon({licence, {licence.x - 15, -180}, {licence.x + 15, -180}}), licence,
                                   i * 360.0 / look.rays),
                            {.fill = {white.faded(0.75), white.faded(0.1)}});
              canvas.draw(circle(licence, 84), {.fill = {white, look.ground.faded(0.8)}, .edge = {4, look.metal}});
            });
            canvas.draw(box({5, 4, width - 10.0, height - 11.0}, 19), {.edge = {3.5, look.metal}});
            decor::sparkles(canvas, {{{28, 196}, 11}, {{214, 70}, 13}, {{206, 204}, 9}});
          }};
}

/// The name of the grade. It is a separate picture, because it has to be in front of the licence and its sparkles.
Picture pennant(const std::string& file, const grades::Look& look) {
  return {file, 78, 36, [=](Canvas& canvas) { grades::label(canvas, look, {39, 17}); }};
}

/// The frame around the licence to which the game has led the player.
void line(Canvas& canvas) {
  canvas.draw(box({8, 7, 232, 471}, 20), {.edge = {6, gold}});
  canvas.draw(box({8, 7, 232, 471}, 20), {.edge = {2, white}});
}

void rowOfText(Canvas& canvas) {
  canvas.draw(box({2, 2, 212, 32}, 16), {.fill = {Color{0x4a1c52}, Color{0x6b2e74}}, .edge = {1.5, pink}});
}
void cost(Canvas& canvas) {
  rowOfText(canvas);
  panels::caption(canvas, "수업료", 17, {42, 18}, pink);
}
void level(Canvas& canvas) {
  rowOfText(canvas);
  panels::caption(canvas, "LV", 18, {27, 18}, butter);
}
void levelTrack(Canvas& canvas) { canvas.draw(box({1, 1, 134, 22}, 11), {.fill = {Color{0x2e0f38}}}); }
void levelBar(Canvas& canvas) {
  canvas.draw(box({2, 2, 128, 18}, 9), {.fill = {teal, Color{0x1b7f6d}}, .edge = {1, white.faded(0.7)}, .gloss = 3});
}

void service(Canvas& canvas) {
  canvas.draw(box({3, 3, 210, 50}, 16),
              {.fill = {white, cream}, .edge = {2, gold}, .shadow = {.blur = 2, .drop = 1}});
  canvas.placed({20, 24}, 26 / 64.0, [&] { icons::coin(canvas); });
  canvas.placed({120, 24}, 26 / 64.0, [&] { icons::badge(canvas); });
}

void slot(Canvas& canvas) {
  canvas.draw(box({2, 2, 58, 58}, 16), {.fill = {Color{0xf6dfea}, white}, .edge = {2, Color{0xe3b3cc}}});
}

/// A balloon that points down at one of the materials. `tip` is the x coordinate of its tip.
Picture bubble(const std::string& file, double tip) {
  return {
      file, 176, 54, [=](Canvas& canvas) {
        const Shape shape = joined({box({4, 3, 168, 38}, 15), polygon({{tip - 9, 39}, {tip + 9, 39}, {tip, 51}})});
        canvas.draw(shape, {.fill = {white, butter}, .edge = {2, amber}, .shadow = {.blur = 4, .drop = 2}});
      }};
}

void levelUp(Canvas& canvas) {
  canvas.draw(circle({34, 34}, 28),
              {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
  canvas.draw(polygon({{34, 13}, {51, 31}, {41, 31}, {41, 40}, {27, 40}, {27, 31}, {17, 31}}), {.fill = {white}});
  panels::caption(canvas, "UP", 13, {34, 49}, white);
}

Picture sticker(const std::string& file, const std::string& word, Color light, Color dark) {
  return {file, 84, 34, [=](Canvas& canvas) {
            canvas.draw(box({3, 3, 78, 28}, 14),
                        {.fill = {light, dark}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
            panels::caption(canvas, word, 17, {42, 17}, white);
          }};
}

/// Shown if there is nothing left to learn about a licence.
void complete(Canvas& canvas) {
  for (const double side : {-1.0, 1.0})
    for (int leaf = 0; leaf < 6; ++leaf) {
      const double angle = 20 + leaf * 25;
      const Shape blade = path("M 0 0 C 8 -6 8 -18 0 -24 C -8 -18 -8 -6 0 0 Z");
      canvas.placed({108, 52}, 1, [&] {
        const Shape out = turned(tilted(blade, {0, 50}, {1, 0}, {0, 1}), {0, 0}, side * angle);
        canvas.draw(out, {.fill = {mint, teal}, .edge = {1.2, white}});
      });
    }
  canvas.draw(star({108, 44}, 34),
              {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {5, gold}, .gloss = 5});
  canvas.draw(box({54, 76, 108, 27}, 13),
              {.fill = {gold, amber}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}});
  panels::caption(canvas, "MASTER", 17, {108, 89}, white);
  decor::sparkles(canvas, {{{24, 26}, 10}, {{192, 32}, 12}});
}

const Pictures screen("UI_Resources/Image_UI_License",
                      {{"page.png", 960, 640, page},
                       {"tab.png", 160, 62, tab},
                       signs("signs_beauty.png", {"🎓", "✂️", "🌀", "🎨", "💄", "💅"}),
                       signs("signs_body.png", {"🎓", "💆", "🌞", "🦶", "🛁", "🌺"}),
                       {"locked.png", 44, 44, locked},
                       {"line.png", 248, 488, line}});
const Pictures cards("UI_Resources/Image_UI_License",
                     {{"card_beauty.png", width, height, beauty},
                      {"card_body.png", width, height, bodyCare},
                      graded("card_middle.png", grades::middle),
                      graded("card_high.png", grades::high),
                      graded("card_legend.png", grades::legend),
                      pennant("grade_middle.png", grades::middle),
                      pennant("grade_high.png", grades::high),
                      pennant("grade_legend.png", grades::legend),
                      {"cost.png", 216, 36, cost},
                      {"level.png", 216, 36, level},
                      {"level_track.png", 136, 24, levelTrack},
                      {"level_bar.png", 132, 22, levelBar},
                      {"service.png", 216, 56, service},
                      {"material.png", 62, 62, slot},
                      bubble("bubble_left.png", 46),
                      bubble("bubble_middle.png", 88),
                      bubble("bubble_right.png", 130),
                      {"complete.png", 216, 106, complete},
                      sticker("special_mark_license-hd.png", "한정", lavender, violet),
                      sticker("sale.png", "SALE", gold, coral),
                      panels::keyPicture("learn.png", 208, 60, panels::golden),
                      panels::keyPicture("upgrade.png", 208, 60, panels::minty),
                      icons::picture("heart.png", 34, icons::love)});
const Pictures readySign("UI_Resources", {{"level-up-hd.png", 68, 68, levelUp}});
const Pictures medals("UI_Resources/Image_UI_License",
                      {{"next_middle.png", 46, 46, [](Canvas& canvas) { grades::badge(canvas, grades::middle); }},
                       {"next_high.png", 46, 46, [](Canvas& canvas) { grades::badge(canvas, grades::high); }}});

}  // namespace
