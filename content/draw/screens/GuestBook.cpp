#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace panels;

constexpr Tone grey{Color{0xf0edf2}, Color{0xdcd7e2}, Color{0xbcb4c6}};
constexpr Color line{0xf3d9c2};

/// A page with lines. Rings connect it to the cover at its left.
void book(Canvas& canvas) {
  window(canvas, {0, 0, 880, 600}, 64);
  canvas.draw(shapes::box({222, 76, 640, 442}, 18),
              {.fill = {white, cream}, .edge = {2, line}, .shadow = {.blur = 4}});
  for (double y = 108; y < 500; y += 36) canvas.draw(shapes::box({236, y, 612, 2}), {.fill = {line.faded(0.6)}});
  for (double y = 110; y < 500; y += 54)
    canvas.draw(shapes::box({206, y, 34, 12}, 6), {.fill = {lilac, lavender}, .edge = {1.5, white}, .shadow = {2}});
  decor::stickers(canvas, {{"📒", {84, 354}, 62, -10}, {"✏️", {152, 362}, 54, 12}});
}

/// The owner's photo as an instant picture. The game writes the name beneath it.
void polaroid(Canvas& canvas) {
  canvas.draw(shapes::box({4, 4, 176, 208}, 10),
              {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(shapes::box({23, 16, 138, 138}, 6), {.fill = {blush}});
  canvas.draw(shapes::turned(shapes::box({62, -4, 60, 20}, 3), {92, 6}, -4), {.fill = {mint.faded(0.85)}});
}

/// A button with an arrow to the left or to the right, and room for a caption beside it.
Picture arrow(const std::string& file, bool isLeft, const Tone& tone, Color sign) {
  const Picture empty = keyPicture("", 150, 58, tone);
  return {file, 150, 58, [=](Canvas& canvas) {
            empty.draw(canvas);
            const double tip = isLeft ? 20 : 130, back = isLeft ? 34 : 116;
            canvas.draw(shapes::polygon({{tip, 26}, {back, 17}, {back, 35}}), {.fill = {sign}, .edge = {1.5, sign}});
          }};
}

/// The frame of the photo of a person who has written something.
void frame(Canvas& canvas) {
  canvas.draw(shapes::box({3, 3, 94, 94}, 14),
              {.fill = {white, blush}, .edge = {2, pink}, .shadow = {.blur = 3, .drop = 1}});
}

/// The balloon with the text of the writer. Its tail points at the photo.
Picture bubble(const std::string& file, Color top, Color bottom, Color edge) {
  return {file, 504, 130, [=](Canvas& canvas) {
            canvas.draw(
                shapes::joined({shapes::box({20, 4, 480, 120}, 20), shapes::polygon({{24, 44}, {24, 72}, {4, 58}})}),
                {.fill = {top, bottom}, .edge = {2, edge}, .shadow = {.blur = 3, .drop = 1}});
          }};
}

void lock(Canvas& canvas) { canvas.icon("🔒", {20, 20}, 30, {.edge = {2}}); }

void tearOut(Canvas& canvas) {
  canvas.draw(shapes::circle({22, 21}, 17),
              {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(shapes::path("M 15 14 L 29 28 M 29 14 L 15 28"), {.edge = {2, white}});
}

void writing(Canvas& canvas) {
  window(canvas, {0, 0, 560, 270}, 62);
  card(canvas, {20, 74, 520, 72});
}

/// The button that makes an entry secret. The game shows a tick in the white box.
void secret(Canvas& canvas) {
  key(canvas, {0, 0, 150, 60}, pale);
  canvas.draw(shapes::box({16, 13, 28, 28}, 8), {.fill = {white}, .edge = {2, violet}});
}

const Pictures pictures("UI_social/Image_UI_GuestBook",
                        {{"book-hd.png", 880, 600, book},
                         {"owner-hd.png", 184, 216, polaroid},
                         keyPicture("btn_write-hd.png", 184, 62, golden),
                         keyPicture("btn_close-hd.png", 184, 58, pale),
                         arrow("left_on-hd.png", true, golden, brown),
                         arrow("right_on-hd.png", false, golden, brown),
                         arrow("left_off-hd.png", true, grey, grey.base),
                         arrow("right_off-hd.png", false, grey, grey.base),
                         {"frame-hd.png", 100, 100, frame},
                         bubble("bubble-hd.png", white, Color{0xfff4e6}, Color{0xf7c9a0}),
                         bubble("bubble_secret-hd.png", white, lilac, lavender),
                         {"lock-hd.png", 40, 40, lock},
                         {"delete-hd.png", 44, 44, tearOut},
                         {"writing-hd.png", 560, 270, writing},
                         {"secret-hd.png", 150, 60, secret}});

}  // namespace
