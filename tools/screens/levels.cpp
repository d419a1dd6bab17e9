#include "src/data/LevelUpManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/progress/PopupLevelUp.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Show.h"

namespace {

void close(ShowRoom& room) {
  popups::closeAll();
  room.clear();
}

const Show levels("levels", [](ShowRoom& room) {
  for (const int level : {2, 3, 7, 10, 12, 38, 60}) {
    const std::string name = (level < 10 ? "0" : "") + std::to_string(level);
    room.be(level);
    LevelUpManager::getInstance()->prepareNotice(level);
    PopupLevelUp::open();
    room.picture(name + "-begins", 0.3);
    room.picture(name, 2.6);
    room.stage.press(*Stage::find<cUIButtonAction>(room.shop.play->childByTag(inFront::levelUp)));
    room.picture(name + "-news", 2.5);
    close(room);
  }
  for (const int level : {2, 9, 12}) {
    room.be(level);
    LevelUpManager::getInstance()->prepareNotice(level);
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::levelUp);
    room.picture("confirmed-" + std::to_string(level), 2.5);
    close(room);
  }
});

const Show attendance("attendance", [](ShowRoom& room) {
  room.be(8);
  for (const int day : {1, 3, 7, 12}) {
    player().dailyBonusCombo = day;
    onStartDailyPopup();
    room.picture("day-" + std::to_string(day), 1.5);
    if (day != 1) room.stage.press(*Stage::find<cUIButtonAction>(room.shop.play->childByTag(inFront::dailyBonus)));
    if (day != 1) room.picture("question-" + std::to_string(day));
    close(room);
  }
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::dailyBonus);
  room.picture("to-be-looked-at", 1.5);
});

}  // namespace
