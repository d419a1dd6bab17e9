#pragma once

#include <vector>

#include "src/world/grid/Grid.h"

/// Finds the path with the fewest steps from one tile to another. If there are several, it always finds the same one.
///
///   AStar search(start, goal);
///   search.SetOccupideTile(goal);         // only if the goal is a seat, which would block the path otherwise
///   const auto path = search.getSolve();  // empty if there is no path
///
/// The walkable tiles are cached. Call CIsometricMap::initAccessableTile() when the shop has changed.
class AStar {
 public:
  AStar(IntPoint start, IntPoint goal) : start_(start), goal_(goal) {}

  /// Makes a blocked tile walkable for this search only.
  void SetOccupideTile(IntPoint tile) {
    if (grid::contains(tile)) unblockedTiles_.push_back(tile);
  }
  /// Returns the path in reverse order: the goal first, the first step last. The start is only included if it is also
  /// the goal.
  std::vector<IntPoint> getSolve() const;

  static void resetMapInfo();

 private:
  const IntPoint start_;
  const IntPoint goal_;
  std::vector<IntPoint> unblockedTiles_;
};
