#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

// The shop assistant who explains the game. The game moves her eyes and mouth: it puts the centre of the eyes'
// frame 5 pixels right of the middle of her face, and that of the mouth's 5 pixels left of it and 40 lower.

void guide(Canvas& canvas) { people::person(canvas, {}); }

/// She looks at the player, then blinks.
void eyes(Canvas& canvas, int frame) {
  constexpr double open[] = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0.55, 0, 0.55, 1, 1};
  for (const double x : {17, 73}) people::eye(canvas, {x, 28}, open[frame]);
}

void speak(Canvas& canvas, double open) {
  const double depth = 6 + 14 * open;
  const Shape lips = [=](cairo_t* cairo) {
    cairo_move_to(cairo, -11, -3);
    cairo_curve_to(cairo, -5, 0, 5, 0, 11, -3);
    cairo_curve_to(cairo, 9, depth, -9, depth, -11, -3);
    cairo_close_path(cairo);
  };
  canvas.draw(lips, {.fill = {Color{0xb03a50}}, .edge = {1.6, umber}});
  canvas.inside(lips, [&] { canvas.draw(circle({0, depth + 1}, 8), {.fill = {salmon}}); });
}

/// She says two sentences and smiles after each.
void mouth(Canvas& canvas, int frame) {
  constexpr double open[] = {0, 0.5, 1, 0.4, 0.8, 0.2, 1, 0.6, 0, 0, 0.4, 0.9, 0.3, 1, 0.5, 0.8, 0.2, 0, 0, 0};
  constexpr Point centre{35, 18};
  if (open[frame] == 0) people::smile(canvas, centre);
  else canvas.placed(centre, 1, [&] { speak(canvas, open[frame]); });
}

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

void nobody(Canvas& canvas) {
  canvas.draw(box({0, 0, 78, 78}), {.fill = {lilac, lavender}});
  canvas.draw(joined({circle({39, 30}, 15), box({12, 50, 54, 50}, 26)}), {.fill = {white}});
}

const Pictures pictures("UI_Resources", {{"guide-hd.png", 240, 330, guide},
                                         film("guide_eye-hd.png", {3, 15, 100, 56}, eyes),
                                         film("guide_Mouth-hd.png", {4, 20, 60, 40}, mouth),
                                         counter("guide_counter-hd.png", 200),
                                         counter("guide_counter_low-hd.png", 166),
                                         {"pic_none_32.png", 78, 78, nobody},
                                         {"icon.png", 128, 128, gameIcon}});
const Pictures friends("Image_UI/phone/Pic_39x39", {{"pic_none_32.png", 78, 78, nobody},
                                                    portrait("pic_L_annete-hd.png", people::blonde, pink),
                                                    portrait("pic_npc_1_32.png", people::red, mint),
                                                    portrait("pic_npc_5_32.png", people::black, sky)});

}  // namespace
