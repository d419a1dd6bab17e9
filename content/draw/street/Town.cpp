#include "content/draw/street/Town.h"

#include <algorithm>
#include <span>
#include <stdexcept>

#include "src/world/map/cityPieces.h"

namespace {

/// The point where the two rows of houses meet, in pixels from the middle of the map's first tile.
constexpr Point origin{880, 462};
constexpr int halfTile = tiles::height / 2;

/// How far a thing can extend from its corner that is nearest to the viewer, in pixels: `reach` up and to both sides,
/// `below` downwards.
constexpr double reach = 260, below = 60;

/// Returns the lowest corner of the tile on which the map has this piece, in pixels.
Point placeOf(int type) {
  using Pieces = std::span<const city::CityPiece>;
  for (const Pieces pieces : {Pieces(city::behindShop), Pieces(city::inFrontOfShop)})
    for (const city::CityPiece& piece : pieces)
      if (piece.type == type) {
        const auto [column, row] = piece.tile;
        return {double(column * tiles::width + row % 2 * tiles::width / 2), double((row + 1) * halfTile)};
      }
  throw std::logic_error("the map has no place for " + std::to_string(type));
}

}  // namespace

void town::roundShadow(const ShopProperties& room, double radius) {
  room.disc(0, 0, 0, radius, {.fill = {palette::violet.faded(0.16)}});
}

void town::paint(const ShopProperties& room, const Scene& scene, double width, double height) {
  const auto draw = [&](std::vector<Thing> things) {
    std::ranges::stable_sort(things, std::less(), [](const Thing& thing) { return thing.b - thing.a; });
    for (const auto& [a, b, draw] : things) {
      const Point foot = room.at(a, b);
      if (foot.x > -reach && foot.x < width + reach && foot.y > -below && foot.y < height + reach)
        draw(ShopProperties(room.canvas, foot));
    }
  };
  scene.ground(room);
  draw(scene.things);
  draw(scene.onPavement);
  if (scene.foreground) scene.foreground(room);
}

std::vector<SheetFrame> town::cut(const Scene& scene, const std::vector<Cut>& cuts) {
  std::vector<SheetFrame> frames;
  for (const auto& [type, width, height] : cuts) {
    const auto [x, y] = placeOf(type);
    const Point corner{origin.x - x + width / 2.0, origin.y - y + height};
    frames.push_back({"Furniture" + std::to_string(type), width, height,
                      [=](Canvas& canvas) { paint(ShopProperties(canvas, corner), scene, width, height); }});
  }
  return frames;
}

SheetFrame town::standing(const std::string& name, int width, int height,
                          const std::function<void(const ShopProperties&)>& draw) {
  return {name, width, height, [=](Canvas& canvas) {
            draw(ShopProperties(canvas, {width / 2.0, double(height - halfTile)}));
          }};
}
