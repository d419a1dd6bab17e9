#include <cmath>
#include <numbers>

#include "content/draw/screens/Icons.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Shadow below{.blur = 3, .color = plum.faded(0.4), .drop = 2};
const Color darkGold{0x8a4a10};

/// The coin for a customer's good looks.
void styleCoin(Canvas& canvas) {
  canvas.draw(circle({32, 32}, 27), {.fill = {blush, pink, rose}, .edge = {2, cerise}, .shadow = below, .gloss = 4});
  canvas.draw(circle({32, 32}, 20), {.fill = {butter, gold}, .edge = {1.5, amber}});
  canvas.icon("✂️", {32, 32}, 28, {.degrees = -20});
  canvas.draw(sparkle({50, 14}, 10), {.fill = {white}, .shadow = {3, rose}});
}

void bodyCareCoin(Canvas& canvas) {
  canvas.draw(circle({32, 32}, 27),
              {.fill = {lilac, lavender, violet}, .edge = {2, plum}, .shadow = below, .gloss = 4});
  canvas.draw(circle({32, 32}, 20), {.fill = {butter, gold}, .edge = {1.5, amber}});
  canvas.icon("🌿", {32, 32}, 30);
  for (const Point at : {Point{50, 13}, {13, 50}})
    canvas.draw(sparkle(at, 10), {.fill = {white}, .shadow = {3, violet}});
}

/// A key whose upper end is a heart.
void key(Canvas& canvas) {
  const Shape shaft = joined({box({28, 30, 8, 30}, 3), box({34, 44, 12, 6}, 2), box({34, 53, 9, 6}, 2)});
  const Shape bow = shapes::heart({32, 21}, 18);
  const auto lean = [](const Shape& shape) { return turned(shape, {32, 32}, 28); };
  canvas.draw(lean(joined({shaft, bow})), {.edge = {5, white}, .shadow = below});
  canvas.draw(lean(shaft), {.fill = {gold, amber}, .edge = {2, darkGold}, .gloss = 2});
  canvas.draw(lean(bow), {.fill = {butter, gold, amber}, .edge = {2, darkGold}, .gloss = 4});
  canvas.draw(lean(shapes::heart({32, 22}, 8)), {.fill = {pink, rose}, .edge = {1.5, darkGold}});
  canvas.draw(sparkle({14, 14}, 9), {.fill = {white}, .shadow = {3, gold}});
}

void specialBadge(Canvas& canvas) {
  canvas.draw(sparkle({32, 32}, 32), {.fill = {butter}, .shadow = {5, gold}});
  canvas.placed({4, 4}, 56 / 64.0, [&] { icons::badge(canvas); });
  canvas.icon("👑", {32, 9}, 24, {.edge = {1}});
}

void friends(Canvas& canvas) {
  canvas.placed({16, 0}, 0.72, [&] { icons::love(canvas); });
  canvas.placed({0, 17}, 0.68, [&] { icons::love(canvas); });
}

void bonus(Canvas& canvas) {
  canvas.draw(box({5, 7, 94, 30}, 15),
              {.fill = {butter, gold}, .edge = {2.5, darkGold}, .shadow = below, .gloss = 3});
  canvas.draw(lettering("TIP", 21, {52, 22}), {.fill = {white}, .edge = {2.5, cerise}});
  for (const Point at : {Point{17, 14}, {87, 30}}) canvas.draw(sparkle(at, 8), {.fill = {white}});
}

void visitBonus(Canvas& canvas) {
  canvas.draw(box({6, 8, 348, 56}, 28), {.fill = {white, blush}, .edge = {3, rose}, .shadow = below});
  canvas.placed({16, 12}, 0.75, [&] { icons::love(canvas); });
  canvas.draw(text("방문 보너스 하트를 받았어요!", "NanumSquareRound Bold 23px", {204, 36}), {.fill = {cerise}});
}

/// A flash that fades, and stars that fly apart.
void burst(Canvas& canvas, int frame) {
  const double part = (frame + 1) / 6.0, fades = 1 - frame / 6.0;
  canvas.draw(circle({64, 64}, 4 + 16 * fades),
              {.fill = {white.faded(0.8 * fades * fades)}, .shadow = {20, butter.faded(fades)}});
  for (int i = 0; i < 8; ++i) {
    const double angle = i * std::numbers::pi / 4 + 0.25, far = (i % 2 ? 30 : 46) * std::sqrt(part);
    const Point at{64 + far * std::cos(angle), 64 + far * std::sin(angle)};
    const Color color = i % 4 == 0 ? pink : i % 2 ? white : butter;
    canvas.draw(sparkle(at, (i % 2 ? 9 : 14) * (0.35 + 0.65 * fades)),
                {.fill = {color.faded(std::min(1.0, fades * 2))}, .shadow = {4, gold.faded(0.8 * fades)}});
  }
}

Picture sign(const std::string& file, const std::string& text, int size, std::vector<Color> fill, Color edge) {
  return {file, size, size, [=](Canvas& canvas) {
            const double middle = size / 2.0, half = size * 0.36, thick = size * 0.12;
            std::vector<Shape> bars{box({middle - half, middle - thick, 2 * half, 2 * thick}, 1.5)};
            if (text == "+") bars.push_back(box({middle - thick, middle - half, 2 * thick, 2 * half}, 1.5));
            canvas.draw(joined(bars), {.fill = fill, .edge = {2, edge}});
          }};
}

const Pictures inTheShop("UI_Resources",
                         {icons::picture("style_point_icon.png", 64, styleCoin),
                          icons::picture("style_point_icon2-hd.png", 64, bodyCareCoin),
                          icons::picture("xp_new.png", 64, icons::badge),
                          icons::picture("social_heart-hd.png", 64, icons::love),
                          icons::picture("Image_UI_Mysterybox/mysterybox_icon_key.png", 72, key),
                          icons::picture("Image_UI_SpecialStaff/special_bonus_icon_xp-hd.png", 72, specialBadge),
                          icons::picture("Image_UI_main/popul_best_drop.png", 60, icons::flower),
                          film("Image_UI_Clean/effect_b.png", {6, 6, 128, 128}, burst),
                          {"tipbonus.png", 104, 44, bonus}});
const Pictures amongFriends("UI_social/Images", {icons::picture("popul_L-hd.png", 64, friends),
                                                 {"friend_bonus-hd.png", 360, 74, visitBonus}});
const Pictures signs("UI_Resources", {sign("gold_plus-hd.png", "+", 24, {cream, gold}, darkGold),
                                      sign("plus.png", "+", 24, {white, pink}, Color{0xa8246a}),
                                      sign("minus.png", "-", 24, {white, sky}, Color{0x3440a0}),
                                      sign("plus-hd.png", "+", 22, {white, sky}, Color{0x3440a0}),
                                      sign("plus_pink.png", "+", 20, {white, pink}, Color{0xa8246a})});

}  // namespace
