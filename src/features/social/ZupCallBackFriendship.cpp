#include <utility>

#include "src/app/isBuiltInFriend.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/commerce/collections/UICollectItem.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/cUIFriendRanking.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/features/social/socialMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/retryLater.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/refusal.h"

namespace {

/// In the names of cFriendManager's members, "Fa" means friends in the game, "Mark" favourites, and "Req" people who
/// want to become friends. "NotFa" means people who are only friends on the messenger.
cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

void showWhyNotAdded(int refusalCode) {
  enum { tooManyFriends = 110, deletedToday = 119 };
  switch (refusalCode) {
    case deletedToday:
      PopupXmlOneButton::openWithText(socialMessages::friendNotice, "오늘 삭제한 친구입니다.",
                                      "내일 다시 추가해 주세요");
      break;
    case tooManyFriends:
      PopupXmlOneButton::openWithText(socialMessages::friendNotice, "친구수가 최대치 입니다.",
                                      "친구 삭제 후 추가해 주세요");
      break;
    default:
      PopupXmlOneButton::openWithText(socialMessages::friendNotice, "친구 초대 오류 입니다.",
                                      "친구를 다시 추가해 주세요");
  }
}

namespace personRow {
enum { memberNo = 0, userId, nickname, picture, level };
}  // namespace personRow

void readPerson(const Reply& row, tFriendInfo& person) {
  person.memberNo = row.at(personRow::memberNo).asInt64();
  person.nUserID = static_cast<int>(row.at(personRow::userId).asInt64());
  person.strNickName = row.at(personRow::nickname).asText();
  person.strPicPath = row.at(personRow::picture).asText();
  person.nLevel = static_cast<int>(row.at(personRow::level).asInt64());
}

void addFriend(const Reply& row) {
  const int64_t memberNo = row.at(personRow::memberNo).asInt64();
  if (memberNo <= 0) return;
  const Friend person = friendManager().AddFriend(row.at(personRow::nickname).asText(), memberNo);
  readPerson(row, *person);
  person->nKind = tFriendInfo::gameFriend;
  person->bCanClean = true;
  if (friendManager().GetFaFriendIndex(memberNo) < 0) {
    friendManager().m_vFaFriendList.push_back(person);
    ++friendManager().m_nAddFriendCnt;
  }
  std::erase(friendManager().m_vNotFaFriendList, person);
  std::erase(friendManager().m_vRecommendFriendList, person);
  friendManager().delReqFriendInfoByMemberNumber(memberNo);
}

/// Returns the user id of the friend whom the request was about. The server sends it back with its reply.
int friendIdFrom(const Reply& reply) { return static_cast<int>(reply.echo().at(0).asInt64()); }

/// Called when a reply was lost. Requests the list of friends, which shows whether the server has made the change.
/// During a visit the game can't replace this list, so it requests the list later.
void resyncFriends() {
  if (!isVisitingFriend()) return ZupSendDataSocial::requestFriendList();
  retryLater(ZupSendDataSocial::requestFriendList);
  showRefusal("확인이 늦어지고 있어요.", "잠시 후 친구 목록에서 확인해 주세요.");
}

const ReplyHandlers handlers({
    {"addfriend", ZupCallBackSocial::callBackAddFriend, resyncFriends},
    {"delfriend", ZupCallBackSocial::callBackDelFriend, resyncFriends},
    {"setfavoritefriend", ZupCallBackSocial::callBackSetFavoriteFriend, resyncFriends},
    {"delfavoritefriend", ZupCallBackSocial::callBackDelFavoriteFriend, resyncFriends},
    // This request is repeated until the server answers. A refusal is also an answer.
    {"getaddedfriends", ZupCallBackSocial::callBackGetAddedFriends, harmlessIfLost,
     ZupSendDataSocial::callGetAddedFriends, ReplyHandlers::answered},
    {"getranking", ZupCallBackSocial::callBackTotalRanking, harmlessIfLost},
    {"findnaddfriends", ZupCallBackSocial::callBackFindNaddFriends, harmlessIfLost},
});

}  // namespace

void ZupCallBackSocial::callBackAddFriend(const Reply& reply) {
  if (!reply.ok()) {
    callIfOpen(&UIFriendAdd::makeAddButtonUsable);
    if (reply.wasRefused()) showWhyNotAdded(reply.code());
    return;
  }
  addFriend(reply["data"]);
  callIfOpen(&UIFriendList::updateCards);
}

void ZupCallBackSocial::callBackDelFriend(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "친구를 삭제하지 못했어요.");
  if (const Friend person = friendManager().GetFaFriendInfoByUserID(friendIdFrom(reply))) {
    if (person->memberNo == player().shownOwnerMemberNo) callIfOpen(&UIFriendShop::onOwnerUnfriended);
    friendManager().endFriendship(person);
  }
  if (!findScreen<UIFriendList>())  // if the list of friends is open, the player sees the change there
    PopupXmlOneButton::openWithText(socialMessages::friendNotice, "친구 삭제 완료", "친구가 삭제 되었습니다.");
  callIfOpen(&UIFriendList::updateCards);
}

void ZupCallBackSocial::callBackSetFavoriteFriend(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "관심친구로 등록하지 못했어요.");
  const Friend person = friendManager().GetFaFriendInfoByUserID(friendIdFrom(reply));
  if (person && !std::exchange(person->nFavorite, true)) friendManager().m_vMarkFriendList.push_back(person);
  PopupXmlOneButton::openWithText(socialMessages::friendNotice, "관심친구 등록 완료",
                                  "관심친구로 등록이 되었습니다.");
}

void ZupCallBackSocial::callBackDelFavoriteFriend(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "관심친구에서 빼지 못했어요.");
  friendManager().delMarkFriendInfoByUserID(friendIdFrom(reply));
  if (const Friend person = friendManager().GetFaFriendInfoByUserID(friendIdFrom(reply))) person->nFavorite = false;
  callIfOpen(&UIFriendList::updateCards);
}

void ZupCallBackSocial::callBackGetAddedFriends(const Reply& reply) {
  const Reply rows = reply["data"];
  if (!reply.ok() || !rows.isList()) return callIfOpen(&UIFriendList::updateCards);
  friendManager().m_vReqFriendList.clear();
  for (const Reply row : rows) {
    const auto person = std::make_shared<tFriendInfo>();
    readPerson(row, *person);
    if (person->memberNo <= 0) continue;
    person->nKind = tFriendInfo::wantsFriendship;
    friendManager().m_vReqFriendList.push_back(person);
    // If the game doesn't know this person, stores where the photo is, so that the card can show it.
    if (!friendManager().GetFriendInfoByMemberNo(person->memberNo))
      friendManager().AddNotFriend(person->memberNo, person->strPicPath);
  }
  if (!friendManager().m_vReqFriendList.empty()) platform().m_addedFriendsNew = true;
  callIfOpen(&UIFriendList::updateCards);
}

/// Reads which friends the player can ask for things of a collection, and opens the screen where they are asked.
void ZupCallBackSocial::callBackFindNaddFriends(const Reply& reply) {
  const Reply users = reply["data"];
  if (reply.ok() && users.size() == 0) return;  // there is nobody to ask, so the screen stays closed
  // If the server has refused, it isn't known who can be asked. The screen then shows the previous list.
  if (reply.ok()) friendManager().m_vNotAddFriendList.clear();
  for (const Reply user : reply.ok() ? users : Reply()) {
    const Friend person = friendManager().GetFaFriendInfoByUserID(static_cast<int>(user.asInt64()));
    if (person && !isBuiltInFriend(person->nUserID)) friendManager().m_vNotAddFriendList.push_back(person);
  }
  callIfOpen(&UICollectItem::popAddRequest);
}

void ZupCallBackSocial::callBackTotalRanking(const Reply& reply) {
  if (!reply.ok()) return showRefusal("랭킹을 불러오지 못했어요.");
  const Reply rows = reply["data"]["total"];
  if (!rows.isList()) return;
  // The ranking only shows the player and the friends. The game already knows everything about them except the
  // gender.
  constexpr int memberNoColumn = 2, genderColumn = 5;
  for (const Reply row : rows) {
    const int64_t memberNo = row.at(memberNoColumn).asInt64();
    const int gender = static_cast<int>(row.at(genderColumn).asInt64());
    if (memberNo == platform().getMemberNo()) player().gender = gender;
    else if (const Friend person = cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(memberNo))
      person->nGender = gender;
  }
  // The player may have opened another screen meanwhile.
  if (PlayState::current().isAnyShopInFront()) Screen::show<cUIFriendRanking>();
}
