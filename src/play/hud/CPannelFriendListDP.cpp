#include "src/play/hud/CPannelFriendListDP.h"

#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

namespace {

constexpr float width = 67, height = 99;
constexpr char folder[] = "Image_UI_list/phone/";

}  // namespace

CPannelFriendListDP::CPannelFriendListDP(const Friend& person, int rank) : person(person) {
  setSize({width, height});
  uiutil::addPicture(*this, "list_box", folder, {width / 2, height / 2});
  if (person) showFriend(rank);
  else showInvitation();
}

void CPannelFriendListDP::showFriend(int rank) {
  constexpr int photoSize = 4, badges = 3;
  constexpr Point photoPlace{12.5f, 34}, name{width / 2, 88}, badge{14, 68}, order{18, 18}, cleaning{49, 18};
  addMemberPhoto(*this, photoPlace, person->memberNo, photoSize);
  uiutil::fitText(uiutil::addText(*this, person->strNickName, 9, {183, 76, 101}, name), width - 10);
  const bool isKnown = !person->strVisitDate.empty() && person->strVisitDate != "0";
  if (!isKnown) uiutil::addPicture(*this, "new", folder, badge);
  else if (rank < badges) uiutil::addPicture(*this, "rank_" + std::to_string(rank + 1), folder, badge);
  uiutil::addPicture(*this, person->bAcceptRemain ? "list_order" : "list_order_off", folder, order);
  uiutil::addPicture(*this, person->bCanClean ? "list_clean" : "list_clean_off", folder, cleaning);
}

void CPannelFriendListDP::showInvitation() {
  constexpr Point sign{width / 2, 56}, words{width / 2, 88};
  uiutil::addPicture(*this, "icon_add", folder, sign);
  uiutil::addText(*this, "친구추가", 9, {150, 130, 150}, words);
}

CPannelFriendListDP::Tap CPannelFriendListDP::touchEndedWithLocation(Point point) const {
  if (!isShown() || !containsWindowPoint(point)) return missed;
  return person ? friendBox : addBox;
}
