#pragma once

#include <cstdint>
#include <string>

#include "src/net/ZupSendData.h"

/// Requests about friends, profiles, collections and guest books. Friends of the game go by their user id, others by
/// their member number.
class ZupSendDataSocial : public ZupSendData {
 public:
  // Friends
  static void callFriends();
  /// With the messenger's friends: their member numbers, separated by commas.
  static void callFriends(const std::string& memberNumbers);
  static void callGetAddedFriends();
  /// Whoever asked to be a friend stops asking.
  static void callAddFriend(int64_t memberNo);
  static void callSetFavoriteFriend(int userId);
  static void callDelFavoriteFriend(int userId);
  static void calldelfriend(int userId);
  static void callFindNickName(const std::string& nickname);
  static void callFindNaddFriends(const std::string& memberNumbers);
  static void callTotalRanking();

  // Visits
  static void callFriendShopVisit();
  static void callAllCleanFriendShop();
  static void callVisitFriends();

  // Invitations and recommendations
  static void callSetInviteFriend();
  static void callSetFriendReward(int step);
  static void callRecommendSend(const std::string& nickname);
  static void callRecommendList();
  static void callRecommendCash(int reward);

  // Profiles
  /// `kind` tells the reply which screen asked.
  static void callGetUserProfile(int64_t memberNo, int kind);
  static void callSaveUserProfile(int age, int gender, const std::string& greeting, int level);
  /// `photo` is the picture as Base64.
  static void callSaveUserPhoto(const std::string& photo, int kind);

  // Things that are collected through friends
  static void callGetCollectItem();
  /// What the last message to a friend was about makes a type 2 one of its own.
  static void callSetCollectItem(int type, int value);
  static void callExchangeCollectItem(int collection, int furniture, int cost);
  static void callBuyCashCollectItem(int collection, int furniture, int price);
  static void callGetPirkoStoryCnt();
  static void callSetPirkoStoryCnt();

  // Guest books
  static void callGusetBookList(int owner, int page);
  static void callGusetBookSave(int owner, int secret, const std::string& message);
  static void callGusetBookDelete(const std::string& entry);

  // Leaving the game and coming back
  static void callGameUnregisted();
  static void callGameRejoingame();
};
