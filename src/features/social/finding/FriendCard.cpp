#include "src/features/social/finding/FriendCard.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

void FriendCard::setButtonUsable(bool isUsable) {
  isButtonUsable_ = isUsable;
  showButtonPicture();
}

void FriendCard::setTextureBtn() {
  person_->bCanInvite = false;
  setButtonUsable(false);
}

void FriendCard::showButtonPicture() {
  if (usableButton_) usableButton_->setVisible(isButtonUsable_);
  if (greyButton_) greyButton_->setVisible(!isButtonUsable_);
}

void FriendCard::addPhoto(Point photoPosition, int sizeType) {
  addMemberPhoto(*this, photoPosition, person_->memberNo, sizeType, person_->strPicPath);
}

void FriendCard::addButtonPicture(const std::string& id, const std::string& caption, bool isGrey) {
  constexpr Color dim{126, 116, 136};
  Sprite* button = createSprite(id);
  if (!button) return;
  const Size size = button->size();
  uiutil::fitText(uiutil::addText(*button, caption, 10, isGrey ? dim : textColors::caption,
                                  {size.width / 2, size.height / 2 + 1}),
                  size.width - 12);
  (isGrey ? greyButton_ : usableButton_) = button;
}

bool FriendCard::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  if (ZupUtility::PtInRectToSpace(isButtonUsable_ ? usableButton_ : greyButton_, point)) {
    playEffect(ZupSoundManager::click);
    onCallFn();  // tells the list that the button was tapped
  }
  return true;
}

void FriendCard::callAddFriend() {
  setButtonUsable(false);
  ZupSendDataSocial::callAddFriend(person_->memberNo);
}
