#pragma once

#include <cstdint>

#include "src/data/tFriendInfo.h"

/// Leads to a member's shop, unless it is already shown.
void visitShop(int64_t memberNo);
/// Leads to the player's own shop. It is loaded again even if it is already shown.
void goHome();
/// Leads to the shop of a person from one of the lists. If the person isn't a friend yet, shows the profile instead.
void visitFriend(const tFriendInfo& person);

/// Requests a member's profile, and shows it when the reply comes.
void showProfile(int64_t memberNo);
