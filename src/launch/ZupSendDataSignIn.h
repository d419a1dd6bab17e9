#pragma once

/// Requests that the title sends, or that belong to something that has begun there.
namespace ZupSendDataUser {

void callGetGuestSocialID();
void callGiveCafeJoin();

}  // namespace ZupSendDataUser
