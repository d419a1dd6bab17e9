#pragma once

#include "src/net/Reply.h"

/// The replies about events, and about cash as a present between friends. After the start they lead from one notice
/// to the next, each asking for the following one when there is nothing to show.
struct ZupCallBackEvent {
  static void callBackEventReward(const Reply& reply);
  static void callBackEventRewardList(const Reply& reply);
  /// What friends have given to the player.
  static void callBackGiftCashReceive(const Reply& reply);
  /// Who thanks him for what he has given.
  static void callBackGiftCashThank(const Reply& reply);
};
