#pragma once

#include "src/net/Reply.h"

/// Replies about events, and about cash that friends give each other.
namespace ZupCallBackEvent {

/// The reward of an event or a coupon.
void callBackEventReward(const Reply& reply);
/// The rewards for a review of the game. If there are none, the player is asked to review it.
void callBackEventRewardList(const Reply& reply);

// The other replies form a chain: each shows its messages, and then the next request is sent.
/// The cash that friends have given to the player.
void callBackGiftCashReceive(const Reply& reply);
/// The friends who thank the player for a present.
void callBackGiftCashThank(const Reply& reply);

}  // namespace ZupCallBackEvent

/// Replies about the month's sale and today's sale, which belong to the same chain.
namespace ZupCallBackUser {

void callBackIsMonthSale(const Reply& reply);
void callBackDailySale(const Reply& reply);

}  // namespace ZupCallBackUser
