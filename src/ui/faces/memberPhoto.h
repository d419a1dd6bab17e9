#pragma once

#include <cstdint>
#include <string>

#include "src/ui/faces/UserPhotoSprite.h"

/// Creates a sprite with a member's photo. Its anchor is the lower left corner. Built-in friends have pictures of
/// their own; all other photos come from UserPhotoManager. For `sizeType` see UserPhotoSprite. `picture` is the
/// address of the photo, which is only needed for members that the friend store doesn't know yet. Returns null if
/// there is no picture.
UserPhotoSprite* memberPhoto(int64_t memberNo, int sizeType, const std::string& picture = "");
/// Adds the sprite that memberPhoto() creates to `parent`, at this position. Returns null if there is no picture.
UserPhotoSprite* addMemberPhoto(Node& parent, Point at, int64_t memberNo, int sizeType,
                                const std::string& picture = "", int z = 0);
