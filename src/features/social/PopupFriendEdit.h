#pragma once

#include "src/data/tFriendInfo.h"

namespace PopupFriendEdit {

/// Asks whether the player wants to delete a friend.
void open(const tFriendInfo& person);

}  // namespace PopupFriendEdit
