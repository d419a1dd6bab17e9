#pragma once

#include <cstdint>
#include <string>

#include "src/ui/faces/UserPhotoSprite.h"

/// A member's photo, standing on its bottom left corner: a built-in friend's own picture, or what UserPhotoManager
/// has. For the size see UserPhotoSprite. `picture` is where the photo of somebody is whom the friend store doesn't
/// know yet. Null when there is none.
UserPhotoSprite* memberPhoto(int64_t memberNo, int sizeType, const std::string& picture = "");
/// The same in its place on another node.
UserPhotoSprite* addMemberPhoto(Node& parent, Point at, int64_t memberNo, int sizeType,
                                const std::string& picture = "", int z = 0);
