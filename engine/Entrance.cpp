#include "engine/Entrance.h"

#include <algorithm>
#include <chrono>
#include <vector>

#include "engine/Node.h"
#include "engine/Screen.h"
#include "engine/Texture.h"

namespace {

/// After this time, isReady() copies no more pictures to the renderer. A large picture takes a millisecond or more.
constexpr auto longestHandover = std::chrono::milliseconds(2);

struct Waiting {
  Weak<Node> node;
  Point place;
  float waited = 0;
  bool isOver = false;
};

std::vector<Waiting>& waiting() {
  static auto& waiting = *new std::vector<Waiting>;
  return waiting;
}

float longestWait = 0.3f;

/// Checks the pictures that the node would draw at `place`, and loads those that are missing. Returns true if all are
/// ready.
bool isReady(Node& node, Point place) {
  using Clock = std::chrono::steady_clock;
  const auto end = Clock::now() + longestHandover;
  bool isReady = true;
  Canvas& canvas = screen::canvas();
  canvas.lookOnly([&](const Texture& texture) {
    texture.readAhead();
    if (texture.isReady() && Clock::now() < end) texture.gpuTexture();
    else isReady = false;
  });
  const Point start = node.position();
  node.setPosition(place);
  node.visit(canvas, node.parent() ? node.parent()->toWindow() : Transform{});
  node.setPosition(start);
  canvas.lookOnly(nullptr);
  return isReady;
}

}  // namespace

void entrance::await(Node& node, Point place) {
  if (longestWait > 0 && node.isVisible() && !isReady(node, place)) waiting().push_back({&node, place});
}

void entrance::await(Node& node) { await(node, node.position()); }

void entrance::setLongestWait(float seconds) { longestWait = seconds; }

void entrance::advance(float seconds) {
  for (Waiting& one : waiting()) {
    one.waited += seconds;
    one.isOver = true;  // otherwise isReady() would not look at the node's pictures
    if (one.node && one.node->isOnStage() && one.waited < longestWait)
      one.isOver = isReady(*one.node.get(), one.place);
  }
  std::erase_if(waiting(), [](const Waiting& one) { return one.isOver; });
}

bool entrance::isDelayed(const Node& node) {
  return std::ranges::any_of(waiting(), [&](const Waiting& one) { return !one.isOver && one.node.get() == &node; });
}

bool entrance::isInDelayedNode(const Node& node) {
  if (waiting().empty()) return false;
  for (const Node* around = &node; around; around = around->parent())
    if (isDelayed(*around)) return true;
  return false;
}
