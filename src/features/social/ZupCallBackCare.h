#pragma once

#include "src/net/Reply.h"

/// The replies about the care that friends give to one another's shops.
struct ZupCallBackCare {
  static void callBackHomeCareList(const Reply& reply);
  static void callBackFriendCareList(const Reply& reply);
  static void callBackFriendCare(const Reply& reply);
  static void callBackHomeCareReward(const Reply& reply);
  /// ZupCallBackFriends.cpp: the friends, asked for in a friend's shop, tell when the player last cared for it.
  static void callBackFriends(const Reply& reply);
};
