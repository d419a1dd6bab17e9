#include <cmath>
#include <numbers>

#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.5, plum};
constexpr Color green{0x7fd88f}, deepGreen{0x3fae84};

/// Draws a leaf for each of the angles in `degrees`, all from the same root.
void leaves(const ShopProperties& room, Point root, const Shape& leaf, std::initializer_list<double> degrees) {
  for (const double turn : degrees)
    room.canvas.placed(root, 1, [&] {
      room.canvas.draw(turned(leaf, {0, 0}, turn), {.fill = {green, deepGreen}, .edge = line, .gloss = 1});
    });
}

void pot(const ShopProperties& room, const Finish& finish) {
  room.roundShadow(18);
  room.tube(0, 0, 11, 0, 14, finish);
  room.tube(0, 0, 13.5, 13, 18, finish);
  room.disc(0, 0, 18, 10.5, {.fill = {chestnut, umber}, .edge = {0.8, plum}});
}

void trunk(const ShopProperties& room, const std::string& outline) {
  room.canvas.placed(room.at(0, 0), 1, [&] {
    room.canvas.draw(
        path(outline),
        {.fill = {finish::wood.top, finish::wood.left, finish::darkWood.left}, .across = true, .edge = line});
  });
}

void smallPlant(const ShopProperties& room, double) {
  pot(room, finish::cherry);
  const Shape leaf = path("M 0 0 C -9 -8 -9 -22 0 -32 C 9 -22 9 -8 0 0 Z");
  leaves(room, room.at(0, 0, 18), leaf, {-62, 62, -32, 32, 0});
  room.ornament(ornament::heart, room.at(0, 0.2, 12), 0.36);
}

void tulipBed(const ShopProperties& room, double) {
  room.shadow(-0.44, 0.44, -0.3, 0.3);
  room.block({-0.43, 0.43, -0.29, 0.29, 0, 13, 0.06}, finish::wood);
  room.inlay({-0.38, 0.38, -0.24, 0.24, 12, 13, 0.05}, finish::darkWood);
  for (const double a : {-0.2, 0.2}) room.ornament(ornament::heart, Side::right, room.at(a, 0.29, 7), 0.36);
  const Shape leaf = path("M 0 0 C -4 -4 -4 -10 -1 -15 C 3 -10 3 -4 0 0 Z");
  for (const auto& [a, b] :
       {std::pair{0.3, -0.12}, {0.0, -0.14}, {-0.28, -0.12}, {0.24, 0.14}, {-0.04, 0.14}, {-0.32, 0.12}}) {
    const Point root = room.at(a, b, 13);
    room.canvas.draw(polygon({root, {root.x, root.y - 18}}), {.edge = {1.6, deepGreen}});
    leaves(room, root, leaf, {-35, 35});
    room.ornament(ornament::tulip, {root.x, root.y - 21}, 0.66);
  }
}

void heartTree(const ShopProperties& room, double) {
  room.roundShadow(22);
  room.tube(0, 0, 17, 0, 5, finish::leaf);
  trunk(room, "M -4 -5 C -3 -14 -3 -22 -5 -34 L 5 -34 C 3 -22 3 -14 4 -5 Z");
  room.canvas.draw(heart(room.at(0, 0, 60), 34), {.fill = {mint, green, deepGreen}, .edge = line, .gloss = 4});
  const Point middle = room.at(0, 0, 60);
  for (const auto& [x, y] : {std::pair{-17.0, -10.0}, {15.0, -13.0}, {0.0, 2.0}, {-8.0, 14.0}, {17.0, 4.0}})
    room.ornament(ornament::heart, {middle.x + x, middle.y + y}, 0.52);
}

void cherryTree(const ShopProperties& room, double) {
  room.roundShadow(22);
  room.tube(0, 0, 17, 0, 5, finish::snow);
  trunk(room,
        "M -5 -5 C -2 -18 -6 -28 -14 -42 L -7 -42 C -4 -36 -1 -33 1 -30 C 4 -34 8 -38 10 -44 L 16 -42 C 12 -32 4 -24 "
        "5 -5 Z");
  const Point middle = room.at(0, 0, 58);
  const Shape crown = path(
      "M -14 14 C -30 18 -38 2 -27 -7 C -30 -24 -10 -32 0 -23 C 10 -33 31 -23 27 -7 C 38 2 29 18 14 14 C 6 20 -6 20 "
      "-14 14 Z");
  room.canvas.placed(middle, 1, [&] {
    room.canvas.draw(crown, {.fill = {white, blush, pink}, .edge = line, .gloss = 3});
  });
  for (const auto& [x, y] :
       {std::pair{-17.0, -6.0}, {1.0, -13.0}, {17.0, -7.0}, {-7.0, 5.0}, {11.0, 6.0}, {-24.0, 7.0}, {25.0, 7.0}})
    room.ornament(ornament::blossom, {middle.x + x, middle.y + y}, 0.52);
  for (const auto& [a, b] : {std::pair{0.1, 0.22}, {-0.24, 0.06}})
    room.ornament(ornament::blossom, room.at(a, b, 5), 0.26);
}

void lavenderPot(const ShopProperties& room, double) {
  pot(room, finish::grape);
  const Point root = room.at(0, 0, 18);
  for (const double degrees : {-38.0, 38.0, -13.0, 13.0})
    room.canvas.placed(root, 1, [&] {
      const auto onStalk = [&](const Shape& shape) { return turned(shape, {0, 0}, degrees); };
      room.canvas.draw(onStalk(polygon({{0, 0}, {0, -24}})), {.edge = {1.2, deepGreen}});
      const double away = std::abs(degrees) > 20 ? 18 : 24;
      for (const bool isOutline : {true, false})
        for (int i = 0; i < 9; ++i)
          room.canvas.draw(onStalk(circle({i % 3 * 2.6 - 2.6, -away - i * 2.6}, 2.9 - i * 0.16)),
                           isOutline ? Style{.edge = {1.4, plum}} : Style{.fill = {lilac, lavender, violet}});
    });
  leaves(room, root, path("M 0 0 C -4 -5 -3 -12 0 -17 C 3 -12 4 -5 0 0 Z"), {-55, 55, -15, 18});
}

void palm(const ShopProperties& room, double) {
  constexpr Finish sand{0xffefc4, 0xf6d795, 0xdcb470};
  room.roundShadow(26);
  room.tube(0, 0, 22, 0, 5, sand);
  trunk(room, "M -5 -4 C -5 -24 -2 -42 4 -58 L 11 -56 C 5 -42 4 -24 6 -4 Z");
  const Point foot = room.at(0, 0);
  for (int i = 0; i < 5; ++i)
    room.canvas.draw(
        polygon({{foot.x - 3.5 + i * 1.1, foot.y - 13 - i * 9}, {foot.x + 4 + i * 0.9, foot.y - 12 - i * 9}}),
        {.edge = {0.6, finish::darkWood.left}});
  const Point head{foot.x + 7, foot.y - 58};
  const Shape frond = path(
      "M 0 0 C -6 -12 -4 -28 8 -38 C 9 -33 8 -30 10 -27 C 8 -25 8 -21 9 -18 C 6 -16 6 -11 6 -8 C 4 -6 2 -3 0 0 Z");
  leaves(room, head, frond, {-128, 92, -92, 56, -58, 18, -22});
  for (const double x : {-4.0, 4.0})
    room.canvas.draw(circle({head.x + x, head.y + 3}, 4.2),
                     {.fill = {finish::wood.left, finish::darkWood.left}, .edge = line});
}

void waterWheel(const ShopProperties& room, double) {
  constexpr Finish bamboo{0xdff2a0, 0xb5dc72, 0x84b24e};
  room.shadow(-0.42, 0.42, -0.34, 0.34);
  room.block({-0.43, 0.43, -0.34, 0.34, 0, 8, 0.16}, finish::snow);
  room.inlay({-0.36, 0.36, -0.27, 0.27, 7, 8, 0.12}, finish::water);
  for (const auto& [a, height] : {std::pair{0.36, 86.0}, {0.26, 70.0}}) {
    room.tube(a, -0.26, 2.6, 6, height, bamboo);
    leaves(room, room.at(a, -0.26, height - 8), path("M 0 0 C -3 -4 -3 -10 0 -15 C 3 -10 3 -4 0 0 Z"), {-70, 48, 95});
  }
  const Point hub = room.at(-0.06, 0, 38), back{hub.x - 7, hub.y - 3.5};
  const auto rim = [&](Point middle) {
    const Shape ring = ShopProperties::upright(Side::right, middle, circle({0, 0}, 23));
    room.canvas.draw(ring, {.edge = {3.6, plum}});
    room.canvas.draw(ring, {.edge = {2.2, bamboo.left}});
    room.canvas.draw(ring, {.edge = {0.8, bamboo.top}});
  };
  const auto spoke = [&](Point from, Point to) {
    room.canvas.draw(polygon({from, to}), {.edge = {2.4, plum}});
    room.canvas.draw(polygon({from, to}), {.edge = {1.2, bamboo.left}});
  };
  rim(back);
  for (int i = 0; i < 8; ++i) {
    const double angle = (i + 0.5) * std::numbers::pi / 4, x = 24 * std::cos(angle), y = 24 * std::sin(angle) - x / 2;
    room.canvas.draw(polygon({{back.x + x, back.y + y},
                              {hub.x + x, hub.y + y},
                              {hub.x + x * 1.2, hub.y + y * 1.2},
                              {back.x + x * 1.2, back.y + y * 1.2}}),
                     {.fill = {finish::wood.top, finish::wood.left}, .edge = {1.2, plum}});
    spoke(hub, {hub.x + x, hub.y + y});
  }
  rim(hub);
  room.canvas.draw(circle(hub, 4.5), {.fill = {butter, gold}, .edge = line});
  for (const auto& [a, b] : {std::pair{0.2, 0.26}, {-0.26, 0.2}, {-0.05, 0.28}})
    room.disc(a, b, 8, 4, {.edge = {0.8, white}});
}

const Pictures plants("Furniture",
                      thingsOfOneTile({{6001, smallPlant, 70},
                                       {6007, tulipBed},
                                       {6019, heartTree, 110},
                                       {6103, cherryTree, 92},
                                       {6118, lavenderPot, 82},
                                       {6121, palm, 104},
                                       {6124, waterWheel, 110}}),
                      Home::server);

}  // namespace
