#include <cmath>

#include "content/draw/dolls/Cells.h"
#include "content/draw/furniture/Portraits.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// A new level: the stage on which it is celebrated, and the window that shows what it has brought.

namespace {

using namespace palette;
using namespace shapes;

constexpr double stageWidth = 800;
/// The middle of the medal, on which the game stamps the level. It is measured from the upper left corner of the
/// stage.
constexpr Point medalPlace{545, 212};

void confetti(Canvas& canvas, double width, double height) {
  constexpr Color colors[] = {butter, mint, sky, white, pink};
  for (int i = 0; i < 70; ++i) {
    const Point at{std::fmod(i * 151.0, width), std::fmod(i * 97.0 + i * i * 3, height)};
    canvas.draw(turned(box({at.x - 6, at.y - 3, 12, 7}, 2), at, i * 47), {.fill = {colors[i % 5].faded(0.85)}});
  }
}

Picture stage(const std::string& file, int height) {
  return {file, int(stageWidth), height, [=](Canvas& canvas) {
            const Shape wall = box({6, 6, stageWidth - 12, height - 16.0}, 34);
            canvas.draw(wall, {.fill = {Color{0x7d3fc4}, orchid, pink},
                               .edge = {5, white},
                               .shadow = {.blur = 9, .color = plum.faded(0.7), .drop = 4}});
            canvas.inside(wall, [&] {
              decor::rays(canvas, medalPlace);
              decor::rays(canvas, medalPlace);
              canvas.draw(circle(medalPlace, 60), {.shadow = {120, butter}});
              confetti(canvas, stageWidth, 330);
              canvas.draw(box({0, 330, stageWidth, height - 330.0}), {.fill = {Color{0x8c46b8}, Color{0x5a2670}}});
              canvas.draw(box({0, 328, stageWidth, 4}), {.fill = {butter, gold}});
            });
            decor::goldLetters(canvas, "LEVEL UP!", 62, {medalPlace.x, 49});
            decor::sparkles(canvas, {{{336, 120}, 18}, {{742, 130}, 22}, {{360, 282}, 14}, {{756, 290}, 13}});
            decor::stickers(canvas, {{"🎉", {52, 58}, 70, -12}, {"🎈", {334, 204}, 84, -8}, {"🎈", {742, 212}, 84, 8}});
          }};
}

void laurel(Canvas& canvas, Point middle) {
  const auto leaf = [&](double degrees, double away, double lean) {
    const double x = middle.x, y = middle.y - away;
    const Shape blade = dolls::outline("M", x, y + 17, "C", x + 14, y + 6, x + 11, y - 10, x, y - 19, "C", x - 11,
                                       y - 10, x - 14, y + 6, x, y + 17, "Z");
    canvas.draw(turned(turned(blade, {x, y + 17}, lean), middle, degrees),
                {.fill = {butter, gold, amber}, .edge = {2, Color{0xb8641c}}});
  };
  for (const double side : {-1.0, 1.0})
    for (int i = 6; i >= 0; --i) {
      leaf(side * (58 + i * 17), 120, side * -28);
      leaf(side * (52 + i * 17), 132, side * -74);
    }
}

/// The medal, with room for a level of two digits.
void medal(Canvas& canvas) {
  constexpr Point middle{180, 134};
  laurel(canvas, middle);
  std::vector<Shape> petals;
  for (int i = 0; i < 12; ++i) petals.push_back(turned(circle({middle.x, middle.y - 88}, 26), middle, i * 30));
  petals.push_back(circle(middle, 92));
  canvas.draw(joined(petals),
              {.fill = {butter, gold, amber}, .edge = {4, white}, .shadow = {.blur = 8, .color = plum, .drop = 4}});
  canvas.draw(circle(middle, 88), {.fill = {rose, cerise}, .edge = {4, white}, .gloss = 6});
  canvas.draw(circle(middle, 74), {.fill = {pink, rose}});
  canvas.icon("👑", {middle.x, 30}, 62, {.edge = {3}, .shadow = {.blur = 4, .drop = 2}});
}

/// The balloon for the text of the guide. It hides the lower edge of her picture.
void speech(Canvas& canvas) {
  const Shape bubble = joined({box({5, 18, 730, 78}, 26), polygon({{128, 24}, {158, 2}, {176, 24}})});
  canvas.draw(bubble, {.fill = {white, cream}, .edge = {3, gold}, .shadow = {.blur = 6, .color = plum, .drop = 2}});
  canvas.draw(joined({box({8, 21, 724, 72}, 24), polygon({{131, 26}, {157, 7}, {173, 26}})}),
              {.fill = {white, cream}});
}

void moreRoom(Canvas& canvas) {
  canvas.draw(box({3, 3, 734, 100}, 24), {.fill = {white.faded(0.3), white.faded(0.18)}, .edge = {2, lavender}});
}

/// The name of something of which the shop can have one more.
void label(Canvas& canvas, const std::string& name) {
  canvas.draw(box({4, 68, 100, 26}, 13), {.fill = {violet, plum}, .edge = {1.5, white}});
  panels::caption(canvas, name, 17, {54, 81}, white);
}

void tile(Canvas& canvas) {
  canvas.draw(box({5, 4, 98, 84}, 18),
              {.fill = {white, cream}, .edge = {2.5, gold}, .shadow = {.blur = 3, .drop = 1}});
}

Picture piece(const std::string& file, const std::string& name, int furniture) {
  return {file + ".png", 108, 98, [=](Canvas& canvas) {
            tile(canvas);
            showPiece(canvas, furniture, {14, 8, 80, 60});
            label(canvas, name);
          }};
}

Picture clerk(const std::string& file) {
  return {file + ".png", 108, 98, [=](Canvas& canvas) {
            tile(canvas);
            canvas.inside(box({8, 7, 92, 78}, 15), [&] {
              canvas.placed({12, 6}, 0.35, [&] { people::smiling(canvas, people::black); });
            });
            label(canvas, "점원");
          }};
}

constexpr int newsWidth = 720;

/// The window with everything that is new. Each shelf has room for a line of text and for up to four things below it.
Picture news(const std::string& file, int shelves) {
  constexpr int shelfHeight = 212, below = 78, band = 64;
  const int height = band + 8 + shelves * shelfHeight + below;
  return {file, newsWidth, height, [=](Canvas& canvas) {
            panels::window(canvas, {0, 0, newsWidth, double(height)}, band);
            for (int i = 0; i < shelves; ++i) {
              const double top = band + 12.0 + i * shelfHeight;
              panels::letter(canvas, {18, top, newsWidth - 36, shelfHeight - 6.0});
              canvas.draw(box({130, top + 10, newsWidth - 260, 30}, 15), {.fill = {blush, Color{0xffd2e4}}});
            }
            decor::stickers(canvas, {{"🎁", {50, 38}, 54, -12}, {"✨", {newsWidth - 48.0, 40}, 46, 10}});
          }};
}

/// The place for one new thing. The game writes the name at the bottom.
void slot(Canvas& canvas) {
  canvas.draw(box({4, 4, 152, 148}, 18),
              {.fill = {white, cream}, .edge = {2.5, pink}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({80, 62}, 50), {.fill = {butter.faded(0.75), butter.faded(0.15)}});
  canvas.draw(box({9, 118, 142, 29}, 13), {.fill = {blush}});
}

const Pictures pictures("UI_Resources/Image_UI_LevelUp", {stage("stage.png", 618),
                                                          stage("stage_low.png", 508),
                                                          {"medal.png", 360, 270, medal},
                                                          {"speech.png", 740, 102, speech},
                                                          {"more_room.png", 740, 106, moreRoom},
                                                          news("news.png", 2),
                                                          news("news_small.png", 1),
                                                          {"slot.png", 160, 160, slot},
                                                          clerk("NPC"),
                                                          piece("cut", "컷 의자", 9006),
                                                          piece("shampoo", "샴푸대", 10006),
                                                          piece("perm", "펌 기계", 11001),
                                                          piece("sofa", "소파", 15006),
                                                          piece("nail", "네일", 14001),
                                                          piece("makeUp", "화장대", 13001),
                                                          piece("capa", "진열장", 12007),
                                                          piece("seller", "판매대", 16001),
                                                          piece("massage", "마사지", 17001),
                                                          piece("tanning", "태닝", 18001)});
const Pictures sparks("Particles", {{"Confetti.png", 32, 32, [](Canvas& canvas) {
                                       canvas.draw(turned(box({5, 9, 22, 14}, 3), {16, 16}, 24), {.fill = {white}});
                                     }}});

}  // namespace
