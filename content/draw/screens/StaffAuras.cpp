#include "content/draw/screens/Decor.h"

#include "content/draw/Pictures.h"

// The pictures behind the special clerks on their cards. The middle of the clerk's head is at (116, 94), and the
// shoulders are 50 pixels lower.

namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 232, height = 280;
constexpr double middle = width / 2.0;

/// Draws one side, and its mirror image.
void onBothSides(Canvas& canvas, const std::function<void(Canvas&)>& side) {
  canvas.tilted({middle, 0}, {1, 0}, {0, 1}, [&] { side(canvas); });
  canvas.tilted({middle, 0}, {-1, 0}, {0, 1}, [&] { side(canvas); });
}

void angel(Canvas& canvas) {
  const Shadow glow{8, white.faded(0.9)};
  onBothSides(canvas, [&](Canvas& side) {
    side.draw(
        path("M 6 150 C 30 96 70 66 106 74 C 112 96 108 112 100 124 C 106 138 98 154 86 160 C 86 174 74 186 60 188 "
             "C 52 202 30 204 18 194 Z"),
        {.fill = {white, ice, lavender}, .edge = {2.5, violet}, .shadow = glow, .gloss = 4});
    for (const char* feather :
         {"M 20 150 C 50 136 76 128 99 124", "M 20 164 C 44 164 64 164 86 160", "M 20 178 C 34 184 46 188 60 188"})
      side.draw(path(feather), {.edge = {1.2, violet}});
  });
  // The halo is between the bonus and the clock, which the game shows on the card
  const Shape halo = tilted(circle({0, 0}, 1), {middle + 5, 45}, {27, -2}, {0, 8});
  canvas.draw(halo, {.edge = {4, gold}, .shadow = {8, butter}});
  canvas.draw(halo, {.edge = {2, butter}});
}

void wizard(Canvas& canvas) {
  const Point centre{middle, 130};
  for (const double radius : {98.0, 80.0}) canvas.draw(circle(centre, radius), {.edge = {1.8, butter.faded(0.95)}});
  for (const double degrees : {0.0, 30.0, 60.0})
    canvas.draw(turned(box({centre.x - 57, centre.y - 57, 114, 114}), centre, degrees),
                {.edge = {1.3, butter.faded(0.8)}});
  decor::stickers(
      canvas,
      {{"🌙", {26, 128}, 38, -14}, {"🔮", {200, 196}, 40}, {"⭐", {206, 132}, 32, 12}, {"📜", {32, 196}, 36, -8}});
}

void idol(Canvas& canvas) {
  for (const double x : {0.0, 60.0, 172.0, 232.0})
    canvas.draw(polygon({{x - 7, 0},
                         {x + 7, 0},
                         {middle + (middle - x) * 0.3 + 44, 280},
                         {middle + (middle - x) * 0.3 - 44, 280}}),
                {.fill = {white.faded(0.6), pink.faded(0.12)}});
  canvas.draw(heart({middle, 120}, 92),
              {.fill = {pink.faded(0.75), rose.faded(0.75)}, .edge = {3, white}, .shadow = {10, pink}});
  decor::stickers(
      canvas,
      {{"🎵", {28, 124}, 34, -10}, {"🎤", {200, 190}, 40, 14}, {"🎶", {206, 128}, 36, 8}, {"💖", {32, 194}, 34, -10}});
}

void mermaid(Canvas& canvas) {
  for (int i = 0; i < 3; ++i) {
    const double y = 168 + i * 32;
    std::vector<Shape> wave{box({0, y, double(width), 300 - y})};
    for (int crest = 0; crest < 6; ++crest) wave.push_back(circle({crest * 46.0 + i % 2 * 23 - 6, y + 3}, 19));
    canvas.inside(box({0, 0, width, height}), [&] {
      canvas.draw(joined(wave), {.fill = {i == 0   ? ice.faded(0.8)
                                          : i == 1 ? sky.faded(0.85)
                                                   : blue.faded(0.8),
                                          blue.faded(0.8)}});
    });
  }
  for (const auto& [at, radius] : std::vector<decor::Spot>{
           {{30, 120}, 13}, {{50, 84}, 8}, {{26, 60}, 6}, {{204, 104}, 10}, {{188, 64}, 14}, {{212, 140}, 7}}) {
    canvas.draw(circle(at, radius), {.fill = {white.faded(0.5), sky.faded(0.35)}, .edge = {1.5, white}});
    canvas.draw(circle({at.x - radius * 0.35, at.y - radius * 0.35}, radius * 0.25), {.fill = {white}});
  }
  decor::stickers(canvas, {{"🐚", {34, 226}, 38, -10}, {"🐠", {198, 208}, 40}, {"🪸", {204, 250}, 34}});
}

void prince(Canvas& canvas) {
  canvas.draw(joined({box({26, 110, 180, 180}), circle({middle, 112}, 90)}),
              {.fill = {white, blush, pink}, .edge = {4, gold}, .shadow = {8, butter}});
  canvas.draw(joined({box({44, 112, 144, 180}), circle({middle, 112}, 72)}),
              {.fill = {sky, lilac}, .edge = {2, gold}});
  decor::stickers(canvas, {{"🏰", {58, 150}, 54}, {"🌹", {28, 222}, 40, -14}, {"🌹", {204, 222}, 40, 14}});
}

void fairy(Canvas& canvas) {
  onBothSides(canvas, [&](Canvas& side) {
    side.draw(path("M 4 140 C 20 70 70 34 104 52 C 116 90 84 138 8 152 Z"),
              {.fill = {mint.faded(0.85), sky.faded(0.85), lavender.faded(0.85)},
               .edge = {2.5, white},
               .shadow = {8, white}});
    side.draw(path("M 4 150 C 50 150 88 172 84 206 C 66 234 26 214 6 160 Z"),
              {.fill = {lavender.faded(0.85), pink.faded(0.85)}, .edge = {2.5, white}, .shadow = {8, white}});
    for (const auto& [at, radius] : std::vector<decor::Spot>{{{84, 70}, 9}, {{62, 100}, 6}, {{62, 196}, 7}})
      side.draw(circle(at, radius), {.fill = {white.faded(0.7)}});
  });
  decor::stickers(canvas, {{"🌷", {28, 244}, 38, -12}, {"🌼", {204, 244}, 36, 10}, {"🦋", {204, 134}, 30, 12}});
}

const Pictures auras("UI_Resources/Image_Employees", {{"aura14.png", width, height, angel},
                                                      {"aura15.png", width, height, wizard},
                                                      {"aura16.png", width, height, idol},
                                                      {"aura17.png", width, height, mermaid},
                                                      {"aura18.png", width, height, prince},
                                                      {"aura19.png", width, height, fairy}});

}  // namespace
