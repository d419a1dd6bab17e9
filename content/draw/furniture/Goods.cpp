#include <cmath>

#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge thin{1.2, plum};

/// Bottles and jars on the shelves of its right side.
void cabinet(const Room& room, const Finish& wood, const Finish& inside, int shelves, const char* crown) {
  const double height = 20 + shelves * 22;
  room.shadow(-0.42, 0.42, -0.42, 0.12);
  room.block({-0.4, 0.4, -0.42, 0.08, 0, height}, wood);
  constexpr const char* goods[] = {"🧴", "🧪", "🫙", "🧼"};
  for (int shelf = 0; shelf < shelves; ++shelf) {
    const double z = 10 + shelf * 22;
    room.canvas.draw(room.onRight(0.08, -0.34, 0.34, z, z + 18), {.fill = {inside.left, inside.top}, .edge = {0.8, wood.right}});
    for (int i = 0; i < 3; ++i)
      room.canvas.icon(goods[(shelf + i) % 4], room.at(-0.22 + i * 0.22, 0.08, z + 8), 13);
  }
  if (crown) room.icon(crown, 0, -0.16, height - 1, 24);
}
void smallCabinet(const Room& room, double) { cabinet(room, finish::plain, finish::snow, 2, nullptr); }
void woodenCabinet(const Room& room, double) { cabinet(room, finish::wood, finish::plain, 3, nullptr); }
void glassCabinet(const Room& room, double) { cabinet(room, finish::water, finish::snow, 3, "🎀"); }
void goldenCabinet(const Room& room, double) { cabinet(room, finish::brass, finish::night, 3, "👑"); }

/// A counter under an awning, with price tags.
void stand(const Room& room, const Finish& wood, Color light, Color dark, const char* sign) {
  room.shadow(-0.42, 0.42, -0.3, 0.32);
  for (const double a : {0.36, -0.36}) room.tube(a, -0.24, 2, 0, 78, wood);
  room.block({-0.4, 0.4, -0.26, 0.28, 0, 24}, wood);
  constexpr const char* goods[] = {"💄", "🧴", "🪞", "🧼"};
  for (int i = 0; i < 4; ++i) {
    room.icon(goods[i], 0.27 - i * 0.18, 0.06, 23, 17);
    room.canvas.draw(box({room.at(0.27 - i * 0.18, 0.28, 18).x - 4, room.at(0.27 - i * 0.18, 0.28, 18).y, 8, 6}, 1),
                     {.fill = {white}, .edge = {0.7, plum}});
  }
  for (int i = 7; i >= 0; --i) {
    const double a = -0.46 + i * 0.115;
    room.canvas.draw(polygon({room.at(a, -0.3, 88), room.at(a + 0.115, -0.3, 88), room.at(a + 0.115, 0.22, 68),
                              room.at(a, 0.22, 68)}),
                     {.fill = {i % 2 ? white : light, i % 2 ? blush : dark}, .edge = {0.6, plum}});
  }
  room.icon(sign, 0, -0.3, 84, 22);
}
void smallStand(const Room& room, double) { stand(room, finish::wood, mint, teal, "🛍️"); }
void sturdyStand(const Room& room, double) { stand(room, finish::darkWood, pink, rose, "🛍️"); }
void shiningStand(const Room& room, double) { stand(room, finish::brass, orchid, violet, "💎"); }

/// Something that stands on the floor by itself.
Thing figure(int number, const char* emoji, double size) {
  return {number,
          [=](const Room& room, double) {
            room.disc(0, 0, 0, size * 0.4, {.fill = {plum.faded(0.2)}});
            room.icon(emoji, 0, 0, -size * 0.1, size);
          },
          int(size) + 16};
}
/// On a pedestal: it was won, not bought.
Thing trophy(int number, const char* emoji, double size, const Finish& stone = finish::snow) {
  return {number,
          [=](const Room& room, double) {
            room.shadow(-0.3, 0.3, -0.3, 0.3);
            room.block({-0.3, 0.3, -0.3, 0.3, 0, 10}, stone);
            room.block({-0.24, 0.24, -0.24, 0.24, 10, 14}, finish::brass);
            room.icon(emoji, 0, 0, 12, size);
          },
          int(size) + 30};
}
/// In a pot.
Thing plant(int number, const char* emoji, double size, const Finish& pot) {
  return {number,
          [=](const Room& room, double) {
            room.disc(0, 0, 0, 17, {.fill = {plum.faded(0.2)}});
            room.tube(0, 0, 13, 0, 17, pot);
            room.disc(0, 0, 17, 10, {.fill = {chestnut}});
            room.icon(emoji, 0, 0, 13, size);
          },
          int(size) + 30};
}

void magazines(const Room& room, double) {
  room.shadow(-0.26, 0.26, -0.2, 0.2);
  room.block({-0.26, 0.26, -0.14, 0.14, 0, 36}, finish::wood);
  for (const auto& [z, left, right] : {std::tuple{20.0, pink, sky}, {4.0, mint, butter}}) {
    room.canvas.draw(room.onRight(0.14, -0.22, -0.02, z, z + 14), {.fill = {white, left}, .edge = thin});
    room.canvas.draw(room.onRight(0.14, 0.02, 0.22, z, z + 14), {.fill = {white, right}, .edge = thin});
  }
}
void waterCooler(const Room& room, double) {
  room.shadow(-0.18, 0.18, -0.18, 0.18);
  room.block({-0.17, 0.17, -0.17, 0.17, 0, 38}, finish::snow);
  room.tube(0, 0, 12, 38, 62, finish::water);
  room.canvas.draw(circle(room.at(-0.05, 0.17, 30), 2), {.fill = {blue}});
  room.canvas.draw(circle(room.at(0.07, 0.17, 30), 2), {.fill = {coral}});
}
void tulipBed(const Room& room, double) {
  room.shadow(-0.44, 0.44, -0.3, 0.3);
  room.block({-0.42, 0.42, -0.28, 0.28, 0, 12}, finish::wood);
  for (const auto& [a, b] : {std::pair{0.3, -0.12}, {0.0, -0.14}, {-0.28, -0.12}, {0.2, 0.14}, {-0.1, 0.14}, {-0.34, 0.12}})
    room.icon("🌷", a, b, 8, 28);
}
void coffeeMachine(const Room& room, double) {
  room.shadow(-0.34, 0.34, -0.3, 0.3);
  room.block({-0.34, 0.34, -0.28, 0.28, 0, 26}, finish::darkWood);
  room.block({-0.2, 0.24, -0.2, 0.08, 26, 56}, finish::cherry);
  room.canvas.draw(room.onRight(0.08, -0.12, 0.16, 30, 44), {.fill = {umber, chestnut}, .edge = {0.8, white}});
  room.icon("☕", -0.16, 0.16, 25, 18);
}
void mannequin(const Room& room, double) {
  room.disc(0, 0, 0, 16, {.fill = {plum.faded(0.2)}});
  room.tube(0, 0, 11, 0, 3, finish::darkWood);
  room.tube(0, 0, 2, 3, 40, finish::darkWood);
  room.icon("👗", 0, 0, 26, 54);
  room.canvas.draw(circle(room.at(0, 0, 84), 4), {.fill = {butter, gold}, .edge = thin});
}
void piano(const Room& room, double) {
  room.shadow(-0.44, 0.44, -0.34, 0.4);
  room.block({-0.44, 0.44, -0.36, 0.0, 0, 48}, finish::snow);
  room.block({-0.44, 0.44, 0.0, 0.22, 18, 25}, finish::snow);
  for (double a = -0.4; a < 0.4; a += 0.08)
    room.canvas.draw(polygon({room.at(a, 0.03, 25), room.at(a + 0.035, 0.03, 25), room.at(a + 0.035, 0.13, 25),
                              room.at(a, 0.13, 25)}),
                     {.fill = {plum}});
  room.icon("🎼", 0, -0.18, 44, 24);
}
void cushion(const Room& room, double) {
  room.disc(0, 0, 0, 24, {.fill = {plum.faded(0.2)}});
  room.canvas.placed(room.at(0, 0, 8), 1, [&] {
    room.canvas.draw(path("M 0 14 C -40 -4 -22 -22 0 -8 C 22 -22 40 -4 0 14 Z"),
                     {.fill = {blush, pink, rose}, .edge = {1.6, plum}, .gloss = 3});
  });
}
void heartTree(const Room& room, double) {
  room.disc(0, 0, 0, 22, {.fill = {plum.faded(0.2)}});
  room.tube(0, 0, 4, 0, 30, finish::darkWood);
  room.canvas.draw(heart(room.at(0, 0, 58), 32), {.fill = {mint, teal}, .edge = {1.6, plum}, .gloss = 4});
  for (const auto& [x, y] : {std::pair{-14.0, 66.0}, {12.0, 70.0}, {0.0, 52.0}, {-6.0, 40.0}, {14.0, 54.0}}) {
    const Point p = room.at(0, 0, y);
    room.canvas.draw(heart({p.x + x, p.y}, 5), {.fill = {pink, rose}, .edge = {0.8, plum}});
  }
}
void aquarium(const Room& room, double t) {
  room.shadow(-0.42, 0.42, -0.26, 0.26);
  room.block({-0.4, 0.4, -0.22, 0.22, 0, 18}, finish::darkWood);
  room.block({-0.4, 0.4, -0.22, 0.22, 18, 58}, finish::water);
  const double swim = std::sin(t * 6.283);
  room.canvas.icon("🐠", room.at(-0.12 + 0.14 * swim, 0.22, 42), 17);
  room.canvas.icon("🐟", room.at(0.14 - 0.14 * swim, 0.22, 30), 13);
  room.canvas.icon("🪸", room.at(0.28, 0.22, 26), 14);
  for (int i = 0; i < 3; ++i)
    room.canvas.draw(circle(room.at(-0.3, 0.22, 26 + std::fmod(t * 26 + i * 9, 26)), 1.8), {.edge = {0.7, white}});
}
void fountain(const Room& room, double t) {
  room.shadow(-0.42, 0.42, -0.42, 0.42);
  room.tube(0, 0, 33, 0, 10, finish::snow);
  room.disc(0, 0, 10, 28, {.fill = {sky, ice}});
  room.tube(0, 0, 4, 10, 34, finish::snow);
  room.tube(0, 0, 15, 34, 38, finish::grape);
  for (int i = 0; i < 7; ++i) {
    const double way = std::fmod(t + i * 0.37, 1.0), side = (i - 3) * 7 * way;
    const Point top = room.at(0, 0, 40 + 60 * way * (1 - way) * 1.6);
    room.canvas.draw(circle({top.x + side, top.y}, 2.6), {.fill = {white, sky}, .edge = {0.6, blue}});
  }
}
void waterWheel(const Room& room, double) {
  room.shadow(-0.4, 0.4, -0.3, 0.3);
  room.block({-0.4, 0.4, -0.26, 0.26, 0, 10}, finish::leaf);
  room.canvas.draw(room.roundOnRight(0, 0, 38, 27), {.edge = {3.5, umber}});
  room.canvas.draw(room.roundOnRight(0, 0, 38, 27), {.edge = {2, Color(0xa9d86e)}});
  for (int i = 0; i < 8; ++i) {
    const double angle = i * 0.785;
    room.canvas.draw(polygon({room.at(0, 0, 38), room.at(0.01, 0, 38),
                              room.at(std::cos(angle) * 0.62, 0, 38 + std::sin(angle) * 27)}),
                     {.edge = {1.4, Color(0x7fb04c)}});
  }
  room.icon("🎋", 0.34, -0.16, 4, 50);
}

void partition(const Room& room, const Finish& finish, double height, const char* emoji, double size) {
  room.shadow(-0.46, 0.46, -0.12, 0.12);
  room.block({-0.48, 0.48, -0.07, 0.07, 0, height}, finish);
  room.canvas.draw(room.onRight(0.07, -0.42, 0.42, 5, height - 5), {.fill = {finish.top, finish.left}, .edge = {0.7, finish.right}});
  for (const double a : {-0.28, 0.0, 0.28})
    if (emoji) room.canvas.icon(emoji, room.at(a, 0.07, height / 2), size);
}
void lowPartition(const Room& room, double) { partition(room, finish::wood, 34, nullptr, 0); }
void flowerPartition(const Room& room, double) { partition(room, finish::leaf, 46, "🌼", 15); }
void foldingScreen(const Room& room, double) { partition(room, finish::cherry, 74, "🌸", 18); }
void heartPartition(const Room& room, double) { partition(room, finish::candy, 44, "💗", 14); }

const Pictures goods(
    "Furniture",
    thingsOfOneTile({{12007, smallCabinet, 110},
                     {12010, woodenCabinet, 116},
                     {12013, glassCabinet, 124},
                     {12016, goldenCabinet, 124},
                     {16001, smallStand, 118},
                     {16004, sturdyStand, 118},
                     {16007, shiningStand, 122},
                     {16010, [](const Room& room, double) { stand(room, finish::snow, sky, blue, "👛"); }, 118},
                     plant(6001, "🌿", 40, finish::cherry),
                     {6003, magazines},
                     {6005, waterCooler},
                     {6007, tulipBed},
                     {6009, coffeeMachine},
                     figure(6011, "🧸", 64),
                     {6013, mannequin, 110},
                     {6015, piano},
                     {6017, cushion},
                     {6019, heartTree, 110},
                     {6021, aquarium, 100, 4},
                     {6023, fountain, 100, 6},
                     plant(6103, "🌸", 62, finish::snow),
                     trophy(6106, "🎓", 46),
                     trophy(6109, "🥞", 46),
                     trophy(6112, "🎗️", 48, finish::cherry),
                     trophy(6115, "🥂", 48),
                     plant(6118, "🪻", 52, finish::grape),
                     figure(6121, "🌴", 88),
                     {6124, waterWheel, 110},
                     trophy(6127, "🔮", 44, finish::grape),
                     trophy(6130, "🏺", 50, finish::darkWood),
                     trophy(6133, "🏆", 56, finish::night),
                     figure(6201, "🐸", 40),
                     figure(6203, "🐤", 40),
                     figure(6205, "🐷", 40),
                     figure(6207, "🐳", 46),
                     figure(6209, "🐰", 42),
                     figure(6211, "🦄", 50),
                     {7001, lowPartition},
                     {7003, flowerPartition},
                     {7005, foldingScreen},
                     {7007, heartPartition}}),
    Home::server);

}  // namespace
