#include "src/features/social/cUIFriendRankingDP.h"

#include "src/app/Text.h"
#include "src/data/Account.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

cUIFriendRankingDP::cUIFriendRankingDP(const tFriendInfo& person, int rank)
    : person_(person), rank_(rank), isOwnRow_(person.memberNo == Account::current().memberNo) {
  setScale(1);  // the whole screen is already scaled
  setSize({width, rowHeight});
}

void cUIFriendRankingDP::loadSprite() {
  constexpr Color violet{126, 62, 150}, wine{150, 24, 84};
  load("UI_social/ranking_list.xml");
  addText(MakeStr("%d위", rank_), 12, isOwnRow_ ? wine : violet, {22, 20});
  uiutil::fitText(addText(person_.strNickName, 10, textColors::brown, {81, 27}, {0, 0.5f}), 134);
  auto* level = new SpriteNumberFont(person_.nLevel, SpriteNumberFont::levelSmall, -1, SpriteNumberFont::leftAligned);
  addText("Lv", 9, isOwnRow_ ? wine : violet, {99, 12}, {0, 0.5f});
  level->setPosition({112, 6});
  addChild(level, zAboveScript);
}

void cUIFriendRankingDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "box_myinfo" || id == "box_friendinfo") {
    if ((id == "box_myinfo") == isOwnRow_) createSprite(id);
  } else if (id == "sp_male" || id == "sp_female") {  // only the sign for the person's sex is shown
    if ((id == "sp_male") == (person_.nGender != people::woman)) createSprite(id);
  } else {
    addMemberPhoto(*this, element.position, person_.memberNo, UserPhotoSprite::width30, person_.strPicPath);
  }
}
