#include "src/features/social/UIFriendQuickDP.h"

#include "src/features/social/friendMarks.h"
#include "src/features/social/visitFriend.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

UIFriendQuickDP::UIFriendQuickDP(const Friend& person)
    : person_(person), markElementId_(friendMarks::mostImportant(*person)) {
  constexpr Point namePosition{25, 9.5f};
  load("UI_social/friendshop_visit_icon.xml");
  uiutil::fitText(addText(person_->strNickName, 8, {255, 255, 255}, namePosition), 42);
}

void UIFriendQuickDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const auto addMarkIf = [&](bool isShown) {
    if (isShown) createSprite(id, 3);
  };
  if (id == "img_mainbox") {
    cardButton_ = addButton(id, {this, &UIFriendQuickDP::onBtnMainBox}, "", 11, {}, /*z=*/0);
  } else if (id == "pic_profile") {
    addMemberPhoto(*this, element.position, person_->memberNo, UserPhotoSprite::width35);
  } else if (id == "img_pirkoFnd") {
    addMarkIf(person_->nRelation == tFriendInfo::playsGame);
  } else if (id == "img_wyndaleFnd") {
    addMarkIf(person_->nWyndaleFriend == tFriendInfo::fromOtherGame);
  } else {
    addMarkIf(id == markElementId_);
  }
}

void UIFriendQuickDP::makeArrowTappable(const Node& arrow) {
  if (!cardButton_) return;
  const Point arrowCorner = cardButton_->fromWindow(arrow.toWindow().apply({}));
  cardButton_->setExtraTapArea({arrowCorner.x, arrowCorner.y, arrow.size().width, arrow.size().height});
}

void UIFriendQuickDP::onBtnMainBox() { visitFriend(*person_); }
