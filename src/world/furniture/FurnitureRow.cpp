#include "src/world/furniture/FurnitureRow.h"

#include <algorithm>
#include <iterator>

#include "src/data/tables/Levels.h"
#include "src/world/grid/Grid.h"

namespace {

using namespace furniture;

constexpr FurnitureRow rows[] = {
    {cut, Beside::behind, &LevelCapData::cut},
    {perm, Beside::before, &LevelCapData::perm},
    {cabinet, Beside::before, &LevelCapData::capa},
    {stand, Beside::nothing, &LevelCapData::seller},
    {sofa, Beside::before, &LevelCapData::sofa},
    {makeup, Beside::before, &LevelCapData::makUp},
    {nail, Beside::nothing, &LevelCapData::nail},
    {shampoo, Beside::atTheHead, &LevelCapData::shampoo},
    {massage, Beside::alongside, &LevelCapData::massage},
    {tanning, Beside::before, &LevelCapData::tanning},
    {footcare, Beside::before, &LevelCapData::footcare},
    {spa, Beside::behind, &LevelCapData::spa},
    {henna, Beside::alongside, &LevelCapData::henna},
};

constexpr FurnitureRow plain;

}  // namespace

const FurnitureRow& FurnitureRow::of(int kind) {
  const auto* row = std::ranges::find(rows, kind, &FurnitureRow::kind);
  return row == std::end(rows) ? plain : *row;
}

FurnitureRow::Layer FurnitureRow::layerOf(int kind) {
  switch (kind) {
    case door: return doorway;
    case underlay: return rug;
    case wallDecoration: return hanging;
    default: return standing;
  }
}

std::optional<IntPoint> FurnitureRow::clerkTile(IntPoint tile, int direction) const {
  const bool isTurned = direction & 1;
  const auto step = [&](IntPoint from, grid::Direction unturned, grid::Direction turned) {
    return grid::neighbour(from, isTurned ? turned : unturned);
  };
  IntPoint beside;
  switch (clerk) {
    case Beside::nothing: return {};
    case Beside::behind: beside = step(tile, grid::downLeft, grid::downRight); break;
    case Beside::before: beside = step(tile, grid::downRight, grid::downLeft); break;
    case Beside::atTheHead: beside = secondTile(secondTile(tile, direction), direction); break;
    case Beside::alongside: beside = grid::neighbour(tile, grid::twoUp); break;
  }
  return grid::holds(beside) ? std::optional(beside) : std::nullopt;
}

IntPoint secondTile(IntPoint tile, int direction) {
  return grid::neighbour(tile, direction & 1 ? grid::upLeft : grid::upRight);
}
