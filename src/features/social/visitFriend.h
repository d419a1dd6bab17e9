#pragma once

#include <cstdint>

#include "src/data/tFriendInfo.h"

/// Leads to a member's shop, unless that is the one shown.
void visitShop(int64_t memberNo);
/// Whatever shop is shown, and whoever the server says it belongs to.
void goHome();
/// The same for somebody from one of the lists. Who is no friend yet shows his profile instead.
void visitFriend(const tFriendInfo& person);

/// Shows who a member is, once the server has told it.
void showProfile(int64_t memberNo);
