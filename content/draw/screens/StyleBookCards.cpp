#include <string>
#include <utility>

#include "content/draw/screens/Icons.h"
#include "content/draw/screens/LicenceGrades.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 240, height = 480, band = 104;

using grades::Look;
constexpr std::pair<const char*, const Look&> looks[] = {
    {"normal", grades::normal}, {"it", grades::middle}, {"secret", grades::high}, {"legend", grades::legend}};

/// The card of a licence. The lower band shows what the work earns: gold and experience.
void card(Canvas& canvas, Color light, Color dark) {
  pages::card(canvas, {width, height, band, light, dark});
  canvas.draw(box({14, height - 62.0, width - 28.0, 42}, 20), {.fill = {dark.mixed(Color{0x1c0824}, 0.4)}});
  canvas.placed({22, height - 57.0}, 0.5, [&] { icons::coin(canvas); });
  canvas.placed({128, height - 57.0}, 0.5, [&] { icons::badge(canvas); });
}

void ribbon(Canvas& canvas, const Look& grade) {
  canvas.draw(polygon({{4, 10}, {30, 10}, {30, 36}, {4, 36}, {13, 23}}), {.fill = {grade.dark}});
  canvas.draw(polygon({{176, 10}, {150, 10}, {150, 36}, {176, 36}, {167, 23}}), {.fill = {grade.dark}});
  canvas.draw(box({20, 3, 140, 29}, 8), {.fill = {grade.light, grade.dark}, .edge = {2, butter}, .gloss = 3});
  panels::caption(canvas, grade.name, 18, {90, 17}, white);
}

/// A mirror with lights around it. The game shows in it what the customer will look like.
void mirror(Canvas& canvas, const Look& grade) {
  constexpr Point middle{100, 100};
  canvas.draw(circle(middle, 94),
              {.fill = {grade.light, grade.dark}, .edge = {2.5, gold}, .shadow = {.blur = 6, .drop = 2}, .gloss = 3});
  canvas.draw(circle(middle, 78), {.fill = {white, ice, blush}, .edge = {2, gold}});
  for (int i = 0; i < 16; ++i)
    canvas.draw(turned(circle({100, 14}, 4), middle, i * 22.5), {.fill = {white, cream}, .shadow = {4, butter}});
}

void level(Canvas& canvas) {
  canvas.draw(star({14, 15}, 12), {.fill = {butter, gold}, .edge = {2, amber}, .gloss = 2});
}
void levelToCome(Canvas& canvas) {
  canvas.draw(star({14, 15}, 12), {.fill = {Color{0xefe2d8}}, .edge = {1.5, Color{0xd9c3b6}}});
}

void levelUp(Canvas& canvas) {
  panels::key(canvas, {0, 0, 148, 48}, panels::minty);
  panels::caption(canvas, "▲ 레벨업", 20, {74, 21}, plum);
}

/// A button for a number of customers, with the price below.
void choice(Canvas& canvas) {
  const Shape shape = box({3, 3, 102, 92}, 16);
  canvas.draw(shape,
              {.fill = {white, Color{0xffe9c9}}, .edge = {3, gold}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
  canvas.inside(shape, [&] { canvas.draw(box({0, 62, 108, 40}), {.fill = {Color{0x7c3f98}, plum}}); });
}

std::vector<Picture> pictures() {
  std::vector<Picture> all{
      {"level_up.png", 148, 48, levelUp},
      {"choice.png", 108, 100, choice},
      {"level.png", 28, 28, level},
      {"level_off.png", 28, 28, levelToCome},
      {"card_body.png", width, height, [](Canvas& canvas) { card(canvas, Color{0x2c9a92}, Color{0x155f66}); }}};
  for (const auto& [file, grade] : looks) {
    const std::string name = std::string(file) + ".png";
    all.push_back(
        {"card_" + name, width, height, [&grade](Canvas& canvas) { card(canvas, grade.light, grade.dark); }});
    all.push_back({"grade_" + name, 180, 40, [&grade](Canvas& canvas) { ribbon(canvas, grade); }});
    all.push_back({"mirror_" + name, 200, 200, [&grade](Canvas& canvas) { mirror(canvas, grade); }});
  }
  return all;
}

const Pictures cards("UI_Resources/StyleBook", pictures());

}  // namespace
