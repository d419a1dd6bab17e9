#pragma once

#include "src/net/Reply.h"

/// The replies about friends, grouped by the file that defines the functions. The same file registers them for their
/// requests.
namespace ZupCallBackSocial {

// ZupCallBackFriends.cpp: the list of friends. In a friend's shop, ZupCallBackCare::callBackFriends() reads it, too.
void callBackFriends(const Reply& reply);

// ZupCallBackFriendship.cpp
void callBackAddFriend(const Reply& reply);
void callBackDelFriend(const Reply& reply);
void callBackSetFavoriteFriend(const Reply& reply);
void callBackDelFavoriteFriend(const Reply& reply);
void callBackGetAddedFriends(const Reply& reply);
void callBackTotalRanking(const Reply& reply);
void callBackFindNaddFriends(const Reply& reply);

// ZupCallBackMembership.cpp
void callBackGetPirkoStoryCnt(const Reply& reply);
void callBackGameUnregisted(const Reply& reply);
void callBackGameRejoingame(const Reply& reply);

// ZupCallBackVisits.cpp
void callBackFriendShopVisit(const Reply& reply);
void callBackVisitFriends(const Reply& reply);

}  // namespace ZupCallBackSocial

namespace ZupCallBackCare {

/// ZupCallBackFriends.cpp: the list of friends, requested in a friend's shop. It says when the player last cared for
/// this shop.
void callBackFriends(const Reply& reply);

}  // namespace ZupCallBackCare
