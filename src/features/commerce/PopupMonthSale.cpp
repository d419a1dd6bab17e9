#include "src/features/commerce/PopupMonthSale.h"

#include "src/play/hud/GameSceneUI.h"
#include "src/play/tellPlay.h"
#include "src/ui/Screen.h"

void onStartMonthSale(int kind) {
  if (!Screen::show<PopupMonthSale>(kind)) return;
  tellHud(&GameSceneUI::showTopUI);
  tellHud(&GameSceneUI::removeMainMenuTouchDelegate);
}
