#include <cmath>

#include "content/draw/Sheet.h"
#include "content/draw/furniture/Room.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr int floorHeight = 22;

/// Stands with its foremost corner on the lowest corner of its tile.
SheetFrame standing(int type, int width, int height, const std::function<void(const Room&)>& draw) {
  return {"Furniture" + std::to_string(type), width, height + floorHeight, [=](Canvas& canvas) {
            draw(Room(canvas, {width / 2.0, double(height)}));
          }};
}

struct Paint {
  Finish walls;
  Finish roof;
};
constexpr Paint rosy{{0xffffff, 0xffe3ee, 0xf6c3d9}, {0xffa6c9, 0xf780ae, 0xd95c8f}};
constexpr Paint lilacs{{0xffffff, 0xefe4ff, 0xd5c3f2}, {0xcfa8f7, 0xb184ea, 0x9062cc}};
constexpr Paint peachy{{0xffffff, 0xffead6, 0xf5cfb0}, {0xffb08a, 0xf58e68, 0xd66f4e}};
constexpr Paint minty{{0xffffff, 0xe2f8ec, 0xbfe6d2}, {0x9be6c4, 0x6fceaa, 0x49ad8b}};
constexpr Paint skies{{0xffffff, 0xe2f2ff, 0xbedcf6}, {0x9bcbff, 0x74acf2, 0x5588d2}};

/// How far a house reaches from its foremost corner, in tiles, and how high.
struct House {
  double deep = 1.8, wide = 1.8, high = 96;
};

void windows(const Room& room, const House& house, double a0, double b1) {
  for (double z = 20; z + 30 < house.high; z += 38) {
    for (double a = a0 + 0.25; a + 0.35 < a0 + house.deep; a += 0.55)
      room.canvas.draw(room.onRight(b1, a, a + 0.34, z + 8, z + 32), {.fill = {cream, butter}, .edge = {1.6, white}});
    for (double b = b1 - house.wide + 0.2; b + 0.35 < b1; b += 0.55)
      room.canvas.draw(room.onLeft(a0, b, b + 0.34, z + 8, z + 32), {.fill = {ice, sky}, .edge = {1.6, white}});
  }
}

/// A gabled roof whose ridge goes away from the viewer to the right.
void roof(const Room& room, const House& house, double a0, double b1, const Finish& tiles) {
  const double a1 = a0 + house.deep, b0 = b1 - house.wide, eaves = 0.1, z = house.high, ridge = z + 46;
  const double middle = (b0 + b1) / 2;
  const Edge line{1.6, plum};
  room.canvas.draw(polygon({room.at(a0 - eaves, b0 - eaves, z), room.at(a0 - eaves, middle, ridge),
                            room.at(a1 + eaves, middle, ridge), room.at(a1 + eaves, b0 - eaves, z)}),
                   {.fill = {tiles.top}, .edge = line});
  room.canvas.draw(polygon({room.at(a0, b0, z), room.at(a0, middle, ridge - 3), room.at(a0, b1, z)}),
                   {.fill = {white, blush}, .edge = line});
  room.canvas.draw(polygon({room.at(a0 - eaves, b1 + eaves, z - 3), room.at(a1 + eaves, b1 + eaves, z - 3),
                            room.at(a1 + eaves, middle, ridge), room.at(a0 - eaves, middle, ridge)}),
                   {.fill = {tiles.top, tiles.left, tiles.right}, .edge = line});
  for (double at = a0 + 0.2; at < a1; at += 0.3)
    room.canvas.draw(polygon({room.at(at, b1 + eaves, z - 3), room.at(at + 0.02, b1 + eaves, z - 3),
                              room.at(at + 0.02, middle, ridge), room.at(at, middle, ridge)}),
                     {.fill = {white.faded(0.25)}});
}

void house(const Room& room, const Paint& paint, const House& size, const char* sign = nullptr) {
  constexpr double a0 = -0.45, b1 = 0.45;
  room.block({a0, a0 + size.deep, b1 - size.wide, b1, 0, size.high}, paint.walls);
  windows(room, size, a0, b1);
  room.canvas.draw(room.onLeft(a0, b1 - size.wide / 2 - 0.2, b1 - size.wide / 2 + 0.2, 0, 36),
                   {.fill = {paint.roof.top, paint.roof.left}, .edge = {1.4, white}});
  if (sign) {
    // A shop: an awning over its window, and what it sells.
    for (int i = 0; i < 8; ++i) {
      const double a = a0 + 0.1 + i * (size.deep - 0.2) / 8, next = a + (size.deep - 0.2) / 8;
      room.canvas.draw(polygon({room.at(a, b1, 50), room.at(next, b1, 50), room.at(next, b1 + 0.25, 38),
                                room.at(a, b1 + 0.25, 38)}),
                       {.fill = {i % 2 ? white : paint.roof.left}, .edge = {0.7, plum}});
    }
    room.canvas.icon(sign, room.at(a0 + size.deep / 2, b1, 70), 30, {.edge = {1.5}, .shadow = {.blur = 3, .drop = 2}});
  }
  roof(room, size, a0, b1, paint.roof);
}

void tree(const Room& room, double a, double b, double size, Color light, Color dark, bool blooms = false) {
  const Point foot = room.at(a, b);
  room.disc(a, b, 0, size * 0.7, {.fill = {plum.faded(0.16)}});
  room.canvas.draw(box({foot.x - size * 0.1, foot.y - size, size * 0.2, size}, 2), {.fill = {chestnut}, .edge = {1.2, plum}});
  const Shape crown = joined({circle({foot.x, foot.y - size * 1.6}, size * 0.75),
                              circle({foot.x - size * 0.5, foot.y - size * 1.15}, size * 0.5),
                              circle({foot.x + size * 0.5, foot.y - size * 1.15}, size * 0.5)});
  room.canvas.draw(crown, {.fill = {light, dark}, .edge = {1.6, plum}});
  room.canvas.draw(circle({foot.x - size * 0.25, foot.y - size * 1.85}, size * 0.22), {.fill = {white.faded(0.3)}});
  if (blooms)
    for (const auto& [x, y] : {std::pair{-0.4, 1.2}, {0.3, 1.5}, {0.0, 1.95}, {0.45, 1.1}, {-0.1, 1.45}})
      room.canvas.icon("🌸", {foot.x + x * size, foot.y - y * size}, size * 0.36);
}
void greenTree(const Room& room, double a, double b, double size) { tree(room, a, b, size, mint, teal); }
void cherryTree(const Room& room, double a, double b, double size) { tree(room, a, b, size, blush, pink, true); }

void hedge(const Room& room, double a0, double a1) {
  room.block({a0, a1, -0.3, 0.3, 0, 18}, finish::leaf);
  for (double a = a0 + 0.2; a < a1; a += 0.4) room.icon("🌼", a, 0.3, 6, 11);
}

void grove(const Room& room, int kind) {
  (kind % 2 ? cherryTree : greenTree)(room, 0.9, -0.7, 34);
  (kind % 3 ? greenTree : cherryTree)(room, 0.1, -0.9, 30);
  (kind % 2 ? greenTree : cherryTree)(room, 0.8, 0.1, 28);
  greenTree(room, 0, 0, 26);
}

void lamp(const Room& room) {
  room.tube(0, 0, 3, 0, 78, finish::grape);
  room.canvas.draw(circle(room.at(0, 0, 88), 10), {.fill = {white, butter}, .edge = {1.4, plum}, .shadow = {12, gold.faded(0.5)}});
}

// The park
void bench(const Room& room) {
  room.shadow(-0.4, 0.4, -0.2, 0.2);
  room.block({-0.42, 0.42, -0.22, -0.14, 4, 26}, finish::wood);
  room.block({-0.42, 0.42, -0.14, 0.18, 8, 13}, finish::wood);
}
void flowerBed(const Room& room) {
  room.block({-0.48, 0.48, -0.48, 0.48, 0, 7}, finish::leaf);
  constexpr const char* flowers[] = {"🌷", "🌼", "🌸"};
  int next = 0;
  for (const double b : {-0.26, 0.06, 0.34})
    for (const double a : {0.32, 0.0, -0.32}) room.icon(flowers[next++ % 3], a, b, 3, 17);
}
void bedEnd(const Room& room) {
  room.block({-0.48, 0.48, -0.48, 0.48, 0, 7}, finish::leaf);
  greenTree(room, 0, 0, 16);
}
void bedEdge(const Room& room) {
  room.block({-0.48, 0.48, -0.2, 0.2, 0, 7}, finish::leaf);
  for (const double a : {0.3, 0.0, -0.3}) room.icon("🌼", a, 0.05, 3, 15);
}
void fountain(const Room& room) {
  room.disc(0, 0, 0, 62, {.fill = {plum.faded(0.15)}});
  room.tube(0, 0, 56, 0, 12, finish::snow);
  room.disc(0, 0, 12, 49, {.fill = {sky, ice}, .edge = {1, white}});
  room.tube(0, 0, 7, 12, 46, finish::snow);
  room.tube(0, 0, 26, 46, 51, finish::grape);
  room.disc(0, 0, 51, 22, {.fill = {sky, ice}});
  room.tube(0, 0, 4, 51, 66, finish::snow);
  const Point top = room.at(0, 0, 70);
  for (const double side : {-1.0, 1.0})
    for (const double reach : {14.0, 26.0})
      room.canvas.draw([=](cairo_t* cairo) {
        cairo_move_to(cairo, top.x, top.y);
        cairo_curve_to(cairo, top.x + side * reach * 0.4, top.y - 22, top.x + side * reach, top.y - 8, top.x + side * reach * 1.15, top.y + 26);
      }, {.edge = {1.3, white}});
  room.icon("🕊️", 0, 0, 74, 20);
}

/// Here the shop can grow.
SheetFrame notice(const std::string& name, bool isRight, int number) {
  return {name, 88, 74, [=](Canvas& canvas) {
            const Room room(canvas, {44, 52});
            room.tube(0, 0, 2, 0, 22, finish::wood);
            const Shape board = isRight ? room.onLeft(0, -0.4, 0.4, 18, 42) : room.onRight(0, -0.4, 0.4, 18, 42);
            canvas.draw(board, {.fill = {white, blush}, .edge = {1.6, plum}});
            constexpr const char* signs[] = {"🌱", "📏", "🏠", "🔨", "✨"};
            canvas.icon(signs[number], room.at(0, 0, 30), 17);
          }};
}

const Sheet back(
    "Background/university", "university_back", 2040,
    {standing(2004, 100, 60, bench),
     standing(2006, 100, 40, bedEdge),
     standing(2007, 100, 44, flowerBed),
     standing(2008, 100, 60, bedEnd),
     standing(2009, 130, 130, fountain),
     standing(2014, 200, 210, [](const Room& r) { house(r, peachy, {1.7, 1.7, 92}, "🥐"); }),
     standing(2015, 200, 210, [](const Room& r) { grove(r, 1); }),
     standing(2016, 200, 230, [](const Room& r) { house(r, lilacs, {1.8, 1.8, 110}); }),
     standing(2018, 200, 210, [](const Room& r) { house(r, rosy, {1.7, 1.7, 90}, "💐"); }),
     standing(2019, 200, 230, [](const Room& r) { house(r, skies, {1.8, 1.8, 112}); }),
     standing(2020, 200, 230, [](const Room& r) { grove(r, 2); }),
     standing(2021, 200, 220, [](const Room& r) { house(r, minty, {1.7, 1.7, 96}, "📚"); }),
     standing(2022, 200, 230, [](const Room& r) { house(r, peachy, {1.8, 1.8, 112}); }),
     standing(2023, 200, 230, [](const Room& r) { grove(r, 3); }),
     standing(2024, 200, 210, [](const Room& r) { house(r, lilacs, {1.6, 1.6, 88}, "☕"); }),
     standing(2025, 200, 230, [](const Room& r) { house(r, rosy, {1.8, 1.8, 112}); }),
     standing(2026, 180, 130, [](const Room& r) { cherryTree(r, 0, 0, 34); hedge(r, 0.4, 1.2); }),
     standing(2027, 200, 210, [](const Room& r) { grove(r, 4); }),
     standing(2028, 200, 230, [](const Room& r) { house(r, skies, {1.8, 1.8, 108}, "🕰️"); }),
     standing(2029, 200, 210, [](const Room& r) { house(r, rosy, {1.7, 1.7, 92}, "🎀"); }),
     standing(2030, 200, 230, [](const Room& r) { house(r, minty, {1.8, 1.8, 110}); }),
     standing(2031, 200, 230, [](const Room& r) { grove(r, 5); }),
     standing(2032, 200, 190, [](const Room& r) { grove(r, 1); }),
     standing(2033, 200, 210, [](const Room& r) { house(r, skies, {1.6, 1.6, 86}, "🎬"); }),
     standing(2034, 200, 230, [](const Room& r) { house(r, peachy, {1.8, 1.8, 112}); }),
     standing(2035, 200, 230, [](const Room& r) { grove(r, 2); }),
     standing(2036, 200, 220, [](const Room& r) { house(r, rosy, {1.7, 1.7, 96}, "🍰"); }),
     standing(2037, 200, 230, [](const Room& r) { house(r, lilacs, {1.8, 1.8, 112}); }),
     standing(2038, 200, 230, [](const Room& r) { grove(r, 3); }),
     standing(2039, 200, 210, [](const Room& r) { house(r, minty, {1.6, 1.6, 88}, "🧸"); }),
     standing(2040, 180, 150, [](const Room& r) { greenTree(r, 0, 0, 36); }),
     standing(2041, 200, 230, [](const Room& r) { house(r, peachy, {1.8, 1.8, 108}); }),
     standing(2042, 180, 130, [](const Room& r) { cherryTree(r, 0, 0, 32); }),
     standing(2043, 200, 230, [](const Room& r) { grove(r, 6); }),
     standing(2078, 180, 150, [](const Room& r) { cherryTree(r, 0, 0, 36); }),
     notice("expand0", false, 0), notice("expand1", false, 1), notice("expand2", false, 2),
     notice("expand3", false, 3), notice("expand4", false, 4), notice("expand_r0", true, 0),
     notice("expand_r1", true, 1), notice("expand_r2", true, 2), notice("expand_r3", true, 3),
     notice("expand_r4", true, 4)});

void clockIsland(const Room& room) {
  room.tube(0, 0, 26, 0, 8, finish::leaf);
  room.tube(0, 0, 4, 8, 92, finish::grape);
  room.canvas.draw(circle(room.at(0, 0, 104), 17), {.fill = {pink, rose}, .edge = {1.6, plum}});
  room.canvas.draw(circle(room.at(0, 0, 104), 13), {.fill = {white, cream}});
  const Point c = room.at(0, 0, 104);
  room.canvas.draw(polygon({c, {c.x, c.y - 9}, {c.x + 1, c.y - 9}}), {.edge = {1, plum}});
  room.canvas.draw(polygon({c, {c.x + 7, c.y + 2}, {c.x + 7, c.y + 3}}), {.edge = {1, plum}});
  for (const double a : {-0.4, 0.0, 0.4}) room.icon("🌷", a, 0.2 - a * a, 4, 18);
}
void busStop(const Room& room) {
  room.tube(0, 0, 2.5, 0, 70, finish::snow);
  room.canvas.draw(box({room.at(0, 0, 84).x - 15, room.at(0, 0, 84).y, 30, 26}, 7), {.fill = {sky, blue}, .edge = {1.6, plum}});
  room.canvas.icon("🚌", room.at(0, 0, 71), 17);
}
void postBox(const Room& room) {
  room.tube(0, 0, 12, 0, 34, finish::cherry);
  room.canvas.icon("💌", room.at(0, 0, 16), 15);
}

/// Trees and low houses along the lower rim, seen over.
std::vector<SheetFrame> rim() {
  std::vector<SheetFrame> frames{standing(2000, 120, 130, clockIsland), standing(2001, 90, 100, busStop),
                                 standing(2002, 90, 60, postBox), standing(2005, 90, 110, lamp),
                                 standing(2017, 200, 230, [](const Room& r) { grove(r, 1); })};
  const Paint paints[] = {rosy, lilacs, peachy, minty, skies};
  for (int type = 2044; type <= 2077; ++type)
    frames.push_back(standing(type, 200, 170, [=](const Room& r) {
      if (type % 3 == 0) house(r, paints[type % 5], {1.7, 1.7, 46});
      else grove(r, type);
    }));
  return frames;
}
const Sheet front("Background/university", "university_front", 2040, rim());

}  // namespace
