#pragma once

#include <cstdint>
#include <string>

#include "src/ui/faces/UserPhotoSprite.h"

/// Creates a sprite with the photo of a member: the player, a friend or another player. Its anchor is the lower left
/// corner. Built-in friends, who aren't real players, have pictures of their own; all other photos come from
/// UserPhotoManager. `sizeType` is a UserPhotoSprite::SizeType. `photoAddress` is only needed for members whom
/// cFriendManager doesn't know yet. Returns null if there is no picture.
UserPhotoSprite* createMemberPhoto(int64_t memberNo, int sizeType, const std::string& photoAddress = "");
/// Adds the sprite that createMemberPhoto() creates to `parent`, at this position. Returns null if there is no
/// picture.
UserPhotoSprite* addMemberPhoto(Node& parent, Point photoPosition, int64_t memberNo, int sizeType,
                                const std::string& photoAddress = "", int z = 0);
