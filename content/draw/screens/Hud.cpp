#include "content/draw/screens/Hud.h"

#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// The HUD: a dark panel in each upper corner, round buttons and balloons.

using namespace palette;
using namespace shapes;

void hud::ground(Canvas& canvas, const Shape& shape) {
  canvas.draw(shape, {.edge = {8, rose}, .shadow = {.blur = 6, .drop = 2}});
  canvas.draw(shape, {.edge = {6, cream}});
  canvas.draw(shape, {.fill = {wine, dusk, night}, .edge = {1.5, gold}});
}

void hud::trough(Canvas& canvas, Box box) {
  canvas.draw(shapes::box(box, box.height / 2), {.fill = {night, dusk}, .edge = {1.5, lavender.faded(0.55)}});
}

namespace {

/// The left panel. Its outer part reaches further down, for the number of customers.
void leftCorner(Canvas& canvas) {
  hud::ground(canvas, path("M -20 -20 L 300 -20 L 300 80 C 300 92 294 98 282 98 L 212 98 C 200 98 194 104 194 114 "
                           "C 194 128 186 136 172 136 L -20 136 Z"));
}

/// The right panel. Its lowest line is for the hearts.
void rightCorner(Canvas& canvas) {
  hud::ground(canvas, box({16, -20, 220, 156}, 22));
  hud::trough(canvas, {30, 95, 166, 32});
  canvas.placed({23, 92}, 38 / 64.0, [&] { icons::love(canvas); });
}

Picture line(const std::string& file, void (*sign)(Canvas&)) {
  return {file, 178, 40, [=](Canvas& canvas) {
            hud::trough(canvas, {8, 4, 166, 32});
            if (sign) canvas.placed({1, 1}, 38 / 64.0, [&] { sign(canvas); });
          }};
}

void more(Canvas& canvas) {
  canvas.draw(circle({11, 11}, 8.5),
              {.fill = {mint, teal}, .edge = {1.5, white}, .shadow = {.blur = 1.5, .drop = 0.5}});
  canvas.draw(path("M 11 6.5 L 11 15.5 M 6.5 11 L 15.5 11"), {.edge = {1.3, white}});
}

/// A star with wings, to the left of the player's level.
void crest(Canvas& canvas) {
  constexpr Point middle{42, 23};
  for (const int side : {-1, 1}) {
    const auto feather = [&](double degrees, double length) {
      return turned(box({middle.x, 20 - 5.5, length, 11}, 5.5), {middle.x, 20}, side > 0 ? -degrees : 180 + degrees);
    };
    canvas.draw(joined({feather(-14, 26), feather(4, 33), feather(22, 38)}),
                {.fill = {white, blush, pink}, .edge = {1.5, plum}});
  }
  canvas.draw(star(middle, 20), {.fill = {butter, gold}, .edge = {4, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(star(middle, 20), {.fill = {cream, butter, gold, amber}, .edge = {1.5, amber}, .gloss = 3});
}

Picture gaugeGround(const std::string& file, int width, int height) {
  return {file, width, height, [=](Canvas& canvas) { hud::trough(canvas, {2, 2, width - 4.0, height - 4.0}); }};
}

/// The full bar of a gauge. The game cuts off the part that isn't reached yet. The ends are almost straight, so that
/// the first and the last step are visible, too.
Picture gaugeBar(const std::string& file, int width, int height, const std::vector<Color>& colors) {
  return {file, width, height, [=](Canvas& canvas) {
            canvas.draw(box({0, 0, double(width), double(height)}, 4), {.fill = colors, .gloss = 2.5});
          }};
}

void menu(Canvas& canvas) {
  panels::knob(canvas, {54, 52}, 46.5, panels::rosy);
  const std::pair<Point, std::vector<Color>> tiles[] = {
      {{31, 29}, {butter, gold}}, {{56, 29}, {ice, sky}}, {{31, 54}, {mint, teal}}, {{56, 54}, {lilac, lavender}}};
  for (const auto& [at, colors] : tiles)
    canvas.draw(box({at.x, at.y, 21, 21}, 7),
                {.fill = colors, .edge = {2.5, white}, .shadow = {2, cerise, 1}, .gloss = 2});
}

/// A balloon over the friends button. It announces something new, such as an entry in the guest book.
Picture news(const std::string& file, const std::string& sign) {
  return {file, 56, 56, [=](Canvas& canvas) {
            canvas.draw(joined({box({5, 6, 44, 38}, 14), polygon({{20, 42}, {34, 42}, {27, 52}})}),
                        {.fill = {white, cream}, .edge = {2, rose}, .shadow = {.blur = 3, .drop = 1}});
            canvas.icon(sign, {27, 25}, 28);
            canvas.draw(circle({46, 11}, 7), {.fill = {coral}, .edge = {2, white}});
          }};
}

/// A face that shows how many customers come.
Picture mood(const std::string& file, const std::string& face) {
  return {file, 40, 40, [=](Canvas& canvas) {
            canvas.icon(face, {20, 19}, 32, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
          }};
}

/// A balloon with an explanation. Its tail points up at the thing that is explained.
void popOver(Canvas& canvas) {
  canvas.draw(joined({box({4, 12, 180, 64}, 14), polygon({{84, 14}, {94, 3}, {104, 14}})}),
              {.fill = {white, cream}, .edge = {2, rose}, .shadow = {.blur = 3, .drop = 1}});
}

/// A slash between two numbers. It has the same style as their digits.
void slash(Canvas& canvas) {
  canvas.draw(path("M 9 4 L 5 18"), {.edge = {3.2, Color{0x187a66}}});
  canvas.draw(path("M 9 4 L 5 18"), {.edge = {1.5, white}});
}

void specialClerk(Canvas& canvas) {
  panels::knob(canvas, {50, 50}, 41, panels::golden);
  canvas.inside(joined({circle({50, 49}, 37), box({0, 0, 100, 49})}), [&] {
    canvas.placed({5, 10}, 0.375, [&] { people::smiling(canvas, people::red); });
  });
  canvas.icon("👑", {50, 14}, 30, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(star({80, 78}, 16),
              {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 2, .drop = 1}, .gloss = 3});
}

/// A present for players who buy something for the first time. Its lid jumps up, and stars come out.
void firstGift(Canvas& canvas, int frame) {
  constexpr int still = 10;
  const double phase = frame < still ? 0 : (frame - still) / 14.0;
  const double jump = 4 * phase * (1 - phase);
  canvas.draw(box({12, 28, 36, 26}, 4), {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(box({26, 28, 8, 26}), {.fill = {butter, gold}});
  for (const int side : {-1, 0, 1})
    if (jump > 0.05)
      canvas.draw(sparkle({30 + side * 15 * jump, 27 - (side ? 10 : 16) * jump}, 3 + 5 * jump),
                  {.fill = {butter}, .edge = {0.8, white}});
  canvas.placed({30, 24 - 9 * jump}, 1, [&] {
    canvas.draw(path("M 0 -4 C -16 -16 -17 -2 0 -3 C 17 -2 16 -16 0 -4 Z"),
                {.fill = {butter, gold}, .edge = {1.5, amber}});
    canvas.draw(turned(box({-21, -4, 42, 10}, 3), {0, 0}, jump * 9), {.fill = {salmon, rose}, .edge = {2, white}});
  });
}

/// The button for the first purchase. The game shows the present at its left.
void firstPurchase(Canvas& canvas) {
  const Shape card = box({6, 8, 94, 62}, 14);
  canvas.draw(card, {.fill = {white, cream, butter}, .edge = {3, rose}, .shadow = {.blur = 4, .drop = 2}});
  canvas.placed({52, 10}, 0.48, [&] { icons::coin(canvas); });
  canvas.placed({70, 14}, 0.46, [&] { icons::gem(canvas); });
  canvas.inside(card, [&] { canvas.draw(box({0, 46, 110, 30}), {.fill = {pink, rose}}); });
  panels::title(canvas, "첫 구매 혜택", 15.5, {53, 57.5});
}

const std::vector<Color> violetBar{pink, orchid, violet}, greenBar{mint, teal};

const Pictures pictures("UI_Resources/Image_UI_main",
                        {{"top_back-hd.png", 312, 150, leftCorner},
                         {"top_back_r-hd.png", 208, 150, rightCorner},
                         line("bg_gold-hd.png", icons::coin),
                         line("bg_cash-hd.png", nullptr),
                         icons::picture("icon_cash-hd.png", 38, icons::gem),
                         icons::picture("icon_mtrl-hd.png", 38, icons::lotion),
                         {"btn_add-hd.png", 22, 22, more},
                         {"main_level-hd.png", 84, 42, crest},
                         gaugeGround("gauge_bg_exp-hd.png", 112, 26),
                         gaugeBar("gauge_exp-hd.png", 102, 16, {pink, rose}),
                         gaugeGround("gauge_bg_mtrl-hd.png", 244, 26),
                         gaugeBar("gauge_mtrl-hd.png", 234, 16, greenBar),
                         gaugeGround("main-guage-bg_0517.png", 164, 20),
                         gaugeBar("main-guage_0517.png", 160, 16, violetBar),
                         mood("popul_bad.png", "😟"),
                         mood("popul_normal.png", "🙂"),
                         mood("popul_good.png", "😄"),
                         mood("popul_best.png", "😍"),
                         {"btn_menu-hd.png", 108, 108, menu},
                         panels::knobPicture("btn_event-hd.png", 80, "🎉", panels::golden),
                         panels::knobPicture("btn_notice-hd.png", 80, "📢", panels::pale),
                         panels::knobPicture("btn_mystery-hd.png", 92, "🎁", panels::pale),
                         news("bubble_bbs-hd.png", "📒"),
                         news("bubble_friend-hd.png", "👋"),
                         {"special_icon-hd.png", 100, 100, specialClerk}});
const Pictures besides("UI_Resources", {{"pop_over.png", 188, 80, popOver}, {"bmNum_dash.png", 14, 22, slash}});
const Pictures offer("UI_Resources/Image_UI_CashGold", {{"back_buyfirst.png", 106, 76, firstPurchase},
                                                        film("icon_buyfirst.png", {5, 25, 60, 60}, firstGift)});

}  // namespace
