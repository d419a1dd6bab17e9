#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"
#include "src/app/DailyBonus.h"

// The daily bonus: a week in which each visit brings more than the one before.

namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 880, height = 592;
/// The sizes of a day's card. The card of the last day is as wide as two others.
constexpr double dayWidth = 200, lastWidth = 408, dayHeight = 160;

void week(Canvas& canvas) {
  panels::window(canvas, {0, 0, width, height}, 64);
  decor::stickers(canvas, {{"🗓️", {48, 40}, 56, -10}, {"🎁", {width - 50.0, 42}, 56, 10}});
}

/// The background of the text that says how many days in a row the player has come.
void row(Canvas& canvas) { panels::strip(canvas, {0, 0, 420, 44}); }

/// The card of a day that is still to come.
void ahead(Canvas& canvas, double width) {
  canvas.draw(box({4, 4, width - 8, dayHeight - 8}, 20),
              {.fill = {white, lilac}, .edge = {2, lavender}, .shadow = {.blur = 3, .drop = 1}});
}

/// Covers the card of a day that the player has reached.
Picture reached(const std::string& file, double width) {
  return {file, int(width), int(dayHeight), [=](Canvas& canvas) {
            canvas.draw(box({6, 6, width - 12, dayHeight - 12}, 18),
                        {.fill = {cream, butter, gold.mixed(butter, 0.4)},
                         .edge = {3, amber},
                         .shadow = {.blur = 6, .color = gold}});
            canvas.inside(box({8, 8, width - 16, dayHeight - 16}, 16), [&] {
              decor::rays(canvas, {width / 2, dayHeight});
            });
          }};
}

void tag(Canvas& canvas, int day) {
  canvas.draw(box({10, 10, 70, 30}, 15), {.fill = {violet, plum}, .edge = {2, white}});
  panels::caption(canvas, std::to_string(day) + "일", 20, {45, 25}, white);
}

/// The icons of a day's two presents. The game writes the amounts beside them.
void gifts(Canvas& canvas, Point first, Point second, const DailyBonus& bonus) {
  canvas.placed({first.x - 22, first.y - 22}, 0.69,
                [&] { bonus.money == Money::cash ? icons::gem(canvas) : icons::coin(canvas); });
  canvas.placed({second.x - 22, second.y - 22}, 0.69, [&] { icons::lotion(canvas); });
}

Picture day(int number) {
  return {"day" + std::to_string(number) + ".png", int(dayWidth), int(dayHeight), [=](Canvas& canvas) {
            tag(canvas, number);
            gifts(canvas, {44, 88}, {44, 130}, dailyBonus(number));
          }};
}

void lastDay(Canvas& canvas) {
  constexpr int number = 7;
  tag(canvas, number);
  canvas.icon("🎁", {128, 92}, 108, {.degrees = -8, .edge = {4}, .shadow = {.blur = 7, .drop = 4}});
  decor::sparkles(canvas, {{{60, 76}, 12}, {{198, 50}, 15}, {{190, 128}, 10}});
  gifts(canvas, {246, 88}, {246, 130}, dailyBonus(number));
}

/// The tick on a day on which the player has already come.
void stamp(Canvas& canvas) {
  const Point middle{32, 32};
  canvas.draw(circle(middle, 27), {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(path("M 20 33 L 29 42 L 46 23"), {.edge = {7, white}});
}

const Pictures pictures("UI_Resources/Image_UI_DailyBonus", {{"week.png", width, height, week},
                                                             {"row.png", 420, 44, row},
                                                             {"ahead.png", int(dayWidth), int(dayHeight),
                                                              [](Canvas& canvas) { ahead(canvas, dayWidth); }},
                                                             {"ahead_last.png", int(lastWidth), int(dayHeight),
                                                              [](Canvas& canvas) { ahead(canvas, lastWidth); }},
                                                             reached("reached.png", dayWidth),
                                                             reached("reached_last.png", lastWidth),
                                                             day(1),
                                                             day(2),
                                                             day(3),
                                                             day(4),
                                                             day(5),
                                                             day(6),
                                                             {"day7.png", int(lastWidth), int(dayHeight), lastDay},
                                                             {"stamp.png", 64, 64, stamp}});

}  // namespace
