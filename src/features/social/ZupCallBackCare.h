#pragma once

#include "src/net/Reply.h"

/// The replies about the care that friends give to one another's shops.
namespace ZupCallBackCare {

void callBackHomeCareList(const Reply& reply);
void callBackFriendCareList(const Reply& reply);
void callBackFriendCare(const Reply& reply);
void callBackHomeCareReward(const Reply& reply);
/// ZupCallBackFriends.cpp: the friends, asked for in a friend's shop, tell when the player last cared for it.
void callBackFriends(const Reply& reply);

}  // namespace ZupCallBackCare
