#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/Roadside.h"

// Friends by their level, the first three on a podium.

namespace {

using namespace palette;
using namespace shapes;

struct Metal {
  Color light, middle, dark;
};
constexpr Metal metals[] = {
    {cream, gold, amber}, {white, Color{0xcfd6ea}, Color{0x8f9cc0}}, {peach, Color{0xe8a070}, Color{0xb4683c}}};

void page(Canvas& canvas) {
  pages::page(canvas, lilac, blush);
  roadside::meetingPlace(canvas);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
}

/// One step of the podium. There is room for a name and a level above its number.
void step(Canvas& canvas, int place, Box front) {
  const Metal& metal = metals[place - 1];
  canvas.draw(polygon({{front.x, front.y},
                       {front.x + 12, front.y - 16},
                       {front.x + front.width - 12, front.y - 16},
                       {front.x + front.width, front.y}}),
              {.fill = {metal.light}, .edge = {2, white}});
  canvas.draw(box(front), {.fill = {metal.light, metal.middle, metal.dark}, .edge = {2, white}, .gloss = 4});
  canvas.draw(lettering(std::to_string(place), 46, {front.x + front.width / 2, front.y + front.height - 32}),
              {.fill = {white}, .edge = {3, metal.dark}});
}

void podium(Canvas& canvas) {
  const Shape hall = box({5, 4, 474, 482}, 26);
  canvas.draw(hall, {.fill = {Color{0x3b164c}, Color{0x7a3aa0}, orchid},
                     .edge = {5, white},
                     .shadow = {.blur = 6, .color = plum.faded(0.6)}});
  canvas.inside(hall, [&] {
    for (const auto& [from, to] : {std::pair{40.0, 150.0}, {444.0, 334.0}, {242.0, 242.0}})
      canvas.draw(polygon({{from - 8, 0}, {from + 8, 0}, {to + 96, 480}, {to - 96, 480}}),
                  {.fill = {butter.faded(0.42), butter.faded(0.04)}});
    constexpr Color confetti[] = {pink, butter, mint, sky, white};
    for (int i = 0; i < 60; ++i)
      canvas.draw(turned(box({i * 83 % 470 + 6.0, i * 131 % 330 + 8.0, 9, 5}, 1.5),
                         {i * 83 % 470 + 10.0, i * 131 % 330 + 10.0}, i * 47 % 180),
                  {.fill = {confetti[i % 5].faded(0.75)}});
    canvas.draw(box({0, 440, 484, 60}), {.fill = {rose, cerise}});
    step(canvas, 2, {22, 316, 146, 140});
    step(canvas, 3, {316, 336, 146, 120});
    step(canvas, 1, {162, 284, 160, 172});
  });
  canvas.draw(path("M 104 20 L 380 20 L 364 42 L 380 64 L 104 64 L 120 42 Z"),
              {.fill = {pink, rose, cerise}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
  panels::title(canvas, "프리즈멜 스타", 25, {242, 42});
}

Picture frame(int place, int size) {
  return {"sp_rank" + std::to_string(place) + ".png", size, size, [=](Canvas& canvas) {
            const Metal& metal = metals[place - 1];
            canvas.draw(box({4, 3, size - 8.0, size - 8.0}, 16),
                        {.fill = {metal.light, metal.middle, metal.dark}, .edge = {3, white}, .shadow = {4, plum}});
          }};
}

void crown(Canvas& canvas) {
  canvas.icon("👑", {38, 34}, 62, {.edge = {3}, .shadow = {.blur = 5, .color = butter, .drop = 0}});
}

/// The badge on the player's own photo.
void me(Canvas& canvas) {
  canvas.draw(joined({star({30, 30}, 27), turned(star({30, 30}, 27), {30, 30}, 36)}),
              {.fill = {pink, rose, cerise}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  panels::title(canvas, "나", 21, {30, 29});
}

void row(Canvas& canvas, Color top, Color bottom, Color rim, Color photo) {
  canvas.draw(box({4, 3, 444, 68}, 18),
              {.fill = {top, bottom}, .edge = {3, rim}, .shadow = {.blur = 4, .color = plum.faded(0.5), .drop = 2}});
  canvas.draw(box({84, 5, 64, 64}, 10), {.fill = {photo}});
}
void friendRow(Canvas& canvas) { row(canvas, white, cream, white, pink); }
void ownRow(Canvas& canvas) { row(canvas, butter, gold, rose, rose); }

/// The row with the player's own place, which is always visible.
void own(Canvas& canvas) {
  canvas.draw(box({4, 3, 444, 80}, 22), {.fill = {pink, rose, cerise},
                                         .edge = {4, white},
                                         .shadow = {.blur = 6, .color = cerise.faded(0.7), .drop = 2},
                                         .gloss = 4});
  canvas.draw(box({84, 8, 70, 70}, 12), {.fill = {white}});
}

const Pictures pictures("UI_social/Ranking", {{"page.png", 960, 640, page},
                                              {"podium.png", 484, 492, podium},
                                              frame(1, 152),
                                              frame(2, 122),
                                              frame(3, 122),
                                              {"crown.png", 76, 70, crown},
                                              {"me.png", 60, 60, me},
                                              {"box_friendinfo.png", 452, 78, friendRow},
                                              {"box_myinfo.png", 452, 78, ownRow},
                                              {"own.png", 452, 92, own},
                                              panels::keyPicture("btn_invite.png", 260, 68, panels::golden)});

}  // namespace
