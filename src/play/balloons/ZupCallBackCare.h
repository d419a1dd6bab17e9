#pragma once

#include "src/net/Reply.h"

namespace ZupCallBackCare {

/// Shows photos of the people who have cared for the player's own shop.
void callBackHomeCareList(const Reply& reply);
/// Shows photos of the people who have cared for the friend's shop that the player visits.
void callBackFriendCareList(const Reply& reply);
/// Gives the player the reward for caring for a friend's furniture, unless the server has refused it.
void callBackFriendCare(const Reply& reply);
/// Called after the player has thanked his friends for their care. He already has the rewards for the thanks. If the
/// server has refused the thanks, these rewards are taken back.
void callBackHomeCareReward(const Reply& reply);

}  // namespace ZupCallBackCare
