#pragma once

#include "src/net/Reply.h"

/// The replies about the care that friends give to one another's shops.
namespace ZupCallBackCare {

/// Shows who has cared for the player's own shop.
void callBackHomeCareList(const Reply& reply);
/// Shows who has cared for the friend's shop that the player visits.
void callBackFriendCareList(const Reply& reply);
/// Gives the player the reward for his care in a friend's shop.
void callBackFriendCare(const Reply& reply);
/// Handles the reply to the player's thanks for his friends' care. If the server has refused, takes the rewards back.
void callBackHomeCareReward(const Reply& reply);

}  // namespace ZupCallBackCare
