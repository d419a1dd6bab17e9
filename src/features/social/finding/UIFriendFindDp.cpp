#include "src/features/social/finding/UIFriendFindDp.h"

#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/socialMessages.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

UIFriendFindDp::UIFriendFindDp(const Friend& person) : FriendCard(person) {
  setSize({width, cardHeight});
  setButtonUsable(person->memberNo != Account::current().memberNo &&
                  !cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(person->memberNo));
}

void UIFriendFindDp::loadSprite() {
  load("UI_social/pirko_friend_find_3findlist.xml");
  showButtonPicture();
  uiutil::fitText(addText(person().strName, 12, textColors::brown, {134, 25}, {0, 0.5f}), 210);
}

void UIFriendFindDp::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "pic_profile") {
    addPhoto(element.position, UserPhotoSprite::width35);
  } else if (id == "sp_male" || id == "sp_female") {
    if ((id == "sp_male") == (person().nGender != people::woman))
      createSprite(id);  // only the sign for this person's gender
  } else if (id == "btn_add" || id == "btn_un_add") {
    addButtonPicture(id, "친구추가", id == "btn_un_add");
  } else if (id == "img_level") {
    createSprite(id);
    auto* level = new SpriteNumberFont(person().nLevel, SpriteNumberFont::friendLevel, /*spacing=*/-1,
                                       SpriteNumberFont::leftAligned);
    level->setPosition(element.position + Point{20, 0});
    addChild(level);
  } else {
    createSprite(id);
  }
}

void UIFriendFindDp::onBtnAddFriend(const Callback<>& /*onSent*/) {
  const bool refusesMessages = person().nMsgState != 0;  // at present, the results of a search don't say this
  if (refusesMessages)
    PopupXmlOneButton::openWithText(socialMessages::messengerNotice, "선택한 유저가 게임내에서 메시지 수신을",
                                    "거부한 상태입니다!");
  else if (isButtonUsable()) callAddFriend();
}
