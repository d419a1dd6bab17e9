#include <cmath>
#include <numbers>

#include "content/draw/screens/Icons.h"

namespace {

using namespace palette;
using namespace shapes;

/// Rays that fade outwards, because more layers lie on top of each other near the centre. The layers have different
/// widths. Otherwise the edges would look like stairs where the picture is enlarged.
void rays(Canvas& canvas, Point centre, double reach, double degrees, Color color) {
  int layer = 0;
  for (double length = reach; length > reach * 0.2; length *= 0.96) {
    const double side = length * (0.1 + 0.01 * (++layer % 5));
    for (int i = 0; i < 12; ++i)
      canvas.draw(
          turned(polygon({centre, {centre.x - side, centre.y - length}, {centre.x + side, centre.y - length}}),
                 centre, degrees + i * 30),
          {.fill = {color.faded(0.032)}});
  }
}

/// The game shows this five times as large. After five frames, each ray is where the next one was at the beginning,
/// so the animation can be repeated.
void celebration(Canvas& canvas, int frame) {
  canvas.inside(box({0, 0, 192, 128}), [&] {
    canvas.draw(circle({96, 64}, 20), {.shadow = {40, butter.faded(0.8)}});
    rays(canvas, {96, 64}, 120, frame * 6, butter);
  });
}

void loadingMark(Canvas& canvas, int frame) {
  canvas.draw(circle({36, 36}, 33), {.fill = {white.faded(0.75)}});
  for (int i = 0; i < 8; ++i) {
    const double angle = (frame - i) * std::numbers::pi / 4;
    canvas.draw(circle({36 + 21 * std::cos(angle), 36 + 21 * std::sin(angle)}, 7 - i * 0.6),
                {.fill = {i < 4 ? rose.faded(1 - i * 0.15) : violet.faded(0.8 - i * 0.09)}});
  }
}

struct Pose {
  double degrees, lid, light;
};

/// A parcel in one pose of the animation in which it shakes, jumps open and lets light out.
void parcel(Canvas& canvas, const Pose& pose) {
  if (pose.light > 0) {
    canvas.draw(circle({110, 110}, 20), {.shadow = {80, butter.faded(pose.light)}});
    rays(canvas, {110, 112}, 60 + 50 * pose.light, pose.light * 20, white);
  }
  const Point foot{110, 196};
  const auto lean = [&](Shape shape) { return turned(std::move(shape), foot, pose.degrees); };
  canvas.draw(lean(box({46, 112, 128, 84}, 10)),
              {.fill = {pink, rose}, .edge = {3, plum}, .shadow = {.blur = 6, .drop = 4}});
  canvas.draw(lean(box({98, 112, 24, 84})), {.fill = {butter, gold}});
  const auto lid = [&](Shape shape) {
    const Shape lifted = tilted(std::move(shape), {pose.lid * 10, -pose.lid * 30}, {1, 0}, {0, 1});
    return lean(turned(lifted, {174, 110}, pose.lid * 13));
  };
  canvas.draw(lid(box({36, 88, 148, 32}, 9)), {.fill = {Color{0xffb6d6}, rose}, .edge = {3, plum}, .gloss = 4});
  canvas.draw(lid(box({98, 88, 24, 32})), {.fill = {butter, gold}});
  for (const char* loop : {"M 110 88 C 92 50 60 54 66 74 C 70 88 96 90 110 88 Z",
                           "M 110 88 C 128 50 160 54 154 74 C 150 88 124 90 110 88 Z"})
    canvas.draw(lid(path(loop)), {.fill = {butter, gold}, .edge = {2.5, plum}, .gloss = 3});
}

void openingBox(Canvas& canvas, int frame) {
  constexpr Pose poses[16] = {{0, 0, 0},      {-5, 0, 0},   {5, 0, 0},     {-6, 0, 0},
                              {6, 0, 0},      {-8, 0, 0.1}, {8, 0, 0.15},  {-8, 0.05, 0.2},
                              {8, 0.08, 0.3}, {0, 0, 0.35}, {0, 0.3, 0.5}, {0, 0.7, 0.7},
                              {0, 1, 0.85},   {0, 1.05, 1}, {0, 1, 1},     {0, 1, 0.95}};
  canvas.placed({16, 2}, 0.85, [&] { parcel(canvas, poses[frame]); });
}

/// Rays and sparkles behind the parcel.
void light(Canvas& canvas) {
  rays(canvas, {150, 125}, 130, 15, gold);
  for (const auto& [at, size] : {std::pair{Point{40, 60}, 16.0}, {{262, 50}, 20}, {{250, 200}, 13}, {{52, 196}, 18}})
    canvas.draw(sparkle(at, size), {.fill = {white}, .shadow = {6, gold}});
}

const Pictures pictures("UI_Resources", {film("quest_sprite.png", {5, 5, 192, 128}, celebration),
                                         film("resource_load_mark.png", {8, 8, 72, 72}, loadingMark),
                                         film("ani_box.png", {4, 16, 220, 220}, openingBox),
                                         {"OpenBox.png", 300, 250, light}});

}  // namespace
