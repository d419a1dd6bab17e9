#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"
#include "content/draw/screens/Roadside.h"

// Where friends are invited, added and found.

namespace {

using namespace palette;
using namespace shapes;

constexpr Color paleLine{0xf2cfe0};
constexpr panels::Tone grey{Color{0xf0edf2}, Color{0xd3ccd9}, Color{0xaaa1b4}};

void page(Canvas& canvas) {
  pages::page(canvas, blush, lilac);
  roadside::meetingPlace(canvas);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, 210, 59}, true); }
void otherTab(Canvas& canvas) { pages::tab(canvas, {0, 3, 210, 56}, false); }

Picture sticker(const std::string& file, int size, const char* emoji) {
  return {
      file, size, size, [=](Canvas& canvas) {
        canvas.icon(emoji, {size / 2.0, size / 2.0}, size * 0.78, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
      }};
}

/// Two people who say hello. The game adds a speech balloon above them, and a counter and a button below.
void scene(Canvas& canvas) {
  const Shape frame = box({5, 4, 282, 482}, 26);
  canvas.draw(frame,
              {.fill = {sky, ice, blush, pink}, .edge = {5, white}, .shadow = {.blur = 6, .color = plum.faded(0.6)}});
  canvas.inside(frame, [&] {
    for (int i = 0; i < 10; ++i)
      canvas.draw(turned(polygon({{146, 250}, {116, -160}, {176, -160}}), {146, 250}, i * 36.0),
                  {.fill = {white.faded(0.28)}});
    canvas.placed({-12, 136}, 0.7, [&] { people::smiling(canvas, people::blonde); });
    canvas.placed({134, 136}, 0.7, [&] { people::smiling(canvas, people::black); });
    canvas.draw(path("M 0 344 C 70 324 220 324 292 344 L 292 500 L 0 500 Z"),
                {.fill = {orchid, violet}, .edge = {4, white}, .shadow = {6, plum.faded(0.5)}});
  });
  decor::stickers(canvas, {{"👋", {146, 196}, 58, -14}, {"💌", {36, 328}, 50, -12}, {"💖", {258, 330}, 44, 12}});
  decor::sparkles(canvas, {{{40, 140}, 12}, {{252, 146}, 14}});
}

void balloon(Canvas& canvas) {
  canvas.draw(joined({box({5, 5, 254, 82}, 24), polygon({{116, 84}, {148, 84}, {136, 108}})}),
              {.fill = {white, cream}, .edge = {3, rose}, .shadow = {.blur = 5, .drop = 2}});
}

void counter(Canvas& canvas) {
  panels::strip(canvas, {0, 0, 256, 48});
  canvas.icon("✉️", {28, 23}, 28);
}

void rewards(Canvas& canvas) {
  panels::key(canvas, {0, 0, 256, 76}, panels::golden);
  canvas.icon("🎁", {42, 34}, 48, {.degrees = -8, .edge = {3}, .shadow = {.blur = 3, .drop = 1}});
}

/// The background of the field in which the player types a nickname.
void foot(Canvas& canvas) {
  canvas.draw(box({0, 8, 960, 110}), {.fill = {Color{0x6a2f84}, Color{0x3b164c}}, .shadow = {.blur = 8}});
  canvas.draw(box({0, 8, 960, 4}), {.fill = {pink, rose, violet}, .across = true});
  canvas.draw(box({190, 28, 580, 66}, 30), {.fill = {white.faded(0.25)}, .edge = {2, lavender}});
  decor::stickers(canvas, {{"🔍", {92, 62}, 72, -8}, {"✨", {150, 40}, 30}});
}

/// Shown while the list of people is empty: a photo of some who are waiting to be found.
void nobody(Canvas& canvas) {
  constexpr Box frame{22, 16, 436, 200};
  canvas.draw(box(frame, 24), {.edge = {9, white}, .shadow = {.blur = 9, .color = plum.faded(0.5), .drop = 4}});
  canvas.inside(box(frame, 24), [&] {
    canvas.draw(box(frame), {.fill = {iris, orchid, pink}});
    decor::rays(canvas, {240, 130});
    canvas.placed({36, 46}, 0.62, [&] { people::smiling(canvas, people::red); });
    canvas.placed({296, 46}, 0.62, [&] { people::smiling(canvas, people::boy); });
    canvas.placed({148, 22}, 0.77, [&] { people::smiling(canvas, people::blonde); });
  });
  decor::stickers(canvas, {{"🔎", {420, 180}, 78, 10}, {"💬", {48, 46}, 50, -8}});
  decor::sparkles(canvas, {{{140, 52}, 12}, {{346, 48}, 14}});
}

void card(Canvas& canvas, Box frame) {
  canvas.draw(
      box(frame, 20),
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 5, .color = plum.faded(0.5), .drop = 2}});
}

void photo(Canvas& canvas, Box frame) {
  canvas.draw(box(frame, 14), {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
}

void friendCard(Canvas& canvas) {
  card(canvas, {4, 3, 308, 124});
  photo(canvas, {12, 16, 96, 96});
  canvas.draw(box({118, 37, 184, 3}, 1), {.fill = {paleLine}});
}

void foundCard(Canvas& canvas) {
  card(canvas, {4, 3, 912, 88});
  photo(canvas, {14, 8, 78, 78});
}

Picture gender(const std::string& file, const panels::Tone& tone, const std::string& letter) {
  return {file, 32, 32, [=](Canvas& canvas) {
            canvas.draw(circle({16, 16}, 13), {.fill = {tone.top, tone.bottom}, .edge = {2, white}});
            panels::title(canvas, letter, 15, {16, 16});
          }};
}

void level(Canvas& canvas) {
  canvas.draw(lettering("Lv", 26, {20, 16}), {.fill = {white, butter}, .edge = {2, plum}});
}

const Pictures pictures("UI_social/Find", {{"page.png", 960, 640, page},
                                           {"tab.png", 210, 62, tab},
                                           {"tab_off.png", 210, 62, otherTab},
                                           sticker("icon_messenger.png", 44, "💬"),
                                           sticker("icon_find.png", 44, "🔍"),
                                           {"scene.png", 292, 492, scene},
                                           {"balloon.png", 264, 114, balloon},
                                           {"counter.png", 256, 48, counter},
                                           {"btn_bonus.png", 256, 80, rewards},
                                           {"foot.png", 960, 118, foot},
                                           {"nobody.png", 480, 230, nobody},
                                           panels::keyPicture("btn_find.png", 164, 72, panels::rosy),
                                           {"friend.png", 316, 132, friendCard},
                                           {"found.png", 920, 96, foundCard},
                                           panels::keyPicture("btn_add.png", 188, 62, panels::minty),
                                           panels::keyPicture("btn_pirko.png", 188, 62, panels::golden)});
const Pictures people("UI_social/NewImages",
                      {panels::keyPicture("pirko_friend_find_list_btn_add_unable-hd.png", 188, 62, grey),
                       gender("pirko_profile_icon_male-hd.png", {sky, blue, blue}, "남"),
                       gender("pirko_profile_icon_female-hd.png", panels::rosy, "여"),
                       {"pirko_friend_find_list_lv-hd.png", 40, 32, level}});

// The window for a message to a friend

void messageWindow(Canvas& canvas) {
  panels::window(canvas, {0, 0, 680, 500}, 64);
  const Shape screen = box({28, 88, 624, 300}, 22);
  canvas.draw(screen, {.fill = {ice, lilac, blush}, .edge = {3, white}, .shadow = {3, plum.faded(0.4)}});
  canvas.inside(screen, [&] {
    for (int i = 0; i < 24; ++i)
      canvas.draw(heart({50.0 + i % 8 * 84 + i / 8 % 2 * 42, 120.0 + i / 8 * 104}, 9), {.fill = {white.faded(0.7)}});
    canvas.draw(box({28, 88, 624, 58}), {.fill = {white.faded(0.75)}});
  });
}

void message(Canvas& canvas) {
  canvas.draw(joined({box({4, 4, 420, 176}, 30), polygon({{410, 120}, {442, 150}, {410, 152}})}),
              {.fill = {butter, Color{0xffdc6a}}, .edge = {2, white}, .shadow = {.blur = 5, .drop = 2}});
}

Picture arrow(const std::string& file, double degrees) {
  return {file, 52, 64, [=](Canvas& canvas) {
            panels::key(canvas, {0, 0, 52, 64}, panels::rosy);
            canvas.draw(turned(polygon({{18, 29}, {33, 18}, {33, 40}}), {26, 29}, degrees), {.fill = {white}});
          }};
}

const Pictures messenger("UI_social/Messenger", {{"window.png", 680, 500, messageWindow},
                                                 {"message.png", 450, 190, message},
                                                 {"photo.png", 84, 84,
                                                  [](Canvas& canvas) {
                                                    photo(canvas, {3, 3, 76, 76});
                                                  }},
                                                 arrow("btn_left.png", 0),
                                                 arrow("btn_right.png", 180),
                                                 panels::keyPicture("btn_pirko.png", 260, 68, panels::golden),
                                                 panels::keyPicture("btn_cancel.png", 180, 68, panels::pale)});

}  // namespace
