#include "content/draw/screens/Pages.h"

#include <algorithm>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

using namespace palette;
using namespace shapes;

void pages::page(Canvas& canvas, Color top, Color bottom) {
  canvas.draw(box({0, 0, 960, 640}), {.fill = {top, bottom}});
  decor::polkaDots(canvas);
  canvas.draw(box({0, 0, 960, 66}), {.fill = {Color{0x5a2670}, Color{0x3b164c}}, .shadow = {.blur = 8, .drop = 4}});
  canvas.draw(box({0, 63, 960, 4}), {.fill = {pink, rose, violet}, .across = true});
}

void pages::tab(Canvas& canvas, Box frame, bool isChosen) {
  const double left = frame.x + 3, width = frame.width - 6;
  const Shape shape =
      joined({box({left, frame.y, width, 40}, 18), box({left, frame.y + 20, width, frame.height - 20})});
  if (isChosen)
    canvas.draw(shape, {.fill = {pink, rose, rose},
                        .edge = {2, white},
                        .shadow = {.blur = 3, .color = cerise.faded(0.5)},
                        .gloss = 4});
  else canvas.draw(shape, {.fill = {white, Color{0xf4e4ee}}, .edge = {2, Color{0xe9c4d8}}});
}

void pages::card(Canvas& canvas, const Card& card) {
  const double width = card.width, height = card.height, band = height - card.band;
  const Shape shape = box({4, 3, width - 8, height - 9}, 20);
  canvas.draw(
      shape,
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 6, .color = plum.faded(0.7), .drop = 3}});
  canvas.inside(shape, [&] {
    canvas.draw(circle({width / 2, (42 + band) / 2}, width * 0.47), {.fill = {white, butter.faded(0.45)}});
    canvas.draw(box({0, 0, width, 42}), {.fill = {card.light, card.dark}});
    canvas.draw(box({0, 41, width, 3}), {.fill = {butter, gold}});
    canvas.draw(box({0, band, width, card.band}), {.fill = {card.light, card.dark}});
    canvas.draw(box({0, band - 1, width, 3}), {.fill = {butter, gold}});
  });
}

void pages::show(Canvas& canvas, const std::string& name, Point centre, double size) {
  const auto picture =
      std::ranges::find_if(Pictures::all(), [&](const Picture& one) { return one.file.ends_with(name); });
  const double scale = size / std::max(picture->width, picture->height);
  canvas.placed({centre.x - picture->width * scale / 2, centre.y - picture->height * scale / 2}, scale, [&] {
    const Shape edge = shapes::box({0, 0, double(picture->width), double(picture->height)});
    canvas.inside(edge, [&] { picture->draw(canvas); });
  });
}

namespace {

Picture strip(const std::string& file, int width) {
  return {file, width, 44, [=](Canvas& canvas) { panels::strip(canvas, {0, 0, double(width), 44}); }};
}

/// The button that names how a list is sorted. It has room for an arrow at the right.
void sorting(Canvas& canvas, double width) {
  canvas.draw(box({3, 3, width - 6, 38}, 12), {.fill = {violet, plum}, .edge = {2, lavender}, .gloss = 2});
}
void otherSorting(Canvas& canvas, double width) {
  canvas.draw(box({3, 1, width - 6, 42}, 8), {.fill = {Color{0x4a1c5e}}, .edge = {2, lavender}});
}

/// `ending` becomes a part of the file name. It is used for wider pictures, which have room for longer captions.
Picture drop(const std::string& ending, int width) {
  return {"drop" + ending + ".png", width, 44, [=](Canvas& canvas) { sorting(canvas, width); }};
}
Picture dropEntry(const std::string& ending, int width) {
  return {"drop_entry" + ending + ".png", width, 44, [=](Canvas& canvas) { otherSorting(canvas, width); }};
}

Picture arrow(const std::string& file, double degrees) {
  return {file, 24, 24, [=](Canvas& canvas) {
            canvas.draw(turned(polygon({{5, 8}, {19, 8}, {12, 18}}), {12, 12}, degrees), {.fill = {butter, gold}});
          }};
}

/// The speech balloon of a person who stands to the left of it.
void says(Canvas& canvas) {
  const Shape balloon = joined({box({26, 6, 342, 156}, 30), polygon({{32, 124}, {13, 117}, {32, 92}})});
  canvas.draw(balloon, {.edge = {6, gold}, .shadow = {.blur = 6, .drop = 3}});
  canvas.draw(balloon, {.fill = {white, cream}});
}

const Pictures head("UI_Resources/Page", {{"says.png", 376, 172, says},
                                          strip("money.png", 286),
                                          strip("hearts.png", 122),
                                          drop("", 176),
                                          dropEntry("", 176),
                                          drop("_wide", 212),
                                          dropEntry("_wide", 212),
                                          arrow("arrow_down.png", 0),
                                          arrow("arrow_up.png", 180)});

}  // namespace
