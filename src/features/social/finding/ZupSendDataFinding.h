#pragma once

#include <string>

/// Requests that find friends and invite them.
namespace ZupSendDataSocial {

void callFindNickName(const std::string& nickname);
bool isNicknameSearchOut();
void callSetInviteFriend();
void callSetFriendReward(int step);

}  // namespace ZupSendDataSocial
