#pragma once

#include <cstdint>
#include <string>

/// Requests about friends and visits. Friends in the game are identified by their user id, other people by their
/// member number.
namespace ZupSendDataSocial {

// Friends
/// Requests the people who want to become the player's friends.
void callGetAddedFriends();
/// If this person has asked to become a friend, that request disappears from the list.
void callAddFriend(int64_t memberNo);
void callSetFavoriteFriend(int userId);
void callDelFavoriteFriend(int userId);
void calldelfriend(int userId);
/// Requests which of these members the player can ask for things of a collection. The game doesn't send this now.
void callFindNaddFriends(const std::string& memberNumbers);
void callTotalRanking();

// Visits
/// Tells the server that the player is in a friend's shop. The reply contains the reward for the visit.
void callFriendShopVisit();
/// Requests the list of friends who have visited the player's shop.
void callVisitFriends();

/// Requests how often the player has posted on the messenger today, because the server limits the number of posts.
void callGetPirkoStoryCnt();
/// Reports that the player has posted something on the messenger.
void callSetPirkoStoryCnt();

/// Tells the server that the player has deleted the account.
void callGameUnregisted();
/// Asks the server to keep an account that was deleted.
void callGameRejoingame();

}  // namespace ZupSendDataSocial

namespace ZupSendDataBeautyProducts {

/// Saves beauty products that are being sent back, because a friend hasn't taken the delivery in time. `friendId` is
/// the friend's user id.
void callDataReviveMtrlShelf(int friendId);

}  // namespace ZupSendDataBeautyProducts

namespace ZupSendData {

/// Saves the bonus for a visit to a friend's shop.
void callSaveVisitBonus(int actionPoints, int experience);
/// Deletes an entry of the player's guest book.
void callLetterRemove(int entryId);

}  // namespace ZupSendData
