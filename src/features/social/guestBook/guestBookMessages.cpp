#include "src/features/social/guestBook/guestBookMessages.h"

#include "src/ui/messages/PopupXmlTwoButton.h"

void guestBookMessages::askToAddWriter(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.title = {plainQuestion::title, "알림", 11},
                           .message = {plainQuestion::middleLine, "친구로 추가 하시겠습니까?"},
                           .ok = {"예", onOk},
                           .state = inFront::guestBookFriend});
}

void guestBookMessages::askToDeleteEntry(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.title = {plainQuestion::title, "알림", 11},
                           .message = {plainQuestion::middleLine, "메세지를 삭제 하시겠습니까?"},
                           .ok = {"예", onOk},
                           .state = inFront::guestBookDeletion});
}
