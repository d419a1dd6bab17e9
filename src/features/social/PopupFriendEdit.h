#pragma once

#include "src/data/tFriendInfo.h"

namespace PopupFriendEdit {

void askToDelete(const tFriendInfo& person);

}  // namespace PopupFriendEdit
