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
  canvas.draw(joined({circle({at.x - size, at.y}, size * 0.6), circle(at, size), circle({at.x + size, at.y}, size * 0.7),
                      box({at.x - size * 1.5, at.y, size * 3.1, size * 0.7}, size * 0.35)}),
              {.fill = {white, white.faded(0.75)}});
}

/// Where three friends can stand, as the layout of a column has it.
void friendsPlaces(Canvas& canvas, double left) {
  for (int i = 0; i < 3; ++i) {
    const double top = 395 + 54.0 * i;
    canvas.draw(box({left + 24, top + 2, 52, 52}, 11),
                {.fill = {white.faded(0.42)}, .edge = {1.5, white.faded(0.6)}});
    canvas.draw(heart({left + 50, top + 29}, 10), {.fill = {white.faded(0.8)}});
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
            for (int i = 0; i < levels; ++i) friendsPlaces(canvas, 23 + 100 * i);
            for (int i = 1; i < levels; ++i)
              canvas.icon(i % 2 ? "🌷" : "🌼", {23 + 100.0 * i, lawn + 40 + 46.0 * (i % 3)}, 22);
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
  canvas.icon("⛲", {width / 2, lawn + 86}, 104, {.shadow = {.blur = 6, .drop = 3}});
  for (const Point at : {Point{38, lawn + 128}, {66, lawn + 150}, {width - 66, lawn + 150}, {width - 38, lawn + 128}})
    canvas.icon(at.y > lawn + 140 ? "🌼" : "🌷", at, 26);
}

// Shops

constexpr const char* signs[] = {"✂️", "💇", "🎨", "💄", "💅", "💆", "☀️", "🦶", "🛁", "🌿", "🌟", "🌍", "👑", "🏆"};

struct Paint {
  Color light, dark, wall;
};
constexpr Paint paints[] = {{pink, rose, Color{0xfff0f5}},
                            {mint, teal, Color{0xeefbf4}},
                            {butter, gold, Color{0xfffbe8}},
                            {lavender, violet, Color{0xf6f0ff}},
                            {sky, blue, Color{0xeff7ff}}};

void window(Canvas& canvas, Box frame, Color rim) {
  canvas.draw(box(frame, 5), {.fill = {Color{0xbfe6ff}, white, Color{0xffe9b8}}, .edge = {2.4, rim}});
}

void awning(Canvas& canvas, double left, double width, double y, const Paint& paint) {
  const int scallops = static_cast<int>(width / 22) | 1;
  const double each = width / scallops;
  for (int i = 0; i < scallops; ++i)
    canvas.draw(box({left + i * each, y, each, 28}, 9),
                {.fill = i % 2 ? std::vector<Color>{white, blush} : std::vector<Color>{paint.light, paint.dark},
                 .edge = {1, plum}});
}

/// It grows with every class: wider, then higher, then it is given towers and flags.
void shop(Canvas& canvas, int number) {
  constexpr double middle = 150, ground = 236;
  const Paint& paint = paints[number % 5];
  const int floors = std::min(number / 3, 3);
  const double width = std::min(136 + number * 11.0, 264.0), left = middle - width / 2;
  constexpr double shopHeight = 84, floorHeight = 34;
  const double top = ground - shopHeight - floors * floorHeight;
  const Style walls{.fill = {white, paint.wall, paint.light.mixed(white, 0.4)}, .edge = {3, plum}};

  if (number >= 10)
    for (const double x : {left + 4, left + width - 34}) {
      canvas.draw(box({x, top - 22, 30, 30}), walls);
      canvas.draw(polygon({{x - 4, top - 20}, {x + 15, top - 46}, {x + 34, top - 20}}),
                  {.fill = {paint.light, paint.dark}, .edge = {2.4, plum}});
    }
  const bool isCottage = floors == 0;
  if (isCottage)
    canvas.draw(polygon({{left - 4, top - 4}, {middle, top - 76}, {left + width + 4, top - 4}}),
                {.fill = {paint.light, paint.dark}, .edge = {3, plum}});
  canvas.draw(box({left, top, width, ground - top}, 6), walls);
  canvas.draw(box({left - 6, top - 8, width + 12, 14}, 6), {.fill = {paint.light, paint.dark}, .edge = {2.4, plum}});
  for (int floor = 0; floor < floors; ++floor) {
    const int windows = static_cast<int>((width - 16) / 34);
    const double step = (width - 16) / windows;
    for (int i = 0; i < windows; ++i)
      window(canvas, {left + 8 + (i + 0.5) * step - 10, top + 11 + floor * floorHeight, 20, 19}, paint.dark);
  }
  const double front = ground - shopHeight;
  const double side = (width - 50) / 2;
  for (const double x : {left + 8, left + width - side + 4}) window(canvas, {x, front + 30, side - 12, 40}, paint.dark);
  canvas.icon("🌸", {left + 8 + (side - 12) / 2, front + 58}, 20);
  canvas.icon("💐", {left + width - side + 4 + (side - 12) / 2, front + 58}, 20);
  canvas.draw(box({middle - 19, front + 28, 38, 56}, 8), {.fill = {paint.dark, plum}, .edge = {2.4, plum}});
  canvas.draw(box({middle - 13, front + 34, 26, 30}, 5), {.fill = {Color{0xffe9b8}, white}});
  awning(canvas, left - 6, width + 12, front, paint);
  const Point sign{middle, isCottage ? top - 30 : top - 10};
  canvas.draw(circle(sign, 26), {.fill = {white, cream}, .edge = {4, paint.dark}, .shadow = {.blur = 3, .drop = 1}});
  canvas.icon(signs[number], sign, 32);
}

std::vector<Picture> shops() {
  std::vector<Picture> shops;
  for (int number = 0; number < 14; ++number)
    shops.push_back({std::string("shop") + (number < 10 ? "0" : "") + std::to_string(number) + ".png", 300, 240,
                     [=](Canvas& canvas) { shop(canvas, number); }});
  return shops;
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
  return {file, 84, 56, [=](Canvas& canvas) {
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
  canvas.draw(box({3, 3, 50, 24}, 12), {.fill = {butter, gold}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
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
  canvas.draw(box({10, 8, 300, 176}, 10), {.fill = {white, cream}, .edge = {3, gold}, .shadow = {.blur = 6, .drop = 3}});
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
const Pictures along("UI_Resources/Image_UI_ShopClass", shops());
const Pictures services("UI_Resources/Image_UI_ShopClass",
                        {service("question", "❓", lilac, lavender), service("perm", "💇", pink, rose),
                         service("dyeing", "🎨", butter, amber), service("makeup", "💄", pink, cerise),
                         service("nailart", "💅", lavender, violet), service("massage", "💆", mint, teal),
                         service("tanning", "☀️", butter, coral), service("foot", "🦶", sky, blue),
                         service("spa", "🛁", ice, sky), service("henna", "🌿", mint, teal)});

}  // namespace
