#pragma once

#include "src/net/Reply.h"

/// The replies about friends, grouped by the file that defines the functions. The same file registers them for their
/// requests.
namespace ZupCallBackSocial {

// ZupCallBackFriends.cpp: replaces the lists of friends.
void callBackFriends(const Reply& reply);

// ZupCallBackFriendship.cpp
void callBackAddFriend(const Reply& reply);
void callBackDelFriend(const Reply& reply);
void callBackSetFavoriteFriend(const Reply& reply);
void callBackDelFavoriteFriend(const Reply& reply);
/// Reads who wants to become the player's friend.
void callBackGetAddedFriends(const Reply& reply);
/// Opens the ranking of the friends.
void callBackTotalRanking(const Reply& reply);
/// Reads which friends the player can ask for things of a collection.
void callBackFindNaddFriends(const Reply& reply);

// ZupCallBackMembership.cpp
/// Reads how often the player has posted on the messenger today, because the server limits the number of posts.
void callBackGetPirkoStoryCnt(const Reply& reply);
/// Called after the player has deleted the account.
void callBackGameUnregisted(const Reply& reply);
/// Called after the player has asked to keep an account that was deleted.
void callBackGameRejoingame(const Reply& reply);

// ZupCallBackVisits.cpp
/// Gives the player the reward for visiting a friend.
void callBackFriendShopVisit(const Reply& reply);
/// Shows which friends have visited the player's shop.
void callBackVisitFriends(const Reply& reply);

}  // namespace ZupCallBackSocial

namespace ZupCallBackCare {

// ZupCallBackFriends.cpp
/// Handles the server's list of friends during a visit, when the game keeps its own list. Reads whether the shop's
/// owner is still a friend, and whether the player can care for the shop today.
void callBackFriends(const Reply& reply);

}  // namespace ZupCallBackCare
