#include "src/features/social/finding/UIFriendAddDP.h"

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Collections.h"
#include "src/features/social/socialMessages.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color violet{126, 62, 150}, teal{20, 132, 118};
constexpr float textX = 60;  // where the lines beside the photo begin

void showNotice(const char* firstLine, const char* secondLine) {
  PopupXmlOneButton::openWithText(socialMessages::messengerNotice, firstLine, secondLine);
}

}  // namespace

UIFriendAddDP::UIFriendAddDP(const Friend& person, const CollectData* collection)
    : FriendCard(person), friendKind_(person->nKind), collection_(collection) {
  setSize({width, cardHeight});
  setButtonUsable(canUseButton());
}

bool UIFriendAddDP::refusesMessages() const { return person().bMsgBlocked || person().nMsgState != 0; }

bool UIFriendAddDP::canUseButton() const {
  if (refusesMessages()) return false;
  // People who play the game can always be added as friends. Others can be invited once in 31 days.
  if (!collection_) return !isWithoutGame() || person().bCanInvite;
  // Nobody can be asked for things twice on the same day.
  if (!person().strLastMessage.empty() && person().strLastMessage == player().getM_sYYMMDD()) return false;
  // `bCanInvite` is false after an invitation or a request, `bCanMsgToday` only if the person already played the game
  // then. An old message doesn't count if the person has started or stopped playing since then.
  switch (friendKind_) {
    case tFriendInfo::messenger: return person().bCanInvite || !person().bCanMsgToday;  // or has stopped playing
    case tFriendInfo::gameFriend: return person().bCanInvite || person().bCanMsgToday;  // or has started playing
    default: return true;
  }
}

/// Returns how many things for the collection the player gets for a request. There are more if the friend hasn't
/// played for some days.
UIFriendAddDP::Gift UIFriendAddDP::gift() const {
  constexpr int minDaysAbsent = 2, minDaysLongAbsent = 5;
  enum { active, absent, longAbsent, withoutGame };  // the kinds of friends in the order of `counts`
  const auto& counts = collection_->rewardcount;
  if (isWithoutGame()) return {Gift::friendWithoutGame, counts[withoutGame]};
  if (person().nVisitGap >= minDaysLongAbsent) return {Gift::longAbsentFriend, counts[longAbsent]};
  if (person().nVisitGap >= minDaysAbsent) return {Gift::absentFriend, counts[absent]};
  return {Gift::activeFriend, counts[active]};
}

void UIFriendAddDP::loadSprite() {
  load("UI_social/pirko_friend_find_5pirkolist_list.xml");
  showButtonPicture();
  const std::string& name = person().strName.empty() ? person().strNickName : person().strName;
  uiutil::fitText(addText(name, 11, textColors::brown, {textX, 55}, {0, 0.5f}), 92);
  if (collection_) showGift();
  else
    addText(isWithoutGame() ? "피르코톡에 있어요" : "프리즈멜에 있어요!", 8, isWithoutGame() ? violet : teal,
            {textX, 40.5f}, {0, 0.5f});
}

void UIFriendAddDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const bool isGrey = id.ends_with("_gray");
  if (id == "img_mainbox") createSprite(id);
  else if (id == "pic_profile") addPhoto(element.position, UserPhotoSprite::width45);
  else if (id.starts_with("btn_add") && friendKind_ == tFriendInfo::messengerPlayer)
    addButtonPicture(id, collection_ ? "요청하기" : "친구추가", isGrey);
  else if (id.starts_with("btn_pirko") && friendKind_ != tFriendInfo::messengerPlayer)
    addButtonPicture(id, collection_ ? collection_->list_button : "초대하기", isGrey);
}

void UIFriendAddDP::showGift() {
  addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection",
                                 .file = "icon_" + std::to_string(collection_->num) + ".png",
                                 .position = {textX + 5, 40.5f},
                                 .scale = 0.36f}));
  addText(MakeStr("%d개 드려요", gift().count), 8, violet, {textX + 13, 40.5f}, {0, 0.5f});
}

void UIFriendAddDP::onBtnAddFriend(const Callback<>& onSent) {
  if (refusesMessages()) return showNotice("친구가 메시지 수신을", "거부한 상태입니다!");
  if (isButtonUsable()) {
    if (collection_)
      socialMessages::askToRequest({.purpose = PopupPirkoMsg::collection,
                                    .recipientMemberNo = person().memberNo,
                                    .collectionNumber = collection_->num,
                                    .onSent = onSent},
                                   gift().kind, gift().count);
    else if (isWithoutGame()) socialMessages::askToInvite({.recipientMemberNo = person().memberNo, .onSent = onSent});
    else callAddFriend();
  } else if (isWithoutGame()) {
    // Any message to somebody without the game counts as an invitation, even if it asked for things.
    showNotice("초대한 친구에게는 31일에 1번만", "보낼 수 있습니다.");
  } else if (collection_) {
    showNotice("오늘 이미 메시지를", "보낸 상태입니다!");
  }
}
