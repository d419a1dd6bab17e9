#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// Part-time jobs: a notice board with a card for each.

namespace {

using namespace palette;
using namespace shapes;

constexpr Color cork{0xfadcbc}, darkCork{0xecb491}, wood{0xb9764a}, darkWood{0x8a4f34};

/// A slip of paper with an emoji on it. It hangs on the board between the cards, and is fixed with a pin or with
/// tape.
struct Note {
  Point centre;
  double width, height, degrees;
  Color paper;
  const char* thing;
  bool isTaped = false;
};
constexpr Note notes[] = {{{90, 298}, 140, 140, -6, white, "🧹"},
                          {{104, 518}, 160, 136, 5, butter, "☕", true},
                          {{268, 306}, 136, 160, 4, blush, "💌"},
                          {{290, 524}, 144, 144, -5, ice, "🧴"},
                          {{446, 300}, 150, 150, -4, lilac, "🎀", true},
                          {{468, 520}, 136, 162, 6, white, "🐕"},
                          {{628, 308}, 136, 162, 5, butter, "✂️"},
                          {{646, 526}, 160, 136, -4, blush, "🥞", true},
                          {{812, 300}, 146, 146, -6, Color{0xd4f8e4}, "📣"},
                          {{836, 520}, 138, 160, 5, lilac, "💡"}};

void pin(Canvas& canvas, const Note& note) {
  const auto& [centre, width, height, degrees, paper, thing, isTaped] = note;
  const Box sheet{centre.x - width / 2, centre.y - height / 2, width, height};
  canvas.draw(turned(box(sheet, 4), centre, degrees), {.fill = {paper.mixed(white, 0.6), paper},
                                                       .shadow = {.blur = 7, .color = umber.faded(0.4), .drop = 3}});
  for (const double line : {0.74, 0.86})
    canvas.draw(
        turned(box({sheet.x + 18, sheet.y + height * line, width - (line > 0.8 ? 62 : 36), 5}, 2.5), centre, degrees),
        {.fill = {plum.faded(0.18)}});
  canvas.icon(thing, {centre.x, centre.y - height * 0.1}, height * 0.46, {.degrees = degrees});
  const Point top{centre.x + degrees * height / 115, sheet.y + 4};
  if (isTaped)
    canvas.draw(turned(box({top.x - 30, top.y - 10, 60, 20}), top, degrees - 3), {.fill = {pink.faded(0.75)}});
  else
    canvas.draw(circle(top, 8),
                {.fill = {pink, cerise}, .shadow = {.blur = 4, .color = umber.faded(0.6), .drop = 3}, .gloss = 3});
}

void board(Canvas& canvas) {
  const Box all{0, 180, 960, 460};
  canvas.draw(box(all), {.fill = {cork, darkCork}});
  canvas.inside(box(all), [&] {
    for (int i = 0; i < 900; ++i) {
      const double x = i * 137 % 960, y = 184 + i * 211 % 452;
      canvas.draw(circle({x, y}, 1.5 + i % 3), {.fill = {(i % 2 ? wood : white).faded(0.22)}});
    }
  });
  for (const Note& note : notes) pin(canvas, note);
  for (const double y : {176.0, 626.0})
    canvas.draw(box({-4, y, 968, 16}),
                {.fill = {Color{0xdb9a68}, wood, darkWood}, .shadow = {5, umber.faded(0.5), 3}});
}

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
  board(canvas);
  panels::strip(canvas, {14, 133, 932, 38});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, 186, 59}, true); }
void otherTab(Canvas& canvas) { pages::tab(canvas, {0, 3, 186, 56}, false); }

constexpr int width = 240, height = 434;

/// The card of a job, with three lines for information. The first line has five grey stars. The game covers those
/// that the player has earned.
void card(Canvas& canvas, Color light, Color dark) {
  pages::card(canvas, {width, height, 84, light, dark});
  for (int i = 0; i < 3; ++i)
    canvas.draw(box({14, 238.0 + 34 * i, width - 28, 31}, 12),
                {.fill = {white, blush}, .edge = {1.2, Color{0xf2cfe0}}});
  for (int i = 0; i < 5; ++i) canvas.draw(star({118.0 + 23 * i, 254}, 10), {.fill = {Color{0xe6d3e4}}});
}

Picture cardPicture(const std::string& file, Color light, Color dark) {
  return {file + ".png", width, height, [=](Canvas& canvas) { card(canvas, light, dark); }};
}

Picture starPicture(const std::string& file, int size) {
  return {file + ".png", size, size, [=](Canvas& canvas) {
            const double middle = size / 2.0;
            canvas.draw(star({middle, middle + size * 0.03}, size * 0.42),
                        {.fill = {butter, gold, amber}, .edge = {size * 0.05, Color{0xc9772a}}});
          }};
}

void stars(Canvas& canvas) {
  canvas.draw(box({2, 2, 212, 44}, 22), {.fill = {white, blush}, .edge = {1.5, Color{0xf2cfe0}}});
  for (int i = 0; i < 5; ++i) canvas.draw(star({26.0 + 42 * i - 2, 25}, 16), {.fill = {Color{0xe6d3e4}}});
}

void request(Canvas& canvas) {
  canvas.draw(
      box({4, 3, 440, 93}, 18),
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 5, .color = umber.faded(0.6), .drop = 2}});
  canvas.draw(box({10, 6, 86, 86}, 8), {.fill = {white, blush}, .edge = {2, rose}});
  canvas.draw(box({108, 64, 212, 24}, 12), {.fill = {Color{0xd4f8e4}}});
}

Picture photo(const std::string& file, int size) {
  return {file + ".png", size, size, [=](Canvas& canvas) {
            canvas.draw(box({3, 2, size - 6.0, size - 7.0}, 10),
                        {.fill = {white, blush}, .edge = {2, rose}, .shadow = {.blur = 4, .drop = 2}});
          }};
}

void window(Canvas& canvas) { panels::window(canvas, {0, 0, 560, 480}, 64); }

void slip(Canvas& canvas) { panels::card(canvas, {0, 0, 504, 144}); }

void speech(Canvas& canvas) {
  canvas.draw(path("M 58 8 L 290 8 C 326 8 326 78 290 78 L 58 78 C 42 78 32 70 29 58 L 5 48 L 28 36 "
                   "C 31 18 42 8 58 8 Z"),
              {.fill = {white}, .edge = {2.5, pink}, .shadow = {.blur = 4, .drop = 2}});
}

void gaugeBack(Canvas& canvas) {
  canvas.draw(box({2, 2, 396, 32}, 16), {.fill = {Color{0x5a2670}, plum}, .edge = {2, white}});
}
void gauge(Canvas& canvas) { canvas.draw(box({0, 0, 388, 24}, 12), {.fill = {pink, rose}, .gloss = 4}); }

void fresh(Canvas& canvas) {
  canvas.draw(joined({star({50, 50}, 46), turned(star({50, 50}, 46), {50, 50}, 36)}),
              {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {.blur = 5, .drop = 2}});
  panels::title(canvas, "NEW", 27, {50, 50});
}

const Pictures screen("UI_Resources/Image_PartTime", {{"page.png", 960, 640, page},
                                                      {"tab.png", 186, 62, tab},
                                                      {"tab_off.png", 186, 62, otherTab},
                                                      panels::keyPicture("expand.png", 180, 56, panels::golden),
                                                      icons::picture("heart.png", 28, icons::love),
                                                      cardPicture("card", Color{0x8a5bb8}, Color{0x573086}),
                                                      cardPicture("card_closed", Color{0x8d7d9c}, Color{0x5c4c70}),
                                                      cardPicture("card_offer", Color{0xd84c8e}, Color{0x96286c}),
                                                      cardPicture("card_asked", Color{0xe88a3c}, Color{0xb0552a}),
                                                      panels::keyPicture("key.png", 216, 62, panels::golden),
                                                      panels::keyPicture("key_yes.png", 108, 62, panels::minty),
                                                      panels::keyPicture("key_no.png", 108, 62, panels::pale),
                                                      starPicture("star", 24),
                                                      icons::picture("experience.png", 26, icons::badge),
                                                      photo("photo", 90),
                                                      {"request.png", 448, 102, request}});
const Pictures done("UI_Resources", {cardPicture("trainning-bg", Color{0x2f8f86}, Color{0x1d5f6b})});

const Pictures popups("UI_Resources/Image_PartTime",
                      {{"window.png", 560, 480, window},
                       panels::titlePicture("title_request.png", 240, 36, "알바 요청 중"),
                       panels::titlePicture("title_done.png", 320, 36, "알바 완료!"),
                       {"stars.png", 216, 48, stars},
                       starPicture("star_large", 40),
                       photo("photo_large", 114),
                       {"slip.png", 504, 144, slip},
                       {"speech.png", 330, 92, speech},
                       {"gauge_back.png", 400, 36, gaugeBack},
                       {"gauge.png", 388, 24, gauge},
                       {"new.png", 100, 100, fresh}});

}  // namespace
