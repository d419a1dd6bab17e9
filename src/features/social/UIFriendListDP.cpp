#include "src/features/social/UIFriendListDP.h"

#include "src/features/social/friendMarks.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

void UIFriendListDP::loadSprite() {
  constexpr Point namePosition{width / 2, 13.5f};
  markElementId_ = isFriend() ? friendMarks::mostImportant(*person_) : "btn_add";
  load("UI_social/pirko_friend_list_3.xml");
  uiutil::fitText(addText(person_->strNickName, 9, {255, 255, 255}, namePosition), width - 10);
}

const char* UIFriendListDP::frameElementId() const {
  if (!isFriend()) return "pic_recommend";
  return person_->nFavorite ? "pic_top_favorite" : "pic_top";
}

bool UIFriendListDP::isElementShown(const std::string& id) const {
  if (id == "btn_add" || friendMarks::isMark(id)) return !removesOnTap_ && id == markElementId_;
  if (id.starts_with("pic_")) return id == frameElementId();
  if (id == "friend_delete") return removesOnTap_;
  // "New" marks friends whom the player has never visited.
  if (id == "img_new") return isFriend() && (person_->strVisitDate.empty() || person_->strVisitDate == "0");
  if (id == "img_pirkoFnd") return person_->nRelation == tFriendInfo::playsGame;
  if (id == "img_wyndaleFnd") return person_->nWyndaleFriend == tFriendInfo::fromOtherGame;
  return true;
}

void UIFriendListDP::createControl(const SpriteResource& element) {
  if (element.id == "pic_profile") {
    addMemberPhoto(*this, element.position, person_->memberNo, UserPhotoSprite::width67, person_->strPicPath);
  } else if (isElementShown(element.id)) {
    createSprite(element.id);
    if (element.id == "img_level") addLevel(*this, person_->nLevel, element.position);
  }
}

void UIFriendListDP::addLevel(Node& card, int level, Point badgePosition) {
  constexpr float scale = 0.6f;
  constexpr Point numberOffset{12.5f, 7.5f};
  auto* number = new SpriteNumberFont(level, SpriteNumberFont::friendLevel, /*spacing=*/0, SpriteNumberFont::centred);
  number->setScale(scale);
  number->setPosition(badgePosition + numberOffset);
  card.addChild(number, 1);
}

bool UIFriendListDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  onCallFn();  // tells the list that this card was tapped
  return true;
}
