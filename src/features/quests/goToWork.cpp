#include "src/features/quests/goToWork.h"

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

void order(int) {
  GameScene* play = ZupUtility::getGameScene();
  if (Furniture* shelf = freeShelf(); play && shelf) play->touch()->openShelf(*shelf);
}

void learn(int licence) {
  const LicenseData* wanted = LicenseManager::getInstance()->getItemByID(licence);
  const auto category = wanted ? LicenseInven::categoryOf(wanted->Kind) : LicenseInven::Category::beauty;
  Screen::open(inFront::licences, {static_cast<int>(category), licence});
}

struct Way {
  int kind;
  void (*go)(int target);
};

constexpr Way ways[] = {
    {QuestKind::productsOrdered, order},
    {QuestKind::licenceLearnt, learn},
    {QuestKind::clerkHired, [](int) { Screen::open(inFront::staff); }},
    {QuestKind::furniturePlaced, [](int kindFromOne) { onStartDecoShopOnKind(kindFromOne - 1); }},
    {QuestKind::jobBought,
     [](int) {
       constexpr int jobsToRegister = 3;
       Screen::open(inFront::partTimeJobs, {jobsToRegister, -1});
     }},
    {QuestKind::licenceRewardTaken, [](int set) { Screen::open(inFront::beautyMagazine, {0, set}); }},
    {QuestKind::clothesBought, [](int) { Screen::open(inFront::clerkDress); }},
};

const Way* wayTo(const QuestGoal& goal) {
  const auto* way = std::ranges::find(ways, goal.kind, &Way::kind);
  return way == std::end(ways) ? nullptr : way;
}

}  // namespace

bool goToWork::isPossible(const QuestGoal& goal) {
  return wayTo(goal) && (goal.kind != QuestKind::productsOrdered || freeShelf());
}

void goToWork::open(const QuestGoal& goal) {
  const Way* way = wayTo(goal);
  if (!way) return;
  ZupSendDataUser::callSaveActivityToServer();  // the player may spend there what was just earned
  way->go(goal.target);
}
