#include <algorithm>

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/serverTime.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/socialMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/tellScreen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

cFriendManager& store() { return *cFriendManager::GetInstance(); }

// A row may have fewer values. If a value is missing, `target` stays as it is.
void take(const Reply& value, int& target) {
  if (!value.isMissing()) target = static_cast<int>(value.asInt64());
}
void take(const Reply& value, std::string& target) {
  if (!value.isMissing()) target = value.asText();
}

constexpr int member = 0;

namespace friendRow {
enum { userId = 1, level, friendship, value, visited, jobs, isFavourite, cared, picture, nickname };
enum { experience = nickname + 1, messages, fromOtherGame, daysAway };
}  // namespace friendRow

void readFriend(const Reply& row) {
  using namespace friendRow;
  const Friend person = store().AddFriend(row.at(nickname).asText(), row.at(member).asInt64());
  take(row.at(userId), person->nUserID);
  take(row.at(level), person->nLevel);
  take(row.at(friendship), person->nViral);
  take(row.at(value), person->nFriendValue);
  take(row.at(visited), person->strVisitDate);
  take(row.at(jobs), person->nFriendValue2);
  take(row.at(cared), person->strCareTime);
  take(row.at(picture), person->strPicPath);
  if (const std::string name = row.at(nickname).asText(); !name.empty()) person->strNickName = name;
  take(row.at(experience), person->nExp);
  take(row.at(messages), person->nMsgState);
  take(row.at(fromOtherGame), person->nWyndaleFriend);
  take(row.at(daysAway), person->nVisitGap);
  if (!row.at(visited).isMissing()) {
    person->nVisitedToday = ZupUtility::IsSameTodayWithOtherDay(person->strVisitDate);
    person->bCanClean = !person->nVisitedToday;
  }
  if (!row.at(isFavourite).isMissing()) person->nFavorite = row.at(isFavourite).asInt64() == 1;
  person->nKind = tFriendInfo::player;
  if (store().GetFaFriendIndex(person->memberNo) >= 0) return;
  store().m_vFaFriendList.push_back(person);
  if (person->nFavorite) store().m_vMarkFriendList.push_back(person);
}

void readRecommended(const Reply& row) {
  enum { userId = 1, level, picture, nickname };
  const int64_t memberNo = row.at(member).asInt64();
  const Friend known = store().GetFriendInfoByMemberNo(memberNo);
  if (known && known->nKind != tFriendInfo::recommended) return;
  const Friend person = store().AddFriend(row.at(nickname).asText(), memberNo);
  take(row.at(userId), person->nUserID);
  take(row.at(level), person->nLevel);
  take(row.at(picture), person->strPicPath);
  person->nFavorite = false;
  person->nKind = tFriendInfo::recommended;
  store().m_vRecommendFriendList.push_back(person);
}

/// Reads a person to whom the player has written on the messenger.
void readMessaged(const Reply& row) {
  const ZupGameData::Messaged last = {row.at(member).asInt64(), row.at(1).asText(),
                                      static_cast<int>(row.at(2).asInt64())};
  player().messagedFriends.push_back(last);
  Friend person = store().GetFaFriendInfoBySocialID(last.memberNo);
  if (!person) person = store().GetNaFriendInfoBySocialID(last.memberNo);
  if (!person) return;
  take(row.at(1), person->strLastMessage);
  person->bCanInvite = false;
  constexpr int noMoreToday = 2;
  if (last.state == noMoreToday) person->bCanMsgToday = false;
}

/// Calls `read` for each row that has a member number. The number is negative for people who only have the messenger.
void readPeople(const Reply& rows, void (*read)(const Reply& row)) {
  for (const Reply row : rows)
    if (!row.at(member).isMissing() && row.at(member).asInt64() != 0) read(row);
}

void offerCare(const std::string& lastCare) {
  CCareMng::sharedMng()->isCaredToday = ZupUtility::IsSameTodayWithOtherDay(lastCare);
  CCareMng::sharedMng()->offerCare();
}

/// The owner has left the game, or isn't a friend any more. Tells the player so; afterwards UIFriendShop leads home.
void removeOwnerFromFriends() {
  const Friend owner = store().GetFaFriendInfoBySocialID(player().shownMemberNo);
  if (!owner || cFriendManager::isMemberNoForNPC(owner->memberNo)) return;
  store().delMarkFriendInfoByUserID(owner->nUserID);
  store().delFriendInfoByUserID(owner->nUserID);
  PopupXmlOneButton::notice(socialMessages::aboutFriend, "이제 친구가 아니에요.", "내 샵으로 돌아갈게요.");
}

void callBackFriends(const Reply& reply) {
  // During a visit the list is only read if it is empty. That happens when the messenger has sent its friends anew.
  if (!isVisitingFriend() || store().m_vFaFriendList.empty()) ZupCallBackSocial::callBackFriends(reply);
  if (isVisitingFriend()) ZupCallBackCare::callBackFriends(reply);
}

const Replies replies({{"friends", callBackFriends, harmless, ZupSendDataSocial::askForFriends}});

}  // namespace

void ZupCallBackSocial::callBackFriends(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data["friends"].isList()) return;
  store().ResetFriendList();
  readPeople(data["friends"], readFriend);
  // The built-in friend doesn't count.
  store().m_nAddFriendCnt = static_cast<int>(std::ranges::count_if(store().m_vFaFriendList, [](const Friend& person) {
    return !cFriendManager::isMemberNoForNPC(person->memberNo);
  }));

  for (const auto& [memberNo, person] : store().everybody())
    if (person->nKind != tFriendInfo::player && person->nKind != tFriendInfo::recommended)
      store().AddNotFaFriend(person);
  player().messagedFriends.clear();
  readPeople(data["pirko"], readMessaged);
  readPeople(data["recommand"], readRecommended);
  tellScreen(&UIFriendList::showFriends);
}

void ZupCallBackCare::callBackFriends(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data.isMap()) return;
  bool isFriendStill = !data["friends"].isList();
  for (const Reply row : data["friends"]) {
    const bool isOwner = row.at(member).asInt64() == player().shownMemberNo;
    isFriendStill |= isOwner;
    if (isOwner && !row.at(friendRow::cared).isMissing()) offerCare(row.at(friendRow::cared).asText());
  }
  if (!isFriendStill) removeOwnerFromFriends();
  for (const Reply row : data["pirko"])
    if (const Friend person = store().GetNaFriendInfoBySocialID(row.at(member).asInt64()))
      take(row.at(1), person->strLastMessage);
  store().m_vRecommendFriendList.clear();
  readPeople(data["recommand"], readRecommended);
}
