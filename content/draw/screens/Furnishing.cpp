#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr int buttonSize = 112;
constexpr Point middle{56, 50};

/// The ring around the furniture that the player is moving. The shop stays visible through it.
void ring(Canvas& canvas) {
  constexpr Point centre{220, 220};
  canvas.draw(circle(centre, 200), {.fill = {white.faded(0.14)}});
  canvas.draw(circle(centre, 200), {.edge = {8, white}});
  canvas.draw(circle(centre, 200), {.edge = {6, pink}});
  for (int i = 0; i < 24; ++i)
    canvas.draw(turned(shapes::heart({centre.x, 20}, i % 2 ? 5 : 8), centre, i * 15 + 7.5), {.fill = {white}});
}

/// A round button with a ribbon, on which the game writes.
Picture roundButton(const char* file, const panels::Tone& tone, void (*sign)(Canvas&)) {
  return {
      file, buttonSize, buttonSize, [=](Canvas& canvas) {
        canvas.draw(circle(middle, 44), {.fill = {tone.base}, .edge = {4, white}, .shadow = {.blur = 5, .drop = 2}});
        canvas.draw(circle({middle.x, middle.y - 2}, 42), {.fill = {tone.top, tone.bottom}, .gloss = 5});
        sign(canvas);
        canvas.draw(box({8, 72, 96, 30}, 15),
                    {.fill = {violet, plum}, .edge = {2.5, white}, .shadow = {.blur = 2, .drop = 1}});
      }};
}

void stroke(Canvas& canvas, const char* line) {
  canvas.draw(path(line), {.edge = {6, white}, .shadow = {.blur = 2, .drop = 1}});
}

void cross(Canvas& canvas) {
  stroke(canvas, "M 42 28 L 70 56");
  stroke(canvas, "M 70 28 L 42 56");
}
void tick(Canvas& canvas) { stroke(canvas, "M 36 42 L 50 56 L 76 28"); }

/// Replaces the tick while the button is disabled, because some players can't tell grey from green.
void noEntry(Canvas& canvas) {
  canvas.draw(joined({circle({56, 41}, 19), path("M 43 28 L 69 54")}),
              {.edge = {3.5, white}, .shadow = {.blur = 2, .drop = 1}});
}

void turn(Canvas& canvas) {
  canvas.placed({28, 11}, 0.89, [&] { icons::again(canvas); });
}

void chest(Canvas& canvas) {
  canvas.draw(box({33, 36, 46, 26}, 5),
              {.fill = {white, cream}, .edge = {2, amber}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(box({29, 24, 54, 15}, 5), {.fill = {white}, .edge = {2, amber}});
  canvas.draw(box({49, 42, 14, 6}, 3), {.fill = {amber}});
}

void tiles(Canvas& canvas) {
  for (const Point at : {Point{56, 16}, {38, 28}, {74, 28}, {56, 40}})
    canvas.draw(polygon({{at.x, at.y}, {at.x + 16, at.y + 10.5}, {at.x, at.y + 21}, {at.x - 16, at.y + 10.5}}),
                {.fill = {white, blush}, .edge = {1.5, cerise}});
}

constexpr panels::Tone still{Color{0xe4dcea}, Color{0xbfb2ca}, Color{0x9a8ca8}};
constexpr panels::Tone heavenly{ice, sky, blue};

void close(Canvas& canvas) {
  panels::key(canvas, {0, 0, 72, 68}, panels::rosy);
  canvas.placed({-8, -4}, 0.78, [&] { cross(canvas); });
}

/// The background of the hint along the lower edge of the screen.
void tip(Canvas& canvas) {
  canvas.draw(box({-20, 4, 1400, 80}, 10), {.fill = {violet.faded(0.92), plum.faded(0.92)}, .edge = {2, lavender}});
}

void sofa(Canvas& canvas) { canvas.icon("🛋️", {40, 40}, 70, {.edge = {3}, .shadow = {.blur = 2, .drop = 1}}); }
void wand(Canvas& canvas) { canvas.icon("🪄", {40, 40}, 64, {.edge = {3}, .shadow = {.blur = 2, .drop = 1}}); }
void done(Canvas& canvas) {
  canvas.draw(circle({24, 23}, 19),
              {.fill = {mint, teal}, .edge = {2.5, white}, .shadow = {.blur = 2, .drop = 1}, .gloss = 3});
  canvas.draw(path("M 15 23 L 22 30 L 33 16"), {.edge = {3, white}});
}

const Pictures furnishing("UI_Resources/Image_ShopDeco", {{"relocation_back.png", 440, 440, ring},
                                                          roundButton("relocation_cancel.png", panels::rosy, cross),
                                                          roundButton("relocation_done.png", panels::minty, tick),
                                                          roundButton("relocation_doneoff.png", still, noEntry),
                                                          roundButton("relocation_rotation.png", heavenly, turn),
                                                          roundButton("relocation_inven.png", panels::golden, chest),
                                                          roundButton("relocation_all-hd.png", panels::rosy, tiles),
                                                          roundButton("relocation_alloff-hd.png", still, tiles),
                                                          panels::keyPicture("btn_main.png", 166, 68, panels::golden),
                                                          {"btn_x_main.png", 72, 68, close},
                                                          {"tip.png", 1360, 44, tip},
                                                          {"shop_icon.png", 80, 80, sofa},
                                                          {"wand_icon.png", 80, 80, wand},
                                                          {"relocation_done2.png", 48, 46, done}});

}  // namespace
