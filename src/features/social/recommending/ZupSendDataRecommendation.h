#pragma once

#include <cstdint>
#include <string>

/// Requests of players who have recommended the game to somebody, or to whom it was recommended.
namespace ZupSendDataSocial {

void callRecommendSend(const std::string& nickname);
void callRecommendList();
void callRecommendCash(int reward);

}  // namespace ZupSendDataSocial

namespace ZupSendData {

void callPirkoAcceptReward(int64_t inviter);
void callPirkoInviteReward();

}  // namespace ZupSendData
