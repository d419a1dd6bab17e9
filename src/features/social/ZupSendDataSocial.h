#pragma once

#include <cstdint>
#include <string>

/// Requests about friends and visits. Friends in the game are identified by their user id, other people by their
/// member number.
namespace ZupSendDataSocial {

// Friends
/// Requests the people who want to become the player's friends.
void callGetAddedFriends();
void callAddFriend(int64_t memberNo);
void callSetFavoriteFriend(int userId);
void callDelFavoriteFriend(int userId);
void calldelfriend(int userId);
/// Asks which of these members can be asked for things of a collection. The game never sends this request.
void callFindNaddFriends(const std::string& memberNumbers);
void callTotalRanking();

// Visits
/// Tells the server that the player is in a friend's shop. The reply contains the reward for the visit.
void callFriendShopVisit();
/// Requests the list of friends who have visited the player's shop.
void callVisitFriends();

/// Requests how often the player has posted on the messenger today, because the server limits the number of posts.
void callGetPirkoStoryCnt();
/// Reports that the player has posted something on the messenger. The game never sends this request.
void callSetPirkoStoryCnt();

/// Tells the server that the player has deleted the account.
void callGameUnregisted();
/// Asks the server to keep an account that was deleted.
void callGameRejoingame();

}  // namespace ZupSendDataSocial

namespace ZupSendDataBeautyProducts {

/// Saves a friend's beauty products. They are being sent back, because the friend hasn't taken the delivery in time.
/// `friendId` is the friend's user id.
void callDataReviveMtrlShelf(int friendId);

}  // namespace ZupSendDataBeautyProducts

namespace ZupSendData {

/// Tells the server how many action points and how much experience a visit to a friend's shop has brought. At
/// present, visits bring hearts instead, which callFriendShopVisit() requests.
void callSaveVisitBonus(int actionPoints, int experience);
/// Deletes an entry of the player's guest book. The game uses callGusetBookDelete() instead.
void callLetterRemove(int entryId);

}  // namespace ZupSendData
