#include "content/draw/Emblem.h"
#include "content/draw/dolls/Busts.h"

// Emblems that show people. The people in the emoji font look different from those in the game.
namespace {

using namespace palette;
using namespace shapes;
using dolls::Bust;

constexpr Bust guest{dolls::woman, 191, 1, 358, dolls::happy}, dreamer{dolls::woman, 191, 1, 0, dolls::resting},
    friendly{dolls::woman, 24, 16, 594, dolls::happy}, clerk{dolls::man, 13, 2, 589, dolls::happy};

void show(Canvas& canvas, const Bust& bust, Point neck, double scale) {
  canvas.inside(box({0, 0, 128, neck.y + 19 * scale}, 18),
                [&] { canvas.placed(neck, scale, [&] { drawBust(canvas, bust); }); });
}

void sticker(Canvas& canvas, const char* emoji, Point centre, double size, double degrees = 0) {
  canvas.icon(emoji, centre, size, {.degrees = degrees, .edge = {2.5}});
}

void haircut(Canvas& canvas) {
  show(canvas, guest, {58, 90}, 1.95);
  sticker(canvas, "✂️", {102, 44}, 50, -24);
}

void massage(Canvas& canvas) {
  show(canvas, dreamer, {58, 90}, 1.95);
  sticker(canvas, "🌿", {102, 96}, 50);
}

void bath(Canvas& canvas) {
  show(canvas, dreamer, {64, 94}, 1.95);
  const Style towel{.fill = {white, ice}, .edge = {1.8, umber}};
  canvas.draw(box({46, 2, 36, 22}, 11), towel);
  canvas.draw(path("M 18 50 C 14 22 40 12 64 12 C 88 12 114 22 110 50 C 94 34 34 34 18 50 Z"), towel);
}

void hello(Canvas& canvas) {
  show(canvas, friendly, {56, 90}, 1.95);
  sticker(canvas, "👋🏻", {104, 58}, 46, 8);
}

void friends(Canvas& canvas) {
  show(canvas, friendly, {82, 90}, 1.36);
  show(canvas, guest, {36, 96}, 1.36);
}

void staff(Canvas& canvas) { show(canvas, clerk, {64, 90}, 1.95); }

void footprints(Canvas& canvas) {
  for (const double side : {-1.0, 1.0})
    canvas.tilted({64 + side * 29, 64 - side * 12}, {1, side * 0.16}, {side * -0.16, 1}, [&] {
      for (const Shape& part : {path("M 0 -48 C 25 -48 27 -12 16 4 C 11 12 -11 12 -16 4 C -27 -12 -25 -48 0 -48 Z"),
                                box({-14, 19, 28, 27}, 12)})
        canvas.draw(part, {.fill = {pink, rose}, .edge = {3, umber}, .gloss = 3});
    });
}

const Emblem people[] = {{"💇", haircut},   {"💇‍♀️", haircut},
                         {"💆", massage},   {"💆‍♀️", massage},
                         {"🧖", bath},   {"🙋", hello},
                         {"👭", friends},   {"🧑‍💼", staff},
                         {"👣", footprints}};

/// Draws `hand`, which is an emoji with the same skin colour as these people.
Emblem::Drawing fair(const char* hand) {
  return [hand](Canvas& canvas) { canvas.icon(hand, {64, 64}, 128); };
}

const Emblem hands[] = {
    {"💅", fair("💅🏻")}, {"👋", fair("👋🏻")}, {"🦶", fair("🦶🏻")}, {"🖐️", fair("🖐🏻")}};

}  // namespace
