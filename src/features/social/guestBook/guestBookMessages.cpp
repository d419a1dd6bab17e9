#include "src/features/social/guestBook/guestBookMessages.h"

#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

// The numbers of the questions. Nothing else uses them, because the functions below open the questions.
enum { addWriterQuestion = 25, deleteEntryQuestion = 26 };

}  // namespace

void guestBookMessages::askToAddWriter(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.kind = addWriterQuestion,
                           .title = {plainQuestion::title, "알림", 11},
                           .message = {plainQuestion::middleLine, "친구로 추가 하시겠습니까?"},
                           .ok = {"예", onOk},
                           .state = inFront::guestBookFriend});
}

void guestBookMessages::askToDeleteEntry(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.kind = deleteEntryQuestion,
                           .title = {plainQuestion::title, "알림", 11},
                           .message = {plainQuestion::middleLine, "메세지를 삭제 하시겠습니까?"},
                           .ok = {"예", onOk},
                           .state = inFront::guestBookDeletion});
}
