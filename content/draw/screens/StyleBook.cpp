#include "content/draw/screens/Interior.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr double column = 192;  // the width of the column at the left, which shows a set of licences

/// The background: the salon in which the work is done.
const interior::Look salon{{Color{0xf08fbd}, Color{0xf7b0cd}, Color{0xffd3d8}},
                           {{11004, 112, 190}, {9014, 290, 200}, {10010, 474, 180}, {9010, 660, 200}},
                           3};

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  interior::draw(canvas, {column, 130, 960 - column, 510}, salon);
  canvas.draw(box({column, 612, 960 - column, 28}), {.fill = {Color{0xc97a8e}, Color{0x8d4a72}}, .gloss = 3});
  canvas.draw(box({column, 126, 960 - column, 6}), {.fill = {rose}});
}

Picture tab(const std::string& file, int width, bool isChosen) {
  return {file, width, 58, [=](Canvas& canvas) { pages::tab(canvas, {0, 3, double(width), 55}, isChosen); }};
}

/// The column for the five licences that make a style.
void guide(Canvas& canvas) {
  canvas.draw(box({0, 0, column, 574}), {.fill = {Color{0x8d3f86}, Color{0x5a2670}}});
  canvas.draw(box({column - 5, 0, 5, 574}), {.fill = {butter, gold, amber}});
  canvas.inside(box({0, 0, column - 5, 574}), [&] {
    for (int i = 0; i < 9; ++i) canvas.draw(circle({i * 24.0, 0}, 15), {.fill = {i % 2 ? white : pink}});
  });
  canvas.draw(box({9, 22, 168, 62}, 18), {.fill = {Color{0x42184a}}, .edge = {2.5, gold}});
  panels::caption(canvas, "스타일 보너스", 17, {118, 38}, butter);
}

void styleMark(Canvas& canvas, Color light, Color dark, const char* sign) {
  canvas.draw(joined({star({24, 25}, 23), turned(star({24, 25}, 23), {24, 24}, 36)}),
              {.fill = {butter, gold}, .edge = {1, white}});
  canvas.draw(circle({24, 24}, 14), {.fill = {light, dark}, .edge = {1.5, white}, .gloss = 2});
  canvas.icon(sign, {24, 24}, 18);
}
void beautyMark(Canvas& canvas) { styleMark(canvas, pink, rose, "✂️"); }
void bodyMark(Canvas& canvas) { styleMark(canvas, mint, teal, "🌿"); }

void nothing(Canvas& canvas) {
  canvas.draw(joined({star({24, 25}, 21), turned(star({24, 25}, 21), {24, 24}, 36)}),
              {.fill = {Color{0x6d4478}}, .edge = {1, Color{0x8a6296}}});
  panels::caption(canvas, "세트를 모아요", 15, {104, 36}, lilac);
}

void slot(Canvas& canvas) {
  canvas.draw(box({4, 3, 168, 83}, 18),
              {.fill = {white, blush}, .edge = {3, pink}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({88, 45}, 37), {.fill = {white, butter.faded(0.6)}});
  for (const Point at : {Point{24, 22}, {152, 66}, {150, 22}, {26, 66}})
    canvas.draw(sparkle(at, 8), {.fill = {pink.faded(0.7)}});
}

void ribbon(Canvas& canvas) { panels::key(canvas, {0, 0, 120, 40}, panels::golden); }

void riddle(Canvas& canvas) {
  canvas.draw(circle({32, 32}, 26), {.fill = {lavender, violet}, .edge = {3, white}, .gloss = 4});
  panels::title(canvas, "?", 38, {32, 32});
}

void bubble(Canvas& canvas) {
  const Shape shape = joined({box({16, 5, 356, 90}, 20), polygon({{18, 38}, {18, 60}, {3, 49}})});
  canvas.draw(shape, {.fill = {white, cream}, .edge = {2.5, rose}, .shadow = {.blur = 5, .drop = 2}});
}

void trailingStar(Canvas& canvas) {
  canvas.draw(sparkle({28, 28}, 24), {.fill = {white, butter, gold}, .edge = {1.5, amber}, .shadow = {4, gold}});
}

/// The mark in the corner of a legendary licence.
void legendMark(Canvas& canvas) {
  canvas.draw(star({18, 19}, 16), {.fill = {butter, gold, amber}, .edge = {2, plum}, .gloss = 2});
}

const Pictures screen("UI_Resources/StyleBook", {{"page.png", 960, 640, page},
                                                 tab("tab.png", 186, true),
                                                 tab("tab_off.png", 186, false),
                                                 tab("tab_narrow.png", 124, true),
                                                 tab("tab_narrow_off.png", 124, false),
                                                 {"guide.png", int(column), 574, guide},
                                                 {"good.png", 48, 48, beautyMark},
                                                 {"good_body.png", 48, 48, bodyMark},
                                                 {"nothing.png", 160, 48, nothing},
                                                 {"slot.png", 176, 92, slot},
                                                 {"ribbon.png", 120, 40, ribbon},
                                                 {"riddle.png", 64, 64, riddle},
                                                 {"bubble.png", 380, 104, bubble},
                                                 {"star.png", 56, 56, trailingStar}});
const Pictures legends("UI_Resources/Image_UI_Legend", {{"box_task_legend_mark_small-hd.png", 36, 36, legendMark}});

}  // namespace
