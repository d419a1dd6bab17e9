#pragma once

#include "engine/Geometry.h"

class Node;

// These functions return the rectangle that an object on the map covers in the window. It is empty if the object is
// null
namespace ZupUtility {

/// For an object that is a sprite. The rectangle is wider and higher than the object by `extraSize`, which is scaled
/// like the object.
Rect getRectInMap(const Node* object, float extraSize = 0);
/// For a person. `offset` leads from the person's position to the lower left corner of the rectangle. Both `offset`
/// and `size` are given for a map that isn't zoomed.
Rect getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset);
/// For a balloon above the object. The rectangle is twice as wide and high as the balloon.
Rect getRectInMapWithBalloonSprite(const Node* balloon, const Node* object);

}  // namespace ZupUtility
