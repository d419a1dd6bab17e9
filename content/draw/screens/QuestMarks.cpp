#include "content/draw/screens/Panels.h"

// What guides the player through the quests: the column of quests at the left edge, and arrows that show new players
// where to tap.

namespace {

using namespace palette;
using namespace shapes;

/// The button that turns the pages of the column.
Picture page(const std::string& file, double degrees) {
  return {file, 60, 36, [=](Canvas& canvas) {
            canvas.draw(box({6, 4, 48, 26}, 13),
                        {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
            canvas.draw(turned(path("M 21 21 L 30 12 L 39 21"), {30, 17}, degrees), {.edge = {2.4, white}});
          }};
}

/// The background of the page number.
void leaf(Canvas& canvas) {
  canvas.draw(circle({18, 17}, 13.5),
              {.fill = {orchid, violet}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}});
}

/// An arrow that points to the right.
void pointer(Canvas& canvas) {
  const Shape arrow = path("M 10 30 L 46 30 L 46 12 L 88 46 L 46 80 L 46 62 L 10 62 Z");
  canvas.draw(arrow, {.edge = {8, plum}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(arrow, {.fill = {butter, gold, amber}, .edge = {5, white}, .gloss = 4});
}

/// A flag beside a quest. Its tip points at the quest.
Picture flag(const std::string& file, const std::string& words, const std::vector<Color>& colors) {
  return {file, 124, 60, [=](Canvas& canvas) {
            canvas.draw(path("M 8 29 L 30 8 L 104 8 C 112 8 116 12 116 18 L 116 40 C 116 46 112 50 104 50 L 30 50 Z"),
                        {.fill = colors, .edge = {3, white}, .shadow = {.blur = 4, .drop = 1}, .gloss = 3});
            panels::title(canvas, words, 24, {69, 29});
          }};
}

void progress(Canvas& canvas) {
  canvas.draw(joined({box({18, 5, 314, 60}, 15), polygon({{20, 25}, {20, 45}, {6, 35}})}),
              {.fill = {white, cream}, .edge = {2, rose}, .shadow = {.blur = 4, .drop = 1}});
}

void recommend(Canvas& canvas) {
  panels::knob(canvas, {46, 44}, 38, panels::rosy);
  canvas.icon("💝", {46, 43}, 48, {.edge = {2.5}});
}

const Pictures pictures("UI_Resources/Image_UI_Quest",
                        {page("quest_icon_arrow_top.png", 0),
                         page("quest_icon_arrow_bottom.png", 180),
                         {"page.png", 36, 36, leaf},
                         {"arrow1-hd.png", 96, 96, pointer},
                         {"arrow-hd.png", 96, 96,
                          [](Canvas& canvas) {
                            canvas.tilted({92, 0}, {0, 1}, {-1, 0}, [&] { pointer(canvas); });
                          }},
                         flag("arrow_new-hd.png", "NEW", {pink, rose}),
                         flag("arrow_complete-hd.png", "완료!", {mint, teal}),
                         {"quest_bubble_progress-hd.png", 340, 72, progress},
                         {"recommend_icon-hd.png", 92, 92, recommend}});

}  // namespace
