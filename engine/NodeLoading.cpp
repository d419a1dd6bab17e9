#include "engine/NodeLoading.h"

#include <algorithm>
#include <chrono>
#include <vector>

#include "engine/Node.h"
#include "engine/Screen.h"
#include "engine/Texture.h"

namespace {

/// After this time, preparePictures() copies no more pictures to the renderer and leaves the rest for the next frame.
/// A large picture takes a millisecond or more.
constexpr auto maxCopyTime = std::chrono::milliseconds(2);

struct DelayedNode {
  Weak<Node> node;
  Point finalPosition;
  float secondsWaited = 0;
  bool isDelayOver = false;
};

std::vector<DelayedNode>& delayedNodes() {
  static auto& nodes = *new std::vector<DelayedNode>;
  return nodes;
}

float maxDelaySeconds = 0.3f;

/// Checks the pictures that the node would draw at this position, and loads those that are missing. Returns true if
/// all are ready.
bool preparePictures(Node& node, Point position) {
  using Clock = std::chrono::steady_clock;
  const auto copyUntil = Clock::now() + maxCopyTime;
  bool areAllReady = true;
  Canvas& canvas = screen::canvas();
  canvas.reportInsteadOfDrawing([&](const Texture& texture) {
    texture.preload();
    if (texture.isReady() && Clock::now() < copyUntil) texture.gpuTexture();  // copies it to the renderer
    else areAllReady = false;
  });
  const Point currentPosition = node.position();
  node.setPosition(position);
  node.drawWithChildren(canvas, node.parent() ? node.parent()->toWindow() : Transform{});
  node.setPosition(currentPosition);
  canvas.reportInsteadOfDrawing(nullptr);
  return areAllReady;
}

}  // namespace

void nodeLoading::delayUntilReady(Node& node, Point finalPosition) {
  if (maxDelaySeconds > 0 && node.isVisible() && !preparePictures(node, finalPosition))
    delayedNodes().push_back({&node, finalPosition});
}

void nodeLoading::delayUntilReady(Node& node) { delayUntilReady(node, node.position()); }

void nodeLoading::setMaxDelay(float seconds) { maxDelaySeconds = seconds; }

void nodeLoading::advance(float seconds) {
  for (DelayedNode& delayed : delayedNodes()) {
    delayed.secondsWaited += seconds;
    // preparePictures() finds the pictures of a node by drawing it, but delayed nodes aren't drawn. So the node
    // counts as not delayed during this call. The result then decides whether the delay goes on.
    delayed.isDelayOver = true;
    if (delayed.node && delayed.node->isOnStage() && delayed.secondsWaited < maxDelaySeconds)
      delayed.isDelayOver = preparePictures(*delayed.node.get(), delayed.finalPosition);
  }
  std::erase_if(delayedNodes(), [](const DelayedNode& delayed) { return delayed.isDelayOver; });
}

bool nodeLoading::isDelayed(const Node& node) {
  return std::ranges::any_of(delayedNodes(), [&](const DelayedNode& delayed) {
    return !delayed.isDelayOver && delayed.node.get() == &node;
  });
}

bool nodeLoading::isInDelayedNode(const Node& node) {
  if (delayedNodes().empty()) return false;
  for (const Node* ancestor = &node; ancestor; ancestor = ancestor->parent())
    if (isDelayed(*ancestor)) return true;
  return false;
}
