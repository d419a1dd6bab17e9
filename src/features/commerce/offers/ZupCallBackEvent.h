#pragma once

#include "src/net/Reply.h"

/// The replies about events, and about cash as a present between friends. After the start they lead from one notice
/// to the next, each asking for the following one when there is nothing to show.
namespace ZupCallBackEvent {

void callBackEventReward(const Reply& reply);
void callBackEventRewardList(const Reply& reply);
/// What friends have given to the player.
void callBackGiftCashReceive(const Reply& reply);
/// Who thanks him for what he has given.
void callBackGiftCashThank(const Reply& reply);

}  // namespace ZupCallBackEvent

/// The sales of a month and of a day, which come in the same row of notices.
namespace ZupCallBackUser {

void callBackIsMonthSale(const Reply& reply);
void callBackDailySale(const Reply& reply);

}  // namespace ZupCallBackUser
