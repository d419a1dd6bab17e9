#pragma once

#include <cstdint>
#include <string>

/// Requests about friends and visits. Friends in the game are identified by their user id, others by their member
/// number.
namespace ZupSendDataSocial {

// Friends
void callGetAddedFriends();
/// If this person has asked to become a friend, that request disappears from the list.
void callAddFriend(int64_t memberNo);
void callSetFavoriteFriend(int userId);
void callDelFavoriteFriend(int userId);
void calldelfriend(int userId);
void callFindNaddFriends(const std::string& memberNumbers);
void callTotalRanking();

// Visits
/// Tells the server that the player is in a friend's shop. The reply contains the reward for the visit.
void callFriendShopVisit();
/// Requests the list of friends who have visited the player's shop.
void callVisitFriends();

// News that the player has posted on the messenger
void callGetPirkoStoryCnt();
void callSetPirkoStoryCnt();

// Leaving the game and coming back
void callGameUnregisted();
void callGameRejoingame();

}  // namespace ZupSendDataSocial

namespace ZupSendDataBeautyProducts {

/// Restores the beauty products that were returned from a friend's shelves.
void callDataReviveMtrlShelf(int friendId);

}  // namespace ZupSendDataBeautyProducts

namespace ZupSendData {

void callSaveVisitBonus(int actionPoints, int experience);
/// Deletes an entry of the player's guest book.
void callLetterRemove(int letter);

}  // namespace ZupSendData
