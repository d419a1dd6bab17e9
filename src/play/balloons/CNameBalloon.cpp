#include "src/play/balloons/CNameBalloon.h"

#include "engine/Label.h"
#include "engine/PaintedPicture.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/tables/Staff.h"
#include "src/ui/cZupSprite.h"
#include "src/world/people/GCharacter.h"

CNameBalloon::CNameBalloon(const GCharacter& clerk) {
  const NpcData* row = NpcManager::getInstance()->getItemByNpcID(clerk.m_npcId);
  const bool isSpecialClerk = row && row->kind;  // `kind` is 0 for all other clerks
  if (isSpecialClerk)
    if (Sprite* ribbon = ZupUtility::makeZupSprite("special_name_bg-hd", "UI_Resources/Image_UI_main/", {21, 64.5f},
                                                   {0.5f, 0.5f})) {
      ribbon->setScale(0.7f);
      addChild(ribbon);
    }
  // Long names start further to the left, so that every name is centred. `m_displayWidth` is the number of letters,
  // and wide ones count twice.
  constexpr float halfLetterWidth = 1.25f;  // of a narrow letter, in points
  const float shift = static_cast<float>(clerk.m_displayWidth) * halfLetterWidth;
  auto* name = new Label(clerk.m_displayName, fontFile, 6, {64, 16}, Label::Align::left);
  name->setAnchor({0.5f, 0});
  name->setPosition({55 - shift, 56});
  addChild(ZupUtility::createStroke(name, 1, {0, 0, 0}, 100));
  addChild(name);
}
