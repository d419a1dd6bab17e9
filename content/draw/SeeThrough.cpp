#include <utility>

#include "content/draw/Canvas.h"
#include "content/draw/Emblem.h"
#include "content/draw/dolls/Cells.h"

// Emblems for things that are partly transparent in the emoji font, such as a candle's glow, water, soap and glass.
// The dark outline that Canvas::icon() puts behind emojis would be visible through them and look like soot.
namespace {

using namespace palette;
using namespace shapes;
using dolls::outline;

constexpr Edge line{3.5, umber};

void candle(Canvas& canvas) {
  canvas.draw(box({40, 58, 48, 66}, 10), {.fill = {white, cream, butter}, .edge = line});
  canvas.draw(path("M 43 66 C 43 84 53 84 54 74 C 55 66 62 68 62 78 C 62 94 74 94 74 80 C 74 70 84 74 85 66 Z"),
              {.fill = {white}});
  canvas.draw(path("M 64 60 L 64 44"), {.edge = {4, umber}});
  canvas.draw(path("M 65 4 C 84 24 84 48 64 48 C 44 48 46 26 65 4 Z"), {.fill = {butter, gold, amber}, .edge = line});
  canvas.draw(path("M 65 24 C 74 34 72 44 64 44 C 56 44 56 34 65 24 Z"), {.fill = {cream}});
}

/// A shower head. Its water falls to the lower left.
void shower(Canvas& canvas) {
  canvas.tilted({72, 44}, {0.87, 0.5}, {-0.5, 0.87}, [&] {
    const Shape pipe = path("M 0 -14 C 0 -32 12 -38 32 -37");
    canvas.draw(pipe, {.edge = {9, umber}});
    canvas.draw(pipe, {.edge = {5.5, lavender}});
    canvas.draw(path("M -32 8 C -32 -26 32 -26 32 8 Z"),
                {.fill = {white, lilac, lavender}, .edge = line, .gloss = 3});
    canvas.draw(box({-37, 5, 74, 12}, 6), {.fill = {lavender, violet}, .edge = line});
    for (const Point at : {Point{-24, 38}, {0, 38}, {24, 38}, {-12, 66}, {12, 66}})
      canvas.draw(outline("M", at.x, at.y - 14, "C", at.x + 13, at.y + 1, at.x + 10, at.y + 11, at.x, at.y + 11, "C",
                          at.x - 10, at.y + 11, at.x - 13, at.y + 1, at.x, at.y - 14, "Z"),
                  {.fill = {ice, sky, blue}, .edge = {2.5, Color{0x3a5cc0}}});
  });
}

void bubble(Canvas& canvas, Point centre, double radius) {
  canvas.draw(circle(centre, radius), {.fill = {white, ice, sky}, .edge = line});
  canvas.draw(circle({centre.x - radius * 0.38, centre.y - radius * 0.4}, radius * 0.2), {.fill = {white}});
  canvas.draw(circle({centre.x + radius * 0.4, centre.y + radius * 0.42}, radius * 0.12), {.fill = {white}});
}

void bubbles(Canvas& canvas) {
  bubble(canvas, {48, 72}, 36);
  bubble(canvas, {95, 38}, 24);
  bubble(canvas, {100, 98}, 16);
}

void sponge(Canvas& canvas) {
  canvas.tilted({64, 76}, {0.98, -0.17}, {0.17, 0.98}, [&] {
    canvas.draw(box({-54, -14, 108, 50}, 16), {.fill = {gold, amber}, .edge = line});
    canvas.draw(box({-54, -32, 108, 50}, 18), {.fill = {butter, gold}, .edge = {2, amber}, .gloss = 3});
    for (const auto& [hole, radius] :
         {std::pair{Point{-30, -8}, 6.0}, {{-8, 4}, 4.0}, {{12, -14}, 5.0}, {{34, 0}, 6.0}, {{-42, 8}, 3.0}})
      canvas.draw(circle(hole, radius), {.fill = {amber}});
  });
  bubble(canvas, {32, 34}, 16);
  bubble(canvas, {56, 20}, 9);
  bubble(canvas, {104, 104}, 13);
}

void soap(Canvas& canvas) {
  canvas.tilted({62, 74}, {0.97, -0.24}, {0.24, 0.97}, [&] {
    canvas.draw(box({-52, -28, 104, 58}, 26), {.fill = {blush, pink, rose}, .edge = line, .gloss = 4});
    canvas.draw(box({-34, -16, 68, 30}, 15), {.edge = {1.6, white.faded(0.8)}});
  });
  bubble(canvas, {34, 32}, 17);
  bubble(canvas, {60, 18}, 10);
  bubble(canvas, {104, 100}, 15);
}

void bath(Canvas& canvas) {
  const Shape tap = path("M 110 56 L 110 30 C 110 14 90 14 90 30");
  canvas.draw(tap, {.edge = {6.5, umber}});
  canvas.draw(tap, {.edge = {3.5, gold}});
  for (const double x : {34, 94}) canvas.draw(circle({x, 112}, 8), {.fill = {butter, amber}, .edge = line});
  for (const auto& [centre, radius] : {std::pair{Point{26, 46}, 13.0}, {{72, 44}, 14.0}, {{48, 36}, 19.0}})
    bubble(canvas, centre, radius);
  canvas.draw(path("M 10 62 L 118 62 C 116 98 102 110 82 110 L 46 110 C 26 110 12 98 10 62 Z"),
              {.fill = {white, lilac, lavender}, .edge = line});
  canvas.draw(box({5, 54, 118, 14}, 7), {.fill = {white, lilac}, .edge = line});
}

void steam(Canvas& canvas) {
  for (const double x : {44, 66})
    canvas.placed({x, 0}, 1, [&] {
      canvas.draw(path("M 0 34 C -9 26 9 18 0 8"), {.edge = {3.4, lavender.mixed(white, 0.3)}});
    });
}

void filled(Canvas& canvas, const Shape& cup, Color light, Color dark, Color drink) {
  canvas.draw(cup, {.fill = {white, light, dark}, .edge = line});
  canvas.draw(tilted(circle({0, 0}, 40), {56, 50}, {1, 0}, {0, 0.28}), {.fill = {white}, .edge = {3, umber}});
  canvas.draw(tilted(circle({0, 0}, 33), {56, 51}, {1, 0}, {0, 0.24}), {.fill = {drink}});
}

void coffee(Canvas& canvas) {
  steam(canvas);
  canvas.draw(tilted(circle({0, 0}, 52), {58, 108}, {1, 0}, {0, 0.24}), {.fill = {blush, pink}, .edge = line});
  canvas.draw(circle({99, 70}, 13), {.edge = {8, umber}});
  canvas.draw(circle({99, 70}, 13), {.edge = {4.5, blush}});
  filled(canvas, path("M 16 50 C 16 92 32 108 56 108 C 80 108 96 92 96 50 Z"), blush, pink, chestnut);
}

void tea(Canvas& canvas) {
  steam(canvas);
  filled(canvas, path("M 16 50 L 22 104 C 24 118 88 118 90 104 L 96 50 Z"), ice, mint, Color{0x9ccc5a});
}

/// A magnifying glass. Its handle points to the lower right if `fromRight` is true, otherwise to the lower left.
void lens(Canvas& canvas, bool fromRight) {
  canvas.tilted({fromRight ? 0.0 : 128, 0}, {fromRight ? 1.0 : -1, 0}, {0, 1}, [&] {
    const Shape handle = path("M 82 82 L 112 112");
    canvas.draw(handle, {.edge = {11.5, umber}});
    canvas.draw(handle, {.edge = {8, rose}});
    canvas.draw(circle({52, 52}, 44), {.fill = {butter, gold, amber}, .edge = line});
    canvas.draw(circle({52, 52}, 32), {.fill = {white, ice, sky}, .edge = {3, umber}});
    canvas.draw(path("M 31 52 C 31 40 39 32 49 31"), {.edge = {3.5, white}});
  });
}

const Emblem emblems[] = {{"🕯️", candle},
                          {"🚿", shower},
                          {"🫧", bubbles},
                          {"🧽", sponge},
                          {"🧼", soap},
                          {"🛁", bath},
                          {"☕", coffee},
                          {"🍵", tea},
                          {"🔍", [](Canvas& canvas) { lens(canvas, true); }},
                          {"🔎", [](Canvas& canvas) { lens(canvas, false); }}};

}  // namespace
