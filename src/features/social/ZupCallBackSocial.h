#pragma once

#include "src/net/Reply.h"

/// The replies about friends and what is done with them, grouped by the file that defines them. Each is registered
/// there for its mode.
struct ZupCallBackSocial {
  // ZupCallBackFriends.cpp: in the own shop. ZupCallBackCare answers the same mode in a friend's.
  static void callBackFriends(const Reply& reply);

  // ZupCallBackFriendship.cpp
  static void callBackAddFriend(const Reply& reply);
  static void callBackDelFriend(const Reply& reply);
  static void callBackSetFavoriteFriend(const Reply& reply);
  static void callBackDelFavoriteFriend(const Reply& reply);
  static void callBackGetAddedFriends(const Reply& reply);
  static void callBackFindNickName(const Reply& reply);
  static void callBackFindNaddFriends(const Reply& reply);

  // ZupCallBackInvitations.cpp
  static void callBackAddInviteFriend(const Reply& reply);
  static void callBackAddAccrueFriend(const Reply& reply);
  static void callBackRecommendSend(const Reply& reply);
  static void callBackRecommendCash(const Reply& reply);
  static void callBackRecommendList(const Reply& reply);

  // ZupCallBackProfiles.cpp
  static void callBackGetUserProfile(const Reply& reply);
  static void callBackSaveUserProfile(const Reply& reply);
  static void callBackSaveUserPhoto(const Reply& reply);
  static void callBackTotalRanking(const Reply& reply);
  static void callBackGetPirkoStoryCnt(const Reply& reply);
  static void callBackGameUnregisted(const Reply& reply);
  static void callBackGameRejoingame(const Reply& reply);

  // ZupCallBackVisits.cpp
  static void callBackFriendShopVisit(const Reply& reply);
  static void callBackAllCleanFriendShop(const Reply& reply);
  static void callBackVisitFriends(const Reply& reply);
  static void callBackGuestBookList(const Reply& reply);
  static void callBackGuestBookSave(const Reply& reply);
  static void callBackGuestBookDelete(const Reply& reply);
};
