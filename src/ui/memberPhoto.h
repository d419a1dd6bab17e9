#pragma once

#include <cstdint>
#include <string>

class Sprite;

/// A member's photo, standing on its bottom left corner: a built-in friend's own picture, or what UserPhotoManager has.
/// For the size see UserPhotoSprite. `picture` is where the photo of somebody is whom the friend store doesn't know
/// yet. Null when there is none.
Sprite* memberPhoto(int64_t memberNo, int sizeType, const std::string& picture = "");
