#include "src/features/progress/PopupDailyBonus.h"

#include "src/data/StateManager.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/tellPlay.h"
#include "src/ui/Screen.h"

namespace {

const Screen bonus({.state = inFront::dailyBonus, .hud = Screen::everything, .open = [](auto&) {
                      onStartDailyPopup();
                    }});

}  // namespace

void onStartDailyPopup() {
  if (Screen::show<PopupDailyBonus>()) tellHud(&GameSceneUI::showTopUI);
  else StateManager::sharedManager()->state.isDailyHandled = true;  // quests don't wait for what can't be shown
}
