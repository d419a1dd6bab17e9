#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace panels;

Picture iconKey(const std::string& file, int width, int height, const Tone& tone, const std::string& emoji) {
  const Picture empty = keyPicture("", width, height, tone);
  return {file, width, height, [=](Canvas& canvas) {
            empty.draw(canvas);
            canvas.icon(emoji, {width / 2.0, height / 2.0 - 3}, height * 0.52);
          }};
}

Picture gender(const std::string& file, int width, int height, const Tone& tone, const std::string& letter) {
  const Picture empty = keyPicture("", width, height, tone);
  return {file, width, height, [=](Canvas& canvas) {
            empty.draw(canvas);
            title(canvas, letter, height * 0.44, {width / 2.0, height / 2.0 - 2});
          }};
}

void window(Canvas& canvas) {
  panels::window(canvas, {0, 0, 880, 600}, 64);
  card(canvas, {32, 92, 216, 216});
  strip(canvas, {32, 314, 216, 52});
  title(canvas, "LEVEL", 24, {94, 340});
  card(canvas, {32, 372, 216, 128});
}

/// A balloon whose tail points at the photo.
Picture bubble(const std::string& file, int width) {
  return {file, width, 108, [=](Canvas& canvas) {
            canvas.draw(shapes::joined({shapes::box({20, 4, width - 24.0, 98}, 20),
                                        shapes::polygon({{24, 40}, {24, 66}, {4, 54}})}),
                        {.fill = {white, ice}, .edge = {2, sky}, .shadow = {.blur = 3, .drop = 1}});
          }};
}

/// The card for five numbers that the game counts.
void numbers(Canvas& canvas) {
  card(canvas, {0, 0, 312, 300});
  const char* signs[] = {"🏠", "👭", "💞", "💌", "📅"};
  for (int i = 0; i < 5; ++i) {
    canvas.draw(shapes::box({12, 14 + i * 55.0, 288, 50}, 14), {.fill = {i % 2 ? cream : blush}});
    canvas.icon(signs[i], {38, 39 + i * 55.0}, 30);
  }
}

void shopClass(Canvas& canvas) {
  key(canvas, {0, 0, 264, 100}, golden);
  canvas.draw(shapes::box({12, 12, 76, 70}, 14), {.fill = {white.faded(0.6)}});
  canvas.draw(shapes::polygon({{238, 36}, {250, 46}, {238, 56}}), {.fill = {brown}, .edge = {2, brown}});
}

void guestBook(Canvas& canvas) {
  card(canvas, {0, 0, 264, 196});
  for (const auto& [emoji, at, degrees] :
       {std::tuple{"📒", Point{70, 74}, -8.0}, {"✏️", {132, 78}, 6.0}, {"💬", {194, 70}, 4.0}})
    canvas.icon(emoji, at, 60, {.degrees = degrees, .edge = {3}, .shadow = {.blur = 3, .drop = 1}});
}

void tick(Canvas& canvas) {
  canvas.draw(shapes::circle({15, 15}, 11),
              {.fill = {mint, teal}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(shapes::path("M 10 15 L 14 19 L 20 11"), {.edge = {1.8, white}});
}

void newMark(Canvas& canvas) {
  canvas.draw(shapes::box({3, 3, 50, 24}, 12),
              {.fill = {coral, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  title(canvas, "NEW", 14, {28, 15});
}

Picture arrow(const std::string& file, bool left) {
  return {file, 44, 46, [=](Canvas& canvas) {
            key(canvas, {0, 0, 44, 46}, golden);
            const double tip = left ? 15 : 29;
            canvas.draw(shapes::polygon({{tip, 21}, {44 - tip, 13}, {44 - tip, 29}}),
                        {.fill = {brown}, .edge = {1.5, brown}});
          }};
}

void age(Canvas& canvas) { card(canvas, {0, 0, 60, 46}); }

void edit(Canvas& canvas) { card(canvas, {0, 0, 264, 130}); }

constexpr Tone bluish{sky, blue, Color{0x3a5cc0}};
constexpr Tone grey{Color{0xe8e6ea}, Color{0xc9c5ce}, Color{0xa39dab}};

const Pictures pictures("UI_social/Profile", {{"window-hd.png", 880, 600, window},
                                              bubble("bubble-hd.png", 592),
                                              bubble("bubble_friend-hd.png", 440),
                                              {"numbers-hd.png", 312, 300, numbers},
                                              {"shop_class-hd.png", 264, 100, shopClass},
                                              {"guest_book-hd.png", 264, 196, guestBook},
                                              keyPicture("btn_guest_book-hd.png", 220, 56, minty, "방명록 보기"),
                                              keyPicture("btn_off-hd.png", 180, 60, grey),
                                              iconKey("btn_photo-hd.png", 60, 56, minty, "📷"),
                                              iconKey("btn_text-hd.png", 60, 56, minty, "✏️"),
                                              iconKey("btn_favorite-hd.png", 76, 72, rosy, "⭐"),
                                              iconKey("btn_delete-hd.png", 76, 72, pale, "🗑️"),
                                              gender("male-hd.png", 60, 60, bluish, "남"),
                                              gender("female-hd.png", 60, 60, rosy, "여"),
                                              gender("btn_male-hd.png", 68, 46, bluish, "남"),
                                              gender("btn_female-hd.png", 68, 46, rosy, "여"),
                                              {"tick-hd.png", 30, 30, tick},
                                              {"new-hd.png", 56, 30, newMark},
                                              arrow("btn_left-hd.png", true),
                                              arrow("btn_right-hd.png", false),
                                              {"age-hd.png", 60, 46, age},
                                              {"edit-hd.png", 264, 130, edit}});

}  // namespace
