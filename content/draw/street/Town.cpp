#include "content/draw/street/Town.h"

#include <algorithm>
#include <iterator>

namespace {

constexpr Point origin{880, 462};  // pixels from the middle of the map's first tile
constexpr int tileWidth = 88, rowHeight = 22, halfTile = 22;

/// Nothing reaches further from its foremost corner.
constexpr double reach = 260, below = 60;

Point lowestCorner(int column, int row) {
  return {double(column * tileWidth + row % 2 * tileWidth / 2), double(row * rowHeight + halfTile)};
}

}  // namespace

std::vector<SheetFrame> town::cut(Scene scene, const std::vector<Cut>& cuts) {
  std::ranges::stable_sort(scene.things, std::less(), [](const Thing& thing) { return thing.b - thing.a; });
  std::ranges::copy(scene.onPavement, std::back_inserter(scene.things));
  std::vector<SheetFrame> frames;
  for (const auto& [type, column, row, width, height] : cuts) {
    const auto [x, y] = lowestCorner(column, row);
    const Point corner{origin.x - x + width / 2.0, origin.y - y + height};
    frames.push_back({"Furniture" + std::to_string(type), width, height, [=](Canvas& canvas) {
                        const Room all(canvas, corner);
                        scene.ground(all);
                        for (const auto& [a, b, draw] : scene.things) {
                          const Point foot = all.at(a, b);
                          if (foot.x > -reach && foot.x < width + reach && foot.y > -below && foot.y < height + reach)
                            draw(Room(canvas, foot));
                        }
                        if (scene.air) scene.air(all);
                      }});
  }
  return frames;
}

SheetFrame town::standing(const std::string& name, int width, int height,
                          const std::function<void(const Room&)>& draw) {
  return {name, width, height, [=](Canvas& canvas) { draw(Room(canvas, {width / 2.0, double(height - halfTile)})); }};
}
