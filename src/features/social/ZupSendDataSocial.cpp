#include "src/features/social/ZupSendDataSocial.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

/// The player's user id, for requests that need it as a text.
std::string ownId() { return std::to_string(player().userId()); }
int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

// The server's reply repeats the values of addEcho(), so that the game then knows which friend the request was about.

/// Requests the people who want to become the player's friends.
void ZupSendDataSocial::callGetAddedFriends() { Request("getaddedfriends").addUserId().send(ServerScript::social); }

void ZupSendDataSocial::callAddFriend(int64_t memberNo) {
  // If this person has asked to become a friend, the player has now answered the request.
  cFriendManager::GetInstance()->delReqFriendInfoByMemberNumber(memberNo);
  Request("addfriend").addUserId().addText(std::to_string(memberNo)).sendOnce(ServerScript::social);
}

void ZupSendDataSocial::callSetFavoriteFriend(int userId) {
  Request("setfavoritefriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(ServerScript::social);
}

void ZupSendDataSocial::callDelFavoriteFriend(int userId) {
  Request("delfavoritefriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(ServerScript::social);
}

void ZupSendDataSocial::calldelfriend(int userId) {
  Request("delfriend").addUserId().addNumber(userId).addEcho(userId).sendOnce(ServerScript::social);
}

/// Asks which of these members can be asked for things of a collection. The game never sends this request.
void ZupSendDataSocial::callFindNaddFriends(const std::string& memberNumbers) {
  Request("findnaddfriends").addUserId().addText(memberNumbers).send(ServerScript::pirko);
}

void ZupSendDataSocial::callTotalRanking() { Request("getranking").addText(ownId()).sendOnce(ServerScript::social); }

void ZupSendDataSocial::callFriendShopVisit() {
  Request("fvisit").addUserId().addNumber(cFriendManager::GetInstance()->visitedUserId()).send(ServerScript::social);
}

/// Requests who has visited the player's shop.
void ZupSendDataSocial::callVisitFriends() { Request("getlastvisitfriends").addUserId().send(ServerScript::social); }

/// Requests how often the player has posted on the messenger today.
void ZupSendDataSocial::callGetPirkoStoryCnt() { Request("getpirkostorycnt").addUserId().send(ServerScript::pirko); }
/// Reports that the player has posted something on the messenger.
void ZupSendDataSocial::callSetPirkoStoryCnt() { Request("setpirkostorycnt").addUserId().send(ServerScript::pirko); }

/// Reports that the player has deleted the account.
void ZupSendDataSocial::callGameUnregisted() { Request("exitgame").addUserId().send(ServerScript::social); }

/// Asks the server to keep the deleted account. The player isn't signed in to the game yet, so only the account knows
/// the user id.
void ZupSendDataSocial::callGameRejoingame() {
  Request("rejoingame").addText(Account::current().userId).send(ServerScript::social);
}

void ZupSendData::callSaveVisitBonus(int actionPoints, int experience) {
  sendNamedValues("vset", {{"site_id", ownMemberNo()},
                           {"fsite_id", player().shownOwnerMemberNo},
                           {"ap", actionPoints},
                           {"exp", experience}});
}

/// Deletes an entry of the player's guest book. The game uses callGusetBookDelete() instead.
void ZupSendData::callLetterRemove(int entryId) {
  sendNamedValues("gbbatch", {{"site_id", ownMemberNo()}, {"ridx", ownMemberNo()}, {"didx", entryId}});
}

/// Saves a friend's beauty products, which are being sent back.
void ZupSendDataBeautyProducts::callDataReviveMtrlShelf(int friendId) {
  Request("revivemtrlshelf").addUserId().addNumber(friendId).addDataAsEcho().send(ServerScript::pirko);
}
