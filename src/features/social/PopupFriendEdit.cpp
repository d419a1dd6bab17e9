#include "src/features/social/PopupFriendEdit.h"

#include "src/features/social/ZupSendDataSocial.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/uiutil.h"

void PopupFriendEdit::open(const tFriendInfo& person) {
  constexpr int photoSize = 5;
  constexpr Point photoPlace{48, 82}, name{182, 116}, words{182, 94};
  PopupXmlTwoButton::open({.kind = 0,
                           .title = {plainQuestion::title, "친구 삭제", 13},
                           .message = {{.at = words}, "친구를 삭제 하시겠습니까?"},
                           .addContent =
                               [&](PopupXmlTwoButton& popup) {
                                 addMemberPhoto(popup, photoPlace, person.memberNo, photoSize, "",
                                                PopupXmlTwoButton::zAboveScript);
                                 uiutil::fitText(popup.addText(person.strNickName, 13, {201, 42, 114}, name), 130);
                               },
                           .ok = {"확인", [id = person.nUserID] { ZupSendDataSocial::calldelfriend(id); }}});
}
