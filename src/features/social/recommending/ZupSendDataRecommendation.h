#pragma once

#include <cstdint>
#include <string>

/// Requests of players who brought somebody to the game, or came by somebody.
namespace ZupSendDataSocial {

void callRecommendSend(const std::string& nickname);
void callRecommendList();
void callRecommendCash(int reward);

}  // namespace ZupSendDataSocial

namespace ZupSendData {

void callPirkoAcceptReward(int64_t inviter);
void callPirkoInviteReward();

}  // namespace ZupSendData
