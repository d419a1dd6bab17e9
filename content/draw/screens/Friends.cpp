#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/Roadside.h"
#include "content/draw/street/Greens.h"

// The friend list, a bar that covers the lower part of the shop, with a card for everybody in it; its sort menu, and
// the presents for those who make friends.

namespace {

using namespace palette;
using namespace shapes;

constexpr Color night{0x3b164c}, dusk{0x5a2670};

void bar(Canvas& canvas) {
  constexpr double head = 48, hint = 32, own = 164, height = 394;
  canvas.draw(box({0, 5, 960, height}),
              {.fill = {Color{0xffe4ee}, Color{0xffd2c8}}, .shadow = {.blur = 5, .color = plum.faded(0.7)}});
  canvas.inside(box({0, head, 960, height - head}), [&] {
    roadside::view(canvas, {0, head, 960, height - head - hint}, 0.95);
    canvas.draw(box({0, head, 960, height}), {.fill = {white.faded(0.3), white.faded(0.1)}});
    for (const double x : {250.0, 420.0, 590.0, 760.0, 920.0})
      town::cherryTree(ShopProperties(canvas, {x, height - hint - 8}), 150);
    canvas.draw(box({0, head, own, height}), {.fill = {lilac, lavender.faded(0.8)}});
    for (double y = head + 12; y < height - hint; y += 16) canvas.draw(circle({own, y}, 3), {.fill = {white}});
  });
  canvas.draw(box({0, 5, 960, head - 5}), {.fill = {dusk, night}});
  canvas.draw(box({0, head - 3, 960, 4}), {.fill = {pink, rose, violet}, .across = true});
  canvas.draw(box({0, height - hint, 960, hint}), {.fill = {Color{0x6a2450}, Color{0x4b1a3e}}});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, 150, 50}, true); }
void otherTab(Canvas& canvas) {
  canvas.draw(joined({box({3, 7, 144, 36}, 16), box({3, 24, 144, 26})}),
              {.fill = {Color{0x8a56a6}, Color{0x6b3a86}}, .edge = {1.5, lavender.faded(0.7)}});
}

// The cards

constexpr int width = 146, height = 156;

void ground(Canvas& canvas) {
  canvas.draw(box({3, 3, width - 6, height - 8}, 16),
              {.fill = {white, cream}, .shadow = {.blur = 5, .color = plum.faded(0.6), .drop = 2}});
}

/// The frame of a card. It is drawn over the photo and hides its corners.
Picture frame(const std::string& file, Color rim, Color light, Color dark, const char* sign = nullptr) {
  return {file, width, height, [=](Canvas& canvas) {
            const Shape inner = box({7, 7, width - 14, height - 16}, 12);
            canvas.inside(inner, [&] {
              canvas.draw(box({0, 116, width, 40}), {.fill = {light, dark}});
              canvas.draw(box({0, 115, width, 2.5}), {.fill = {butter, gold}});
            });
            canvas.draw(inner, {.edge = {6, white}});
            canvas.draw(box({3, 3, width - 6, height - 8}, 17), {.edge = {2.5, rim}});
            if (sign) canvas.icon(sign, {width - 22, 62}, 30, {.degrees = 10, .edge = {2.5}, .shadow = {.blur = 3}});
          }};
}

void addCard(Canvas& canvas) {
  canvas.draw(box({4, 4, width - 8, height - 10}, 16),
              {.fill = {white, Color{0xd4f8e4}}, .edge = {2.5, teal}, .shadow = {.blur = 5, .drop = 2}});
  canvas.icon("💗", {116, 26}, 24, {.degrees = 14, .edge = {2}});
  canvas.icon("✨", {28, 30}, 22, {.edge = {1.5}});
}

void plus(Canvas& canvas) {
  canvas.draw(circle({42, 41}, 36), {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 3}, .gloss = 4});
  canvas.draw(joined({box({36, 20, 12, 42}, 5), box({21, 35, 42, 12}, 5)}), {.fill = {white}});
}

/// A mark for something that the player can do in a friend's shop today. It shows an emoji and a word.
Picture mark(const std::string& file, const char* sign, const std::string& word, const panels::Tone& tone) {
  return {file, 88, 38, [=](Canvas& canvas) {
            canvas.draw(box({4, 4, 80, 29}, 14),
                        {.fill = {tone.top, tone.bottom}, .edge = {2.5, white}, .shadow = {.blur = 4, .drop = 2}});
            canvas.icon(sign, {21, 18}, 22, {.edge = {1.5}});
            canvas.draw(lettering(word, 16, {57, 18.5}), {.fill = {white}, .shadow = {2, tone.base, 1}});
          }};
}

Picture tabSign(int tab, const char* emoji) {
  return {"tab_icon" + std::to_string(tab) + ".png", 32, 32, [=](Canvas& canvas) {
            canvas.icon(emoji, {16, 16}, 25, {.edge = {1.5}});
          }};
}

void levelMark(Canvas& canvas) {
  canvas.draw(circle({25, 25}, 20), {.fill = {lavender, violet, plum}, .edge = {3, white}, .shadow = {.blur = 3}});
}

void newMark(Canvas& canvas) {
  canvas.draw(box({3, 3, 50, 24}, 12), {.fill = {gold, amber}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  panels::title(canvas, "NEW", 14, {28, 15});
}

void deletion(Canvas& canvas) {
  panels::knob(canvas, {25, 24}, 20, {salmon, coral, Color{0xb8323a}});
  for (const double degrees : {45.0, -45.0})
    canvas.draw(turned(box({14, 20.5, 22, 5}, 2), {25, 23}, degrees), {.fill = {white}});
}

void messenger(Canvas& canvas) {
  canvas.draw(joined({box({4, 4, 24, 18}, 9), polygon({{10, 18}, {17, 21}, {9, 28}})}),
              {.fill = {butter, gold}, .edge = {2, white}, .shadow = {.blur = 2}});
  for (const double x : {11.0, 16.0, 21.0}) canvas.draw(circle({x, 13}, 1.7), {.fill = {brown}});
}

void otherGame(Canvas& canvas) { canvas.icon("🎮", {16, 16}, 24, {.edge = {2}}); }

Picture key(const std::string& file, int width, int height, const char* sign, const std::string& word,
            const panels::Tone& tone) {
  return {file, width, height, [=](Canvas& canvas) {
            panels::key(canvas, {0, 0, double(width), double(height)}, tone);
            const double middle = height / 2.0 - 2;
            canvas.icon(sign, {28, middle}, height * 0.5, {.edge = {1.5}});
            panels::caption(canvas, word, 18, {22 + width / 2.0, middle}, Color{0x402c0d});
          }};
}

// The sort menu. Its tail points down at the button that opens it.

void menu(Canvas& canvas) {
  canvas.draw(joined({box({5, 5, 376, 188}, 20), polygon({{190, 190}, {216, 190}, {203, 206}})}),
              {.fill = {white, blush}, .edge = {3, rose}, .shadow = {.blur = 5, .drop = 2}});
}

Picture choice(const std::string& file, const char* sign, const std::string& word, const panels::Tone& tone) {
  return key(file, 178, 56, sign, word, tone);
}

// The presents

void rewards(Canvas& canvas) {
  panels::window(canvas, {0, 0, 600, 370}, 58);
  panels::card(canvas, {22, 84, 556, 74});
  canvas.icon("👭", {62, 120}, 50, {.edge = {2.5}, .shadow = {.blur = 3}});
  panels::card(canvas, {22, 164, 556, 176});
  canvas.draw(box({50, 214, 500, 18}, 9), {.fill = {dusk, plum}, .edge = {2, white}});
}

/// The bar that grows from one present to the next.
void gauge(Canvas& canvas) { canvas.draw(box({0, 0, 492, 10}, 5), {.fill = {butter, gold}, .gloss = 2}); }

constexpr int presentSize = 84;
constexpr Point present{42, 41};
void presentLocked(Canvas& canvas) {
  panels::knob(canvas, present, 27, {white, Color{0xe4dcea}, Color{0xb5a6c2}});
  canvas.icon("🎁", {42, 40}, 33);
  canvas.draw(circle({42, 40}, 25), {.fill = {Color{0xf1eaf4}.faded(0.45)}});
}
void presentReady(Canvas& canvas) {
  canvas.draw(circle(present, 29), {.fill = {butter}, .shadow = {6, gold}});
  panels::knob(canvas, present, 28, panels::golden);
  canvas.icon("🎁", {42, 39}, 38, {.edge = {2}, .shadow = {.blur = 3}});
  decor::sparkles(canvas, {{{18, 19}, 8}, {{65, 64}, 8}});
}
void presentTaken(Canvas& canvas) {
  panels::knob(canvas, present, 28, panels::minty);
  canvas.draw(path("M 30 41 L 39 50 L 55 30"), {.edge = {3.5, white}});
}

const Pictures list("UI_social/Friends",
                    {{"bar.png", 960, 394, bar},
                     {"tab.png", 150, 52, tab},
                     {"tab_off.png", 150, 52, otherTab},
                     {"card.png", width, height, ground},
                     frame("frame.png", pink, Color{0xd8487c}, Color{0x98285e}),
                     frame("frame_favorite.png", gold, Color{0xf0963a}, Color{0xb8562a}, "⭐"),
                     frame("frame_recommended.png", teal, Color{0x2f8f86}, Color{0x1d5f6b}),
                     frame("frame_own.png", violet, Color{0x8a5bb8}, Color{0x573086}),
                     {"add.png", width, height, addCard},
                     {"add_sign.png", 84, 84, plus},
                     mark("visit.png", "🏠", "방문", panels::rosy),
                     mark("clean.png", "🧹", "청소", {sky, blue, Color{0x3a5cc0}}),
                     mark("care.png", "💝", "돌봄", {salmon, coral, Color{0xc23a3a}}),
                     mark("job.png", "💼", "알바", {lavender, violet, plum}),
                     mark("add_mark.png", "👋", "추가", {Color{0x5cd0ae}, Color{0x279a80}, Color{0x187a66}}),
                     tabSign(0, "👭"),
                     tabSign(1, "⭐"),
                     tabSign(2, "💌"),
                     tabSign(3, "🏆"),
                     {"level.png", 50, 50, levelMark},
                     {"new.png", 56, 30, newMark},
                     {"delete.png", 50, 50, deletion},
                     {"messenger.png", 32, 32, messenger},
                     {"other_game.png", 32, 32, otherGame}});
const Pictures letters("UI_social/Image_UI_GuestBook", {{"paper_new-hd.png", 56, 30, newMark}});
const Pictures keys("UI_social/NewImages",
                    {key("friend_edit-hd.png", 118, 44, "🔎", "정렬", panels::golden),
                     key("friend_mark_edit-hd.png", 118, 44, "⭐", "해제", panels::golden),
                     key("friend_edit_end-hd.png", 118, 44, "✅", "완료", panels::minty),
                     {"pirko_friend_bonus-btn_empty-hd.png", presentSize, presentSize, presentTaken},
                     {"pirko_friend_bonus-btn_full-hd.png", presentSize, presentSize, presentReady},
                     {"pirko_friend_bonus-btn_unable-hd.png", presentSize, presentSize, presentLocked}});
const Pictures bonus("UI_social/Friends", {key("bonus.png", 118, 44, "🎁", "선물", panels::rosy),
                                           {"rewards.png", 600, 370, rewards},
                                           {"gauge.png", 492, 10, gauge},
                                           {"menu.png", 386, 212, menu},
                                           choice("sort_high.png", "🔼", "레벨 높은순", panels::golden),
                                           choice("sort_low.png", "🔽", "레벨 낮은순", panels::golden),
                                           choice("sort_visit.png", "🏠", "방문할 친구", panels::rosy),
                                           choice("sort_care.png", "💝", "돌볼 친구", panels::rosy),
                                           choice("sort_job.png", "💼", "알바할 친구", panels::minty),
                                           choice("sort_clean.png", "🧹", "청소할 친구", panels::minty),
                                           choice("delete_friend.png", "🗑️", "친구 삭제", panels::pale)});

// What is shown over a friend's shop: the previous and the next friend, and the list of all friends, which has
// several pages.

void neighbour(Canvas& canvas) {
  canvas.draw(box({4, 4, 92, 112}, 16),
              {.fill = {white, blush}, .edge = {3, rose}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(box({4, 88, 92, 28}, 12), {.fill = {dusk, night}});
}

void place(Canvas& canvas) {
  canvas.draw(box({4, 4, 126, 188}, 16),
              {.fill = {white, cream}, .edge = {2.5, pink}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(box({20, 40, 94, 94}, 12), {.fill = {pink, rose}});
}

Picture sign(const std::string& file, const char* emoji, bool isOn) {
  return {file, 56, 48, [=](Canvas& canvas) {
            panels::key(canvas, {0, 0, 56, 48}, isOn ? panels::golden : panels::pale);
            canvas.icon(emoji, {28, 22}, 26);
            if (!isOn) canvas.draw(box({6, 6, 44, 32}, 12), {.fill = {lilac.faded(0.7)}});
          }};
}

Picture rank(const std::string& file, const char* emoji) {
  return {file, 52, 52, [=](Canvas& canvas) {
            canvas.icon(emoji, {26, 26}, 42, {.edge = {2.5}, .shadow = {.blur = 3}});
          }};
}

const Pictures neighbours("UI_social/Friends", {{"neighbour.png", 100, 122, neighbour}});
const Pictures strip("Image_UI_list/phone", {{"list_box.png", 134, 198, place},
                                             sign("list_order.png", "👗", true),
                                             sign("list_order_off.png", "👗", false),
                                             sign("list_clean.png", "🧹", true),
                                             sign("list_clean_off.png", "🧹", false),
                                             {"new.png", 56, 30, newMark},
                                             {"icon_add.png", 84, 84, plus},
                                             rank("rank_1.png", "🥇"),
                                             rank("rank_2.png", "🥈"),
                                             rank("rank_3.png", "🥉")});

}  // namespace
