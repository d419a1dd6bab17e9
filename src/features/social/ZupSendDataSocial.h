#pragma once

#include <cstdint>
#include <string>

#include "engine/Value.h"

/// Requests about friends, profiles, collections and guest books. Friends of the game go by their user id, others by
/// their member number.
namespace ZupSendDataSocial {

// Friends
void callGetAddedFriends();
/// Whoever asked to be a friend stops asking.
void callAddFriend(int64_t memberNo);
void callSetFavoriteFriend(int userId);
void callDelFavoriteFriend(int userId);
void calldelfriend(int userId);
void callFindNickName(const std::string& nickname);
void callFindNaddFriends(const std::string& memberNumbers);
void callTotalRanking();

// Visits
void callFriendShopVisit();
void callVisitFriends();

// Invitations and recommendations
void callSetInviteFriend();
void callSetFriendReward(int step);
void callRecommendSend(const std::string& nickname);
void callRecommendList();
void callRecommendCash(int reward);

// Profiles
/// At the start the player is only told who he is; otherwise the member's card opens.
enum ProfileAsker { forStart = 1, forCard = 3 };
void callGetUserProfile(int64_t memberNo, int asker);
void callSaveUserProfile(int age, int gender, const std::string& greeting, int level);
/// `photo` is the picture as Base64.
void callSaveUserPhoto(const std::string& photo, int kind);

// The news that the player has written in the messenger
void callGetPirkoStoryCnt();
void callSetPirkoStoryCnt();

// Guest books
void callGusetBookList(int owner, int page);
void callGusetBookSave(int owner, int secret, const std::string& message);
void callGusetBookDelete(const std::string& entry);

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
void callPirkoAcceptReward(int64_t inviter);
void callPirkoInviteReward();

}  // namespace ZupSendData
