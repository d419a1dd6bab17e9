#pragma once

#include <vector>

#include "src/world/grid/Grid.h"

/// The way from one tile to another with the fewest steps; of several always the same one.
///
///   AStar search(start, goal);
///   search.SetOccupideTile(goal);        the chair that he has reserved
///   const auto way = search.getSolve();  empty when there is none
///
/// Where people can walk is looked up once, and kept until the shop changes.
class AStar {
 public:
  AStar(IntPoint start, IntPoint goal) : start_(start), goal_(goal) {}

  /// Opens a tile for this search alone.
  void SetOccupideTile(IntPoint tile) {
    if (grid::holds(tile)) open_.push_back(tile);
  }
  /// The goal first, the first step last; the start only when it is the goal.
  std::vector<IntPoint> getSolve() const;

  /// The shop has changed.
  static void resetMapInfo();

 private:
  const IntPoint start_;
  const IntPoint goal_;
  std::vector<IntPoint> open_;
};
