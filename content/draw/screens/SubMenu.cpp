#include "content/draw/furniture/Portraits.h"
#include "content/draw/screens/Hud.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// The menu at the lower edge of the screen, the small menus that two of its buttons open, and the balloons that say
// at which level the other buttons become available.

namespace {

using namespace palette;
using namespace shapes;

/// The background of the menu. The buttons reach beyond its upper edge, and their names are below them.
void ground(Canvas& canvas) { hud::ground(canvas, box({-20, 12, 1000, 140}, 0)); }

void tile(Canvas& canvas, Box frame, const panels::Tone& tone) {
  const double radius = frame.height * 0.3;
  canvas.draw(box(frame, radius), {.fill = {tone.base}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(box({frame.x, frame.y, frame.width, frame.height - 4}, radius),
              {.fill = {tone.top, tone.bottom}, .gloss = 4});
}

Picture button(const std::string& file, const std::string& sign, const panels::Tone& tone) {
  return {file, 92, 88, [=](Canvas& canvas) {
            tile(canvas, {7, 6, 78, 74}, tone);
            canvas.icon(sign, {46, 42}, 56, {.edge = {2.5}, .shadow = {.blur = 2, .drop = 1}});
          }};
}

void clerks(Canvas& canvas) {
  tile(canvas, {7, 6, 78, 74}, panels::rosy);
  canvas.inside(box({7, 0, 78, 76}, 20), [&] {
    canvas.placed({38, 8}, 0.32, [&] { people::smiling(canvas, people::blonde); });
    canvas.placed({-4, 12}, 0.36, [&] { people::smiling(canvas, {}); });
  });
}

void cashShop(Canvas& canvas) {
  tile(canvas, {7, 6, 78, 74}, panels::pale);
  canvas.placed({34, 14}, 0.72, [&] { icons::gem(canvas); });
  canvas.placed({12, 34}, 0.62, [&] { icons::coin(canvas); });
}

void furniture(Canvas& canvas) {
  constexpr int heartSofa = 15009;
  tile(canvas, {7, 6, 78, 74}, panels::minty);
  showPiece(canvas, heartSofa, {11, 8, 70, 66});
}

void magazine(Canvas& canvas) {
  tile(canvas, {7, 6, 78, 74}, panels::rosy);
  canvas.tilted({46, 42}, {0.995, -0.1}, {0.1, 0.995}, [&] {
    const Shape cover = box({-22, -29, 44, 58}, 4);
    canvas.draw(box({-18, -27, 44, 58}, 4), {.fill = {white, lilac}, .edge = {2, plum}});
    canvas.draw(cover, {.fill = {blush, orchid}, .edge = {2, plum}});
    canvas.inside(cover, [&] {
      canvas.placed({-28, -19}, 0.235, [&] { people::smiling(canvas, people::black); });
      canvas.draw(box({-22, -29, 44, 12}), {.fill = {rose, cerise}});
      canvas.draw(box({-22, 19, 44, 10}), {.fill = {violet, plum}});
      canvas.draw(box({-15, -25, 30, 4}, 2), {.fill = {white}});
    });
  });
}

void jobs(Canvas& canvas) {
  tile(canvas, {7, 6, 78, 74}, panels::golden);
  canvas.inside(box({7, 0, 78, 76}, 20), [&] {
    canvas.placed({-8, 10}, 0.36, [&] { people::smiling(canvas, people::black); });
  });
  canvas.icon("🧹", {67, 52}, 42, {.edge = {2.5}, .shadow = {.blur = 2, .drop = 1}});
}

/// The small menu above the button that has opened it.
void selector(Canvas& canvas) {
  hud::ground(canvas, joined({box({8, 8, 120, 186}, 22), polygon({{56, 192}, {80, 192}, {68, 198}})}));
}

/// A button in the small menu. The game writes the name below it. `lowered` moves the button down by that many
/// points, where the name would be too far away.
Picture choice(const std::string& file, const std::string& sign, const panels::Tone& tone, int lowered = 0) {
  return {file, 64, 56 + 2 * lowered, [=](Canvas& canvas) {
            canvas.placed({0, 2.0 * lowered}, 1, [&] {
              tile(canvas, {6, 4, 52, 46}, tone);
              canvas.icon(sign, {32, 26}, 37, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
            });
          }};
}

/// A balloon on which the game writes a level.
void balloon(Canvas& canvas) {
  canvas.draw(joined({box({4, 4, 120, 44}, 15), polygon({{52, 46}, {76, 46}, {64, 64}})}),
              {.fill = {white, cream}, .edge = {2, rose}, .shadow = {.blur = 3, .drop = 1}});
}

const Pictures menu("UI_Resources/Image_UI_main", {{"menuback.png", 960, 124, ground},
                                                   {"m_store.png", 92, 88, furniture},
                                                   {"m_employee.png", 92, 88, clerks},
                                                   button("m_license.png", "🎓", panels::golden),
                                                   {"m_magazine.png", 92, 88, magazine},
                                                   {"m_cash.png", 92, 88, cashShop},
                                                   {"m_training.png", 92, 88, jobs},
                                                   button("m_option.png", "⚙️", panels::pale)});
const Pictures decoration("UI_Resources/Image_ShopDeco", {{"SelDecoSub.png", 136, 202, selector},
                                                          choice("SelDecoSubBtn1.png", "🪑", panels::minty),
                                                          choice("SelDecoSubBtn2.png", "🛒", panels::golden, 4)});
const Pictures licences("UI_Resources/Image_UI_License", {choice("m_beautycare-hd.png", "💄", panels::rosy),
                                                          choice("m_bodycare-hd.png", "🛁", panels::minty)});
const Pictures levels("UI_Resources", {{"balloon_level-hd.png", 128, 76, balloon}});

}  // namespace
