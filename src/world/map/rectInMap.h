#pragma once

#include "engine/Geometry.h"

class Node;

// Where something that stands on the shop's map is in the window. Without it the rectangle is empty.
namespace ZupUtility {

/// `extra` surrounds it.
Rect getRectInMap(const Node* object, float extra = 0);
Rect getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset);
Rect getRectInMapWithBalloonSprite(const Node* balloon, const Node* object);

}  // namespace ZupUtility
