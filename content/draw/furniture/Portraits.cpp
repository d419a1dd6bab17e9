#include "content/draw/furniture/Portraits.h"

#include <algorithm>
#include <map>

#include "content/draw/Pictures.h"

namespace {

struct Entry {
  Portrait portrait;
  Box shown = {};  // the area that isn't empty in at least one frame; measured when it is first needed
};

std::map<int, Entry>& entries() {
  static std::map<int, Entry> entries;
  return entries;
}

Box measure(const Portrait& portrait) {
  Canvas canvas(portrait.width, portrait.height);
  for (int i = 0; i < portrait.frames; ++i) portrait.draw(canvas, i);
  return canvas.drawn();
}

}  // namespace

void addPortrait(int number, const Portrait& portrait) {
  constexpr int size = 146;  // in pixels, as large as the cards of the furniture shop allow
  constexpr double margin = 3;
  entries().insert({number, {portrait}});
  const auto draw = [=](Canvas& canvas, int frame) {
    showPiece(canvas, number, {margin, margin, size - 2 * margin, size - 2 * margin}, frame);
  };
  Pictures(
      "UI_Resources/Icon_Furniture",
      {film("FurnitureIcon" + std::to_string(number) + ".png", {portrait.frames, portrait.frames, size, size}, draw)},
      Home::server);
}

void showPiece(Canvas& canvas, int number, Box box, int frame) {
  constexpr double largest = 1.6;  // limits the scale, so that small pieces still look smaller than large ones
  Entry& entry = entries().at(number);
  if (!entry.shown.width) entry.shown = measure(entry.portrait);
  const Box& shown = entry.shown;
  const double scale = std::min({box.width / shown.width, box.height / shown.height, largest});
  const Point corner{box.x + (box.width - scale * shown.width) / 2 - scale * shown.x,
                     box.y + (box.height - scale * shown.height) / 2 - scale * shown.y};
  canvas.inside(shapes::box(box), [&] { canvas.placed(corner, scale, [&] { entry.portrait.draw(canvas, frame); }); });
}
