#pragma once

/// Requests that the title sends, or that belong to something that has begun there.
namespace ZupSendDataUser {

/// Requests a number for a new guest.
void callGetGuestSocialID();
/// Requests the reward for opening the link of a notice.
void callGiveCafeJoin();

}  // namespace ZupSendDataUser
