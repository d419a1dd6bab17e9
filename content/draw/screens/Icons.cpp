#include "content/draw/screens/Icons.h"

#include "content/draw/Emblem.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Shadow below{.blur = 3, .color = plum.faded(0.4), .drop = 2};
constexpr Point middle{32, 31};

void actionPoint(Canvas& canvas) {
  canvas.draw(circle(middle, 26), {.fill = {mint, teal}, .edge = {3, white}, .shadow = below, .gloss = 4});
  canvas.draw(path("M 37 10 L 18 35 L 30 35 L 26 53 L 46 27 L 34 27 Z"),
              {.fill = {white, butter}, .edge = {2, teal}});
}

void level(Canvas& canvas) {
  icons::badge(canvas);
  canvas.draw(box({6, 42, 52, 20}, 10), {.fill = {violet, plum}, .edge = {2, white}});
  canvas.draw(lettering("EXP", 15, {32, 52}), {.fill = {white}});
}

void pileOfGold(Canvas& canvas) {
  for (const Point at : {Point{4, 27}, {32, 27}, {18, 2}}) canvas.placed(at, 0.5, [&] { icons::coin(canvas); });
}

/// A price in won.
void won(Canvas& canvas) {
  canvas.draw(circle(middle, 26), {.fill = {ice, sky}, .edge = {3, blue}, .shadow = below, .gloss = 4});
  canvas.draw(lettering("₩", 34, middle), {.fill = {blue}});
}

}  // namespace

void icons::coin(Canvas& canvas) {
  canvas.draw(circle(middle, 27), {.fill = {butter, gold, amber}, .edge = {2, amber}, .shadow = below});
  canvas.draw(circle(middle, 20), {.fill = {gold, butter}, .edge = {1.5, amber}});
  canvas.draw(star({32, 32}, 15), {.fill = {white, cream}, .edge = {1.5, amber}});
  canvas.draw(path("M 12 22 C 17 11 26 7 34 7"), {.edge = {1.8, white.faded(0.9)}});
}

void icons::gem(Canvas& canvas) {
  canvas.draw(path("M 16 9 L 48 9 L 60 26 L 32 57 L 4 26 Z"),
              {.fill = {sky, blue}, .edge = {3, Color{0x4a55c8}}, .shadow = below});
  canvas.draw(path("M 16 9 L 22 26 L 4 26 Z"), {.fill = {ice, sky}});
  canvas.draw(path("M 48 9 L 42 26 L 60 26 Z"), {.fill = {sky, iris}});
  canvas.draw(path("M 16 9 L 32 9 L 48 9 L 42 26 L 22 26 Z"), {.fill = {white, ice}});
  canvas.draw(path("M 22 26 L 42 26 L 32 57 Z"), {.fill = {sky, iris}});
  canvas.draw(sparkle({18, 17}, 8), {.fill = {white}});
}

void icons::badge(Canvas& canvas) {
  canvas.draw(star({32, 34}, 27), {.fill = {lavender, violet}, .edge = {4, white}, .shadow = below});
  canvas.draw(star({32, 34}, 27), {.fill = {lavender, violet}, .edge = {1.5, plum}, .gloss = 4});
  canvas.draw(star({32, 35}, 13), {.fill = {white, lilac}});
}

void icons::love(Canvas& canvas) {
  canvas.draw(shapes::heart({32, 33}, 26), {.fill = {pink, rose}, .edge = {3, white}, .shadow = below});
  canvas.draw(shapes::heart({32, 33}, 26), {.fill = {pink, rose}, .edge = {1, cerise}, .gloss = 4});
  canvas.draw(path("M 14 24 C 15 18 19 15 23 15"), {.edge = {2.5, white.faded(0.9)}});
}

void icons::lotion(Canvas& canvas) {
  canvas.draw(joined({box({16, 24, 32, 36}, 9), box({27, 12, 10, 14}, 2), box({16, 5, 24, 9}, 4)}),
              {.fill = {white, lilac}, .edge = {2, plum}, .shadow = below});
  canvas.draw(box({17, 25, 30, 34}, 8), {.fill = {mint, teal}, .gloss = 3});
  canvas.draw(box({21, 36, 22, 17}, 5), {.fill = {white}});
  canvas.draw(shapes::heart({32, 45}, 6), {.fill = {rose}});
}

void icons::flower(Canvas& canvas) { canvas.icon("🌸", middle, 54, {.edge = {3}, .shadow = below}); }

void icons::again(Canvas& canvas) {
  canvas.draw(path("M 52 35 C 52 62 10 62 10 35 C 10 20 22 13 34 15"), {.edge = {5, white}});
  canvas.draw(polygon({{30, 0}, {53, 17}, {28, 31}}), {.fill = {white}});
}

void icons::padlock(Canvas& canvas) {
  canvas.draw(path("M 10 18 L 10 12 C 10 3 24 3 24 12 L 24 18"), {.edge = {2.2, lilac}});
  canvas.draw(shapes::heart({17, 23}, 11), {.fill = {butter, gold}, .edge = {1.5, plum}, .gloss = 2});
}

Picture icons::picture(const std::string& file, int size, void (*icon)(Canvas&)) {
  return {file, size, size, [=](Canvas& canvas) { canvas.placed({0, 0}, size / 64.0, [&] { icon(canvas); }); }};
}

namespace {

// Emblems for emojis that the font draws on grey and green boxes.

void button(Canvas& canvas, Color light, Color dark) {
  canvas.draw(circle({64, 64}, 58), {.fill = {light, dark}, .edge = {4, umber}, .gloss = 6});
}

void done(Canvas& canvas) {
  button(canvas, mint, teal);
  canvas.draw(path("M 37 66 L 56 85 L 92 46"), {.edge = {8, white}});
}

void turned(Canvas& canvas) {
  button(canvas, sky, blue);
  canvas.placed({25, 24}, 1.22, [&] { icons::again(canvas); });
}

const Emblem emblems[] = {{"✅", done}, {"🔄", turned}};

using icons::picture;

const Pictures resources("UI_Resources",
                         {picture("gold_s.png", 40, icons::coin), picture("gold_m.png", 56, icons::coin),
                          picture("gold_L-hd.png", 72, pileOfGold), picture("gold_new.png", 64, icons::coin),
                          picture("gold_new-hd.png", 64, icons::coin), picture("cash_m.png", 56, icons::gem),
                          picture("cash_m_new.png", 64, icons::gem), picture("xp_s.png", 40, icons::badge),
                          picture("xp_m-hd.png", 56, icons::badge), picture("xp_new-hd.png", 64, icons::badge),
                          picture("heart_m-hd.png", 56, icons::love), picture("material_m-hd.png", 56, icons::lotion),
                          picture("material_L.png", 72, icons::lotion), picture("deco_s-hd.png", 44, icons::flower),
                          picture("Image_UI/gold_m-hd.png", 72, pileOfGold),
                          picture("Image_UI_CashGold/won.png", 48, won),
                          picture("Image_UI_Episode/popup_reward-gold-hd.png", 72, pileOfGold),
                          picture("Image_UI_main/main-level-hd.png", 72, level)});
const Pictures visitBonus("Image_UI/phone",
                          {picture("ap.png", 56, actionPoint), picture("xp.png", 56, icons::badge)});

}  // namespace
