#include <utility>

#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

// The guide, who is a shop assistant and explains the game, and the friends whom every player has.

constexpr people::Look guide{.waves = true};

std::function<void(Canvas&, int)> moving(void (*part)(Canvas&, const people::Look&, int)) {
  return [part](Canvas& canvas, int frame) { part(canvas, guide, frame); };
}

/// The counter in front of the guide. It begins 44 pixels below the picture's upper edge and hides the guide's lower
/// edge. If the counter is wide, she stands at its right end.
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

/// The icon of the game's window.
void gameIcon(Canvas& canvas) {
  const Shape ground = box({4, 4, 120, 120}, 28);
  canvas.draw(ground, {.fill = {white, blush, pink}});
  canvas.inside(ground, [&] { canvas.placed({-16, 8}, 0.67, [&] { people::smiling(canvas, {}); }); });
  canvas.draw(ground, {.edge = {4, plum}});
}

/// The picture of a person without a photo. There are several, so that these people don't all look alike in a list.
struct Stranger {
  Color wall;
  people::Look look;
};
constexpr Stranger strangers[] = {{lavender, {71, 56}}, {pink, {66, 14}},   {mint, {104, 30}},
                                  {sky, {83, 46}},      {butter, {90, 20}}, {salmon, {187, 44}}};

constexpr int largest = 204;  // the largest size at which the game shows them, in pixels

Picture nobody(const std::string& file, int size, const Stranger& stranger) {
  return {file, size, size, [=](Canvas& canvas) {
            canvas.placed({0, 0}, size / 204.0, [&] {
              canvas.draw(box({0, 0, 204, 204}), {.fill = {stranger.wall.mixed(white, 0.6), stranger.wall}});
              canvas.draw(circle({102, 98}, 92), {.fill = {white.faded(0.6), white.faded(0)}});
              canvas.placed({-16, 8}, 0.98, [&] { people::smiling(canvas, stranger.look); });
            });
          }};
}

/// The background of the player's character, which is shown while the player has no photo.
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
                         nobody("pic_none_32.png", largest, strangers[0]),
                         {"pic_own.png", 78, 78, own},
                         {"icon.png", 128, 128, gameIcon}});
const Pictures unknown("UI_Resources/strangers", [] {
  std::vector<Picture> pictures;
  for (const Stranger& stranger : strangers)
    pictures.push_back(nobody(std::to_string(pictures.size()) + ".png", largest, stranger));
  return pictures;
}());
const Pictures friends("Image_UI/phone/Pic_39x39", {nobody("pic_none_32.png", 78, strangers[0]),
                                                    portrait("pic_L_annete-hd.png", people::catherine, pink),
                                                    portrait("pic_npc_1_32.png", people::red, mint),
                                                    portrait("pic_npc_5_32.png", people::black, sky)});

}  // namespace
