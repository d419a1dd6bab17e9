#pragma once

#include <string>

/// Requests that find friends and invite them.
namespace ZupSendDataSocial {

void callFindNickName(const std::string& nickname);
/// Whether the reply to a search is still missing.
bool isNicknameSearchPending();
/// Requests the reward for the invitation that the player has just sent.
void callSetInviteFriend();
/// Requests the present for a certain number of friends or invitations. `step` is the server's number for it.
void callSetFriendReward(int step);

}  // namespace ZupSendDataSocial
