#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/socialMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/tellPlay.h"
#include "src/ui/PopupXmlOneButton.h"

namespace {

cFriendManager& store() { return *cFriendManager::GetInstance(); }
/// Whose shop was loaded last. The player may be on his way to the next one by now.
Friend visitedFriend() { return store().GetFriendInfoByUserID(player().getfinitCallBackUser()); }

void noteVisit(const Reply& visit) {
  constexpr int seasonal = 13;
  if (visit.at(6).asInt() == seasonal) CollectInven::getInstance()->add(seasonal, visit.at(7).asAmount());
  const Friend owner = visitedFriend();
  if (!owner) return;
  owner->nVisitedToday = true;
  owner->strVisitDate = visit.at(5).asText();
}

const Replies replies({
    {"fvisit", ZupCallBackSocial::callBackFriendShopVisit},
    {"getlastvisitfriends", ZupCallBackSocial::callBackVisitFriends},
    {"getguestbook", ZupCallBackSocial::callBackGuestBookList},
    {"setguestbook", ZupCallBackSocial::callBackGuestBookSave},
    {"delguestbook", ZupCallBackSocial::callBackGuestBookDelete},
});

}  // namespace

void ZupCallBackSocial::callBackFriendShopVisit(const Reply& reply) {
  const Reply visit = reply["data"];
  if (reply.ok() && visit.size() == 0) return;
  if (reply.ok()) noteVisit(visit);
  // Without a reward the visit goes on all the same.
  player().visitReward = reply.ok() ? visit.at(4).asAmount() : 0;
  tellScreen(&UIFriendShop::dropVisitReward, player().visitReward);
}

void ZupCallBackSocial::callBackVisitFriends(const Reply& reply) {
  if (!reply.ok()) return;
  std::vector<visitFriendinfo> visitors;
  for (const Reply row : reply["data"])
    visitors.push_back({row.at(0).asInt64(), row.at(1).asText(), row.at(2).asText(), row.at(3).asInt()});
  if (!visitors.empty()) {
    player().setVisitFriendList(visitors);
    tellScreen(&HudFriends::showVisitAlarm);
  }
  ZupSendDataSocial::callRecommendList();
  if (std::exchange(player().isThankYouDue, false)) ZupSendDataUser::callGiftCashThank();
}

void ZupCallBackSocial::callBackGuestBookList(const Reply& reply) {
  const Reply book = reply["data"];
  if (!reply.ok() || !book.isMap()) return;
  store().m_nGuestBookTotal = book["totalcnt"].asInt();
  store().m_vGuestBook.clear();
  for (const Reply row : book["list"]) {
    const GUEST_BOOK_FILE entry = {row.at(0).asAnyText(),  row.at(1).asInt64(), row.at(2).asText(),
                                   row.at(3).asText(),     row.at(4).asText(),  row.at(5).asText(),
                                   row.at(6).asInt64() > 0};
    store().m_vGuestBook.push_back(entry);
    // For his photo.
    if (!store().GetFriendInfoByMemberNo(entry.writer)) store().AddNotFriend(entry.writer, entry.picture);
  }
  tellScreen(&QDPopupGuestBook::createScroll);
}

void ZupCallBackSocial::callBackGuestBookSave(const Reply& reply) {
  if (!reply.ok()) {
    PopupXmlOneButton::notice(socialMessages::aboutFriend, "글을 남기지 못했어요.", "잠시 후 다시 시도해 주세요.");
    return;
  }
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  platform.m_guestBookSendId = 0;
  platform.m_guestBookSecretIndex = false;
  tellScreen(&QDPopupGuestBook::entryWritten);
}

void ZupCallBackSocial::callBackGuestBookDelete(const Reply& reply) {
  if (reply.ok()) tellScreen(&QDPopupGuestBook::entryDeleted);
}
