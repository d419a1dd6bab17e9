#pragma once

#include <cstdint>
#include <string>

/// Requests of players who have recommended the game to somebody, or to whom it was recommended.
namespace ZupSendDataSocial {

/// Tells the server who has recommended the game to the player.
void callRecommendSend(const std::string& nickname);
/// Requests the list of people who say that this player has recommended the game to them.
void callRecommendList();
/// Requests the cash for one of these people. `reward` is the server's number for it.
void callRecommendCash(int reward);

}  // namespace ZupSendDataSocial

namespace ZupSendData {

void callPirkoAcceptReward(int64_t inviter);
void callPirkoInviteReward();

}  // namespace ZupSendData
