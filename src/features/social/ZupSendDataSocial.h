#pragma once

#include <cstdint>
#include <string>

/// Requests about friends and visits. Friends of the game go by their user id, others by their member number.
namespace ZupSendDataSocial {

// Friends
void callGetAddedFriends();
/// Whoever asked to be a friend stops asking.
void callAddFriend(int64_t memberNo);
void callSetFavoriteFriend(int userId);
void callDelFavoriteFriend(int userId);
void calldelfriend(int userId);
void callFindNaddFriends(const std::string& memberNumbers);
void callTotalRanking();

// Visits
void callFriendShopVisit();
void callVisitFriends();

// The news that the player has written in the messenger
void callGetPirkoStoryCnt();
void callSetPirkoStoryCnt();

// Leaving the game and coming back
void callGameUnregisted();
void callGameRejoingame();

}  // namespace ZupSendDataSocial

namespace ZupSendDataBeautyProducts {

/// Restores what was returned from a friend's shelves.
void callDataReviveMtrlShelf(int friendId);

}  // namespace ZupSendDataBeautyProducts

namespace ZupSendData {

void callSaveVisitBonus(int actionPoints, int experience);
void callLetterRemove(int letter);

}  // namespace ZupSendData
