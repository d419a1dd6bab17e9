#include "engine/Entrance.h"

#include <algorithm>
#include <chrono>
#include <vector>

#include "engine/Node.h"
#include "engine/Screen.h"
#include "engine/Texture.h"

namespace {

/// What the machine is given of the pictures in one frame: a large one takes it a millisecond and more.
constexpr auto longestHandover = std::chrono::milliseconds(2);

struct Waiting {
  Weak<Node> node;
  Point place;
  float waited = 0;
};

std::vector<Waiting>& waiting() {
  static auto& waiting = *new std::vector<Waiting>;
  return waiting;
}

float longestWait = 0.3f;

/// Looks at the node as if it were drawn at its place, and sees to what is missing.
bool isReady(Node& node, Point place) {
  using Clock = std::chrono::steady_clock;
  const auto end = Clock::now() + longestHandover;
  bool isReady = true;
  Canvas& canvas = screen::canvas();
  canvas.lookOnly([&](const Texture& texture) {
    texture.readAhead();
    if (texture.isReady() && Clock::now() < end) texture.onScreen();
    else isReady = false;
  });
  const Point start = node.position();
  node.setPosition(place);
  node.setVisible(true);
  node.visit(canvas, node.parent() ? node.parent()->toWindow() : Transform{});
  node.setVisible(false);
  node.setPosition(start);
  canvas.lookOnly(nullptr);
  return isReady;
}

}  // namespace

void entrance::await(Node& node, Point place) {
  if (longestWait <= 0 || !node.isVisible()) return;
  if (isReady(node, place)) node.setVisible(true);
  else waiting().push_back({&node, place});
}

void entrance::await(Node& node) { await(node, node.position()); }

void entrance::setLongestWait(float seconds) { longestWait = seconds; }

void entrance::advance(float seconds) {
  std::erase_if(waiting(), [seconds](Waiting& one) {
    if (!one.node) return true;
    one.waited += seconds;
    const bool waits = one.node->isOnStage() && one.waited < longestWait;
    if (waits && !isReady(*one.node.get(), one.place)) return false;
    one.node->setVisible(true);
    return true;
  });
}

bool entrance::isAwaited(const Node& node) {
  if (waiting().empty()) return false;
  for (const Node* around = &node; around; around = around->parent())
    if (std::ranges::any_of(waiting(), [&](const Waiting& one) { return one.node.get() == around; })) return true;
  return false;
}
