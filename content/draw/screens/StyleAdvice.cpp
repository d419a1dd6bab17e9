#include <cmath>
#include <numbers>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

/// A small stage on which somebody tries a new hairstyle.
namespace {

using namespace palette;
using namespace shapes;

constexpr double width = 372, height = 360, floorLine = 286;

void stage(Canvas& canvas) {
  const Shape frame = box({4, 4, width - 8, height - 8}, 22);
  canvas.draw(frame, {.fill = {plum}, .edge = {4, gold}, .shadow = {.blur = 5, .drop = 2}});
  canvas.inside(frame, [&] {
    canvas.draw(box({0, 0, width, height}), {.fill = {Color{0x6d2f92}, Color{0xb864c4}, Color{0xffa9c9}}});
    canvas.draw(box({0, floorLine, width, height}), {.fill = {Color{0xffd9a8}, Color{0xe89a6c}}});
    for (int i = -4; i < 5; ++i)
      canvas.draw(polygon({{width / 2 + i * 40, floorLine},
                           {width / 2 + i * 40 + 2, floorLine},
                           {width / 2 + i * 62 + 3, height},
                           {width / 2 + i * 62, height}}),
                  {.fill = {Color{0xc97a54}}});
    canvas.draw(polygon({{width / 2 - 26, -6}, {width / 2 + 26, -6}, {width / 2 + 128, 322}, {width / 2 - 128, 322}}),
                {.fill = {white.faded(0.5), butter.faded(0.22)}});
    canvas.placed({width / 2, 318}, 1, [&] {
      canvas.draw(path("M -124 0 C -124 -30 124 -30 124 0 C 124 30 -124 30 -124 0 Z"),
                  {.fill = {white.faded(0.85), butter.faded(0.75)}});
    });
    decor::sparkles(canvas, {{{58, 150}, 10}, {{314, 170}, 12}, {{300, 96}, 8}, {{70, 226}, 8}});
  });
}

/// The curtain. `frame` goes from 0 (open) to 4 (closed).
void curtain(Canvas& canvas, int frame) {
  canvas.inside(box({6, 6, width - 12, height - 12}, 20), [&] {
    const double reach = 44 + frame * (width / 2 - 44 + 6) / 4.0;
    constexpr int folds = 5;
    for (const double side : {-1.0, 1.0})
      for (int i = folds - 1; i >= 0; --i) {
        const double fold = reach / folds, edge = side < 0 ? i * fold : width - (i + 1) * fold;
        canvas.draw(
            box({edge - 2, -10, fold + 4, height + 20 - (frame < 4 ? i * 3 : 0)}, 8),
            {.fill = {cerise, rose, Color{0xff7fae}, rose, cerise}, .across = true, .shadow = {3, plum.faded(0.4)}});
      }
    for (int i = 0; i < 9; ++i)
      canvas.draw(box({i * width / 9, -16, width / 9, 48}, 18),
                  {.fill = {rose, cerise}, .edge = {2, gold}, .shadow = {.blur = 4, .drop = 3}});
  });
}

void answer(Canvas& canvas) {
  panels::key(canvas, {0, 0, 280, 114}, panels::pale);
  canvas.draw(circle({140, 52}, 46), {.fill = {white, blush}, .edge = {2.5, pink}});
  for (const double x : {46.0, 234.0}) canvas.icon("✂️", {x, 52}, 30, {.degrees = x < 100 ? -20.0 : 20.0});
}

void chosen(Canvas& canvas) {
  canvas.draw(box({3, 2, 274, 103}, 46), {.edge = {3, gold}});
  canvas.draw(circle({234, 52}, 21), {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(path("M 224 52 L 231 60 L 245 44"), {.edge = {3, white}});
}

void bubble(Canvas& canvas) {
  const Shape shape = joined({box({4, 4, 326, 74}, 26), polygon({{150, 74}, {184, 74}, {168, 94}})});
  canvas.draw(shape, {.edge = {3, plum}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(shape, {.fill = {white, cream}});
}

void verdict(Canvas& canvas) { panels::window(canvas, {0, 0, 440, 320}, 64); }

void gaugeBack(Canvas& canvas) { panels::strip(canvas, {0, 0, 330, 40}); }
void gauge(Canvas& canvas) { canvas.draw(box({7, 7, 316, 26}, 13), {.fill = {pink, rose}, .gloss = 4}); }

void styling(Canvas& canvas, int frame) {
  const double beat = std::sin(frame * 2 * std::numbers::pi / 5);
  canvas.draw(circle({110, 60}, 54), {.fill = {white, butter.faded(0.6)}});
  canvas.icon("💇", {110, 62}, 84, {.edge = {3}});
  canvas.icon("✂️", {34, 56 + 8 * beat}, 52, {.degrees = -20 + 18 * beat, .edge = {3}});
  canvas.icon("🪮", {186, 58 - 8 * beat}, 48, {.degrees = 14 - 16 * beat, .edge = {3}});
}

/// Hearts and stars that rise around a happy person.
void joy(Canvas& canvas, int frame) {
  constexpr const char* things[] = {"💖", "✨", "🌸", "⭐", "💕", "✨"};
  for (int i = 0; i < 6; ++i) {
    const double way = std::fmod(frame / 10.0 + i / 6.0, 1);
    const double side = i % 2 ? 1 : -1;
    const Point at{150 + side * (86 + 26 * std::sin(way * 5 + i)), 260 - way * 220};
    canvas.icon(things[i], at, 40 * std::sin(way * std::numbers::pi) + 4, {.edge = {2}});
  }
}

void gloom(Canvas& canvas, int frame) {
  for (int i = 0; i < 7; ++i) {
    const double fall = std::fmod(frame / 4.0 + i * 0.37, 1);
    canvas.draw(box({64 + i * 28.0, 62 + fall * 62, 5, 20}, 2.5), {.fill = {sky, blue}, .edge = {1, white}});
  }
  const Shape cloud =
      joined({circle({100, 42}, 24), circle({146, 34}, 30), circle({194, 42}, 24), box({70, 40, 154, 28}, 14)});
  canvas.draw(cloud, {.edge = {3, plum}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(cloud, {.fill = {Color{0xd7d2e6}, Color{0x9a90b8}}});
  canvas.icon("💢", {186, 40}, 22);
}

const Pictures pictures("UI_Resources",
                        {{"stage.png", static_cast<int>(width), static_cast<int>(height), stage},
                         film("curtain.png", {5, 5, static_cast<int>(width), static_cast<int>(height)}, curtain),
                         {"styleadvice_box.png", 280, 114, answer},
                         {"styleadvice_chosen.png", 280, 114, chosen},
                         {"styleadvice_bubble.png", 336, 98, bubble},
                         {"styleadvice_pop.png", 440, 320, verdict},
                         {"styleadvice_gageback.png", 330, 40, gaugeBack},
                         {"styleadvice_gage.png", 330, 40, gauge},
                         film("styling.png", {5, 5, 220, 120}, styling),
                         film("good.png", {10, 10, 300, 300}, joy),
                         film("bad.png", {4, 4, 292, 150}, gloom),
                         {"window.png", 720, 540,
                          [](Canvas& canvas) {
                            panels::window(canvas, {0, 0, 720, 540}, 62);
                          }},
                         panels::titlePicture("title_styleadvice.png", 400, 38, "어떤 머리가 어울릴까?"),
                         panels::titlePicture("titleP_styling.png", 320, 36, "변신하는 중...")});

}  // namespace
