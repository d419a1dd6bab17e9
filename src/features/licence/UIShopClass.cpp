#include "src/features/licence/UIShopClass.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/ShopClasses.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Screen.h"

namespace {

const Screen shopClasses({.state = inFront::shopClasses,
                          .from = Screen::shop,
                          .afterSave = tActivityNextMenuType::shopClass,
                          .open = [](const Screen::Arguments& to) { onStartShopClass(to[0] != 0); }});

}  // namespace

void onStartShopClass(bool fromMenu) {
  constexpr int firstLevel = 4;
  const int level = player().getM_level();
  if (!Screen::opensNow(inFront::shopClasses) || level < firstLevel ||
      !ShopClassManager::getInstance()->getItemByLevel(level))
    return;
  if (!Screen::show(UIShopClass::create(fromMenu), inFront::shopClasses, ZupBaseLayer::Side::below)) return;
  const PlayState& now = PlayState::current();
  if (!now.isPlayInfoShown && !now.isInteriorMode && !now.isVisitingFriend)
    ZupUtility::getGameScene()->getGameUI()->showShopClassInfoUI();
}
