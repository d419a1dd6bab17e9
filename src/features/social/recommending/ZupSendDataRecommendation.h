#pragma once

#include <cstdint>
#include <string>

/// Requests about recommendations. Players can name the person who has recommended the game to them, and both get
/// cash.
namespace ZupSendDataSocial {

/// Tells the server who has recommended the game to the player.
void callRecommendSend(const std::string& nickname);
/// Requests the list of people who have named this player as the recommender.
void callRecommendList();
/// Requests the player's cash for one of the people in that list. `rewardNumber` is the server's number for the
/// reward.
void callRecommendCash(int rewardNumber);

}  // namespace ZupSendDataSocial

namespace ZupSendData {

/// Requests the reward for following a friend's invitation on the messenger.
void callPirkoAcceptReward(int64_t inviterMemberNo);
/// Requests the reward for invitations that the player has sent on the messenger.
void callPirkoInviteReward();

}  // namespace ZupSendData
