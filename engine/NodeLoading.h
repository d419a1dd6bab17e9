#pragma once

#include "engine/Geometry.h"

class Node;

/// Delays the appearance of new nodes until their pictures are ready. Otherwise the frame that loads them would take
/// so long that all movements stop for a moment. The pictures are loaded on background threads. Until then the node
/// isn't drawn, its actions don't run, and it receives no touches; the same is true of its children. In all other
/// respects the node is on the stage. For example, it can be hidden in the meantime and then doesn't appear.
namespace nodeLoading {

/// Delays the node if its pictures aren't ready. `finalPosition` is where the node will be once it has moved
/// into view: only pictures that are visible there matter. Without it, the node's current position is used.
void delayUntilReady(Node& node, Point finalPosition);
void delayUntilReady(Node& node);

/// The longest delay. After it the node appears in any case, and its first frame has to load the missing pictures.
/// With 0 there is no delay, for example in tests that control the game's clock.
void setMaxDelay(float seconds);

/// Called by the director as time passes.
void advance(float seconds);
/// Whether this node itself is delayed.
bool isDelayed(const Node& node);
/// Whether the node or one of its parents is delayed.
bool isInDelayedNode(const Node& node);

}  // namespace nodeLoading
