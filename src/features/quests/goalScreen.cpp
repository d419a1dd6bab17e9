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

Furniture* findFreeCabinet() {
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto cabinet = std::ranges::find_if(pieces, [](const Ptr<Furniture>& piece) {
    return piece->getKind() == furniture::cabinet && piece->state == Furniture::idle;
  });
  return cabinet == pieces.end() ? nullptr : cabinet->get();
}

void openProductOrder(int) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (Furniture* cabinet = findFreeCabinet(); gameScene && cabinet) gameScene->touchHandler()->openCabinet(*cabinet);
}

void openLicence(int licenceNumber) {
  const LicenseData* licence = LicenseManager::getInstance()->getItemByID(licenceNumber);
  const auto category = licence ? LicenseInven::categoryOf(licence->Kind) : LicenseInven::Category::beauty;
  Screen::open(inFront::licences, {static_cast<int>(category), licenceNumber});
}

/// Opens the screen for one kind of goal (QuestKind). `target` is the number of what the goal is about, such as a
/// licence.
struct GoalScreen {
  int kind;
  void (*open)(int target);
};

constexpr GoalScreen goalScreens[] = {
    {QuestKind::productsOrdered, openProductOrder},
    {QuestKind::licenceLearnt, openLicence},
    {QuestKind::clerkHired, [](int) { Screen::open(inFront::staff); }},
    // Here, `target` is a furniture::Kind plus 1.
    {QuestKind::furniturePlaced, [](int kindPlusOne) { openFurnitureShopForKind(kindPlusOne - 1); }},
    {QuestKind::jobRegistered,
     [](int) {
       // The player registers a job by paying for it once. After that, friends can ask to do it. The list scrolls to
       // the first job that can be registered.
       constexpr int ownShopForRegistering = 3, noFriend = -1;
       Screen::open(inFront::partTimeJobs, {ownShopForRegistering, noFriend});
     }},
    {QuestKind::licenceSetRewardTaken,
     [](int licenceSet) {
       constexpr int noLicence = 0;
       // The beauty magazine shows the sets of licences. The player takes the reward for a complete set there.
       Screen::open(inFront::beautyMagazine, {noLicence, licenceSet});
     }},
    {QuestKind::clothesBought, [](int) { Screen::open(inFront::clerkDress); }},
};

const GoalScreen* findScreen(const QuestGoal& goal) {
  const auto* screen = std::ranges::find(goalScreens, goal.kind, &GoalScreen::kind);
  return screen == std::end(goalScreens) ? nullptr : screen;
}

}  // namespace

bool goalScreen::exists(const QuestGoal& goal) {
  return findScreen(goal) && (goal.kind != QuestKind::productsOrdered || findFreeCabinet());
}

void goalScreen::open(const QuestGoal& goal) {
  const GoalScreen* screen = findScreen(goal);
  if (!screen) return;
  // Saves what the player has just earned, because it can be spent on the next screen.
  ZupSendDataUser::callSaveActivityToServer();
  screen->open(goal.target);
}
