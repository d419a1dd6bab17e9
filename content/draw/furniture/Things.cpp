#include "content/draw/furniture/Things.h"

namespace {

constexpr int width = 128;
constexpr int floorHeight = 22;  // of a tile's middle above its lowest corner
constexpr int overlap = 4;       // so that no gap shows between the halves

std::string fileOf(int number) { return "Furniture" + std::to_string(number) + ".png"; }

}  // namespace

std::vector<Picture> thingsOfOneTile(const std::vector<Thing>& things) {
  std::vector<Picture> pictures;
  for (const Thing& thing : things) {
    const int height = thing.height + floorHeight;
    pictures.push_back(
        {fileOf(thing.number), width * thing.frames, height, [=](Canvas& canvas) {
           for (int i = 0; i < thing.frames; ++i) {
             const double left = i * width;
             canvas.inside(shapes::box({left, 0, width, double(height)}), [&] {
               thing.draw(Room(canvas, {left + width / 2, double(thing.height)}), double(i) / thing.frames);
             });
           }
         }});
  }
  return pictures;
}

std::vector<Picture> thingsOfTwoTiles(const std::vector<Thing>& things) {
  std::vector<Picture> pictures;
  for (const Thing& thing : things)
    for (const int half : {0, 1}) {
      // The second tile's middle lies 44 further right and 22 higher.
      const double height = thing.height + floorHeight + (half ? 0 : 22);
      const double middle = width / 2;
      const Point floor{middle - 44 * half, height - floorHeight + 22 * half};
      const Box shown =
          half ? Box{middle - overlap, 0, middle + overlap, height} : Box{0, 0, middle + 44 + overlap, height};
      const double left = half ? middle : -width, right = half ? 2 * width : middle + 44;
      pictures.push_back({fileOf(thing.number + half), width, int(height), [=](Canvas& canvas) {
                            canvas.inside(shapes::box(shown),
                                          [&] { thing.draw(Room(canvas, floor, left, right), 0); });
                          }});
    }
  return pictures;
}
