#include <utility>

#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

// The shop assistant who explains the game, and the friends of everybody who plays it.

void guide(Canvas& canvas) { people::person(canvas, {.waves = true}); }

/// Stands before her and hides where her picture ends, 44 below its own upper end.
Picture counter(const std::string& file, int height) {
  return {file, 148, height, [=](Canvas& canvas) {
            const double front = height - 54.0;
            canvas.draw(box({8, 50, 132, front}, 8), {.fill = {white, blush, pink}, .edge = {2, plum}});
            for (const double x : {15, 56, 97})
              canvas.draw(box({x, 76, 34, front - 34}, 6), {.fill = {white.faded(0.6)}});
            canvas.draw(
                box({4, 44, 140, 22}, 9),
                {.fill = {lavender, violet}, .edge = {2, plum}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
            canvas.icon("🧴", {24, 26}, 38, {.edge = {2}});
            canvas.icon("🌷", {126, 26}, 38, {.edge = {2}});
          }};
}

Picture portrait(const std::string& file, const people::Look& look, Color wall) {
  return {file, 78, 78, [=](Canvas& canvas) {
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

/// Whoever hasn't shown himself yet.
void nobody(Canvas& canvas) {
  canvas.draw(box({0, 0, 78, 78}), {.fill = {lilac, lavender}});
  canvas.draw(circle({39, 40}, 36), {.fill = {white.faded(0.45), white.faded(0)}});
  const Shadow soft{.blur = 5, .color = violet.faded(0.5), .drop = 2};
  canvas.draw(box({11, 58, 56, 50}, 24), {.fill = {white, blush}, .shadow = soft});
  canvas.draw(joined({circle({39, 31}, 21), box({18, 31, 42, 24}, 9)}), {.fill = {violet, lavender}, .shadow = soft});
  canvas.draw(circle({39, 37}, 16), {.fill = {white, blush}});
  canvas.draw(path("M 22 35 C 22 13 56 13 56 35 C 50 33 46 30 44 26 C 39 32 30 34 22 35 Z"), {.fill = {violet}});
  for (const double side : {-1.0, 1.0}) {
    canvas.draw(circle({39 + side * 6.5, 38.5}, 2.2), {.fill = {plum}});
    canvas.draw(circle({39 + side * 10.5, 43.5}, 2.6), {.fill = {pink.faded(0.8)}});
  }
  canvas.draw(path("M 36 44.5 C 37.5 47 40.5 47 42 44.5"), {.edge = {0.9, plum}});
}

/// Behind the player's character, while he has no photo.
void own(Canvas& canvas) {
  canvas.draw(box({0, 0, 78, 78}), {.fill = {blush, lavender}});
  canvas.draw(circle({39, 38}, 35), {.fill = {white.faded(0.6), white.faded(0)}});
  for (const auto& [at, radius] : {std::pair{Point{11, 14}, 8.0}, {{68, 24}, 6.0}, {{8, 52}, 5.0}})
    canvas.draw(sparkle(at, radius), {.fill = {white}});
}

const Pictures pictures("UI_Resources", {{"guide-hd.png", 240, 330, guide},
                                         film("guide_eye-hd.png", {3, 15, 100, 56}, people::lookAbout),
                                         film("guide_Mouth-hd.png", {4, 20, 60, 40}, people::talk),
                                         counter("guide_counter-hd.png", 200),
                                         counter("guide_counter_low-hd.png", 166),
                                         // As large as it is ever shown
                                         {"pic_none_32.png", 204, 204,
                                          [](Canvas& canvas) {
                                            canvas.placed({0, 0}, 204 / 78.0, [&] { nobody(canvas); });
                                          }},
                                         {"pic_own.png", 78, 78, own},
                                         {"icon.png", 128, 128, gameIcon}});
const Pictures friends("Image_UI/phone/Pic_39x39", {{"pic_none_32.png", 78, 78, nobody},
                                                    portrait("pic_L_annete-hd.png", people::blonde, pink),
                                                    portrait("pic_npc_1_32.png", people::red, mint),
                                                    portrait("pic_npc_5_32.png", people::black, sky)});

}  // namespace
