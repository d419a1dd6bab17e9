#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/Roadside.h"
#include "content/draw/street/Greens.h"

/// The road along which a shop rises from class to class. It consists of pieces of landscape, which fit together.
namespace {

using namespace palette;
using namespace shapes;

constexpr double height = roadside::height;

Picture piece(int levels, double width) {
  return {"box" + std::to_string(levels) + ".png", static_cast<int>(width), static_cast<int>(height),
          [=](Canvas& canvas) {
            roadside::landscape(canvas, width);
            for (const double side : {42.0, width - 42})
              town::cherryTree(ShopProperties(canvas, {side, roadside::ground + 6}), 104);
            roadside::park(canvas, width, levels);
          }};
}

void gate(Canvas& canvas) {
  constexpr double width = 208;
  roadside::landscape(canvas, width);
  for (const double x : {14.0, width - 30})
    canvas.draw(box({x, 60, 16, roadside::ground - 44}, 8),
                {.fill = {white, lavender, violet}, .across = true, .edge = {2, plum}});
  canvas.draw(box({8, 40, width - 16, 236}, 26),
              {.fill = {violet, plum}, .edge = {4, butter}, .shadow = {.blur = 8, .drop = 4}, .gloss = 4});
  for (int i = 0; i < 9; ++i)
    for (const double y : {46.0, 270.0}) canvas.draw(circle({24 + i * 20.0, y}, 3.4), {.fill = {white, butter}});
  decor::sparkles(canvas, {{{30, 140}, 9}, {{178, 150}, 9}});
  canvas.draw(path("M 84 352 L 112 352 L 104 344 M 112 352 L 104 360"), {.edge = {3.5, white.faded(0.9)}});
  roadside::square(canvas, width);
}

// The services that become available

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

/// A ring of stars. The higher `frame`, the larger it is.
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
  canvas.draw(box({2, 2, 52, 51}, 9),
              {.fill = {white, blush}, .edge = {1.5, rose}, .shadow = {.blur = 2, .drop = 1}});
}

void page(Canvas& canvas) {
  pages::page(canvas, roadside::zenith, mint);
  canvas.draw(box({0, 67, 960, 14}), {.fill = {roadside::zenith}});
}

/// The association's form for the registration of a new service.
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

/// The background of a service that the shop can offer from now on.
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
