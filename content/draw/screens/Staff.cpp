#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// The staff screen, with a card for each clerk.

namespace {

using namespace palette;
using namespace shapes;

constexpr int cardWidth = 240, cardHeight = 480;
constexpr double band = 146, floorAt = 292;

Shape ellipse(Point centre, double width, double height) {
  return tilted(circle({0, 0}, 1), centre, {width / 2, 0}, {0, height / 2});
}

/// Lamps on a string that hangs from pins.
void garland(Canvas& canvas) {
  constexpr double span = 240, top = 82, slack = 36;
  constexpr Color lights[] = {butter, pink, mint, sky, lavender};
  for (int i = 0; i < 4; ++i) {
    const double left = i * span;
    canvas.draw(tilted(path("M 0 0 C 1 1 2 1 3 0"), {left, top}, {span / 3, 0}, {0, slack}),
                {.edge = {1.5, plum.faded(0.7)}});
    for (int lamp = 0; lamp < 5; ++lamp) {
      const double along = (lamp + 0.5) / 5;
      const Point at{left + along * span, top + 3 * slack * along * (1 - along) + 6};
      canvas.draw(circle(at, 6), {.fill = {white, lights[lamp]}, .shadow = {8, lights[lamp].faded(0.9)}});
    }
  }
  for (int i = 0; i <= 4; ++i)
    canvas.draw(circle({i * span, top}, 6),
                {.fill = {butter, gold}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
}

void room(Canvas& canvas) {
  pages::page(canvas, Color{0xffe9d6}, Color{0xffcfe0});
  for (int i = 0; i < 20; ++i)
    if (i % 2) canvas.draw(box({i * 48.0, 67, 48, 503}), {.fill = {white.faded(0.28), white.faded(0.1)}});
  canvas.draw(box({0, 556, 960, 84}), {.fill = {Color{0xd58a5c}, Color{0xa85f45}}});
  for (int i = -1; i < 12; ++i)
    canvas.draw(polygon({{i * 90.0 + 60, 566}, {i * 90.0 + 62, 566}, {i * 90.0 + 23, 640}, {i * 90.0 + 19, 640}}),
                {.fill = {Color{0x8a4a3a}.faded(0.5)}});
  canvas.draw(box({0, 552, 960, 12}), {.fill = {white, blush}, .shadow = {.blur = 3, .drop = 2}});
  garland(canvas);
}

/// The sign for the number of clerks.
void sign(Canvas& canvas) {
  canvas.draw(box({4, 4, 412, 34}, 17),
              {.fill = {Color{0x6a2450}, Color{0x4b1a3e}}, .edge = {2.5, gold}, .shadow = {.blur = 4, .drop = 2}});
}

void podium(Canvas& canvas, Color top, Color side) {
  canvas.draw(ellipse({cardWidth / 2.0, floorAt + 16}, 196, 40),
              {.fill = {side}, .shadow = {.blur = 5, .color = plum.faded(0.5), .drop = 3}});
  canvas.draw(ellipse({cardWidth / 2.0, floorAt + 5}, 196, 42), {.fill = {white, top}, .edge = {2, white}});
  canvas.draw(ellipse({cardWidth / 2.0, floorAt + 4}, 150, 28), {.fill = {top.faded(0.7), white.faded(0.6)}});
}

void card(Canvas& canvas, Color light, Color dark, Color stage) {
  pages::card(canvas, {cardWidth, cardHeight, band, light, dark});
  podium(canvas, stage, dark);
}

void forSale(Canvas& canvas) { card(canvas, Color{0x8a3578}, Color{0x57205c}, pink); }
void idle(Canvas& canvas) { card(canvas, Color{0x2f8f9a}, Color{0x1f5a74}, mint); }
void working(Canvas& canvas) { card(canvas, Color{0xd8487c}, Color{0x98285e}, butter); }

/// The card of a special clerk: a sky full of stars, in a golden frame.
void special(Canvas& canvas) {
  constexpr Color light{0x5c3fa8}, dark{0x2a1a66};
  const Shape shape = box({5, 4, cardWidth - 10, cardHeight - 11}, 20);
  canvas.draw(shape, {.fill = {butter, gold, amber}, .edge = {4, gold}, .shadow = {8, gold.faded(0.9)}});
  const double lower = cardHeight - band;
  canvas.inside(shape, [&] {
    canvas.draw(box({0, 0, cardWidth, cardHeight}), {.fill = {Color{0x3a2a8c}, Color{0x9a5ad0}, Color{0xffa8d0}}});
    for (double degrees = 0; degrees < 360; degrees += 24)
      canvas.draw(turned(polygon({{120, 190}, {98, -130}, {142, -130}}), {120, 190}, degrees),
                  {.fill = {white.faded(0.02), white.faded(0.16)}});
    canvas.draw(circle({120, 190}, 92), {.fill = {white.faded(0.5), butter.faded(0.25)}});
    decor::sparkles(
        canvas, {{{30, 110}, 7}, {{212, 132}, 9}, {{26, 226}, 8}, {{208, 250}, 6}, {{60, 160}, 4}, {{184, 190}, 4}});
    canvas.draw(box({0, 0, cardWidth, 42}), {.fill = {light, dark}});
    canvas.draw(box({0, 41, cardWidth, 3}), {.fill = {butter, gold}});
    canvas.draw(box({0, lower, cardWidth, band}), {.fill = {light, dark}});
    canvas.draw(box({0, lower - 1, cardWidth, 3}), {.fill = {butter, gold}});
  });
  podium(canvas, butter, amber);
}

/// What a clerk brings: popularity, which comes from the clothes, gold and experience.
void gains(Canvas& canvas) {
  canvas.draw(box({3, 3, 212, 34}, 17), {.fill = {Color{0x42184a}.faded(0.9)}, .edge = {1.5, butter}});
  canvas.icon("🌸", {20, 20}, 22, {.edge = {1}});
  canvas.placed({77, 8}, 0.37, [&] { icons::coin(canvas); });
  canvas.placed({147, 8}, 0.37, [&] { icons::badge(canvas); });
}

/// The line for the clerk's price or job.
void line(Canvas& canvas) {
  canvas.draw(box({3, 3, 210, 36}, 18), {.fill = {plum.faded(0.55)}, .edge = {1.5, white.faded(0.6)}});
}

void jobLine(Canvas& canvas) {
  canvas.draw(box({3, 3, 210, 36}, 18),
              {.fill = {violet, plum}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
  canvas.draw(polygon({{188, 24}, {202, 24}, {195, 15}}), {.fill = {butter, gold}});
}

/// Replaces the button while the player's level is too low for the clerk.
void promise(Canvas& canvas) {
  canvas.draw(box({6, 6, 204, 48}, 21), {.fill = {white.faded(0.1)}});
  canvas.draw(lettering("곧 만나요!", 20, {108, 30}), {.fill = {white.faded(0.62)}});
  for (const double x : {34, 182}) canvas.draw(heart({x, 30}, 10), {.fill = {pink.faded(0.6)}});
}

/// The name tag of a clerk who belongs to the shop.
void nameTag(Canvas& canvas) {
  canvas.draw(box({4, 5, 46, 34}, 9),
              {.fill = {white, cream}, .edge = {2.5, rose}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(box({4, 5, 46, 11}, 5), {.fill = {pink, rose}});
  canvas.draw(heart({27, 27}, 9), {.fill = {pink, rose}, .edge = {1, cerise}});
}
void crown(Canvas& canvas) {
  canvas.icon("👑", {28, 26}, 42, {.degrees = -12, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
}

/// The badge with the number of days for which the clerk comes.
void days(Canvas& canvas) {
  canvas.draw(joined({star({37, 38}, 35), turned(star({37, 38}, 35), {37, 38}, 36)}),
              {.fill = {butter, gold}, .edge = {2.5, white}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({37, 38}, 24), {.fill = {rose, cerise}, .edge = {2, white}});
}

void bonus(Canvas& canvas) {
  canvas.draw(box({3, 3, 90, 30}, 15),
              {.fill = {white, butter}, .edge = {2, gold}, .shadow = {.blur = 3, .drop = 1}});
  canvas.icon("✨", {20, 18}, 21);
}

void clock(Canvas& canvas) {
  panels::knob(canvas, {27, 26}, 21, panels::golden);
  canvas.draw(circle({27, 25}, 13), {.fill = {white, ice}, .edge = {2, plum}});
  canvas.draw(path("M 27 17 L 27 25 L 33 28"), {.edge = {1.5, plum}});
}

void bubble(Canvas& canvas, double width, double height, double tail) {
  canvas.draw(joined({box({4, 4, width - 8, height - 20}, 15),
                      polygon({{tail - 10, height - 18}, {tail + 10, height - 18}, {tail, height - 5}})}),
              {.fill = {white, cream}, .edge = {2.5, rose}, .shadow = {.blur = 4, .drop = 2}});
}
void leftTime(Canvas& canvas) {
  canvas.draw(box({4, 4, 220, 66}, 16),
              {.fill = {white, cream}, .edge = {2.5, gold}, .shadow = {.blur = 4, .drop = 2}});
}
void limit(Canvas& canvas) { bubble(canvas, 128, 52, 64); }
void jobs(Canvas& canvas) { bubble(canvas, 228, 222, 200); }

struct Job {
  const char* name;
  const char* sign;
  std::string badge, offered, lit;  // the names of its pictures
};
const Job all[] = {
    {"헤어", "✂️", "job_icon_hair-hd.png", "job_hair_off-hd.png", "job_hair-hd.png"},
    {"네일", "💅", "job_icon_nail-hd.png", "job_nailart_off-hd.png", "job_nailart-hd.png"},
    {"메이크업", "💄", "job_icon_makeup-hd.png", "job_makeup_off-hd.png", "job_makeup2-hd.png"},
    {"바디", "🧖", "job_icon_body-hd.png", "job_body_off-hd.png", "job_body-hd.png"},
};

void choice(Canvas& canvas, const Job& job, bool isLit) {
  const panels::Tone& tone = isLit ? panels::rosy : panels::pale;
  if (isLit) canvas.draw(box({3, 3, 94, 82}, 20), {.fill = {gold}, .shadow = {5, gold.faded(0.9)}});
  canvas.draw(box({7, 6, 86, 76}, 17), {.fill = {tone.base}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(box({7, 6, 86, 72}, 17), {.fill = {tone.top, tone.bottom}, .gloss = 3});
  canvas.icon(job.sign, {50, 33}, 40, {.edge = {2}, .shadow = {.blur = 2, .drop = 1}});
  panels::caption(canvas, job.name, 17, {50, 66}, isLit ? white : plum);
}

/// The emoji on the line with the clerk's job.
void badge(Canvas& canvas, const Job& job) { canvas.icon(job.sign, {17, 17}, 26, {.edge = {1.5}}); }

std::vector<Picture> jobSigns() {
  std::vector<Picture> pictures;
  for (const Job& job : all) {
    pictures.push_back({job.badge, 34, 34, [&job](Canvas& canvas) { badge(canvas, job); }});
    pictures.push_back({job.offered, 100, 88, [&job](Canvas& canvas) { choice(canvas, job, false); }});
    pictures.push_back({job.lit, 100, 88, [&job](Canvas& canvas) { choice(canvas, job, true); }});
  }
  return pictures;
}

/// The background of two buttons that look disabled, because special clerks can be neither dressed nor fired.
void restingKeys(Canvas& canvas) {
  for (const double x : {0.0, 110.0}) canvas.draw(box({x + 6, 6, 96, 48}, 21), {.fill = {lilac}});
}

/// Sparkles around a clerk whom the player can hire.
void glitter(Canvas& canvas) {
  decor::sparkles(canvas, {{{24, 30}, 12}, {{196, 54}, 15}, {{40, 150}, 9}, {{188, 168}, 11}, {{110, 14}, 8}});
}

const Pictures screen("UI_Resources/Image_Employees", {{"room.png", 960, 640, room},
                                                       {"sign.png", 420, 44, sign},
                                                       {"card_idle.png", cardWidth, cardHeight, idle},
                                                       {"card_sale.png", cardWidth, cardHeight, forSale},
                                                       {"card_working.png", cardWidth, cardHeight, working},
                                                       {"card_special.png", cardWidth, cardHeight, special},
                                                       {"gains.png", 218, 40, gains},
                                                       {"promise.png", 216, 60, promise},
                                                       {"line.png", 216, 42, line},
                                                       {"normal.png", 54, 46, nameTag},
                                                       {"crown.png", 56, 54, crown},
                                                       {"days.png", 74, 76, days},
                                                       {"bonus.png", 96, 38, bonus},
                                                       {"clock.png", 54, 54, clock},
                                                       {"left_time.png", 228, 76, leftTime},
                                                       {"resting_keys.png", 218, 60, restingKeys},
                                                       {"glitter.png", 220, 200, glitter},
                                                       icons::picture("gold.png", 32, icons::coin),
                                                       icons::picture("cash.png", 32, icons::gem),
                                                       panels::keyPicture("buy.png", 216, 60, panels::golden)});
const Pictures keys("UI_Resources", {panels::keyPicture("btn_large_yellow.png", 216, 60, panels::golden),
                                     panels::keyPicture("btn_empolyee-hd.png", 108, 60, panels::golden),
                                     {"job_btn-hd.png", 216, 42, jobLine},
                                     {"job_bubble-hd.png", 228, 222, jobs}});
const Pictures signs("UI_Resources", jobSigns());
const Pictures balloon("UI_Resources/Image_UI_Character", {{"empolyee_bubble-hd.png", 128, 52, limit}});
const Pictures lock("UI_Resources/Image_ShopUpgrade", {{"lock.png", 34, 36, icons::padlock}});

}  // namespace
