#include <cmath>

#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge thin{1.2, plum};

void legs(const Room& room, double a0, double a1, double b0, double b1, double height, const Finish& finish) {
  for (const auto& [a, b] : {std::pair{a1, b0}, {a0, b0}, {a1, b1}, {a0, b1}})
    room.tube(a, b, 2.2, 0, height, finish);
}

void gem(const Room& room, double a, double b, double z, Color light, Color dark) {
  const Point p = room.at(a, b, z);
  room.canvas.draw(polygon({{p.x - 4, p.y - 2}, {p.x, p.y - 6}, {p.x + 4, p.y - 2}, {p.x, p.y + 4}}),
                   {.fill = {light, dark}, .edge = {1, plum}});
}

/// A chair on one leg, with its back to the clerk.
void turningChair(const Room& room, const Finish& cloth, const Finish& metal) {
  room.shadow(-0.2, 0.2, -0.2, 0.2);
  room.tube(0, 0, 11, 0, 3, metal);
  room.tube(0, 0, 3, 3, 12, metal);
  room.block({0.16, 0.24, -0.2, 0.2, 17, 24}, cloth);
  room.block({-0.2, 0.2, -0.2, 0.2, 11, 17}, cloth);
  for (const double b : {-0.25, 0.21}) room.block({-0.12, 0.16, b, b + 0.05, 19, 23}, metal);
}

/// Shelf and mirror at the far end.
void mirrorTable(const Room& room, const Finish& wood, const Finish& frame, bool isRound) {
  room.shadow(0.95, 1.3, -0.38, 0.38);
  room.block({0.98, 1.28, -0.38, 0.38, 0, 27}, wood);
  for (const double b : {-0.19, 0.19})
    room.canvas.draw(room.onLeft(0.98, b - 0.15, b + 0.15, 5, 21), {.fill = {wood.top}, .edge = {0.8, wood.right}});
  room.block({1.16, 1.24, -0.36, 0.36, 27, 82}, frame);
  const Shape glass = isRound ? room.roundOnLeft(1.16, 0, 56, 15) : room.onLeft(1.16, -0.29, 0.29, 33, 77);
  room.canvas.draw(glass, {.fill = {ice, sky}, .edge = {1, white}});
  room.canvas.inside(glass, [&] {
    for (const double b : {-0.14, 0.04})
      room.canvas.draw(polygon({room.at(1.16, b, 24), room.at(1.16, b + 0.08, 24), room.at(1.16, b + 0.24, 86),
                                room.at(1.16, b + 0.16, 86)}),
                       {.fill = {white.faded(0.55)}});
  });
  room.icon("🧴", 1.04, -0.24, 26, 15);
  room.icon("💐", 1.04, 0.27, 26, 17);
}

void plainCut(const Room& room, double) {
  mirrorTable(room, finish::wood, finish::plain, false);
  turningChair(room, finish::water, finish::snow);
}
void redCut(const Room& room, double) {
  mirrorTable(room, finish::snow, finish::cherry, false);
  turningChair(room, finish::cherry, finish::snow);
}
void princessCut(const Room& room, double) {
  mirrorTable(room, finish::candy, finish::snow, true);
  room.icon("🎀", 1.16, 0, 74, 24);
  turningChair(room, finish::candy, finish::brass);
}
void goldenCut(const Room& room, double) {
  mirrorTable(room, finish::night, finish::brass, true);
  room.icon("👑", 1.16, 0, 76, 28);
  turningChair(room, finish::grape, finish::brass);
  gem(room, -0.2, 0, 14, ice, blue);
}

/// From the feet, at the near end, up to the basin.
void shampooChair(const Room& room, const Finish& cloth, const Finish& bowl, const Finish& stand) {
  room.shadow(-0.3, 1.3, -0.25, 0.25);
  room.block({0.82, 1.24, -0.3, 0.3, 0, 20}, stand);
  room.block({0.78, 1.28, -0.33, 0.33, 20, 27}, bowl);
  room.disc(1.03, 0, 27, 13, {.fill = {blue, sky}, .edge = {1, white}});
  room.tube(1.2, 0, 2, 27, 40, finish::snow);
  room.block({0.05, 0.7, -0.12, 0.12, 0, 12}, stand);
  room.block({-0.3, 0.76, -0.22, 0.22, 12, 19}, cloth);
}
void plainShampoo(const Room& room, double) { shampooChair(room, finish::plain, finish::snow, finish::wood); }
void skyShampoo(const Room& room, double) {
  shampooChair(room, finish::water, finish::snow, finish::water);
  room.icon("🫧", 1.1, -0.2, 30, 18);
}
void shellShampoo(const Room& room, double) {
  shampooChair(room, finish::candy, finish::snow, finish::brass);
  room.icon("🐚", 1.24, 0.1, 28, 24);
}

/// A chair under a hood that bends over from behind.
void permChair(const Room& room, const Finish& cloth, const Finish& hood) {
  room.shadow(-0.25, 0.25, -0.3, 0.25);
  room.tube(0, -0.36, 2.5, 0, 84, finish::snow);
  room.tube(0, 0, 10, 0, 3, finish::snow);
  room.block({-0.2, 0.2, -0.26, -0.18, 17, 34}, cloth);
  room.block({-0.2, 0.2, -0.2, 0.2, 8, 17}, cloth);
  const Point head = room.at(0, -0.22, 82);
  room.canvas.placed(head, 1, [&] {
    room.canvas.draw(path("M -24 12 C -26 -26 26 -26 24 12 C 16 20 -16 20 -24 12 Z"),
                     {.fill = {hood.top, hood.left, hood.right}, .edge = {1.6, plum}, .gloss = 3});
  });
}
void plainPerm(const Room& room, double) { permChair(room, finish::plain, finish::water); }
void budPerm(const Room& room, double) {
  permChair(room, finish::leaf, finish::candy);
  room.icon("🌷", 0, -0.22, 98, 20);
}
void spacePerm(const Room& room, double) {
  permChair(room, finish::night, finish::grape);
  room.icon("🪐", 0, -0.22, 92, 28);
}

void dresser(const Room& room, const Finish& wood, const Finish& frame) {
  room.shadow(-0.45, 0.45, -0.45, 0.25);
  room.block({-0.42, 0.42, -0.46, -0.26, 0, 26}, wood);
  room.block({-0.34, 0.34, -0.44, -0.36, 26, 84}, frame);
  const Shape glass = room.onRight(-0.36, -0.26, 0.26, 32, 78);
  room.canvas.draw(glass, {.fill = {ice, sky}, .edge = {1, white}});
  for (const double a : {-0.3, 0.3})
    for (const double z : {36, 48, 60, 72})
      room.canvas.draw(circle(room.at(a, -0.36, z), 2.4), {.fill = {cream, butter}, .edge = {0.7, amber}});
  room.icon("💄", -0.3, -0.3, 25, 16);
  room.block({-0.16, 0.16, -0.14, 0.16, 0, 11}, frame);
  room.block({-0.18, 0.18, -0.16, 0.18, 11, 17}, finish::candy);
}
void plainMakeup(const Room& room, double) { dresser(room, finish::snow, finish::candy); }
void starMakeup(const Room& room, double) {
  dresser(room, finish::night, finish::brass);
  room.icon("⭐", 0, -0.4, 80, 24);
}

void sofa(const Room& room, const Finish& cloth, const Finish& side) {
  room.shadow(-0.45, 0.45, -0.4, 0.35);
  legs(room, -0.38, 0.38, -0.34, 0.28, 5, finish::darkWood);
  room.block({-0.44, 0.44, -0.42, -0.26, 4, 38}, side);
  room.block({0.34, 0.44, -0.26, 0.3, 4, 26}, side);
  room.block({-0.34, 0.34, -0.26, 0.32, 4, 17}, cloth);
  room.canvas.draw(polygon({room.at(-0.01, -0.26, 17), room.at(0.01, -0.26, 17), room.at(0.01, 0.32, 17),
                            room.at(-0.01, 0.32, 17)}),
                   {.fill = {cloth.right}});
  room.block({-0.44, -0.34, -0.26, 0.3, 4, 26}, side);
}
void plainSofa(const Room& room, double) { sofa(room, finish::plain, finish::wood); }
void pinkSofa(const Room& room, double) { sofa(room, finish::candy, finish::candy); }
void heartSofa(const Room& room, double) {
  sofa(room, finish::snow, finish::cherry);
  room.canvas.draw(heart(room.at(0, -0.26, 30), 9), {.fill = {pink, rose}, .edge = thin});
}
void leatherSofa(const Room& room, double) {
  sofa(room, finish::leather, finish::darkWood);
  for (const double a : {-0.25, 0.0, 0.25})
    room.canvas.draw(circle(room.at(a, -0.26, 29), 1.8), {.fill = {gold}, .edge = {0.6, plum}});
}

void footBath(const Room& room, double) {
  room.shadow(-0.3, 0.3, -0.35, 0.45);
  room.block({-0.28, 0.28, -0.34, -0.22, 0, 44}, finish::leaf);
  room.block({0.2, 0.28, -0.22, 0.16, 0, 25}, finish::leaf);
  room.block({-0.2, 0.2, -0.22, 0.16, 0, 17}, finish::snow);
  room.block({-0.28, -0.2, -0.22, 0.16, 0, 25}, finish::leaf);
  room.tube(0, 0.34, 13, 0, 8, finish::wood);
  room.disc(0, 0.34, 8, 11, {.fill = {sky, ice}});
  room.icon("🌸", 0.05, 0.36, 6, 9);
}
void petalFootBath(const Room& room, double t) {
  footBath(room, t);
  room.icon("🌺", 0, -0.28, 40, 20);
}

/// Glows while somebody is in it.
void tanningBooth(const Room& room, double t, const Finish& shell) {
  const double glow = t == 0 ? 0.25 : 0.9 - 0.5 * std::abs(t - 0.5);
  room.shadow(-0.35, 0.35, -0.35, 0.35);
  room.tube(0, 0, 27, 0, 8, shell);
  const Point low = room.at(0, 0, 8), high = room.at(0, 0, 100);
  room.canvas.draw(box({low.x - 25, high.y, 50, low.y - high.y}, 12),
                   {.fill = {butter.faded(glow), gold.faded(glow * 0.8)}, .edge = {1.6, plum.faded(0.7)}});
  for (const double x : {-18.0, -6.0, 6.0, 18.0})
    room.canvas.draw(box({low.x + x - 2, high.y + 8, 4, low.y - high.y - 14}, 2),
                     {.fill = {white.faded(0.4 + glow / 2), butter.faded(0.4 + glow / 2)}});
  room.tube(0, 0, 27, 100, 108, shell);
}
void plainTanning(const Room& room, double t) { tanningBooth(room, t, finish::grape); }
void sunTanning(const Room& room, double t) {
  tanningBooth(room, t, finish::brass);
  room.icon("🌞", 0, 0, 106, 30);
}

/// The customer sits at the far end, the artist at the near one.
void nailTable(const Room& room, const Finish& top, const Finish& seat) {
  room.shadow(-0.2, 1.2, -0.4, 0.4);
  room.tube(1, 0, 11, 0, 17, seat);
  room.block({0.38, 0.62, -0.44, 0.44, 0, 21}, top);
  room.block({0.34, 0.66, -0.48, 0.48, 21, 25}, finish::snow);
  room.icon("💅", 0.5, -0.3, 24, 15);
  room.icon("🧴", 0.5, 0.36, 24, 13);
  room.tube(-0.05, 0, 11, 0, 15, seat);
}
void plainNail(const Room& room, double) { nailTable(room, finish::wood, finish::candy); }
void gemNail(const Room& room, double) {
  nailTable(room, finish::grape, finish::brass);
  gem(room, 0.38, 0, 11, blush, rose);
  gem(room, 0.38, 0.24, 11, ice, blue);
}

void bed(const Room& room, const Finish& cloth, const Finish& frame) {
  room.shadow(-0.4, 1.4, -0.3, 0.3);
  legs(room, -0.32, 1.34, -0.22, 0.22, 12, frame);
  room.block({-0.4, 1.42, -0.28, 0.28, 10, 15}, frame);
  room.block({-0.4, 1.42, -0.28, 0.28, 15, 20}, cloth);
  room.block({1.12, 1.36, -0.2, 0.2, 20, 24}, finish::snow);
}
void plainMassage(const Room& room, double) { bed(room, finish::leaf, finish::wood); }
void cloudMassage(const Room& room, double) {
  bed(room, finish::water, finish::snow);
  room.icon("☁️", 1.36, -0.1, 18, 30);
}
void hennaBed(const Room& room, double) {
  bed(room, finish::cherry, finish::brass);
  for (const double a : {0.0, 0.35, 0.7})
    room.canvas.draw(room.onRight(0.28, a - 0.08, a + 0.08, 16, 19), {.fill = {butter}});
  room.icon("🪔", 1.4, 0.2, 14, 18);
}
void lotusHenna(const Room& room, double) {
  bed(room, finish::grape, finish::darkWood);
  room.icon("🪷", 1.4, 0.18, 14, 22);
}

void tub(const Room& room, const Finish& wall, const char* ornament) {
  room.shadow(-0.45, 1.45, -0.42, 0.42);
  room.block({-0.46, 1.46, -0.44, 0.44, 0, 18}, wall);
  room.canvas.draw(polygon({room.at(-0.36, -0.34, 17), room.at(-0.36, 0.34, 17), room.at(1.36, 0.34, 17),
                            room.at(1.36, -0.34, 17)}),
                   {.fill = {sky, ice}, .edge = {1, wall.right}});
  for (const auto& [a, b] : {std::pair{0.9, -0.1}, {1.15, 0.15}, {0.6, 0.2}})
    room.disc(a, b, 17, 7, {.edge = {0.8, white.faded(0.8)}});
  room.icon(ornament, 1.34, -0.3, 16, 24);
}
void plainSpa(const Room& room, double) { tub(room, finish::wood, "🪨"); }
void flowerSpa(const Room& room, double) { tub(room, finish::candy, "🌸"); }

const Pictures twoTiles("Furniture",
                        thingsOfTwoTiles({{9006, plainCut},
                                          {9010, redCut},
                                          {9014, princessCut, 112},
                                          {9018, goldenCut, 116},
                                          {10006, plainShampoo},
                                          {10010, skyShampoo},
                                          {10014, shellShampoo},
                                          {14001, plainNail},
                                          {14005, gemNail},
                                          {17001, plainMassage},
                                          {17005, cloudMassage},
                                          {18201, plainSpa},
                                          {18205, flowerSpa},
                                          {18301, hennaBed},
                                          {18305, lotusHenna}}),
                        Home::server);

const Pictures oneTile("Furniture",
                       thingsOfOneTile({{11001, plainPerm, 110},
                                        {11004, budPerm, 122},
                                        {11007, spacePerm, 124},
                                        {13001, plainMakeup},
                                        {13004, starMakeup, 112},
                                        {15003, plainSofa},
                                        {15006, pinkSofa},
                                        {15009, heartSofa},
                                        {15012, leatherSofa},
                                        {18001, plainTanning, 120, 5},
                                        {18005, sunTanning, 140, 5},
                                        {18101, footBath},
                                        {18105, petalFootBath}}),
                       Home::server);

}  // namespace
