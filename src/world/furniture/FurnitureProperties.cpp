#include "src/world/furniture/FurnitureProperties.h"

#include <algorithm>
#include <iterator>

#include "src/data/tables/Levels.h"
#include "src/world/grid/Grid.h"

namespace {

using namespace furniture;

/// The kinds that people use.
constexpr FurnitureProperties rows[] = {
    {cut, ClerkPosition::behind, &LevelCapData::cut},
    {perm, ClerkPosition::inFront, &LevelCapData::perm},
    {cabinet, ClerkPosition::inFront, &LevelCapData::cabinets},
    {salesStand, ClerkPosition::noExtraTile, &LevelCapData::salesStands},
    {sofa, ClerkPosition::inFront, &LevelCapData::sofa},
    {makeup, ClerkPosition::inFront, &LevelCapData::makeup},
    {nail, ClerkPosition::noExtraTile, &LevelCapData::nail},
    {shampoo, ClerkPosition::atTheHead, &LevelCapData::shampoo},
    {massage, ClerkPosition::alongside, &LevelCapData::massage},
    {tanning, ClerkPosition::inFront, &LevelCapData::tanning},
    {footcare, ClerkPosition::inFront, &LevelCapData::footcare},
    {spa, ClerkPosition::behind, &LevelCapData::spa},
    {henna, ClerkPosition::alongside, &LevelCapData::henna},
};

constexpr FurnitureProperties decorationProperties;

}  // namespace

const FurnitureProperties& FurnitureProperties::of(int kind) {
  const auto* row = std::ranges::find(rows, kind, &FurnitureProperties::kind);
  return row == std::end(rows) ? decorationProperties : *row;
}

FurnitureProperties::Layer FurnitureProperties::layerOf(int kind) {
  switch (kind) {
    case door: return doorway;
    case carpet: return rug;
    case wallDecoration: return hanging;
    default: return standing;
  }
}

std::optional<IntPoint> FurnitureProperties::clerkTile(IntPoint tile, int direction) const {
  const bool isTurned = direction & 1;  // even numbers are the normal direction
  const auto nextTile = [&](IntPoint from, grid::Direction unturned, grid::Direction turned) {
    return grid::neighbour(from, isTurned ? turned : unturned);
  };
  IntPoint workTile;
  switch (clerkPosition) {
    case ClerkPosition::noExtraTile: return {};
    case ClerkPosition::behind: workTile = nextTile(tile, grid::downLeft, grid::downRight); break;
    case ClerkPosition::inFront: workTile = nextTile(tile, grid::downRight, grid::downLeft); break;
    case ClerkPosition::atTheHead: workTile = secondHalfTile(secondHalfTile(tile, direction), direction); break;
    case ClerkPosition::alongside: workTile = grid::neighbour(tile, grid::twoUp); break;
  }
  return grid::contains(workTile) ? std::optional(workTile) : std::nullopt;
}

IntPoint secondHalfTile(IntPoint tile, int direction) {
  return grid::neighbour(tile, direction & 1 ? grid::upLeft : grid::upRight);
}
