#pragma once

#include "src/net/Reply.h"

/// The replies about the care that friends give to one another's shops.
namespace ZupCallBackCare {

void callBackHomeCareList(const Reply& reply);
void callBackFriendCareList(const Reply& reply);
void callBackFriendCare(const Reply& reply);
void callBackHomeCareReward(const Reply& reply);

}  // namespace ZupCallBackCare
