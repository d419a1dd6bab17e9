#include "src/features/social/UIFriendQuickDP.h"

#include "src/features/social/friendMarks.h"
#include "src/features/social/visitFriend.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

UIFriendQuickDP::UIFriendQuickDP(const Friend& person) : person_(person), mark_(friendMarks::mostImportant(*person)) {
  constexpr Point name{25, 9.5f};
  load("UI_social/friendshop_visit_icon.xml");
  uiutil::fitText(addText(person_->strNickName, 8, {255, 255, 255}, name), 42);
}

void UIFriendQuickDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const auto addMark = [&](bool isShown) {
    if (isShown) createSprite(id, 3);
  };
  if (id == "img_mainbox") {
    cardButton_ = addButton(id, {this, &UIFriendQuickDP::onBtnMainBox}, "", 11, {}, 0);
  } else if (id == "pic_profile") {
    constexpr int photoSize = 2;
    addMemberPhoto(*this, element.position, person_->memberNo, photoSize);
  } else if (id == "img_pirkoFnd") {
    addMark(person_->nRelation == 2);
  } else if (id == "img_wyndaleFnd") {
    addMark(person_->nWyndaleFriend == 1);
  } else {
    addMark(id == mark_);
  }
}

void UIFriendQuickDP::setArrow(const Node& arrow) {
  if (!cardButton_) return;
  const Point corner = cardButton_->fromWindow(arrow.toWindow().apply({}));
  cardButton_->setCaptionArea({corner.x, corner.y, arrow.size().width, arrow.size().height});
}

void UIFriendQuickDP::onBtnMainBox() { visitFriend(*person_); }
