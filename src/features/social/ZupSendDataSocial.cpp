#include "src/features/social/ZupSendDataSocial.h"

#include <utility>

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

std::string ownId() { return std::to_string(player().userId()); }
int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

void ZupSendDataSocial::callGetAddedFriends() { Request("getaddedfriends").id().send(Procedure::social); }

void ZupSendDataSocial::callAddFriend(int64_t memberNo) {
  cFriendManager::GetInstance()->delReqFriendInfoByMemberNumber(memberNo);
  Request("addfriend").id().text(std::to_string(memberNo)).send(Procedure::social);
}

void ZupSendDataSocial::callSetFavoriteFriend(int userId) {
  Request("setfavoritefriend").id().num(userId).echo(userId).send(Procedure::social);
}

void ZupSendDataSocial::callDelFavoriteFriend(int userId) {
  Request("delfavoritefriend").id().num(userId).echo(userId).send(Procedure::social);
}

void ZupSendDataSocial::calldelfriend(int userId) {
  Request("delfriend").id().num(userId).echo(userId).send(Procedure::social);
}

void ZupSendDataSocial::callFindNickName(const std::string& nickname) {
  Request("findnickname").id().text(nickname).send(Procedure::social);
}

void ZupSendDataSocial::callFindNaddFriends(const std::string& memberNumbers) {
  Request("findnaddfriends").id().text(memberNumbers).send(Procedure::pirko);
}

void ZupSendDataSocial::callTotalRanking() { Request("getranking").text(ownId()).send(Procedure::social); }

void ZupSendDataSocial::callFriendShopVisit() {
  Request("fvisit").id().num(cFriendManager::GetInstance()->visitedUserId()).send(Procedure::social);
}

void ZupSendDataSocial::callVisitFriends() { Request("getlastvisitfriends").id().send(Procedure::social); }

void ZupSendDataSocial::callSetInviteFriend() {
  Request("setinvitefriend").id().text(std::to_string(player().invitedFriend)).send(Procedure::pirko);
}

void ZupSendDataSocial::callSetFriendReward(int step) {
  Request("setfriendreward").id().num(step).send(Procedure::pirko);
}

void ZupSendDataSocial::callRecommendSend(const std::string& nickname) {
  Request("recmddo").id().text(nickname).send(Procedure::social);
}

void ZupSendDataSocial::callRecommendList() { Request("recmdlist").id().send(Procedure::social); }

void ZupSendDataSocial::callRecommendCash(int reward) {
  Request("recmdreward").id().text(std::to_string(reward)).send(Procedure::social);
}

void ZupSendDataSocial::callGetUserProfile(int64_t memberNo, int asker) {
  Request("getuserprofile").text(std::to_string(memberNo)).echo(asker).send(Procedure::user);
}

void ZupSendDataSocial::callSaveUserProfile(int age, int gender, const std::string& greeting, int level) {
  Request("saveuserprofile").id().num(age).num(gender).text(greeting).num(level).send(Procedure::user);
}

void ZupSendDataSocial::callSaveUserPhoto(const std::string& photo, int kind) {
  if (!photo.empty()) Request("saveuserphoto").id().text(photo).echo(kind).send(Procedure::user);
}

void ZupSendDataSocial::callGetPirkoStoryCnt() { Request("getpirkostorycnt").id().send(Procedure::pirko); }
void ZupSendDataSocial::callSetPirkoStoryCnt() { Request("setpirkostorycnt").id().send(Procedure::pirko); }

void ZupSendDataSocial::callGusetBookList(int owner, int page) {
  Request("getguestbook").text(std::to_string(owner)).text(std::to_string(page)).send(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookSave(int owner, int secret, const std::string& message) {
  Request("setguestbook")
      .text(ownId())
      .text(std::to_string(owner))
      .text(std::to_string(secret))
      .text(message)
      .send(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookDelete(const std::string& entry) {
  Request("delguestbook").text(ownId()).text(entry).send(Procedure::guest);
}

void ZupSendDataSocial::callGameUnregisted() { Request("exitgame").id().send(Procedure::social); }

void ZupSendDataSocial::callGameRejoingame() {
  Request("rejoingame").text(Account::current().userId).send(Procedure::social);
}

void ZupSendData::callSaveVisitBonus(int actionPoints, int experience) {
  sendNamed(
      "vset",
      {{"site_id", ownMemberNo()}, {"fsite_id", player().shownMemberNo}, {"ap", actionPoints}, {"exp", experience}});
}

void ZupSendData::callLetterRemove(int letter) {
  sendNamed("gbbatch", {{"site_id", ownMemberNo()}, {"ridx", ownMemberNo()}, {"didx", letter}});
}

void ZupSendData::callPirkoAcceptReward(int64_t inviter) {
  sendNamed("setpirkoreward", {{"site_uid", ownMemberNo()}, {"s_site_uid", inviter}});
}

void ZupSendData::callPirkoInviteReward() { sendNamed("setpirkoinvite", {{"site_uid", ownMemberNo()}}); }

void ZupSendDataBeautyProducts::callDataReviveMtrlShelf(int friendId) {
  Request("revivemtrlshelf").id().num(friendId).echoData().send(Procedure::pirko);
}
