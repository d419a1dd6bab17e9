#include "src/features/social/ZupSendDataSocial.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

std::string ownId() { return std::to_string(player().userId()); }
int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

void ZupSendDataSocial::callGetAddedFriends() { Request("getaddedfriends").userId().send(Procedure::social); }

void ZupSendDataSocial::callAddFriend(int64_t memberNo) {
  cFriendManager::GetInstance()->delReqFriendInfoByMemberNumber(memberNo);
  Request("addfriend").userId().text(std::to_string(memberNo)).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callSetFavoriteFriend(int userId) {
  Request("setfavoritefriend").userId().number(userId).echo(userId).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callDelFavoriteFriend(int userId) {
  Request("delfavoritefriend").userId().number(userId).echo(userId).sendOnce(Procedure::social);
}

void ZupSendDataSocial::calldelfriend(int userId) {
  Request("delfriend").userId().number(userId).echo(userId).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callFindNaddFriends(const std::string& memberNumbers) {
  Request("findnaddfriends").userId().text(memberNumbers).send(Procedure::pirko);
}

void ZupSendDataSocial::callTotalRanking() { Request("getranking").text(ownId()).sendOnce(Procedure::social); }

void ZupSendDataSocial::callFriendShopVisit() {
  Request("fvisit").userId().number(cFriendManager::GetInstance()->visitedUserId()).send(Procedure::social);
}

void ZupSendDataSocial::callVisitFriends() { Request("getlastvisitfriends").userId().send(Procedure::social); }

void ZupSendDataSocial::callGetPirkoStoryCnt() { Request("getpirkostorycnt").userId().send(Procedure::pirko); }
void ZupSendDataSocial::callSetPirkoStoryCnt() { Request("setpirkostorycnt").userId().send(Procedure::pirko); }

void ZupSendDataSocial::callGameUnregisted() { Request("exitgame").userId().send(Procedure::social); }

void ZupSendDataSocial::callGameRejoingame() {
  Request("rejoingame").text(Account::current().userId).send(Procedure::social);
}

void ZupSendData::callSaveVisitBonus(int actionPoints, int experience) {
  sendNamedValues(
      "vset",
      {{"site_id", ownMemberNo()}, {"fsite_id", player().shownMemberNo}, {"ap", actionPoints}, {"exp", experience}});
}

void ZupSendData::callLetterRemove(int letter) {
  sendNamedValues("gbbatch", {{"site_id", ownMemberNo()}, {"ridx", ownMemberNo()}, {"didx", letter}});
}

void ZupSendDataBeautyProducts::callDataReviveMtrlShelf(int friendId) {
  Request("revivemtrlshelf").userId().number(friendId).echoData().send(Procedure::pirko);
}
