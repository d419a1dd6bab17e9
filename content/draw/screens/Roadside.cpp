#include "content/draw/screens/Roadside.h"

#include <algorithm>
#include <cmath>

#include "content/draw/street/Greens.h"
#include "content/draw/street/Street.h"

using namespace palette;
using namespace shapes;
using namespace roadside;

namespace {

constexpr double kerb = 318, lawn = 396;
constexpr double promenade = 478, promenadeHeight = 44;
constexpr Edge line{1.2, town::ink};

/// Divides `width` into equal steps of about `about` pixels, so that the pattern continues on the next piece of the
/// road.
struct Rhythm {
  Rhythm(double width, double about) : number(static_cast<int>(std::round(width / about))), step(width / number) {}

  int number;
  double step;
};

void cloud(Canvas& canvas, Point at, double size) {
  canvas.draw(joined({circle(at, size), circle({at.x - size * 1.1, at.y + size * 0.4}, size * 0.65),
                      circle({at.x + size * 1.15, at.y + size * 0.3}, size * 0.75),
                      box({at.x - size * 1.75, at.y + size * 0.3, size * 3.65, size * 0.75}, size * 0.4)}),
              {.fill = {white, blush}, .shadow = {8, violet.faded(0.22), 4}});
}

/// A house that is far away, so its colours are pale.
void farHouse(Canvas& canvas, double x, double width, double height, Color wall, Color roof) {
  const double top = ground - height;
  canvas.draw(polygon({{x - 5, top}, {x + width / 2, top - width * 0.44}, {x + width + 5, top}}), {.fill = {roof}});
  canvas.draw(box({x, top, width, height}), {.fill = {wall}});
  for (double y = top + 10; y < ground - 30; y += 26)
    for (const double left : {x + width * 0.18, x + width * 0.58})
      canvas.draw(box({left, y, width * 0.24, 15}, 4), {.fill = {cream, butter.faded(0.9)}});
}

void skyline(Canvas& canvas, double width) {
  constexpr Color walls[] = {Color{0xf9e3f2}, Color{0xe9dcfb}, Color{0xffe9e0}};
  constexpr Color roofs[] = {Color{0xd3b6f0}, Color{0xf6b4d3}, Color{0xbdb4f4}};
  constexpr double heights[] = {74, 100, 86, 112, 78};
  const Rhythm houses(width, 70);
  for (int i = 0; i < houses.number; ++i)
    farHouse(canvas, i * houses.step + 6, houses.step - 12, heights[i % 5], walls[i % 3], roofs[(i + i / 3) % 3]);
  canvas.draw(box({0, 170, width, ground - 170}),
              {.fill = {Color{0xffd6ea}.faded(0.0), Color{0xffe3ec}.faded(0.75)}});
}

void hedge(Canvas& canvas, double width) {
  const Rhythm puffs(width, 26);
  std::vector<Shape> leaves{box({0, ground - 16, width, 18})};
  for (int i = 0; i <= puffs.number; ++i) leaves.push_back(circle({i * puffs.step, ground - 16.0 - i % 2 * 4}, 16));
  canvas.draw(joined(leaves), {.edge = line});
  canvas.draw(joined(leaves), {.fill = {Color{0xb9f0d4}, Color{0x6fcdb0}}});
  for (int i = 0; i < puffs.number; ++i) {
    const Point at{(i + 0.5) * puffs.step, ground - 13.0 - i % 3 * 6};
    canvas.draw(circle(at, 4), {.fill = {i % 3 ? white : pink}});
    canvas.draw(circle(at, 1.5), {.fill = {gold}});
  }
}

void pavement(Canvas& canvas, double width, double top, double depth) {
  canvas.draw(box({0, top, width, depth}), {.fill = {Color{0xfffaf6}, Color{0xf8dfe9}}});
  const Rhythm slabs(width, 52);
  for (int i = 0; i < slabs.number; ++i)
    canvas.draw(box({i * slabs.step, top, 1.5, depth}), {.fill = {Color{0xe6c3da}}});
}

void road(Canvas& canvas, double width) {
  canvas.draw(box({0, kerb, width, lawn - kerb}), {.fill = {Color{0xa48bd0}, Color{0xc0aae2}}});
  canvas.draw(box({0, kerb, width, 6}), {.fill = {plum.faded(0.25), plum.faded(0)}});
  canvas.draw(box({0, lawn - 10, width, 10}), {.fill = {white, blush}});
  const Rhythm stones(width, 52);
  for (int i = 0; i < stones.number; ++i)
    canvas.draw(box({i * stones.step, lawn - 10, stones.step / 2, 10}), {.fill = {pink, Color{0xf57fb3}}});
}

void flowers(Canvas& canvas, Point at) {
  constexpr struct {
    double x, y;
    Color color;
  } blossoms[] = {{-22, 2, pink}, {-11, -7, white}, {0, 1, rose}, {11, -7, butter}, {22, 2, lavender}};
  canvas.draw(tilted(circle({0, 0}, 32), {at.x, at.y + 7}, {1, 0}, {0, 0.36}),
              {.fill = {Color{0x8fdcc0}, Color{0x62c3a6}}, .edge = line});
  for (const auto& [x, y, color] : blossoms) {
    const Point head{at.x + x, at.y + y};
    canvas.draw(circle(head, 6.4), {.fill = {color}, .edge = {0.9, town::ink}});
    canvas.draw(circle({head.x - 1, head.y - 1.4}, 3.2), {.fill = {white.faded(0.5)}});
    canvas.draw(circle(head, 2), {.fill = {gold}});
  }
}

/// A daisy that is small enough for other things to be drawn over it.
void daisy(Canvas& canvas, Point at, Color color) {
  for (int i = 0; i < 5; ++i) canvas.draw(turned(circle({at.x, at.y - 3}, 2), at, i * 72), {.fill = {color}});
  canvas.draw(circle(at, 1.6), {.fill = {gold}});
}

/// Draws a thing from town::park(). `foot` is the middle of its lower edge.
void thing(Canvas& canvas, const char* name, Point foot) {
  static const std::vector<SheetFrame> things = town::park();
  const auto found = std::ranges::find(things, name, &SheetFrame::name);
  canvas.placed({foot.x - found->width / 2.0, foot.y - found->height}, 1, [&] { found->draw(canvas); });
}

void walk(Canvas& canvas, double width) {
  const Shape way = box({-4, promenade, width + 8, promenadeHeight});
  canvas.draw(way, {.fill = {Color{0xfff7ef}, Color{0xfbdfe0}}, .edge = {2.5, Color{0xdcb9dd}}});
  const Rhythm slabs(width, 40);
  for (int row = 0; row < 2; ++row)
    for (int i = 0; i < slabs.number; ++i)
      canvas.draw(box({(i + row * 0.5) * slabs.step + 3, promenade + 4 + row * 19.0, slabs.step - 6, 16}, 6),
                  {.fill = {Color{0xf7cfdd}.faded(0.55)}});
}

}  // namespace

void roadside::landscape(Canvas& canvas, double width) {
  canvas.draw(box({0, 0, width, ground}), {.fill = {zenith, Color{0xd7c4fd}, Color{0xffcfe6}, Color{0xffe6dc}}});
  cloud(canvas, {width * 0.22, 118}, 20);
  cloud(canvas, {width * 0.8, 150}, 15);
  canvas.inside(box({0, 0, width, ground}), [&] {
    skyline(canvas, width);
    hedge(canvas, width);
  });
  pavement(canvas, width, ground, kerb - ground);
  road(canvas, width);
  canvas.draw(box({0, lawn, width, height - lawn}), {.fill = {Color{0xb5ecc9}, Color{0xd2f5d8}, Color{0x9fe3c0}}});
  walk(canvas, width);
}

void roadside::view(Canvas& canvas, Box frame, double scale) {
  canvas.inside(box(frame), [&] {
    canvas.draw(box(frame), {.fill = {zenith}});
    canvas.placed({frame.x, frame.y + frame.height - kerb * scale}, scale,
                  [&] { landscape(canvas, frame.width / scale); });
  });
}

void roadside::meetingPlace(Canvas& canvas) {
  constexpr Box frame{0, 128, 960, 512};
  view(canvas, frame, 1.5);
  for (const double x : {60.0, 330.0, 632.0, 900.0}) town::cherryTree(ShopProperties(canvas, {x, 622}), 150);
  canvas.draw(box(frame), {.fill = {white.faded(0.3)}});
}

/// Flowers on the lawn, and a tree at each end. There are no other trees, because the game shows pictures of friends
/// between these two.
void roadside::park(Canvas& canvas, double width, int columns) {
  constexpr double walkEnd = promenade + promenadeHeight;
  for (int i = 0; i < columns * 8; ++i) {
    const double x = 6 + std::fmod(i * 61.8, width - 12), along = std::fmod(i * i * 0.37 + i * 0.23, 1);
    const bool isBeyond = i % 3 != 0;  // true above the promenade, false below it
    daisy(canvas, {x, isBeyond ? lawn + 12 + along * 62 : walkEnd + 8 + along * 18}, i % 4 ? white : pink);
  }
  for (const double side : {30.0, width - 30}) town::cherryTree(ShopProperties(canvas, {side, lawn + 70}), 66);
}

void roadside::square(Canvas& canvas, double width) {
  const Shape place = tilted(circle({0, 0}, 92), {width / 2, promenade + 20}, {1, 0}, {0, 0.6});
  canvas.draw(place, {.fill = {Color{0xfff7ef}, Color{0xfbdfe0}}, .edge = {2.5, Color{0xdcb9dd}}});
  canvas.draw(box({-4, promenade, width + 8, promenadeHeight}), {.fill = {Color{0xfff7ef}, Color{0xfbdfe0}}});
  thing(canvas, "Furniture2009", {width / 2, promenade + 62});
  for (const double side : {42.0, width - 42}) {
    town::lantern(ShopProperties(canvas, {side, lawn + 76}));
    flowers(canvas, {side, height - 20});
  }
}
