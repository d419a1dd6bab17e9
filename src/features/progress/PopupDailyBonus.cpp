#include "src/features/progress/PopupDailyBonus.h"

#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/progress/offerDailyBonus.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

const Screen dailyBonusScreen({.state = inFront::dailyBonus, .hud = Screen::everything, .open = [](auto&) {
                                 onStartDailyPopup();
                               }});

}  // namespace

void onStartDailyPopup() { Screen::showPopup(new PopupDailyBonus, inFront::dailyBonus); }

PopupDailyBonus::PopupDailyBonus() : CPannelDailyNew("보상 받기"), dateWhenOpened_(player().getM_sYYMMDD()) {
  playEffect(ZupSoundManager::openedOrClosed);
}

void PopupDailyBonus::onBuyYes() {
  playEffect(ZupSoundManager::click);
  if (player().getM_sYYMMDD() != dateWhenOpened_) return BackToGamePlay();  // a new day has begun, with its own bonus
  offerDailyBonus(player().daysInARow);
}

void PopupDailyBonus::BackToGamePlay() { popups::close(this); }
