#include "src/world/grid/Grid.h"

#include <gtest/gtest.h>

namespace {

TEST(Grid, NeighbourLiesInTheGivenDirection) {
  constexpr float x = grid::tileSize.width / 2, y = grid::tileSize.height / 2;
  const struct {
    grid::Direction there, back;
    Point way;
  } steps[] = {{grid::upLeft, grid::downRight, {-x, y}},
               {grid::upRight, grid::downLeft, {x, y}},
               {grid::twoUp, grid::twoDown, {0, 2 * y}},
               {grid::left, grid::right, {-2 * x, 0}}};
  for (const IntPoint from : {IntPoint{5, 3}, IntPoint{5, 4}})
    for (const auto& [there, back, way] : steps) {
      const IntPoint beside = grid::neighbour(from, there);
      EXPECT_EQ(grid::middleOf(beside) - grid::middleOf(from), way) << from.y << there;
      EXPECT_EQ(grid::neighbour(beside, back), from) << from.y << there;
    }
  EXPECT_EQ(grid::neighbour({5, 3}, grid::upLeft), (IntPoint{5, 2}));
}

TEST(Grid, DoesNotContainTilesBeyondItsEdge) {
  EXPECT_TRUE(grid::contains({0, 0}) && grid::contains({20, 67}));
  EXPECT_FALSE(grid::contains(grid::neighbour({0, 4}, grid::downLeft)) ||
               grid::contains(grid::neighbour({20, 67}, grid::right)));
}

}  // namespace
