#include "src/features/progress/PopupDailyBonus.h"

#include "src/data/StateManager.h"
#include "src/ui/Screen.h"

namespace {

const Screen bonus({.state = inFront::dailyBonus, .hud = Screen::everything, .open = [](auto&) {
                      onStartDailyPopup();
                    }});

}  // namespace

void onStartDailyPopup() {
  // Quests don't wait for what can't be shown.
  if (!Screen::show<PopupDailyBonus>()) StateManager::sharedManager()->state.isDailyHandled = true;
}
