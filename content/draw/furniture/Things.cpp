#include "content/draw/furniture/Things.h"

#include "content/draw/furniture/Portraits.h"

namespace {

constexpr int width = 128;
constexpr int middle = width / 2;
constexpr int floorHeight = tiles::height / 2;  // how high the middle of a tile is above its lowest corner
// The distance from the middle of a tile to that of the next one, up to the right
constexpr int further = tiles::width / 2, higher = tiles::height / 2;
constexpr int overlap = 4;  // of the two halves, so that no gap is visible between them

std::string fileOf(int number) { return "Furniture" + std::to_string(number) + ".png"; }

/// Adds the portrait of a whole piece. If `inRow` is above 1, it shows several pieces in a row up to the right.
void portray(const Thing& thing, int tiles) {
  const int up = higher * (thing.inRow - 1 + tiles - 1);
  const Point floor{double(middle), double(thing.height + up)};
  addPortrait(thing.number, {.width = width + further * (thing.inRow - 1 + tiles - 1),
                             .height = thing.height + floorHeight + up,
                             .draw =
                                 [=](Canvas& canvas, int frame) {
                                   for (int i = thing.inRow - 1; i >= 0; --i)
                                     thing.draw(ShopProperties(canvas, {floor.x + further * i, floor.y - higher * i}),
                                                double(frame) / thing.frames);
                                 },
                             .frames = thing.movesOnlyInUse ? 1 : thing.frames});
}

}  // namespace

std::vector<Picture> thingsOfOneTile(const std::vector<Thing>& things) {
  std::vector<Picture> pictures;
  for (const Thing& thing : things) {
    portray(thing, 1);
    const int height = thing.height + floorHeight;
    pictures.push_back(
        {fileOf(thing.number), width * thing.frames, height, [=](Canvas& canvas) {
           for (int i = 0; i < thing.frames; ++i) {
             const double left = i * width;
             canvas.inside(shapes::box({left, 0, width, double(height)}), [&] {
               thing.draw(ShopProperties(canvas, {left + middle, double(thing.height)}), double(i) / thing.frames);
             });
           }
         }});
  }
  return pictures;
}

std::vector<Picture> thingsOfTwoTiles(const std::vector<Thing>& things) {
  std::vector<Picture> pictures;
  for (const Thing& thing : things) {
    portray(thing, 2);
    for (const int half : {0, 1}) {
      const double height = thing.height + floorHeight + (half ? 0 : higher);
      // The middle of the first tile. Both pictures draw the thing from there.
      const Point floor{double(middle - further * half), height - floorHeight + higher * half};
      const Box shown =
          half ? Box{middle - overlap, 0, middle + overlap, height} : Box{0, 0, middle + further + overlap, height};
      const double left = half ? middle : -width, right = half ? 2 * width : middle + further;
      pictures.push_back({fileOf(thing.number + half), width, int(height), [=](Canvas& canvas) {
                            canvas.inside(shapes::box(shown),
                                          [&] { thing.draw(ShopProperties(canvas, floor, left, right), 0); });
                          }});
    }
  }
  return pictures;
}
