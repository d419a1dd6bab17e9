#include "src/features/quests/goalScreen.h"

#include <algorithm>
#include <iterator>

#include "src/app/FurnitureKind.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestData.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

Furniture* freeShelf() {
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto shelf = std::ranges::find_if(pieces, [](const Ptr<Furniture>& piece) {
    return piece->getKind() == furniture::cabinet && piece->state == Furniture::idle;
  });
  return shelf == pieces.end() ? nullptr : shelf->get();
}

void openProductOrder(int) {
  GameScene* play = ZupUtility::getGameScene();
  if (Furniture* shelf = freeShelf(); play && shelf) play->touchHandler()->openCabinet(*shelf);
}

void openLicence(int licence) {
  const LicenseData* data = LicenseManager::getInstance()->getItemByID(licence);
  const auto category = data ? LicenseInven::categoryOf(data->Kind) : LicenseInven::Category::beauty;
  Screen::open(inFront::licences, {static_cast<int>(category), licence});
}

struct GoalScreen {
  int kind;
  void (*open)(int target);
};

constexpr GoalScreen goalScreens[] = {
    {QuestKind::productsOrdered, openProductOrder},
    {QuestKind::licenceLearnt, openLicence},
    {QuestKind::clerkHired, [](int) { Screen::open(inFront::staff); }},
    {QuestKind::furniturePlaced, [](int kindFromOne) { onStartDecoShopOnKind(kindFromOne - 1); }},
    {QuestKind::jobBought,
     [](int) {
       constexpr int jobsToRegister = 3;
       Screen::open(inFront::partTimeJobs, {jobsToRegister, -1});
     }},
    {QuestKind::licenceRewardTaken,
     [](int set) {
       Screen::open(inFront::beautyMagazine, {0, set});
     }},
    {QuestKind::clothesBought, [](int) { Screen::open(inFront::clerkDress); }},
};

const GoalScreen* findScreen(const QuestGoal& goal) {
  const auto* screen = std::ranges::find(goalScreens, goal.kind, &GoalScreen::kind);
  return screen == std::end(goalScreens) ? nullptr : screen;
}

}  // namespace

bool goalScreen::exists(const QuestGoal& goal) {
  return findScreen(goal) && (goal.kind != QuestKind::productsOrdered || freeShelf());
}

void goalScreen::open(const QuestGoal& goal) {
  const GoalScreen* screen = findScreen(goal);
  if (!screen) return;
  ZupSendDataUser::callSaveActivityToServer();  // the player may spend there what was just earned
  screen->open(goal.target);
}
