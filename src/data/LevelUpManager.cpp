#include "src/data/LevelUpManager.h"
#include "src/data/FurnitureKind.h"

#include <algorithm>
#include <utility>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/tables/Collections.h"
#include "src/data/tables/Levels.h"
#include "src/features/commerce/UICollectIcon.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/progress/PopupLevelUp.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

constexpr int shopInFront = 1;

int playerLevel() { return ZupGameData::sharedData()->getM_level(); }

bool isShopPlain(const GameScene& game) {
  return !PlayState::current().isFriendListOpen && !game.getM_isInteriorMode() && !game.getM_isRelocateMode() &&
         game.getGamePopupState() == shopInFront;
}

/// A friend has kept beauty materials that were about to be sent back.
void showReturnedMaterials() {
  for (const Furniture* shelf : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (shelf->getKind() == furniture::cabinet && shelf->state == Furniture::returned) {
      licenceMessages::showReturnedMaterials(shelf->getKeyForDB(), shelf->getType());
      return;
    }
}

}  // namespace

LevelUpManager* LevelUpManager::getInstance() {
  static LevelUpManager manager;
  return &manager;
}

void LevelUpManager::setM_bLevelUp(bool isPending) {
  const GameScene* game = ZupUtility::getGameScene();
  if (!game || !game->isVisitingFriend()) isLevelUpPending_ = isPending;
}

void LevelUpManager::addPassibleItemCheck() {
  using Caps = LevelCapData;
  constexpr int Caps::*caps[facilityCount] = {&Caps::Npc,    &Caps::cut,     &Caps::shampoo, &Caps::perm,
                                              &Caps::sofa,   &Caps::nail,    &Caps::makUp,   &Caps::capa,
                                              &Caps::seller, &Caps::massage, &Caps::tanning};
  const Caps* now = LevelCapManager::getInstance()->getItemByLevel(playerLevel());
  const Caps* before = LevelCapManager::getInstance()->getItemByLevel(playerLevel() - 1);
  for (int i = 0; i < facilityCount; ++i) newFacilities[i] = now && before && now->*caps[i] > before->*caps[i];
}

void LevelUpManager::LevelUp_update(float seconds) {
  GameScene* game = ZupUtility::getGameScene();
  if (!game) return;
  showCollection(*game);
  checkDailyBonus();
  showDeferredNotice(*game);
  if (isLevelUpPending_) announceLevel(*game, seconds);
}

void LevelUpManager::showCollection(GameScene& game) {
  constexpr int levelBefore = 3;
  if (playerLevel() <= levelBefore || std::exchange(isCollectionChecked_, true)) return;
  const auto running = CollectDataManager::getInstance()->getListCollect();
  if (running.empty()) return;
  const Ptr<UICollectIcon> icon(new UICollectIcon(running.back()->num, {452, 156}));
  game.getGameUI()->addIcon(icon);
  game.addChild(icon, 100);
}

void LevelUpManager::checkDailyBonus() {
  constexpr int levelBefore = 5;
  if (playerLevel() <= levelBefore || std::exchange(isDailyBonusChecked_, true)) return;
  ZupGameData::sharedData()->checkDailyBonus();
}

void LevelUpManager::showDeferredNotice(GameScene& game) {
  ZupGameData& player = *ZupGameData::sharedData();
  if (player.isDailyBonusPopupDeferred && isShopPlain(game)) {
    player.isDailyBonusPopupDeferred = false;
    Screen::open(inFront::dailyBonus);
  } else if (player.isReviveOrSalePending && !game.getM_isRelocateMode()) {
    player.isReviveOrSalePending = false;
    showReturnedMaterials();
  }
}

void LevelUpManager::announceLevel(GameScene& game, float seconds) {
  constexpr float patience = 0.5f;
  constexpr int levelBeforeMysteryBoxes = 4;
  pendingSeconds_ += seconds;
  if (pendingSeconds_ < patience) return;
  pendingSeconds_ = 0;
  if (game.getGamePopupState() != shopInFront) return;

  if (playerLevel() > levelBeforeMysteryBoxes) game.getGameUI()->showMysteryButton();
  isLevelUpPending_ = false;
  ZupSendDataUser::callSaveActivityToServer();
  addPassibleItemCheck();
  PopupLevelUp::open(std::ranges::count(newFacilities, true) ? PopupLevelUp::withNewItems : PopupLevelUp::plain);
}
