#include "content/dolls/Props.h"

#include "content/dolls/Bodies.h"
#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

void foam(Canvas& canvas) {
  for (const auto& [x, y, size] : {std::tuple{8.0, 15.0, 6.0}, {17.0, 16.0, 6.5}, {13.0, 9.0, 6.0}, {21.0, 11.0, 3.5}, {5.0, 9.0, 3.0}})
    canvas.draw(circle({x, y}, size), {.fill = {white, ice}, .edge = {0.6, sky}});
}
void dryer(Canvas& canvas) {
  canvas.draw(box({9, 12, 5, 11}, 2), {.fill = {rose}, .edge = {1, umber}});
  canvas.draw(box({4, 5, 14, 9}, 4), {.fill = {pink, rose}, .edge = {1, umber}});
  canvas.draw(box({18, 6, 4, 7}, 1), {.fill = {lilac}, .edge = {1, umber}});
}
void towel(Canvas& canvas) {
  canvas.draw(box({3, 8, 20, 11}, 4), {.fill = {white, mint}, .edge = {1, umber}});
  canvas.draw(box({4, 14, 18, 2}), {.fill = {teal}});
}
void curlers(Canvas& canvas) {
  for (const double x : {4.0, 10.5, 17.0})
    canvas.draw(box({x, 8 + std::abs(x - 10.5) * 0.3, 5.5, 9}, 2), {.fill = {pink, orchid}, .edge = {0.8, umber}});
}

/// The front of a tanning machine, over whoever is in it.
void glass(Canvas& canvas) {
  canvas.draw(box({0, 0, propSize, propSize}), {.fill = {butter.faded(0.4), white.faded(0.3), butter.faded(0.4)}});
}

void drawProps(Canvas& canvas) {
  for (int i = 0; i < std::ssize(propList); ++i)
    canvas.placed({double(i % propsInARow * propSize), double(i / propsInARow * propSize)}, 1, [&] {
      const std::string name = propList[i].name;
      if (name == "foam") foam(canvas);
      else if (name == "dryer") dryer(canvas);
      else if (name == "towel") towel(canvas);
      else if (name == "curlers") curlers(canvas);
      else if (name == "glass") glass(canvas);
      else canvas.icon(propList[i].emoji, {propSize / 2.0, propSize / 2.0}, propList[i].size);
    });
}

constexpr int rows = (std::ssize(propList) + propsInARow - 1) / propsInARow;
const Pictures held("Images", {{"props.png", propsInARow * propSize, rows * propSize, drawProps}}, Home::server);

}  // namespace
