#include <cmath>
#include <numbers>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr Color wine{0x4b1a3e}, paperPink{0xfff1f6}, paperShade{0xe9cdda};

// The magazine, open on a dressing table, and the wheel of its titles

constexpr double sideWidth = 360, sideHeight = 536;

/// The pages that lie beneath the open ones.
void thickness(Canvas& canvas) {
  canvas.draw(box({216, 82, 740, 550}, 14), {.fill = {rose, cerise}, .shadow = {.blur = 14, .drop = 7}});
  for (int i = 5; i >= 0; --i) {
    const double out = i * 1.3;
    canvas.draw(box({226 - out, 88 + out / 2, 720 + 2 * out, sideHeight}, 6), {.fill = {i % 2 ? paperShade : white}});
  }
}

void page(Canvas& canvas) {
  pages::page(canvas, Color{0xffcfe2}, Color{0xffe9d6});
  thickness(canvas);
  canvas.draw(box({6, 90, 204, 534}, 22),
              {.fill = {violet, orchid, violet}, .edge = {3, gold}, .shadow = {.blur = 8, .drop = 4}});
  // Places that are visible where the wheel has no title
  for (int i = 0; i < 5; ++i) {
    canvas.draw(box({19, 116.0 + 98 * i, 186, 87}, 12),
                {.fill = {white.faded(0.15)}, .edge = {1.5, white.faded(0.35)}});
    canvas.draw(heart({112, 161.0 + 98 * i}, 14), {.fill = {white.faded(0.35)}});
  }
}

/// A shadow at the top and at the bottom, which makes the list of titles look like a wheel.
void wheelShade(Canvas& canvas) {
  canvas.draw(box({0, 0, 196, 490}, 14), {.fill = {violet.faded(0.75), violet.faded(0.2), violet.faded(0),
                                                   violet.faded(0), violet.faded(0.2), violet.faded(0.75)}});
}

void wheelMark(Canvas& canvas) {
  canvas.draw(polygon({{204, 42}, {228, 56}, {204, 70}}),
              {.fill = {butter, gold}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
  for (const double x : {4.0, 198.0})
    canvas.draw(box({x, 8, 8, 96}, 4), {.fill = {butter, gold, amber}, .shadow = {.blur = 2, .drop = 1}});
}

void title(Canvas& canvas) {
  canvas.draw(box({5, 4, 186, 87}, 12), {.fill = {white, blush}, .edge = {1.5, pink}});
  canvas.draw(box({5, 4, 8, 87}, 4), {.fill = {rose, cerise}});
}

/// A page of the magazine. It is darker near the spine, where the paper bends.
void paper(Canvas& canvas, bool isLeft, Color tone) {
  const std::vector<Color> fill = {tone, white, white, white, tone, paperShade};
  canvas.draw(box({0, 0, sideWidth, sideHeight}, 3),
              {.fill = isLeft ? fill : std::vector<Color>(fill.rbegin(), fill.rend()), .across = true});
}

/// The page with the cover of the issue. Until the cover has been loaded, the name of the magazine is visible
/// instead.
void cover(Canvas& canvas, Color light, Color dark, Color rim) {
  paper(canvas, true, paperPink);
  const Shape frame = box({14, 14, 324, 384}, 5);
  canvas.draw(frame, {.fill = {light.mixed(white, 0.7), light}, .edge = {6, rim}, .shadow = {.blur = 6, .drop = 2}});
  canvas.inside(frame, [&] { decor::rays(canvas, {176, 206}); });
  const Shape masthead = lettering("PRISMELLE", 54, {176, 54});
  canvas.draw(masthead,
              {.fill = {dark}, .edge = {4, dark}, .shadow = {.blur = 2, .color = dark.faded(0.5), .drop = 2}});
  canvas.draw(masthead, {.fill = {white}});
}
void pinkCover(Canvas& canvas) { cover(canvas, rose, cerise, white); }
void goldenCover(Canvas& canvas) { cover(canvas, gold, Color{0xb4601c}, amber); }

/// A heart. The game shows one for each licence of the set that the player has.
void collected(Canvas& canvas) {
  canvas.draw(heart({16, 16}, 12),
              {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}, .gloss = 3});
}
void missing(Canvas& canvas) { canvas.draw(heart({16, 16}, 12), {.fill = {white}, .edge = {2, pink}}); }

// A licence on its page

constexpr int rowWidth = 342, rowHeight = 98;

/// The page with the licences of the set. It has places for five of them.
void list(Canvas& canvas) {
  paper(canvas, false, paperPink);
  for (int i = 0; i < 5; ++i) {
    canvas.draw(box({16, 21.0 + 104 * i, rowWidth - 12, rowHeight - 13}, 16), {.fill = {blush.faded(0.5)}});
    canvas.draw(heart({59, 63.0 + 104 * i}, 20), {.fill = {pink.faded(0.45)}});
  }
}

void row(Canvas& canvas, Color rim, Color light, Color dark) {
  canvas.draw(
      box({4, 3, rowWidth - 8, rowHeight - 9}, 16),
      {.fill = {white, light}, .edge = {2.5, rim}, .shadow = {.blur = 3, .color = dark.faded(0.4), .drop = 2}});
  canvas.draw(box({10, 9, 80, 78}, 12), {.fill = {light, rim}, .edge = {1.5, white}});
}
void ruled(Canvas& canvas, Color rim, Color light, Color dark) {
  row(canvas, rim, light, dark);
  canvas.draw(box({102, 45, 226, 1.5}), {.fill = {rim}});
}
void plainRow(Canvas& canvas) { ruled(canvas, pink, blush, cerise); }
void middleRow(Canvas& canvas) { ruled(canvas, lavender, lilac, violet); }
void highRow(Canvas& canvas) { ruled(canvas, mint, Color{0xe2fbf0}, teal); }
void legendRow(Canvas& canvas) {
  canvas.draw(box({1, 0, rowWidth - 2, rowHeight - 3}, 19), {.fill = {butter, gold, amber}, .gloss = 2});
  row(canvas, gold, cream, amber);
  decor::sparkles(canvas, {{{rowWidth - 14, 14}, 11}, {{16, rowHeight - 16}, 9}});
}

Picture kind(const std::string& name, const std::string& sign) {
  return {"kind_" + name + ".png", 36, 36, [=](Canvas& canvas) {
            canvas.icon(sign, {18, 18}, 26, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
          }};
}

void owned(Canvas& canvas) {
  canvas.draw(circle({23, 22}, 17), {.fill = {mint, teal}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(path("M 14.5 22.5 L 20.5 28.5 L 31.5 16"), {.edge = {2.6, white}});
}

void sale(Canvas& canvas) {
  canvas.draw(turned(box({3, 8, 58, 24}, 12), {32, 20}, -8),
              {.fill = {gold, coral}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(turned(lettering("SALE", 15, {32, 20}), {32, 20}, -8), {.fill = {white}});
}

void secret(Canvas& canvas, double size) {
  canvas.draw(box({2, 2, size - 4, size - 4}, 12), {.fill = {Color{0x6a2450}, wine}, .edge = {2, gold}});
  canvas.draw(lettering("?", size * 0.62, {size / 2, size / 2}), {.fill = {butter, gold}});
}

// Below the picture: the reward for a complete set

constexpr int rewardWidth = 340, rewardHeight = 92;
constexpr Box rewardKey{18, 14, rewardWidth - 36, rewardHeight - 28};

void reward(Canvas& canvas) { panels::key(canvas, rewardKey, panels::pale); }

/// The button with which the player gets the reward. It glows, and a light runs over it.
void claim(Canvas& canvas, int frame) {
  const double beat = std::sin(frame * std::numbers::pi / 4);
  const Shape shape = box({24, 20, rewardWidth - 48, rewardHeight - 46}, 22);
  for (const Color glow : {Color{0xffa400}, Color{0xffd83a}})
    canvas.draw(shape, {.fill = {glow}, .edge = {3 + 3 * beat, glow}, .shadow = {9 + 5 * beat, glow}});
  panels::key(canvas, rewardKey, panels::golden);
  canvas.inside(shape, [&] {
    const double x = frame * 100;
    canvas.draw(polygon({{x, 0}, {x + 34, 0}, {x + 4, 92}, {x - 30, 92}}), {.fill = {white.faded(0.5)}});
  });
  const double size = 10 + 8 * beat;
  decor::sparkles(canvas, {{{rewardWidth - 30, 22}, size}, {{30, 66}, 26 - size}});
}

void completed(Canvas& canvas) {
  canvas.draw(box({36, 21, rewardWidth - 72, 50}, 25),
              {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
  canvas.draw(path("M 70 46 L 79 55 L 95 36"), {.edge = {3.4, white}});
  panels::caption(canvas, "세트 보상 완료", 23, {194, 46}, white);
}

void legendMark(Canvas& canvas, const std::string& sign) {
  canvas.draw(circle({26, 26}, 21),
              {.fill = {butter, gold, amber}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.icon(sign, {26, 25}, 27, {.edge = {1.5}});
}

void crown(Canvas& canvas) {
  canvas.icon("👑", {17, 16}, 25, {.degrees = -12, .edge = {2}, .shadow = {.blur = 2, .drop = 1}});
}

// The pop-up about the reward

void rewardWindow(Canvas& canvas, Box frame, bool isOfLegends) {
  if (isOfLegends) {
    canvas.draw(box({frame.x + 1, frame.y + 1, frame.width - 2, frame.height - 4}, 30),
                {.fill = {butter, gold, amber}, .shadow = {.blur = 6, .drop = 2}, .gloss = 4});
    frame = {frame.x + 6, frame.y + 6, frame.width - 12, frame.height - 14};
  }
  panels::window(canvas, frame, 92);
}

void showPlace(Canvas& canvas, bool isOfLegends) {
  rewardWindow(canvas, {0, 0, 520, 510}, isOfLegends);
  const Shape stage = box({40, 122, 440, 224}, 20);
  canvas.draw(stage, {.fill = isOfLegends ? std::vector<Color>{Color{0x6a2450}, Color{0xb4501c}, gold}
                                          : std::vector<Color>{lilac, blush, white},
                      .edge = {3, isOfLegends ? butter : pink}});
  canvas.inside(stage, [&] {
    decor::rays(canvas, {260, 240});
    canvas.draw(circle({260, 240}, 102), {.fill = {white.faded(0.85), white.faded(0.35)}});
  });
  panels::card(canvas, {90, 356, 340, 50});
}

void licenceWindow(Canvas& canvas) {
  rewardWindow(canvas, {0, 0, 600, 520}, true);
  panels::card(canvas, {60, 114, 480, 50});
  panels::card(canvas, {30, 170, 540, 236});
  canvas.draw(box({50, 190, 196, 196}, 24), {.fill = {cream, butter}, .edge = {3, gold}});
  decor::sparkles(canvas, {{{58, 198}, 15}, {{240, 374}, 18}});
  for (const double y : {248.0, 312.0}) panels::strip(canvas, {290, y, 240, 50});
  canvas.placed({300, 250}, 0.7, [&] { icons::coin(canvas); });
  canvas.placed({300, 314}, 0.7, [&] { icons::badge(canvas); });
}

void legends(Canvas& canvas) {
  canvas.draw(box({4, 4, 532, 238}, 18), {.fill = {ice, white}, .edge = {3, sky}, .shadow = {.blur = 6, .drop = 3}});
}
void legendGround(Canvas& canvas) { canvas.draw(box({3, 3, 86, 86}, 14), {.fill = {white, ice}, .edge = {2, sky}}); }
void legendChosen(Canvas& canvas) {
  canvas.draw(box({5, 5, 90, 90}, 16), {.fill = {cream, butter}, .edge = {4, gold}, .shadow = {4, gold.faded(0.8)}});
}

const Pictures screen("UI_Resources/Magazine",
                      {{"page.png", 960, 640, page},
                       {"wheel_shade.png", 196, 490, wheelShade},
                       {"wheel_mark.png", 232, 112, wheelMark},
                       {"title.png", 196, 98, title},
                       {"cover.png", int(sideWidth), int(sideHeight), pinkCover},
                       {"cover_legend.png", int(sideWidth), int(sideHeight), goldenCover},
                       {"collected.png", 32, 32, collected},
                       {"missing.png", 32, 32, missing},
                       {"list.png", int(sideWidth), int(sideHeight), list},
                       {"row.png", rowWidth, rowHeight, plainRow},
                       {"row_middle.png", rowWidth, rowHeight, middleRow},
                       {"row_high.png", rowWidth, rowHeight, highRow},
                       {"row_legend.png", rowWidth, rowHeight, legendRow},
                       kind("cut", "✂️"),
                       kind("perm", "🌀"),
                       kind("dye", "🎨"),
                       kind("nail", "💅"),
                       kind("makeup", "💄"),
                       {"owned.png", 46, 46, owned},
                       {"sale.png", 64, 42, sale},
                       {"secret.png", 80, 80, [](Canvas& canvas) { secret(canvas, 80); }},
                       panels::keyPicture("buy.png", 116, 48, panels::golden),
                       panels::keyPicture("legend.png", 158, 48, panels::golden),
                       {"reward.png", rewardWidth, rewardHeight, reward},
                       {"completed.png", rewardWidth, rewardHeight, completed},
                       {"veil.png", 8, 8,
                        [](Canvas& canvas) {
                          canvas.draw(box({0, 0, 8, 8}), {.fill = {wine.faded(0.55)}});
                        }},
                       {"reward_licence.png", 600, 520, licenceWindow},
                       {"reward_legend.png", 520, 510, [](Canvas& canvas) { showPlace(canvas, true); }},
                       {"reward_furniture.png", 520, 510, [](Canvas& canvas) { showPlace(canvas, false); }},
                       {"legends.png", 540, 248, legends},
                       {"legend_ground.png", 92, 92, legendGround},
                       panels::keyPicture("take.png", 240, 70, panels::golden),
                       panels::keyPicture("leave.png", 240, 70, panels::pale)});
const Pictures marks("UI_Resources/Image_UI_Legend",
                     {{"mark_legendary-hd.png", 34, 34, crown},
                      film("license_reward_btn_on_ani.png", {1, 4, rewardWidth, rewardHeight}, claim),
                      {"legend_btn_mark_01-hd.png", 52, 52, [](Canvas& canvas) { legendMark(canvas, "👑"); }},
                      {"legend_btn_mark_02-hd.png", 52, 52, [](Canvas& canvas) { legendMark(canvas, "🎁"); }},
                      {"legend_popup_question_popup_list_select-hd.png", 100, 100, legendChosen},
                      {"legend_popup_question_popup_list_question-hd.png", 84, 84,
                       [](Canvas& canvas) { secret(canvas, 84); }}});

}  // namespace
