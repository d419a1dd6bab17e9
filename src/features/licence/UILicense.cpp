#include "src/features/licence/UILicense.h"

#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"

namespace {

const Screen licences({.state = inFront::licences,
                       .from = Screen::shop,
                       .coversShop = true,
                       .holdsMenu = true,
                       .afterSave = tActivityNextMenuType::licenses,
                       .open = [](const Screen::Arguments& to) {
                         const auto [category, license, c, d] = to;
                         const bool isKnown = LicenseManager::getInstance()->getItemByID(license, false);
                         onStartLicenses(category, isKnown, isKnown ? license : 0);
                       }});

}  // namespace

void onStartLicenses(int category, bool isOpenOnIt, int license) {
  if (!Screen::show<UILicense>(category, isOpenOnIt, license)) return;
  QuestBook::getInstance()->setArrowStep(0);
  QuestGuide::getInstance()->SetArrowPosition();
}
