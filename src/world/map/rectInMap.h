#pragma once

#include "engine/Geometry.h"

class Node;

// Where an object on the map is in the window. The rectangle is empty if the object is null.
namespace ZupUtility {

/// The rectangle becomes wider and higher by `extra`, which is scaled like the object.
Rect getRectInMap(const Node* object, float extra = 0);
Rect getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset);
Rect getRectInMapWithBalloonSprite(const Node* balloon, const Node* object);

}  // namespace ZupUtility
