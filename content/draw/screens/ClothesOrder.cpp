#include <array>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// The screen on which the player orders clothes from a friend. It shows the friend's fitting room, with empty
// hangers.

namespace {

using namespace palette;
using namespace shapes;

constexpr double top = 206, tabWidth = 152;

struct Category {
  const char *name, *sign;
};
constexpr std::array<Category, 6> categories{
    {{"전체", "🛍️"}, {"상의", "👚"}, {"하의", "👖"}, {"원피스", "👗"}, {"신발", "👠"}, {"잡화", "👜"}}};

void tab(Canvas& canvas, const char* name, double x, bool isChosen) {
  pages::tab(canvas, {x, 74, tabWidth, 53}, isChosen);
  panels::caption(canvas, name, 23, {x + tabWidth / 2, 101}, isChosen ? white : Color{0x96708a});
}

void category(Canvas& canvas, const Category& category, double x) {
  canvas.draw(box({x + 3, 143, 144, 48}, 24),
              {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 3, .drop = 1}});
  canvas.icon(category.sign, {x + 30, 166}, 32);
  panels::caption(canvas, category.name, 20, {x + 88, 167}, Color{0xb74c65});
}

void curtain(Canvas& canvas, double x, double side) {
  for (int i = 0; i < 4; ++i)
    canvas.draw(box({x + side * i * 34 - 20, top, 40, 440}, 18),
                {.fill = {rose, cerise, rose}, .across = true, .shadow = {.blur = 5, .color = umber.faded(0.4)}});
}

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  tab(canvas, "주문목록", 10, true);
  tab(canvas, "주문관리", 10 + tabWidth, false);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
  canvas.draw(box({0, 130, 960, top - 130}), {.fill = {Color{0xffd3e5}, Color{0xffaccd}}});
  for (size_t i = 0; i < categories.size(); ++i) category(canvas, categories[i], 12 + 157.0 * static_cast<double>(i));

  canvas.draw(box({0, top, 960, 640 - top}), {.fill = {Color{0xfff3e0}, Color{0xffdcd0}}});
  for (int i = 0; i < 20; ++i) canvas.draw(box({i * 48.0, top, 24, 330}), {.fill = {white.faded(0.45)}});
  canvas.draw(box({0, 536, 960, 104}), {.fill = {Color{0xe0a27c}, Color{0xc98262}}});
  canvas.draw(box({0, 530, 960, 10}),
              {.fill = {white, blush}, .shadow = {.blur = 4, .color = umber.faded(0.4), .drop = 2}});
  decor::rail(canvas, {410, 256}, 440, 4);
  curtain(canvas, 0, 1);
  curtain(canvas, 960, -1);
  canvas.draw(box({0, top, 960, 5}), {.fill = {butter, gold}});
  canvas.placed({132, 262}, 1.15, [&] { people::smiling(canvas, people::blonde); });
  decor::stickers(canvas, {{"🪡", {836, 584}, 66, 14}, {"🧵", {764, 590}, 60, -10}});
}

void bubble(Canvas& canvas) {
  const Shape shape = joined({box({26, 6, 428, 118}, 30), polygon({{40, 52}, {40, 88}, {4, 92}})});
  canvas.draw(shape, {.edge = {5, rose}, .shadow = {.blur = 6, .drop = 4}});
  canvas.draw(shape, {.fill = {white, cream}});
}

void chosen(Canvas& canvas, const Category& category) {
  canvas.draw(box({4, 4, 144, 48}, 24),
              {.fill = {pink, rose}, .edge = {3, white}, .shadow = {4, cerise.faded(0.6)}, .gloss = 4});
  // At the left, because the game writes the name in the middle
  canvas.icon(category.sign, {23, 27}, 27, {.edge = {1.5}});
}

std::vector<Picture> pictures() {
  std::vector<Picture> all{{"page.png", 960, 640, page}, {"bubble.png", 464, 136, bubble}};
  for (size_t i = 0; i < categories.size(); ++i)
    all.push_back(
        {"btn_tab" + std::to_string(i) + ".png", 152, 58, [i](Canvas& canvas) { chosen(canvas, categories[i]); }});
  return all;
}

const Pictures order("UI_Resources/Image_UI_order", pictures());

}  // namespace
