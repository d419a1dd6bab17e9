#include "src/features/social/PopupFriendEdit.h"

#include "src/features/social/ZupSendDataSocial.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/uiutil.h"

void PopupFriendEdit::askToDelete(const tFriendInfo& person) {
  constexpr Point photoPosition{48, 82}, namePosition{182, 116}, questionPosition{182, 94};
  PopupXmlTwoButton::open(
      {.title = {plainQuestion::title, "친구 삭제", 13},
       .message = {{.position = questionPosition}, "친구를 삭제 하시겠습니까?"},
       .addContent =
           [&](PopupXmlTwoButton& popup) {
             addMemberPhoto(popup, photoPosition, person.memberNo, UserPhotoSprite::width45, "",
                            PopupXmlTwoButton::zAboveScript);
             uiutil::fitText(popup.addText(person.strNickName, 13, {201, 42, 114}, namePosition), 130);
           },
       .ok = {"확인", [id = person.nUserID] { ZupSendDataSocial::calldelfriend(id); }}});
}
