#pragma once

/// Two requests for what begins on the title screen: signing in as a guest, and opening the link of a notice.
namespace ZupSendDataUser {

/// Requests an id for a new guest.
void callGetGuestSocialID();
/// Requests the reward for opening the link of any notice. Some notices also have a reward of their own, which
/// callCrossPromotion() requests.
void callGiveCafeJoin();

}  // namespace ZupSendDataUser
