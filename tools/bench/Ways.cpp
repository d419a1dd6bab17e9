#include <boost/graph/astar_search.hpp>
#include <boost/graph/compressed_sparse_row_graph.hpp>

#include <algorithm>
#include <array>
#include <cstdlib>
#include <utility>
#include <vector>

#include "engine/Chance.h"
#include "src/world/grid/Ground.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

using Graph = boost::compressed_sparse_row_graph<boost::directedS>;
using Pair = std::pair<IntPoint, IntPoint>;

std::vector<IntPoint> walkableTiles() {
  std::vector<IntPoint> found;
  grid::forEachTile([&](IntPoint tile) {
    if (CIsometricMap::sharedMap()->isWalkable(tile)) found.push_back(tile);
  });
  return found;
}

Graph steps() {
  const TileLayer<bool>& floor = Ground::shown().shopFloor;
  std::vector<std::pair<int, int>> edges;
  for (const IntPoint tile : walkableTiles())
    for (int i = grid::upLeft; i <= grid::right; ++i) {
      const auto step = static_cast<grid::Direction>(i);
      const IntPoint next = grid::neighbour(tile, step);
      const bool isDoorway = step == grid::upLeft || step == grid::downRight;
      if (CIsometricMap::sharedMap()->isWalkable(next) && (isDoorway || floor.at(tile) == floor.at(next)))
        edges.emplace_back(grid::indexOf(tile), grid::indexOf(next));
    }
  return {boost::edges_are_unsorted, edges.begin(), edges.end(), grid::tiles};
}

/// The least steps between two tiles: both diagonals, as kings count on a board that stands on its corner.
class StepsTo : public boost::astar_heuristic<Graph, int> {
 public:
  explicit StepsTo(int goal) : goal_(boardPlace(grid::tileAt(goal))) {}
  int operator()(size_t tile) const {
    const auto [down, up] = boardPlace(grid::tileAt(static_cast<int>(tile)));
    return std::max(std::abs(down - goal_.first), std::abs(up - goal_.second));
  }

 private:
  static std::pair<int, int> boardPlace(IntPoint tile) {
    const int halfTiles = 2 * tile.x + grid::isOdd(tile.y);
    return {(halfTiles + tile.y + grid::rows) / 2, (halfTiles - tile.y + grid::rows) / 2};
  }
  const std::pair<int, int> goal_;
};

struct Arrived {};
class UntilGoal : public boost::default_astar_visitor {
 public:
  explicit UntilGoal(size_t goal) : goal_(goal) {}
  void examine_vertex(size_t tile, const Graph&) const {
    if (tile == goal_) throw Arrived();
  }

 private:
  size_t goal_;
};

std::vector<IntPoint> byBoost(const Graph& graph, const Pair& pair) {
  static std::array<size_t, grid::tiles> from;
  static std::array<int, grid::tiles> distance, cost;
  static std::array<boost::default_color_type, grid::tiles> color;
  const int start = grid::indexOf(pair.first), goal = grid::indexOf(pair.second);
  try {
    boost::astar_search(graph, start, StepsTo(goal),
                        boost::visitor(UntilGoal(goal))
                            .predecessor_map(from.data())
                            .distance_map(distance.data())
                            .rank_map(cost.data())
                            .color_map(color.data())
                            .weight_map(boost::static_property_map<int>(1)));
  } catch (const Arrived&) {
    std::vector<IntPoint> way;
    for (int at = goal; at != start; at = static_cast<int>(from[at])) way.push_back(grid::tileAt(at));
    return way;
  }
  return {};
}

std::vector<IntPoint> byGame(const Pair& pair) { return AStar(pair.first, pair.second).getSolve(); }

}  // namespace

double measure::ways() {
  FullShop shop;
  shop.open(0);
  const Graph graph = steps();
  const std::vector<IntPoint> ends = walkableTiles();
  const auto anyEnd = [&] { return ends[chance::next() % ends.size()]; };
  std::vector<Pair> pairs;
  while (pairs.size() < 500) {
    const Pair pair{anyEnd(), anyEnd()};
    const size_t steps = byGame(pair).size();
    if (pair.first == pair.second || steps == 0) continue;
    if (byBoost(graph, pair).size() != steps) return different;
    pairs.push_back(pair);
  }
  return ratio(
      101, [&] { for (const Pair& pair : pairs) byGame(pair); },
      [&] { for (const Pair& pair : pairs) byBoost(graph, pair); });
}
