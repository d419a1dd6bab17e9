#include <cmath>
#include <numbers>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/LicenceGrades.h"
#include "content/draw/screens/Panels.h"

using namespace palette;
using namespace shapes;

void grades::label(Canvas& canvas, const Look& look, Point centre) {
  const auto [x, y] = centre;
  canvas.draw(polygon({{x - 36, y - 14}, {x + 36, y - 14}, {x + 26, y}, {x + 36, y + 14}, {x - 36, y + 14}}),
              {.fill = {look.light, look.dark}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 2});
  panels::caption(canvas, look.name, 18, {x - 4, y}, white);
}

void grades::badge(Canvas& canvas, const Look& look) {
  canvas.draw(
      circle({23, 23}, 19),
      {.fill = {look.glow, look.light}, .edge = {2.5, look.metal}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
  canvas.draw(star({23, 23}, 12), {.fill = {white, butter}, .edge = {1, look.dark}});
}

namespace {

constexpr grades::Look plain{"", Color{0xff6aa6}, Color{0xb02a68}, Color{0xffc4dc}, Color{0xfff2f7}, Color{0xff9ac6},
                             12};

struct Window {
  int width, height;
};

/// A window with a wall, on which the game hangs a medal.
Picture wall(const std::string& file, const Window& size) {
  return {file, size.width, size.height, [=](Canvas& canvas) {
            const double width = size.width, height = size.height;
            panels::window(canvas, {0, 0, width, height}, 64);
            canvas.inside(box({10, 76, width - 20, height - 90}, 16), [&] {
              canvas.draw(circle({width / 2, height * 0.45}, width * 0.45),
                          {.fill = {white.faded(0.9), butter.faded(0.2)}});
              for (int i = 0; i < 26; ++i) {
                const double x = 30 + std::fmod(i * 137.0, width - 60), y = 96 + std::fmod(i * 89.0, height - 210);
                const Color color = i % 3 == 0 ? pink : i % 3 == 1 ? gold : sky;
                canvas.draw(turned(box({x - 5, y - 3, 10, 6}, 2), {x, y}, i * 40), {.fill = {color.faded(0.75)}});
              }
            });
          }};
}

/// A ribbon for the name of what the player has won.
void ribbon(Canvas& canvas, const grades::Look& look, Point centre, double width) {
  const double left = centre.x - width / 2, right = centre.x + width / 2, top = centre.y - 24;
  for (const double side : {-1.0, 1.0}) {
    const double edge = side < 0 ? left : right;
    canvas.draw(polygon({{edge, top + 12},
                         {edge - side * 44, top + 12},
                         {edge - side * 44, top + 56},
                         {edge, top + 56},
                         {edge - side * 14, top + 34}}),
                {.fill = {look.dark}, .edge = {2, white}});
  }
  canvas.draw(box({left + 26, top, width - 52, 48}, 8),
              {.fill = {look.light, look.dark}, .edge = {2.5, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
}

constexpr int medalWidth = 360, medalHeight = 400;

/// A medal. The game stamps the licence onto its middle.
Picture medal(const std::string& file, const grades::Look& look) {
  return {
      file, medalWidth, medalHeight, [=](Canvas& canvas) {
        constexpr Point middle{medalWidth / 2.0, medalHeight / 2.0};
        std::vector<Shape> points;
        for (int i = 0; i < 18; ++i)
          points.push_back(turned(
              polygon({{middle.x - 26, middle.y - 112}, {middle.x, middle.y - 138}, {middle.x + 26, middle.y - 112}}),
              middle, i * 20));
        points.push_back(circle(middle, 118));
        canvas.draw(joined(points), {.fill = {look.metal.mixed(white, 0.4), look.metal},
                                     .edge = {3, white},
                                     .shadow = {.blur = 8, .color = look.dark.faded(0.5), .drop = 4}});
        canvas.draw(circle(middle, 108), {.fill = {look.light, look.dark}, .edge = {3, white}, .gloss = 5});
        canvas.draw(circle(middle, 94), {.fill = {white, look.ground, look.glow}, .edge = {2, look.metal}});
        ribbon(canvas, look, {middle.x, middle.y + 166}, medalWidth - 8);
        if (*look.name) canvas.placed({middle.x, middle.y - 116}, 1.5, [&] { grades::label(canvas, look, {3, 0}); });
        decor::sparkles(canvas, {{{54, 92}, 16}, {{312, 116}, 20}, {{298, 290}, 12}});
      }};
}

Picture gain(const std::string& file, int width, void (*sign)(Canvas&)) {
  return {file, width, 44, [=](Canvas& canvas) {
            canvas.draw(box({2, 2, width - 4.0, 40}, 20), {.fill = {white, cream}, .edge = {2, gold}});
            canvas.placed({7, 6}, 0.5, [&] { sign(canvas); });
          }};
}

/// The experience that the player gets with this news.
void experience(Canvas& canvas) {
  canvas.draw(box({2, 5, 166, 46}, 23), {.fill = {Color{0x6a2450}, Color{0x4b1a3e}}, .edge = {2.5, gold}});
  canvas.placed({8, 4}, 0.75, [&] { icons::badge(canvas); });
  panels::title(canvas, "+", 24, {66, 28});
}

Picture levelStar(const std::string& file, std::vector<Color> fill, Color edge) {
  return {file, 52, 52, [=](Canvas& canvas) {
            canvas.draw(star({26, 27}, 22), {.fill = fill, .edge = {2.5, edge}, .shadow = {.blur = 3, .drop = 1}});
          }};
}

/// The pages of the magazine. The game puts the cover of the set on them.
void magazine(Canvas& canvas) {
  for (const double degrees : {7.0, 3.5})
    canvas.draw(turned(box({38, 31, 224, 266}, 5), {150, 164}, degrees),
                {.fill = {white, lilac}, .edge = {2, lavender}, .shadow = {.blur = 6, .drop = 3}});
}

void nameBand(Canvas& canvas) { ribbon(canvas, plain, {150, 30}, 296); }

/// The arrow from the complete set to its reward.
void leadsTo(Canvas& canvas) {
  canvas.draw(polygon({{6, 22}, {34, 22}, {34, 6}, {64, 34}, {34, 62}, {34, 46}, {6, 46}}),
              {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
}

/// The background of the reward for the set.
void prize(Canvas& canvas) {
  canvas.draw(circle({120, 120}, 106),
              {.fill = {butter, gold}, .edge = {4, white}, .shadow = {.blur = 8, .drop = 3}});
  canvas.draw(circle({120, 120}, 92), {.fill = {white, cream, butter}});
  canvas.icon("🎁", {192, 196}, 52, {.degrees = 10, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
  decor::sparkles(canvas, {{{42, 48}, 14}, {{204, 54}, 17}});
}

void material(Canvas& canvas) {
  canvas.draw(box({3, 3, 150, 164}, 18),
              {.fill = {white, cream}, .edge = {2.5, pink}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(box({22, 122, 112, 32}, 16), {.fill = {blush}});
}

void speech(Canvas& canvas, double width, double height) {
  canvas.draw(box({3, 3, width - 6, height - 8}, 18),
              {.fill = {white, cream}, .edge = {2.5, gold}, .shadow = {.blur = 4, .drop = 2}});
}

/// The background of the notice that a licence can be improved, which appears at the right of the screen.
void notice(Canvas& canvas) {
  constexpr double width = 324, height = 332;
  const Shape card = box({5, 5, width - 10, height - 12}, 22);
  canvas.draw(
      card, {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 8, .color = plum.faded(0.8), .drop = 3}});
  canvas.inside(card, [&] {
    canvas.draw(circle({108, 138}, 100), {.fill = {white, butter.faded(0.6)}});
    canvas.draw(box({0, 0, width, 50}), {.fill = {Color{0x5a2670}, Color{0x3b164c}}});
    canvas.draw(box({0, 49, width, 4}), {.fill = {pink, rose, violet}, .across = true});
    canvas.draw(box({216, 60, 74, 174}, 18), {.fill = {blush}});
  });
  canvas.placed({12, 8}, 0.85, [&] { grades::badge(canvas, plain); });
}

const Pictures news("UI_Resources/Image_UI_License",
                    {wall("news.png", {560, 530}),
                     wall("news_high.png", {560, 590}),
                     wall("news_wide.png", {660, 590}),
                     wall("news_low.png", {640, 500}),
                     wall("shopping.png", {600, 460}),
                     medal("medal0.png", plain),
                     medal("medal1.png", grades::middle),
                     medal("medal2.png", grades::high),
                     medal("medal3.png", grades::legend),
                     gain("earns_gold.png", 150, icons::coin),
                     gain("earns_experience.png", 130, icons::badge),
                     {"experience.png", 170, 56, experience},
                     levelStar("star.png", {butter, gold, amber}, white),
                     levelStar("star_empty.png", {Color{0xeadbe6}}, Color{0xd0b4c8}),
                     {"magazine.png", 300, 330, magazine},
                     {"name.png", 300, 68, nameBand},
                     {"leads_to.png", 70, 70, leadsTo},
                     {"prize.png", 240, 240, prize},
                     {"slot.png", 156, 172, material},
                     {"speech.png", 580, 84, [](Canvas& canvas) { speech(canvas, 580, 84); }},
                     {"speech_short.png", 330, 92, [](Canvas& canvas) { speech(canvas, 330, 92); }},
                     {"notice.png", 324, 332, notice}});
const Pictures sparks("Particles", {{"Licence.png", 48, 48, [](Canvas& canvas) {
                                       canvas.draw(star({24, 24}, 21), {.fill = {white}});
                                     }}});

}  // namespace
