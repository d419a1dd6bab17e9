#pragma once

#include "src/data/tFriendInfo.h"

namespace PopupFriendEdit {

/// Asks whether the player wants to delete this friend. OK asks the server to do it.
void askToDelete(const tFriendInfo& person);

}  // namespace PopupFriendEdit
