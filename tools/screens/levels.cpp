#include "src/data/LevelUpManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/progress/PopupLevelUp.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Gallery.h"

namespace {

void closeAll(Gallery& gallery) {
  popups::closeAll();
  gallery.closeScreens();
}

const GallerySection levels("levels", [](Gallery& gallery) {
  for (const int level : {2, 3, 7, 10, 12, 38, 60}) {
    const std::string name = twoDigits(level);
    gallery.prepareShop(level);
    LevelUpManager::getInstance()->prepareAnnouncement(level);
    PopupLevelUp::open();
    gallery.savePicture(name + "-begins", 0.3);
    gallery.savePicture(name, 2.6);
    gallery.stage.press(*Stage::find<cUIButtonAction>(gallery.shop.play->childByTag(inFront::levelUp)));
    gallery.savePicture(name + "-news", 2.5);
    closeAll(gallery);
  }
  for (const int level : {2, 9, 12}) {
    gallery.prepareShop(level);
    LevelUpManager::getInstance()->prepareAnnouncement(level);
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::levelUp);
    gallery.savePicture("confirmed-" + std::to_string(level), 2.5);
    closeAll(gallery);
  }
});

const GallerySection attendance("attendance", [](Gallery& gallery) {
  gallery.prepareShop(8);
  for (const int day : {1, 3, 7, 12}) {
    player().daysInARow = day;
    onStartDailyPopup();
    gallery.savePicture("day-" + std::to_string(day), 1.5);
    if (day != 1)
      gallery.stage.press(*Stage::find<cUIButtonAction>(gallery.shop.play->childByTag(inFront::dailyBonus)));
    if (day != 1) gallery.savePicture("question-" + std::to_string(day));
    closeAll(gallery);
  }
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::dailyBonus);
  gallery.savePicture("to-be-looked-at", 1.5);
});

}  // namespace
