#include "src/features/social/ZupSendDataSocial.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

/// The user id, for requests that need it as a text.
std::string ownId() { return std::to_string(player().userId()); }
int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

// A `Procedure` is the server's script that handles a request. The server sends the values of addEcho() back with its
// reply, so that the game then knows which friend the request was about.

/// Requests the people who want to become the player's friends.
void ZupSendDataSocial::callGetAddedFriends() { Request("getaddedfriends").addUserId().send(Procedure::social); }

void ZupSendDataSocial::callAddFriend(int64_t memberNo) {
  // If this person has asked to become a friend, the player has now answered. So that request leaves the list at
  // once.
  cFriendManager::GetInstance()->delReqFriendInfoByMemberNumber(memberNo);
  Request("addfriend").addUserId().addText(std::to_string(memberNo)).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callSetFavoriteFriend(int userId) {
  Request("setfavoritefriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callDelFavoriteFriend(int userId) {
  Request("delfavoritefriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(Procedure::social);
}

void ZupSendDataSocial::calldelfriend(int userId) {
  Request("delfriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(Procedure::social);
}

/// Requests which of these members the player can ask for things of a collection. The game doesn't send this now.
void ZupSendDataSocial::callFindNaddFriends(const std::string& memberNumbers) {
  Request("findnaddfriends").addUserId().addText(memberNumbers).send(Procedure::pirko);
}

void ZupSendDataSocial::callTotalRanking() { Request("getranking").addText(ownId()).sendOnce(Procedure::social); }

/// Requests the reward for visiting the friend whose shop is shown.
void ZupSendDataSocial::callFriendShopVisit() {
  Request("fvisit").addUserId().addNumber(cFriendManager::GetInstance()->visitedUserId()).send(Procedure::social);
}

/// Requests who has visited the player's shop.
void ZupSendDataSocial::callVisitFriends() { Request("getlastvisitfriends").addUserId().send(Procedure::social); }

/// Requests how often the player has posted on the messenger today.
void ZupSendDataSocial::callGetPirkoStoryCnt() { Request("getpirkostorycnt").addUserId().send(Procedure::pirko); }
/// Reports that the player has posted something on the messenger.
void ZupSendDataSocial::callSetPirkoStoryCnt() { Request("setpirkostorycnt").addUserId().send(Procedure::pirko); }

/// Reports that the player has deleted the account.
void ZupSendDataSocial::callGameUnregisted() { Request("exitgame").addUserId().send(Procedure::social); }

/// Asks the server to keep the deleted account.
void ZupSendDataSocial::callGameRejoingame() {
  Request("rejoingame").addText(Account::current().userId).send(Procedure::social);
}

void ZupSendData::callSaveVisitBonus(int actionPoints, int experience) {
  sendNamedValues("vset", {{"site_id", ownMemberNo()},
                           {"fsite_id", player().shownOwnerMemberNo},
                           {"ap", actionPoints},
                           {"exp", experience}});
}

/// Deletes an entry of the player's guest book.
void ZupSendData::callLetterRemove(int entryId) {
  sendNamedValues("gbbatch", {{"site_id", ownMemberNo()}, {"ridx", ownMemberNo()}, {"didx", entryId}});
}

/// Saves a friend's beauty products, which are being sent back.
void ZupSendDataBeautyProducts::callDataReviveMtrlShelf(int friendId) {
  Request("revivemtrlshelf").addUserId().addNumber(friendId).addDataAsEcho().send(Procedure::pirko);
}
