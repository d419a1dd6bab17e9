#include <string>

#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 240, height = 480, band = 104;

struct Grade {
  const char* file;
  const char* name;
  Color light, dark;
};
constexpr Grade grades[] = {{"normal", "노멀", Color{0x8a3578}, Color{0x57205c}},
                            {"it", "잇", Color{0xe0447f}, Color{0xa3215f}},
                            {"secret", "시크릿", Color{0x5a55c8}, Color{0x2f2a86}},
                            {"legend", "레전드", Color{0xd98a1e}, Color{0x9a4a12}}};

/// What it earns stands in the lower band: gold, and the clerk's experience.
void card(Canvas& canvas, const Grade& grade, bool isBodyCare) {
  const Color light = isBodyCare ? grade.light.mixed(teal, 0.55) : grade.light;
  const Color dark = isBodyCare ? grade.dark.mixed(Color{0x0f5a58}, 0.55) : grade.dark;
  pages::card(canvas, {width, height, band, light, dark});
  canvas.draw(box({14, height - 62.0, width - 28.0, 42}, 20), {.fill = {dark.mixed(Color{0x1c0824}, 0.4)}});
  canvas.placed({22, height - 57.0}, 0.5, [&] { icons::coin(canvas); });
  canvas.placed({128, height - 57.0}, 0.5, [&] { icons::badge(canvas); });
}

void ribbon(Canvas& canvas, const Grade& grade) {
  canvas.draw(polygon({{4, 10}, {30, 10}, {30, 36}, {4, 36}, {13, 23}}), {.fill = {grade.dark}});
  canvas.draw(polygon({{176, 10}, {150, 10}, {150, 36}, {176, 36}, {167, 23}}), {.fill = {grade.dark}});
  canvas.draw(box({20, 3, 140, 29}, 8), {.fill = {grade.light, grade.dark}, .edge = {2, butter}, .gloss = 3});
  panels::caption(canvas, grade.name, 18, {90, 17}, white);
}

/// A mirror: what the licence makes of somebody is seen in it.
void mirror(Canvas& canvas, const Grade& grade) {
  canvas.draw(circle({90, 90}, 78),
              {.fill = {white, butter, gold}, .edge = {2, grade.dark}, .shadow = {.blur = 6, .drop = 3}});
  canvas.draw(circle({90, 90}, 67), {.fill = {white, ice, blush}, .edge = {2, grade.light}});
  canvas.inside(circle({90, 90}, 67), [&] {
    canvas.draw(polygon({{50, 0}, {80, 0}, {30, 180}, {0, 180}}), {.fill = {white.faded(0.5)}});
  });
  for (int i = 0; i < 12; ++i)
    canvas.draw(turned(circle({90, 17}, 4.5), {90, 90}, i * 30), {.fill = {white, cream}, .shadow = {4, butter}});
}

void levelUp(Canvas& canvas) {
  panels::key(canvas, {0, 0, 148, 48}, panels::minty);
  panels::caption(canvas, "▲ 레벨업", 20, {74, 21}, plum);
}

/// So many customers, and beneath them the price.
void choice(Canvas& canvas) {
  const Shape shape = box({3, 3, 102, 92}, 16);
  canvas.draw(shape, {.fill = {white, Color{0xffe9c9}}, .edge = {3, gold}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
  canvas.inside(shape, [&] { canvas.draw(box({0, 62, 108, 40}), {.fill = {Color{0x7c3f98}, plum}}); });
}

std::vector<Picture> pictures() {
  std::vector<Picture> all{{"level_up.png", 148, 48, levelUp}, {"choice.png", 108, 100, choice}};
  for (const Grade& grade : grades) {
    const std::string name = std::string(grade.file) + ".png";
    all.push_back({"card_" + name, width, height, [&](Canvas& canvas) { card(canvas, grade, false); }});
    all.push_back({"body_" + name, width, height, [&](Canvas& canvas) { card(canvas, grade, true); }});
    all.push_back({"grade_" + name, 180, 40, [&](Canvas& canvas) { ribbon(canvas, grade); }});
    all.push_back({"mirror_" + name, 180, 180, [&](Canvas& canvas) { mirror(canvas, grade); }});
  }
  return all;
}

const Pictures cards("UI_Resources/StyleBook", pictures());

}  // namespace
