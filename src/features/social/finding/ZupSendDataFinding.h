#pragma once

#include <string>

/// Requests that find friends and invite them.
namespace ZupSendDataSocial {

void callFindNickName(const std::string& nickname);
/// Whether the reply to a search is still missing.
bool isNicknameSearchPending();
/// Requests the reward for the invitation that the player has just sent.
void callSetInviteFriend();
/// Requests a present that the player gets for having many friends (`presentNumber` 1 to 3), or for inviting many
/// people (4 to 9).
void callSetFriendReward(int presentNumber);

}  // namespace ZupSendDataSocial
