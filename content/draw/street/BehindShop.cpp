#include "content/draw/street/Greens.h"
#include "content/draw/street/House.h"
#include "content/draw/street/Street.h"

using namespace palette;
using namespace shapes;
using namespace town;

namespace {

constexpr double street = 1.1;  // the distance from the area where people walk to the houses, in tiles
constexpr Color path{0xf4e3ee};

/// The area that the houses stand in. It begins `distance` tiles behind the area where people walk.
Shape beyond(const ShopProperties& room, double distance) {
  constexpr double end = 40;
  return polygon({room.at(-end, -distance), room.at(distance, -distance), room.at(distance, end), room.at(end, end),
                  room.at(end, -end), room.at(-end, -end)});
}

void ground(const ShopProperties& room) {
  room.canvas.draw(beyond(room, street), {.fill = {path}, .edge = {1, ink.faded(0.5)}});
  room.canvas.draw(beyond(room, street + 0.16), {.fill = {lawn}});
}

/// An evening haze over everything that is far away.
void haze(const ShopProperties& room) {
  const Point top = room.at(5.5, -5.5);
  room.canvas.inside(beyond(room, street), [&] {
    room.canvas.draw(box({top.x - 1000, top.y - 70, 2000, 350}),
                     {.fill = {orchid.faded(0.42), pink.faded(0.22), pink.faded(0.08), pink.faded(0)}});
  });
}

/// A school with a clock, in the corner where both rows meet.
void school(const ShopProperties& room) {
  draw(ShopProperties(room.canvas, room.at(0.5, -1.9)), {3.4, 2.4, 0, creamy, Roof::hip, {}, true});
  draw(ShopProperties(room.canvas, room.at(1.9, -0.5)), {3.4, 2.4, 0, creamy, Roof::hip});
  constexpr double width = 1.75, z = 91;
  draw(room, {width, width, 1, rosy, Roof::hip});
  room.on(Side::left, room.at(0, -width / 2, z), [&] { clock(room.canvas, 19); });
  room.on(Side::right, room.at(width / 2, 0, z), [&] { clock(room.canvas, 19); });
}

constexpr Trade bakery{"빵집", {"🥐", "🍞"}, salmon};
constexpr Trade cafe{"카페", {"☕", "🍰"}, lavender};
constexpr Trade flowers{"꽃집", {"💐", "🌻"}, pink};
constexpr Trade books{"책방", {"📚", "📖"}, sky};
constexpr Trade toys{"장난감", {"🧸", "🚂"}, gold};
constexpr Trade tea{"찻집", {"🫖", "🍵"}, mint};
constexpr Trade music{"음반", {"🎵", "🎸"}, orchid};
constexpr Trade cinema{"영화관", {"🎬", "🍿"}, coral};

}  // namespace

Scene town::behindShop() {
  std::vector<Thing> things{{street + 0.4, -street - 0.4, school}};
  const auto build = [&](double along, double away, House house, bool isRight) {
    house.looksLeft = isRight;
    const Point corner = isRight ? Point{away, along} : Point{-along, -away};
    things.push_back({corner.x, corner.y, [=](const ShopProperties& room) { draw(room, house); }});
  };
  const auto plant = [&](double along, double away, void (*tree)(const ShopProperties&, double), double height,
                         bool isRight) {
    const Point corner = isRight ? Point{away, along} : Point{-along, -away};
    things.push_back({corner.x, corner.y, [=](const ShopProperties& room) { tree(room, height); }});
  };

  const struct {
    double along;
    House left, right;
  } shops[] = {{3.7, {3.0, 2.6, 1, lilacs, Roof::gable, tea}, {3.0, 2.6, 1, rosy, Roof::gable, flowers}},
               {7.3, {3.2, 2.6, 1, peachy, Roof::hip, bakery}, {3.2, 2.6, 1, minty, Roof::hip, toys}},
               {11.0, {3.0, 2.6, 2, skies, Roof::gable, books}, {3.0, 2.6, 2, creamy, Roof::gable, music}},
               {14.6, {3.2, 2.6, 1, rosy, Roof::hip, cafe}, {3.3, 2.6, 1, skies, Roof::flat, cinema}},
               {18.2, {3.0, 2.6, 1, minty, Roof::gable}, {3.0, 2.6, 1, peachy, Roof::gable}},
               {21.6, {3.0, 2.6, 2, lilacs, Roof::gable}, {3.0, 2.6, 2, rosy, Roof::gable}}};
  for (const auto& [along, left, right] : shops) {
    build(along, street, left, false);
    build(along, street, right, true);
    for (const bool isRight : {false, true}) plant(along + 0.3, street + 0.7, cypress, 92, isRight);
  }

  for (const bool isRight : {false, true}) {
    plant(-0.9, 2.9, cherryTree, 92, isRight);
    plant(0.1, 3.9, greenTree, 100, isRight);
    plant(-0.5, 5.4, cherryTree, 96, isRight);
  }

  constexpr Paint paints[] = {rosy, lilacs, peachy, creamy, skies};
  int next = 0;
  for (const double away : {5.4, 9.6, 13.8, 18.0})
    for (double along = 2.6; along < 21; along += 3.9)
      for (const bool isRight : {false, true}) {
        ++next;
        build(along, away, {3.0, 2.6, next % 5 < 2 ? 2 : 1, paints[next * 2 % 5], next % 3 ? Roof::gable : Roof::hip},
              isRight);
        plant(along + 0.45, away - 0.6, next % 4 < 2 ? cherryTree : greenTree, 84, isRight);
      }

  std::vector<Thing> onPavement;
  for (const double at : {4.4, 8.15, 11.7, 15.4, 18.9}) {
    onPavement.push_back({-at, -0.6, lantern});
    onPavement.push_back({0.6, at, lantern});
  }
  onPavement.push_back({-12.0, -0.5, [](const ShopProperties& room) { parasol(room, lavender); }});
  onPavement.push_back({-13.4, -0.5, [](const ShopProperties& room) { parasol(room, pink); }});
  return {ground, things, onPavement, haze};
}
