#include "src/play/hud/hudMenus.h"

#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/Decorating.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudMenu.h"
#include "src/ui/Screen.h"

namespace {

/// The numbers by which the tutorial knows the buttons of the menus. The tutorial locks most of them.
enum TutorialMenu { neverLocked, decoration, clerks, licence, magazine, cash, jobs, settings };
/// The two kinds of licences. Each has its own button and its own list.
enum LicenceKind { beautyCare = 1, bodyCare = 2 };

void openMenu(PlayState::Menu menu) {
  playEffect(ZupSoundManager::openedOrClosed);
  callIfOpen(&GameSceneUI::openMenu, menu);
}

void closeMenu() { callIfOpen(&GameSceneUI::closeMenu); }

/// Closes the menu and opens a screen. What the two arguments mean depends on the screen.
template <inFront::State screen, int argument1 = 0, int argument2 = 0>
void closeMenuAndOpen() {
  closeMenu();
  Screen::open(screen, {argument1, argument2});
}

// With these arguments, the screen of part-time jobs shows the jobs in the player's own shop.
constexpr int ownJobs = 1, noFriend = -1;

void openFurnitureShop() {
  constexpr int firstTab = 0, tutorialTab = 2;
  closeMenu();
  Decorating::current().openFurnitureShopAtTab(QuestBook::getInstance()->IsOnTutorial() ? tutorialTab : firstTab);
}

void moveFurniture() {
  closeMenu();
  Decorating::current().onStartDecoMode();  // lets the player move the furniture in the shop
}

// For each button: its picture and the picture's position, its caption and the caption's position, its number in the
// tutorial (TutorialMenu), its variant, and what a tap does
constexpr HudMenu::Item mainMenuItems[] = {
    {"UI_Resources/Image_UI_main/m_cash",
     {310, 40},
     "캐시상점",
     {310, 11},
     cash,
     0,
     [] { closeMenu(), hudMenus::openCashShop(); }},
    {"UI_Resources/Image_UI_main/m_magazine",
     {245, 37},
     "뷰티매거진",
     {245, 11},
     magazine,
     0,
     closeMenuAndOpen<inFront::beautyMagazine>},
    {"UI_Resources/Image_UI_main/m_store",
     {40, 40},
     "샵꾸미기",
     {40, 11},
     decoration,
     0,
     [] { openMenu(PlayState::decorationMenu); }},
    {"UI_Resources/Image_UI_main/m_license",
     {175, 40},
     "라이선스",
     {175, 11},
     licence,
     0,
     [] { openMenu(PlayState::licenceMenu); }},
    {"UI_Resources/Image_UI_main/m_employee",
     {107, 40},
     "점원관리",
     {107, 11},
     clerks,
     0,
     closeMenuAndOpen<inFront::staff>},
    {"UI_Resources/Image_UI_main/m_training",
     {374, 40},
     "알바모집",
     {374, 11},
     jobs,
     0,
     closeMenuAndOpen<inFront::partTimeJobs, ownJobs, noFriend>},
    {"UI_Resources/Image_UI_main/m_option",
     {438, 40},
     "옵션설정",
     {438, 11},
     settings,
     0,
     closeMenuAndOpen<inFront::options>},
};

constexpr HudMenu::Item decorationMenuItems[] = {
    {"UI_Resources/Image_ShopDeco/SelDecoSubBtn1", {40, 130}, "편집", {40, 112}, neverLocked, 0, moveFurniture},
    {"UI_Resources/Image_ShopDeco/SelDecoSubBtn2", {40, 90}, "상점", {40, 67}, decoration, 0, openFurnitureShop},
};

constexpr HudMenu::Item licenceMenuItems[] = {
    {"UI_Resources/Image_UI_License/m_beautycare-hd",
     {175, 134},
     "뷰티케어",
     {175, 114},
     licence,
     0,
     closeMenuAndOpen<inFront::licences, beautyCare>},
    {"UI_Resources/Image_UI_License/m_bodycare-hd",
     {175, 88},
     "바디케어",
     {175, 67},
     licence,
     1,
     closeMenuAndOpen<inFront::licences, bodyCare>},
};

}  // namespace

HudMenu* hudMenus::makeMainMenu(HudButtons& buttons) {
  return new HudMenu({.picture = "UI_Resources/Image_UI_main/menuback", .position = {240, 0}, .riseHeight = 34},
                     mainMenuItems, buttons);
}

HudMenu* hudMenus::makeDecorationMenu(HudButtons& buttons) {
  return new HudMenu({.picture = "UI_Resources/Image_ShopDeco/SelDecoSub", .position = {40, 55}, .riseHeight = 30},
                     decorationMenuItems, buttons);
}

HudMenu* hudMenus::makeLicenceMenu(HudButtons& buttons) {
  return new HudMenu({.picture = "UI_Resources/Image_ShopDeco/SelDecoSub", .position = {175, 55}, .riseHeight = 30},
                     licenceMenuItems, buttons);
}

void hudMenus::openCashShop() {
  constexpr int monthSaleOn = 1, openedByCashButton = 1;
  if (player().getMonthSaleState() == monthSaleOn) Screen::open(inFront::monthSale, {openedByCashButton});
  else Screen::open(inFront::cashShop);
}
