#pragma once

#include <cstdint>
#include <string>

/// Requests of players who have recommended the game to somebody, or to whom it was recommended.
namespace ZupSendDataSocial {

/// Tells the server who has recommended the game to the player.
void callRecommendSend(const std::string& nickname);
/// Requests the list of people who say that this player has recommended the game to them.
void callRecommendList();
/// Requests the cash for one of the people in that list. `reward` is the server's number for this bonus.
void callRecommendCash(int reward);

}  // namespace ZupSendDataSocial

namespace ZupSendData {

/// Requests the reward for following the invitation of this member on the messenger.
void callPirkoAcceptReward(int64_t inviter);
/// Requests the reward for invitations that the player has sent on the messenger.
void callPirkoInviteReward();

}  // namespace ZupSendData
