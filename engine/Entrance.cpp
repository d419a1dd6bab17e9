#include "engine/Entrance.h"

#include <algorithm>
#include <chrono>
#include <vector>

#include "engine/Node.h"
#include "engine/Screen.h"
#include "engine/Texture.h"

namespace {

/// After this time, preparePictures() copies no more pictures to the renderer. A large picture takes a millisecond or
/// more.
constexpr auto longestCopyTime = std::chrono::milliseconds(2);

struct DelayedNode {
  Weak<Node> node;
  Point place;
  float secondsWaited = 0;
  bool isOver = false;
};

std::vector<DelayedNode>& delayedNodes() {
  static auto& nodes = *new std::vector<DelayedNode>;
  return nodes;
}

float longestDelay = 0.3f;

/// Checks the pictures that the node would draw at `place`, and loads those that are missing. Returns true if all are
/// ready.
bool preparePictures(Node& node, Point place) {
  using Clock = std::chrono::steady_clock;
  const auto end = Clock::now() + longestCopyTime;
  bool areAllReady = true;
  Canvas& canvas = screen::canvas();
  canvas.setTextureReporter([&](const Texture& texture) {
    texture.preload();
    if (texture.isReady() && Clock::now() < end) texture.gpuTexture();
    else areAllReady = false;
  });
  const Point start = node.position();
  node.setPosition(place);
  node.visit(canvas, node.parent() ? node.parent()->toWindow() : Transform{});
  node.setPosition(start);
  canvas.setTextureReporter(nullptr);
  return areAllReady;
}

}  // namespace

void entrance::delayUntilReady(Node& node, Point place) {
  if (longestDelay > 0 && node.isVisible() && !preparePictures(node, place)) delayedNodes().push_back({&node, place});
}

void entrance::delayUntilReady(Node& node) { delayUntilReady(node, node.position()); }

void entrance::setLongestDelay(float seconds) { longestDelay = seconds; }

void entrance::advance(float seconds) {
  for (DelayedNode& delayed : delayedNodes()) {
    delayed.secondsWaited += seconds;
    delayed.isOver = true;  // otherwise preparePictures() would not look at the node's pictures
    if (delayed.node && delayed.node->isOnStage() && delayed.secondsWaited < longestDelay)
      delayed.isOver = preparePictures(*delayed.node.get(), delayed.place);
  }
  std::erase_if(delayedNodes(), [](const DelayedNode& delayed) { return delayed.isOver; });
}

bool entrance::isDelayed(const Node& node) {
  return std::ranges::any_of(
      delayedNodes(), [&](const DelayedNode& delayed) { return !delayed.isOver && delayed.node.get() == &node; });
}

bool entrance::isInDelayedNode(const Node& node) {
  if (delayedNodes().empty()) return false;
  for (const Node* around = &node; around; around = around->parent())
    if (isDelayed(*around)) return true;
  return false;
}
