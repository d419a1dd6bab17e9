#include <algorithm>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

/// The road that a shop rises by: a landscape that goes on from piece to piece, and the shops along it.
namespace {

using namespace palette;
using namespace shapes;

constexpr double height = 560, skyline = 300, kerb = 318, lawn = 388;

void landscape(Canvas& canvas, double width) {
  canvas.draw(box({0, 0, width, skyline + 8}), {.fill = {Color{0x9fd4ff}, ice, blush}});
  canvas.inside(box({0, 0, width, skyline}), [&] {
    for (double x = 52; x < width + 60; x += 104)  // hills that meet at every edge
      canvas.draw(circle({x, skyline + 44}, 92), {.fill = {Color{0xc9f2dc}, mint}});
  });
  canvas.draw(box({0, skyline, width, 20}), {.fill = {cream, peach}});
  canvas.draw(box({0, kerb, width, lawn - kerb}), {.fill = {Color{0xb9a6d8}, Color{0xa28fc8}}});
  canvas.draw(box({0, kerb, width, 4}), {.fill = {white.faded(0.8)}});
  canvas.draw(box({0, lawn - 4, width, 12}), {.fill = {cream, peach}});
  canvas.draw(box({0, lawn + 8, width, height - lawn}), {.fill = {Color{0xc3f0d2}, Color{0x8fdcb4}}});
}

void cloud(Canvas& canvas, Point at, double size) {
  canvas.draw(
      joined({circle({at.x - size, at.y}, size * 0.6), circle(at, size), circle({at.x + size, at.y}, size * 0.7),
              box({at.x - size * 1.5, at.y, size * 3.1, size * 0.7}, size * 0.35)}),
      {.fill = {white, white.faded(0.75)}});
}

constexpr double trail = lawn + 92, trailWidth = 26;  // where it crosses from piece to piece

/// A park to walk in. Friends who have come as far stand in it, three to a column of the layout.
void park(Canvas& canvas, double width, int levels) {
  const Shape winding = [=](cairo_t* cairo) {
    cairo_move_to(cairo, 0, trail);
    for (double x = 0; x < width; x += width / 2) {
      const double bend = x == 0 ? -34 : 34;
      cairo_curve_to(cairo, x + width / 6, trail + bend, x + width / 3, trail + bend, x + width / 2, trail);
    }
    cairo_line_to(cairo, width, trail + trailWidth);
    for (double x = width; x > 1; x -= width / 2) {
      const double bend = x > width - 1 ? 34 : -34;
      cairo_curve_to(cairo, x - width / 6, trail + trailWidth + bend, x - width / 3, trail + trailWidth + bend,
                     x - width / 2, trail + trailWidth);
    }
    cairo_close_path(cairo);
  };
  canvas.draw(winding, {.fill = {cream, peach}, .edge = {3, white.faded(0.7)}});
  constexpr const char* above[] = {"🌷", "🐇", "🌼", "🌳", "🌸"};
  constexpr const char* below[] = {"🧺", "🌻", "🐈", "🌳", "🎈"};
  for (int i = 0; i < levels; ++i) {
    const double x = 73 + 100 * i;
    canvas.icon(above[i], {x + 14, lawn + 40}, i % 2 ? 40 : 30, {.shadow = {.blur = 2, .drop = 1}});
    canvas.icon(below[i], {x - 16, lawn + 148}, i % 2 ? 40 : 34, {.shadow = {.blur = 2, .drop = 1}});
  }
}

Picture piece(int levels, double width) {
  return {"box" + std::to_string(levels) + ".png", static_cast<int>(width), static_cast<int>(height),
          [=](Canvas& canvas) {
            landscape(canvas, width);
            cloud(canvas, {60, 112}, 20);
            cloud(canvas, {width - 56, 150}, 16);
            for (const double side : {30.0, width - 30})
              canvas.icon("🌳", {side, 274}, 58, {.shadow = {.blur = 3, .drop = 1}});
            park(canvas, width, levels);
          }};
}

void gate(Canvas& canvas) {
  constexpr double width = 208;
  landscape(canvas, width);
  for (const double x : {14.0, width - 30})
    canvas.draw(box({x, 60, 16, skyline - 44}, 8),
                {.fill = {white, lavender, violet}, .across = true, .edge = {2, plum}});
  canvas.draw(box({8, 40, width - 16, 236}, 26),
              {.fill = {violet, plum}, .edge = {4, butter}, .shadow = {.blur = 8, .drop = 4}, .gloss = 4});
  for (int i = 0; i < 9; ++i)
    for (const double y : {46.0, 270.0}) canvas.draw(circle({24 + i * 20.0, y}, 3.4), {.fill = {white, butter}});
  decor::sparkles(canvas, {{{30, 140}, 9}, {{178, 150}, 9}});
  canvas.draw(path("M 84 352 L 112 352 L 104 344 M 112 352 L 104 360"), {.edge = {3.5, white.faded(0.9)}});
  const Shape square = joined({box({-4, trail, width + 8, trailWidth}),
                               tilted(circle({0, 0}, 82), {width / 2, trail + 15}, {1, 0}, {0, 0.62})});
  canvas.draw(square, {.edge = {3, white.faded(0.7)}});
  canvas.draw(square, {.fill = {cream, peach}});
  canvas.icon("⛲", {width / 2, lawn + 86}, 104, {.shadow = {.blur = 6, .drop = 3}});
  for (const Point at : {Point{38, lawn + 128}, {66, lawn + 150}, {width - 66, lawn + 150}, {width - 38, lawn + 128}})
    canvas.icon(at.y > lawn + 140 ? "🌼" : "🌷", at, 26);
}

// What opens

Picture service(const std::string& name, const char* emoji, Color light, Color dark) {
  return {"shopclass_service_" + name + "-hd.png", 140, 140, [=](Canvas& canvas) {
            canvas.draw(circle({70, 69}, 61),
                        {.fill = {light, dark}, .edge = {4, white}, .shadow = {.blur = 5, .drop = 3}, .gloss = 6});
            canvas.draw(circle({70, 69}, 48), {.fill = {white, cream}});
            canvas.icon(emoji, {70, 69}, 68);
          }};
}

// The marks on the road

Picture step(const std::string& file, Color light, Color dark) {
  return {
      file, 84, 56, [=](Canvas& canvas) {
        canvas.draw(box({4, 10, 76, 40}, 20), {.fill = {dark.mixed(plum, 0.5)}, .shadow = {.blur = 3, .drop = 1}});
        canvas.draw(box({4, 4, 76, 40}, 20), {.fill = {light, dark}, .edge = {2.5, white}, .gloss = 4});
      }};
}

void pin(Canvas& canvas) {
  const Shape shape = joined({box({4, 12, 72, 76}, 16), polygon({{28, 84}, {52, 84}, {40, 104}})});
  canvas.draw(shape, {.edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(shape, {.fill = {rose, cerise}});
}

void me(Canvas& canvas) {
  canvas.draw(box({3, 3, 50, 24}, 12),
              {.fill = {butter, gold}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  panels::caption(canvas, "ME", 18, {28, 15});
}

/// A ring of stars that opens.
void rise(Canvas& canvas, int frame, double turn, Color color) {
  const double radius = 30 + frame * 10.0;
  for (int i = 0; i < 8; ++i) {
    const Shape star = turned(sparkle({110, 110 - radius}, 17 - frame * 1.5), {110, 110}, i * 45 + turn + frame * 6);
    canvas.draw(star, {.fill = {white, color.faded(1 - frame * 0.12)}, .shadow = {5, color}});
  }
}

void sign(Canvas& canvas) {
  canvas.draw(box({5, 4, 300, 42}, 21),
              {.fill = {Color{0x5a2670}, Color{0x3b164c}}, .edge = {3, gold}, .shadow = {.blur = 5, .drop = 3}});
}

void bubble(Canvas& canvas) {
  const Shape shape = joined({box({4, 4, 168, 36}, 16), polygon({{76, 36}, {100, 36}, {88, 50}})});
  canvas.draw(shape, {.edge = {2, plum}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(shape, {.fill = {white, cream}});
}

void friendFrame(Canvas& canvas) {
  canvas.draw(box({1, 1, 54, 54}, 9), {.fill = {white, lilac}, .shadow = {.blur = 2, .drop = 1}});
}

void page(Canvas& canvas) {
  pages::page(canvas, Color{0x9fd4ff}, mint);
  canvas.draw(box({0, 67, 960, 14}), {.fill = {Color{0x9fd4ff}}});
}

/// What the association wants to have filled in.
void registration(Canvas& canvas) {
  canvas.draw(box({10, 8, 300, 176}, 10),
              {.fill = {white, cream}, .edge = {3, gold}, .shadow = {.blur = 6, .drop = 3}});
  panels::caption(canvas, "미용 서비스 등록서", 22, {160, 36}, plum);
  for (int line = 0; line < 4; ++line)
    canvas.draw(box({34, 64 + line * 26.0, line == 3 ? 130.0 : 180.0, 8}, 4), {.fill = {lilac}});
  canvas.draw(circle({258, 130}, 34), {.edge = {4, coral}});
  canvas.draw(circle({258, 130}, 34), {.fill = {cream}});
  canvas.icon("💮", {258, 130}, 60, {.degrees = -12});
  canvas.icon("🖋️", {206, 70}, 52, {.degrees = 10, .edge = {2}, .shadow = {.blur = 3, .drop = 2}});
}

/// Behind the service that may be offered now.
void registered(Canvas& canvas) {
  const Shape stage = box({6, 6, 428, 224}, 22);
  canvas.draw(stage, {.fill = {lilac, blush, cream}, .edge = {3, pink}});
  canvas.inside(stage, [&] {
    decor::rays(canvas, {220, 118});
    canvas.draw(circle({220, 118}, 106), {.fill = {white.faded(0.9), butter.faded(0.5)}});
  });
  decor::stickers(canvas, {{"🎉", {62, 168}, 62, -6}, {"🎊", {378, 168}, 62, 6}});
  decor::sparkles(canvas, {{{104, 92}, 13}, {{336, 92}, 13}, {{396, 60}, 9}});
  canvas.draw(turned(box({20, 26, 84, 34}, 17), {62, 43}, -10),
              {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(turned(lettering("NEW", 20, {62, 43}), {62, 43}, -10), {.fill = {white}});
}

const Pictures road("UI_Resources/Image_UI_ShopClass",
                    {{"page.png", 960, 640, page},
                     piece(3, 346),
                     piece(4, 446),
                     piece(5, 546),
                     {"box1.png", 208, static_cast<int>(height), gate},
                     {"sign.png", 310, 52, sign},
                     step("step.png", Color{0xe8ddf8}, lavender),
                     step("step_reached.png", butter, gold),
                     {"friend.png", 56, 56, friendFrame},
                     {"bubble.png", 176, 54, bubble},
                     {"shopclass_thum_empty-hd.png", 80, 108, pin},
                     {"shopclass_me-hd.png", 56, 30, me},
                     {"registration.png", 320, 194, registration},
                     {"registered.png", 440, 236, registered},
                     film("shopclass_lvup_sprite_1-hd.png", {7, 7, 220, 220},
                          [](Canvas& canvas, int frame) { rise(canvas, frame, 0, gold); }),
                     film("shopclass_lvup_sprite_2-hd.png", {7, 7, 220, 220},
                          [](Canvas& canvas, int frame) { rise(canvas, 6 - frame, 22, rose); })});
const Pictures services("UI_Resources/Image_UI_ShopClass",
                        {service("question", "❓", lilac, lavender), service("perm", "💇", pink, rose),
                         service("dyeing", "🎨", butter, amber), service("makeup", "💄", pink, cerise),
                         service("nailart", "💅", lavender, violet), service("massage", "💆", mint, teal),
                         service("tanning", "☀️", butter, coral), service("foot", "🦶", sky, blue),
                         service("spa", "🛁", ice, sky), service("henna", "🌿", mint, teal)});

}  // namespace
