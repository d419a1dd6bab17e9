#include "src/features/progress/PopupDailyBonus.h"

#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/progress/dailyBonusQuestion.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

const Screen bonus({.state = inFront::dailyBonus, .hud = Screen::everything, .open = [](auto&) {
                      onStartDailyPopup();
                    }});

}  // namespace

void onStartDailyPopup() { Screen::popUp(new PopupDailyBonus, inFront::dailyBonus); }

PopupDailyBonus::PopupDailyBonus() : CPannelDailyNew("보상 받기") { playEffect(ZupSoundManager::popup); }

void PopupDailyBonus::onBuyYes() {
  playEffect(ZupSoundManager::click);
  offerDailyBonus(player().dailyBonusCombo);
}

void PopupDailyBonus::BackToGamePlay() { popups::close(this); }
