#include "src/world/furniture/FurnitureRow.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "src/data/tables/Levels.h"
#include "src/world/grid/Grid.h"

namespace {

using namespace furniture;

constexpr FurnitureRow rows[] = {
    {cut, true, true, true, Beside::behind, &LevelCapData::cut},
    {perm, true, true, false, Beside::before, &LevelCapData::perm},
    {cabinet, true, true, false, Beside::before, &LevelCapData::capa},
    {stand, true, false, false, Beside::nothing, &LevelCapData::seller},
    {sofa, true, true, false, Beside::before, &LevelCapData::sofa},
    {makeup, true, true, false, Beside::before, &LevelCapData::makUp},
    {nail, true, true, true, Beside::nothing, &LevelCapData::nail},
    {shampoo, true, true, true, Beside::atTheHead, &LevelCapData::shampoo},
    {massage, true, true, true, Beside::alongside, &LevelCapData::massage},
    {tanning, true, true, false, Beside::before, &LevelCapData::tanning},
    {footcare, true, true, false, Beside::before, &LevelCapData::footcare},
    {spa, true, true, true, Beside::behind, &LevelCapData::spa},
    {henna, true, true, true, Beside::alongside, &LevelCapData::henna},
};

constexpr FurnitureRow plain;

}  // namespace

const FurnitureRow& FurnitureRow::of(int kind) {
  const auto* row = std::ranges::find(rows, kind, &FurnitureRow::kind);
  return row == std::end(rows) ? plain : *row;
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
