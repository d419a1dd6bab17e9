#pragma once

#include <functional>

#include "engine/Node.h"

/// A row of pictures or other nodes, shown a few at a time: they fade in one after the other, stay for a moment, and
/// fade out before the next few appear. If there is room for all of them, they stay.
class FadingPages : public Node {
 public:
  static constexpr int nodesPerPage = 4;
  /// Creates the node with this index, counted from 0. Its middle must be at (0, 0).
  using NodeFactory = std::function<Node*(int index)>;

  /// The middle of the row is at the position of this node. `spacing` is the distance between two nodes in points.
  FadingPages(int nodeCount, float spacing, const NodeFactory& createNode);

  void onEnter() override;

 private:
  void showPage(int firstNodeIndex);
  void updateOpacity(float seconds);

  const int nodeCount_;
  const float spacing_;
  const NodeFactory createNode_;
  int firstNodeIndex_ = 0;
  float secondsOnPage_ = 0;
};
