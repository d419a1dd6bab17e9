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
#include "src/play/callIfOpen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

/// "Fa" friends are the friends in the game. "Na" and "NotFa" friends are only friends on the messenger.
cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

// A row may have fewer values. If a value is missing, `target` stays as it is.
void readIfPresent(const Reply& value, int& target) {
  if (!value.isMissing()) target = static_cast<int>(value.asInt64());
}
void readIfPresent(const Reply& value, std::string& target) {
  if (!value.isMissing()) target = value.asText();
}

constexpr int memberNoColumn = 0;

namespace friendRow {
enum {
  userId = 1,
  level,
  friendshipPoints,
  value,
  lastVisitDate,
  jobsDone,
  isFavourite,
  lastCareDate,
  picture,
  nickname
};
enum { experience = nickname + 1, messageState, fromOtherGame, daysAway };
}  // namespace friendRow

/// A person to whom the player has written on the messenger
namespace messagedRow {
enum { date = 1, state };
}  // namespace messagedRow

void readFriend(const Reply& row) {
  using namespace friendRow;
  const Friend person = friendManager().AddFriend(row.at(nickname).asText(), row.at(memberNoColumn).asInt64());
  readIfPresent(row.at(userId), person->nUserID);
  readIfPresent(row.at(level), person->nLevel);
  readIfPresent(row.at(friendshipPoints), person->nViral);
  readIfPresent(row.at(value), person->nFriendValue);
  readIfPresent(row.at(lastVisitDate), person->strVisitDate);
  readIfPresent(row.at(jobsDone), person->nFriendValue2);
  readIfPresent(row.at(lastCareDate), person->strCareTime);
  readIfPresent(row.at(picture), person->strPicPath);
  if (const std::string name = row.at(nickname).asText(); !name.empty()) person->strNickName = name;
  readIfPresent(row.at(experience), person->nExp);
  readIfPresent(row.at(messageState), person->nMsgState);
  readIfPresent(row.at(fromOtherGame), person->nWyndaleFriend);
  readIfPresent(row.at(daysAway), person->nVisitGap);
  if (!row.at(lastVisitDate).isMissing()) {
    person->nVisitedToday = ZupUtility::IsSameTodayWithOtherDay(person->strVisitDate);
    person->bCanClean = !person->nVisitedToday;
  }
  if (!row.at(isFavourite).isMissing()) person->nFavorite = row.at(isFavourite).asInt64() == 1;
  person->nKind = tFriendInfo::player;
  if (friendManager().GetFaFriendIndex(person->memberNo) >= 0) return;
  friendManager().m_vFaFriendList.push_back(person);
  if (person->nFavorite) friendManager().m_vMarkFriendList.push_back(person);
}

void readRecommendedPerson(const Reply& row) {
  enum { userId = 1, level, picture, nickname };
  const int64_t memberNo = row.at(memberNoColumn).asInt64();
  const Friend known = friendManager().GetFriendInfoByMemberNo(memberNo);
  if (known && known->nKind != tFriendInfo::recommended) return;
  const Friend person = friendManager().AddFriend(row.at(nickname).asText(), memberNo);
  readIfPresent(row.at(userId), person->nUserID);
  readIfPresent(row.at(level), person->nLevel);
  readIfPresent(row.at(picture), person->strPicPath);
  person->nFavorite = false;
  person->nKind = tFriendInfo::recommended;
  friendManager().m_vRecommendFriendList.push_back(person);
}

/// Reads a person to whom the player has written on the messenger.
void readMessagedPerson(const Reply& row) {
  const ZupGameData::MessagedFriend message = {row.at(memberNoColumn).asInt64(), row.at(messagedRow::date).asText(),
                                               static_cast<int>(row.at(messagedRow::state).asInt64())};
  player().messagedFriends.push_back(message);
  Friend person = friendManager().GetFaFriendInfoBySocialID(message.memberNo);
  if (!person) person = friendManager().GetNaFriendInfoBySocialID(message.memberNo);
  if (!person) return;
  readIfPresent(row.at(messagedRow::date), person->strLastMessage);
  person->bCanInvite = false;
  constexpr int noMoreToday = 2;
  if (message.state == noMoreToday) person->bCanMsgToday = false;
}

/// Calls `read` for each row that has a member number. This number is negative for people who are on the messenger,
/// but don't play the game.
void readPeople(const Reply& rows, void (*read)(const Reply& row)) {
  for (const Reply row : rows)
    if (!row.at(memberNoColumn).isMissing() && row.at(memberNoColumn).asInt64() != 0) read(row);
}

void offerCare(const std::string& lastCare) {
  CCareMng::sharedMng()->isCaredToday = ZupUtility::IsSameTodayWithOtherDay(lastCare);
  CCareMng::sharedMng()->offerCare();
}

/// Call this when the owner of the visited shop has left the game, or isn't a friend any more. Removes the owner from
/// the player's friends and tells the player. After that, UIFriendShop leads the player home.
void removeOwnerFromFriends() {
  const Friend owner = friendManager().GetFaFriendInfoBySocialID(player().shownMemberNo);
  if (!owner || cFriendManager::isMemberNoForNPC(owner->memberNo)) return;
  friendManager().delMarkFriendInfoByUserID(owner->nUserID);
  friendManager().delFriendInfoByUserID(owner->nUserID);
  PopupXmlOneButton::openWithText(socialMessages::aboutFriend, "이제 친구가 아니에요.", "내 샵으로 돌아갈게요.");
}

void callBackFriends(const Reply& reply) {
  // During a visit, the list of friends is only replaced if it is empty, because the messenger has sent its friends
  // again.
  if (!isVisitingFriend() || friendManager().m_vFaFriendList.empty()) ZupCallBackSocial::callBackFriends(reply);
  if (isVisitingFriend()) ZupCallBackCare::callBackFriends(reply);
}

const Replies replies({{"friends", callBackFriends, harmless, ZupSendDataSocial::requestFriends}});

}  // namespace

void ZupCallBackSocial::callBackFriends(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data["friends"].isList()) return;
  friendManager().ResetFriendList();
  readPeople(data["friends"], readFriend);
  // The built-in friend isn't counted.
  friendManager().m_nAddFriendCnt =
      static_cast<int>(std::ranges::count_if(friendManager().m_vFaFriendList, [](const Friend& person) {
        return !cFriendManager::isMemberNoForNPC(person->memberNo);
      }));

  for (const auto& [memberNo, person] : friendManager().allFriends())
    if (person->nKind != tFriendInfo::player && person->nKind != tFriendInfo::recommended)
      friendManager().AddNotFaFriend(person);
  player().messagedFriends.clear();
  readPeople(data["pirko"], readMessagedPerson);
  readPeople(data["recommand"], readRecommendedPerson);
  callIfOpen(&UIFriendList::showFriends);
}

void ZupCallBackCare::callBackFriends(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data.isMap()) return;
  bool isStillFriend = !data["friends"].isList();
  for (const Reply row : data["friends"]) {
    const bool isOwner = row.at(memberNoColumn).asInt64() == player().shownMemberNo;
    isStillFriend |= isOwner;
    if (isOwner && !row.at(friendRow::lastCareDate).isMissing()) offerCare(row.at(friendRow::lastCareDate).asText());
  }
  if (!isStillFriend) removeOwnerFromFriends();
  for (const Reply row : data["pirko"])
    if (const Friend person = friendManager().GetNaFriendInfoBySocialID(row.at(memberNoColumn).asInt64()))
      readIfPresent(row.at(messagedRow::date), person->strLastMessage);
  friendManager().m_vRecommendFriendList.clear();
  readPeople(data["recommand"], readRecommendedPerson);
}
