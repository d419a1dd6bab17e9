#include <utility>

#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

// The shop assistant who explains the game, and the friends of everybody who plays it.

constexpr people::Look guide{.waves = true};

std::function<void(Canvas&, int)> moving(void (*part)(Canvas&, const people::Look&, int)) {
  return [part](Canvas& canvas, int frame) { part(canvas, guide, frame); };
}

/// The shop's counter stands before her and hides where her picture ends, 44 below its own upper end. Behind a wide
/// one she stands at the right.
Picture counter(const std::string& file, int width, int height) {
  return {file, width, height, [=](Canvas& canvas) {
            constexpr double top = 44, slab = 22, wide = 200;
            const double middle = width / 2.0, front = top + slab, foot = height - 4.0;
            canvas.draw(box({10, front - 8, width - 20.0, foot - front + 8}, 6),
                        {.fill = {pink, rose}, .edge = {2, plum}, .shadow = {.blur = 5, .drop = 2}});
            const Box panel{19, front + 11, width - 38.0, foot - front - 36};
            canvas.draw(box(panel, 10), {.fill = {white, blush}, .edge = {2, butter}});
            canvas.draw(box({10, foot - 14, width - 20.0, 14}, 4), {.fill = {violet, plum}});
            const Point sign{middle, panel.y + panel.height / 2};
            const double size = panel.height / 3;
            canvas.draw(heart(sign, size), {.fill = {pink, rose}, .edge = {2.5, white}, .gloss = 3});
            for (const double side : {-1.0, 1.0})
              canvas.draw(sparkle({sign.x + side * size * 1.75, sign.y - size / 3}, size / 3), {.fill = {gold}});
            canvas.draw(
                box({4, top, width - 8.0, slab}, 9),
                {.fill = {lavender, violet}, .edge = {2, plum}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
            canvas.icon("🧴", {24, 26}, 38, {.edge = {2}});
            canvas.icon("🌷", {width > wide ? 58 : width - 22.0, 26}, 38, {.edge = {2}});
          }};
}

Picture portrait(const std::string& file, const people::Look& look, Color wall) {
  return {file, 78, 78, [=, &look](Canvas& canvas) {
            canvas.draw(box({0, 0, 78, 78}), {.fill = {white, wall}});
            canvas.placed({-9, 2}, 0.4, [&] { people::smiling(canvas, look); });
          }};
}

/// The game among the other windows of a desktop.
void gameIcon(Canvas& canvas) {
  const Shape ground = box({4, 4, 120, 120}, 28);
  canvas.draw(ground, {.fill = {white, blush, pink}});
  canvas.inside(ground, [&] { canvas.placed({-16, 8}, 0.67, [&] { people::smiling(canvas, {}); }); });
  canvas.draw(ground, {.edge = {4, plum}});
}

/// Whoever hasn't shown himself yet. So many of them stand in one list that they aren't all alike.
enum class Cut { cropped, loose, buns };
struct Stranger {
  Color wall, light, dark;  // and his hair
  Cut cut;
};
constexpr Stranger strangers[] = {{lavender, Color{0xa98be8}, violet, Cut::cropped},
                                  {blush, pink, rose, Cut::loose},
                                  {Color{0xc9f2dc}, mint, teal, Cut::buns},
                                  {ice, sky, blue, Cut::cropped},
                                  {cream, butter, amber, Cut::loose},
                                  {Color{0xffe0d4}, salmon, coral, Cut::buns}};

void nobody(Canvas& canvas, const Stranger& stranger) {
  const Style hair{.fill = {stranger.light, stranger.dark}};
  canvas.draw(box({0, 0, 78, 78}), {.fill = {stranger.wall, stranger.light.mixed(stranger.wall, 0.45)}});
  canvas.draw(circle({39, 40}, 36), {.fill = {white.faded(0.6), white.faded(0)}});
  if (stranger.cut == Cut::loose)
    canvas.draw(path("M 17 34 C 15 6 63 6 61 34 C 61 48 64 58 66 66 C 56 72 22 72 12 66 C 14 58 17 48 17 34 Z"),
                hair);
  if (stranger.cut == Cut::buns)
    for (const double side : {-1.0, 1.0}) canvas.draw(circle({39 + side * 17, 14}, 9), hair);
  const Shadow soft{.blur = 4, .color = stranger.dark.faded(0.5), .drop = 1};
  canvas.draw(box({13, 59, 52, 50}, 22), {.fill = {white, stranger.light}, .shadow = soft});
  canvas.draw(joined({circle({39, 31}, 21), box({18, 28, 42, 18}, 9)}), hair);
  canvas.draw(circle({39, 39}, 17), {.fill = {white, blush}, .shadow = soft});
  canvas.draw(path("M 20 39 C 16 8 62 8 58 39 C 55 35 52 31 50 26 C 43 33 30 35 25 31 C 23 33 21 36 20 39 Z"), hair);
  canvas.draw(path("M 28 18 C 33 14 44 14 49 17"), {.edge = {1.6, white.faded(0.5)}});
  for (const double side : {-1.0, 1.0}) {
    canvas.draw(circle({39 + side * 6.5, 41}, 2.3), {.fill = {plum}});
    canvas.draw(circle({39 + side * 11, 46}, 2.7), {.fill = {pink.faded(0.7)}});
  }
  canvas.draw(path("M 36 47 C 37.5 49.5 40.5 49.5 42 47"), {.edge = {1, plum}});
}

/// As large as one is ever shown.
Picture nobody(const std::string& file, const Stranger& stranger) {
  constexpr int size = 204;
  return {file, size, size, [=](Canvas& canvas) {
            canvas.placed({0, 0}, size / 78.0, [&] { nobody(canvas, stranger); });
          }};
}

/// Behind the player's character, while he has no photo.
void own(Canvas& canvas) {
  canvas.draw(box({0, 0, 78, 78}), {.fill = {blush, lavender}});
  canvas.draw(circle({39, 38}, 35), {.fill = {white.faded(0.6), white.faded(0)}});
  for (const auto& [at, radius] : {std::pair{Point{11, 14}, 8.0}, {{68, 24}, 6.0}, {{8, 52}, 5.0}})
    canvas.draw(sparkle(at, radius), {.fill = {white}});
}

const Pictures pictures("UI_Resources",
                        {{"guide-hd.png", 240, 330, [](Canvas& canvas) { people::person(canvas, guide); }},
                         film("guide_eye-hd.png", {3, 15, 124, 56}, moving(people::lookAbout)),
                         film("guide_Mouth-hd.png", {4, 20, 60, 40}, moving(people::talk)),
                         counter("guide_counter-hd.png", 222, 212),
                         counter("guide_counter_low-hd.png", 148, 166),
                         nobody("pic_none_32.png", strangers[0]),
                         {"pic_own.png", 78, 78, own},
                         {"icon.png", 128, 128, gameIcon}});
const Pictures unknown("UI_Resources/strangers", [] {
  std::vector<Picture> pictures;
  for (const Stranger& stranger : strangers)
    pictures.push_back(nobody(std::to_string(pictures.size()) + ".png", stranger));
  return pictures;
}());
const Pictures friends("Image_UI/phone/Pic_39x39",
                       {{"pic_none_32.png", 78, 78, [](Canvas& canvas) { nobody(canvas, strangers[0]); }},
                        portrait("pic_L_annete-hd.png", people::catherine, pink),
                        portrait("pic_npc_1_32.png", people::red, mint),
                        portrait("pic_npc_5_32.png", people::black, sky)});

}  // namespace
