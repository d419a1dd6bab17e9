#pragma once

#include <cstdint>

#include "src/data/tFriendInfo.h"

/// Leads to the shop of the player with this member number, unless the shop is already shown.
void visitShop(int64_t memberNo);
void goHome();
/// Leads to a friend's shop. If the person isn't a friend yet, shows the person's profile instead.
void visitFriend(const tFriendInfo& person);

/// Requests a player's profile, and shows it when the reply comes.
void showProfile(int64_t memberNo);
