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

/// In the names of cFriendManager's members, "Fa" means friends in the game, and "Mark" favourites. "Na" and "NotFa"
/// mean people who are only friends on the messenger.
cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

// The server leaves out some values, for example at the end of a row. Then `target` stays as it is.
void readIfPresent(const Reply& value, int& target) {
  if (!value.isMissing()) target = static_cast<int>(value.asInt64());
}
void readIfPresent(const Reply& value, std::string& target) {
  if (!value.isMissing()) target = value.asText();
}

constexpr int memberNoColumn = 0;  // in every list of the reply

namespace friendRow {
enum {
  userId = 1,
  level,
  friendshipPoints,
  friendValue,  // stored, but nothing reads it
  lastVisitDate,
  jobsDone,
  isFavourite,
  lastCareDate,
  picture,
  nickname,
  experience,
  messageState,  // 0 if this friend can get messages
  fromOtherGame,
  daysAway
};
}  // namespace friendRow

/// The columns of a person to whom the player has written on the messenger
namespace messagedRow {
enum { date = 1, state };  // of the last message
}  // namespace messagedRow

void readFriend(const Reply& row) {
  using namespace friendRow;
  const Friend person = friendManager().AddFriend(row.at(nickname).asText(), row.at(memberNoColumn).asInt64());
  readIfPresent(row.at(userId), person->nUserID);
  readIfPresent(row.at(level), person->nLevel);
  readIfPresent(row.at(friendshipPoints), person->nViral);
  readIfPresent(row.at(friendValue), person->nFriendValue);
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
  person->nKind = tFriendInfo::gameFriend;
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

/// Lets the player care for a piece of furniture in the visited shop, unless the player has already done so today.
void offerCare(const std::string& lastCare) {
  CCareMng::sharedMng()->hasCaredToday = ZupUtility::IsSameTodayWithOtherDay(lastCare);
  CCareMng::sharedMng()->offerCare();
}

/// Call this when the owner of the visited shop isn't in the server's list of friends any more. Removes the owner
/// from the game's list, too, and tells the player. After that, UIFriendShop leads the player home.
void removeOwnerFromFriends() {
  const Friend owner = friendManager().GetFaFriendInfoBySocialID(player().shownOwnerMemberNo);
  if (!owner || cFriendManager::isMemberNoForNPC(owner->memberNo)) return;
  friendManager().endFriendship(owner);
  PopupXmlOneButton::openWithText(socialMessages::friendNotice, "이제 친구가 아니에요.", "내 샵으로 돌아갈게요.");
}

void onFriendsReply(const Reply& reply) {
  // During a visit, the list of friends stays as it is, and ZupCallBackCare::callBackFriends() only reads what the
  // visit needs. But the list may be empty, because the game has just loaded the friends from the messenger again.
  // Then it is filled here.
  if (!isVisitingFriend() || friendManager().m_vFaFriendList.empty()) ZupCallBackSocial::callBackFriends(reply);
  if (isVisitingFriend()) ZupCallBackCare::callBackFriends(reply);
}

const ReplyHandlers handlers({{"friends", onFriendsReply, harmlessIfLost, ZupSendDataSocial::requestFriendList}});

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

  // All others are friends on the messenger only.
  for (const auto& [memberNo, person] : friendManager().allFriends()) {
    const bool hasEndedFriendship = person->nKind == tFriendInfo::gameFriend && person->nRelation != 0 &&
                                    friendManager().GetFaFriendIndex(memberNo) < 0;
    if (hasEndedFriendship) person->nKind = tFriendInfo::messengerPlayer;
    if (person->nKind != tFriendInfo::gameFriend && person->nKind != tFriendInfo::recommended)
      friendManager().AddNotFaFriend(person);
  }
  player().messagedFriends.clear();
  readPeople(data["pirko"], readMessagedPerson);
  readPeople(data["recommand"], readRecommendedPerson);
  callIfOpen(&UIFriendList::updateCards);
}

/// Used during a visit, when the list of friends stays as it is.
void ZupCallBackCare::callBackFriends(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data.isMap()) return;
  // If the reply has no list, the owner still counts as a friend.
  bool isStillFriend = !data["friends"].isList();
  for (const Reply row : data["friends"]) {
    const bool isOwner = row.at(memberNoColumn).asInt64() == player().shownOwnerMemberNo;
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
