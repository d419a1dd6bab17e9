#pragma once

/// Requests of the title, and for what was begun there.
namespace ZupSendDataUser {

void callGetGuestSocialID();
void callGiveCafeJoin();

}  // namespace ZupSendDataUser
