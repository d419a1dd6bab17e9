#pragma once

#include "src/net/Reply.h"

/// The replies about friends and what is done with them, grouped by the file that defines them. Each is registered
/// there for its mode.
namespace ZupCallBackSocial {

// ZupCallBackFriends.cpp: in the own shop. ZupCallBackCare answers the same mode in a friend's.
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

/// ZupCallBackFriends.cpp: the friends, asked for in a friend's shop, tell when the player last cared for it.
void callBackFriends(const Reply& reply);

}  // namespace ZupCallBackCare
