#pragma once

#include "engine/Geometry.h"

class Node;

/// What is new must not hold up a frame. What has just been put onto the stage is not drawn until its pictures are
/// read and painted, which happens beside the game, and until then nothing in it begins to act or hears a finger. For
/// everything else it is there, and who hides it meanwhile won't see it appear.
namespace entrance {

/// `place` is where the node will stand: what is to be seen there is what is waited for.
void await(Node& node, Point place);
void await(Node& node);

/// After so long it appears anyway, and its first frame has to do the rest. With 0 nothing waits, which is for those
/// who look at single frames of a clock of their own.
void setLongestWait(float seconds);

/// For the director: a frame passes.
void advance(float seconds);
/// Whether the node itself still waits.
bool isHeldBack(const Node& node);
/// Whether the node, or one that it is in, still waits.
bool isAwaited(const Node& node);

}  // namespace entrance
