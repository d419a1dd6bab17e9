#pragma once

/// The request for a guest's number, which the title needs, and the request for the reward of a notice that the
/// player has opened there.
namespace ZupSendDataUser {

/// Requests a number for a new guest.
void callGetGuestSocialID();
/// Requests the reward for opening the link of a notice.
void callGiveCafeJoin();

}  // namespace ZupSendDataUser
