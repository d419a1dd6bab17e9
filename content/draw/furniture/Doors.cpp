#include <cmath>
#include <numbers>

#include "content/draw/furniture/Series.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr double width = 35, height = 104;

/// A door that opens away from the viewer and closes again while `t` goes from 0 to 1. `leaf` draws the closed door;
/// the origin is the middle of its lower edge.
void door(const ShopProperties& room, const Series& series, double t, void (*leaf)(Canvas&)) {
  const Point foot = room.at(0, -0.5);
  const double open = std::sin(t * std::numbers::pi), share = 1 - 0.72 * open;
  room.canvas.draw(ShopProperties::upright(Side::right, foot, form::of(series.form, width + 8, height + 8)),
                   {.fill = {series.body.top, series.body.left}, .edge = {1.6, plum}, .gloss = 1.5});
  const Shape opening = ShopProperties::upright(Side::right, foot, form::of(series.form, width, height));
  room.canvas.draw(opening, {.fill = {Color(0x7a5aa8), Color(0xb493d8)}, .edge = {1, plum}});
  room.canvas.inside(opening, [&] {
    const double middle = -width / 2 * (1 - share);
    room.canvas.tilted({foot.x + middle, foot.y - middle / 2}, {share, -share / 2}, {0, 1},
                       [&] { leaf(room.canvas); });
  });
  room.ornament(series.crest, Side::right, {foot.x, foot.y - height - 5}, 0.62);
}

Shape whole() { return box({-width / 2, -height, width, height}); }

void wooden(Canvas& canvas) {
  const Finish& wood = finish::wood;
  canvas.draw(whole(), {.fill = {wood.top, wood.left}, .edge = {1.2, plum}});
  canvas.draw(box({-11, -93, 22, 38}, 4), {.fill = {ice, sky}, .edge = {1.4, plum}});
  canvas.draw(polygon({{-9, -62}, {-9, -70}, {3, -91}, {8, -91}}), {.fill = {white.faded(0.6)}});
  canvas.draw(joined({box({-1, -93, 2, 38}), box({-11, -75, 22, 2})}), {.fill = {white}});
  canvas.draw(box({-11, -40, 22, 30}, 3), {.fill = {wood.left, wood.top}, .edge = {1, wood.right}});
  canvas.draw(circle({13, -48}, 2.6), {.fill = {butter, gold}, .edge = {1, plum}});
}

void glazed(Canvas& canvas) {
  canvas.draw(whole(), {.fill = {white, blush}, .edge = {1.2, plum}});
  canvas.draw(path("M -13 -12 L -13 -76 C -13 -96 13 -96 13 -76 L 13 -12 Z"),
              {.fill = {ice, sky}, .edge = {1.4, plum}});
  canvas.draw(polygon({{-11, -30}, {-11, -46}, {11, -82}, {11, -66}}), {.fill = {white.faded(0.6)}});
  canvas.draw(box({8, -58, 3, 20}, 1.5), {.fill = {butter, gold}, .edge = {1, plum}});
  canvas.placed({-1, -62}, 0.85, [&] { ornament::bow(canvas); });
}

void castle(Canvas& canvas) {
  canvas.draw(whole(), {.fill = {finish::darkWood.top, finish::darkWood.left}, .edge = {1.2, plum}});
  for (const double x : {-9.0, 0.0, 9.0})
    canvas.draw(box({x - 0.4, -height, 0.8, height}), {.fill = {finish::darkWood.right}});
  for (const double y : {-78.0, -24.0}) {
    canvas.draw(box({-17.5, y, 35, 7}), {.fill = {butter, gold, amber}, .edge = {1, plum}});
    for (const double x : {-13.0, -4.5, 4.5, 13.0}) canvas.draw(circle({x, y + 3.5}, 1.3), {.fill = {white}});
  }
  canvas.placed({0, -48}, 0.85, [&] { ornament::heart(canvas); });
  canvas.draw(circle({11, -44}, 3), {.edge = {1.8, plum}});
  canvas.draw(circle({11, -44}, 3), {.edge = {0.9, gold}});
}

Thing swinging(int number, const Series& series, void (*leaf)(Canvas&)) {
  return {number, [=, &series](const ShopProperties& room, double t) { door(room, series, t, leaf); }, 140, 5, true};
}

/// Makes all pixels opaque or fully transparent. The game removes the wall behind every pixel of the door that isn't
/// empty, so the street would be visible through half-transparent ones.
std::vector<Picture> withHardEdges(std::vector<Picture> pictures) {
  for (Picture& picture : pictures)
    picture.draw = [draw = picture.draw](Canvas& canvas) {
      draw(canvas);
      canvas.harden();
    };
  return pictures;
}

const Pictures doors("Furniture",
                     withHardEdges(thingsOfOneTile({swinging(3004, series::cottage, wooden),
                                                    swinging(3008, series::pastel, glazed),
                                                    swinging(3012, series::palace, castle)})),
                     Home::server);

}  // namespace
