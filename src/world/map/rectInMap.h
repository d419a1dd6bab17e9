#pragma once

#include "engine/Geometry.h"

class Node;

// Where an object on the map is in the window. The rectangle is empty if the object is null.
namespace ZupUtility {

/// The rectangle becomes wider and higher by `extraSize`, which is scaled like the object.
Rect getRectInMap(const Node* object, float extraSize = 0);
/// For a person. `offset` leads from the person's position to the lower left corner of the rectangle. Both `offset`
/// and `size` are for a map that isn't scaled.
Rect getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset);
/// For a balloon that belongs to the object.
Rect getRectInMapWithBalloonSprite(const Node* balloon, const Node* object);

}  // namespace ZupUtility
