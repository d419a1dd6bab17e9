#pragma once

#include <cstdint>
#include <string>

#include "src/ui/faces/UserPhotoSprite.h"

/// Creates a sprite with the photo of a member: the player, a friend (also a built-in one) or another player. Its
/// anchor is the lower left corner. `sizeType` is a UserPhotoSprite::SizeType. `photoAddress` is only needed for
/// members whom cFriendManager doesn't know yet. Returns null if there is no picture.
UserPhotoSprite* createMemberPhoto(int64_t memberNo, int sizeType, const std::string& photoAddress = "");
/// Like createMemberPhoto(), but also adds the sprite to `parent`, at this position.
UserPhotoSprite* addMemberPhoto(Node& parent, Point photoPosition, int64_t memberNo, int sizeType,
                                const std::string& photoAddress = "", int z = 0);
