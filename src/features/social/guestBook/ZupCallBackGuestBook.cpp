#include "src/data/cFriendManager.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/refusal.h"

namespace {

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

}  // namespace

namespace ZupCallBackSocial {

void callBackGuestBookList(const Reply& reply) {
  const Reply book = reply["data"];
  if (!reply.ok() || !book.isMap()) return showRefusal("방명록을 불러오지 못했어요.");
  friendManager().m_nGuestBookTotal = book["totalcnt"].asInt();
  friendManager().m_vGuestBook.clear();
  for (const Reply row : book["list"]) {
    // [id, writer's member number, name, picture, message, date, above 0 if it is secret]
    const GUEST_BOOK_FILE entry = {row.at(0).asText(),     row.at(1).asInt64(), row.at(2).asText(),
                                   row.at(3).asText(),     row.at(4).asText(),  row.at(5).asText(),
                                   row.at(6).asInt64() > 0};
    friendManager().m_vGuestBook.push_back(entry);
    // If the game doesn't know the writer, stores where the photo is, so that the entry can show it.
    if (!friendManager().GetFriendInfoByMemberNo(entry.writerMemberNo))
      friendManager().AddNotFriend(entry.writerMemberNo, entry.picture);
  }
  callIfOpen(&QDPopupGuestBook::createScroll);
}

void callBackGuestBookSave(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "글을 남기지 못했어요.");
  // The entry is written, so what the game has stored about it is cleared.
  platform().m_guestBookSendId = 0;
  platform().m_guestBookSecretIndex = false;
  callIfOpen(&QDPopupGuestBook::onEntryWritten);
}

void callBackGuestBookDelete(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "글을 지우지 못했어요.");
  callIfOpen(&QDPopupGuestBook::onEntryDeleted);
}

}  // namespace ZupCallBackSocial

namespace {

// If a reply was lost, the guest book is loaded again, because it shows whether the server has made the change.
const ReplyHandlers handlers({{"getguestbook", ZupCallBackSocial::callBackGuestBookList, harmlessIfLost},
                              {"setguestbook", ZupCallBackSocial::callBackGuestBookSave,
                               [] { callIfOpen(&QDPopupGuestBook::onEntryWritten); }},
                              {"delguestbook", ZupCallBackSocial::callBackGuestBookDelete,
                               [] { callIfOpen(&QDPopupGuestBook::onEntryDeleted); }}});

}  // namespace
