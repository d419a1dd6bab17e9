#include "src/play/hud/CPannelFriendListDP.h"

#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

namespace {

constexpr float boxWidth = 67, boxHeight = 99;
constexpr char folder[] = "Image_UI_list/phone/";

}  // namespace

CPannelFriendListDP::CPannelFriendListDP(const Friend& person, int rank) : person(person) {
  setSize({boxWidth, boxHeight});
  uiutil::addPicture(*this, "list_box", folder, {boxWidth / 2, boxHeight / 2});
  if (person) showFriend(rank);
  else showInvitation();
}

void CPannelFriendListDP::showFriend(int rank) {
  constexpr int ranksWithBadge = 3, nameMargin = 10;
  constexpr Point photoPosition{12.5f, 34}, namePosition{boxWidth / 2, 88}, badgePosition{14, 68},
      orderPosition{18, 18}, cleaningPosition{49, 18};
  addMemberPhoto(*this, photoPosition, person->memberNo, UserPhotoSprite::width42);
  uiutil::fitText(uiutil::addText(*this, person->strNickName, 9, {183, 76, 101}, namePosition),
                  boxWidth - nameMargin);
  const bool wasVisited = !person->strVisitDate.empty() && person->strVisitDate != "0";
  if (!wasVisited) uiutil::addPicture(*this, "new", folder, badgePosition);
  else if (rank < ranksWithBadge)
    uiutil::addPicture(*this, "rank_" + std::to_string(rank + 1), folder, badgePosition);
  // The two icons are grey if the friend takes no more orders for clothes, or if his shop can't be cleaned today.
  uiutil::addPicture(*this, person->bAcceptRemain ? "list_order" : "list_order_off", folder, orderPosition);
  uiutil::addPicture(*this, person->bCanClean ? "list_clean" : "list_clean_off", folder, cleaningPosition);
}

void CPannelFriendListDP::showInvitation() {
  constexpr Point signPosition{boxWidth / 2, 56}, textPosition{boxWidth / 2, 88};
  uiutil::addPicture(*this, "icon_add", folder, signPosition);
  uiutil::addText(*this, "친구추가", 9, {150, 130, 150}, textPosition);
}

CPannelFriendListDP::Tap CPannelFriendListDP::touchEndedWithLocation(Point windowPoint) const {
  if (!isVisibleWithParents() || !containsWindowPoint(windowPoint)) return missed;
  return person ? friendBox : addBox;
}
