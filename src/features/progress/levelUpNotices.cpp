#include "src/app/FurnitureKind.h"
#include "src/data/LevelUpManager.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/progress/PopupLevelUp.h"
#include "src/features/progress/UICollectIcon.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

/// Shows what LevelUpManager finds due. Besides new levels, these are the daily bonus, the button of a collection
/// event, and deliveries that a friend has saved.
class DueNotices final : public LevelUpNotices {
  void showCollectionButton(int number) override {
    const GameScene* gameScene = ZupUtility::getGameScene();
    if (!gameScene) return;
    if (collectionButton_) collectionButton_->removeFromParent();
    if (number == 0) return;  // no event is running now
    auto* icon = new UICollectIcon(number, {452, 156});
    gameScene->getGameUI()->addTemporaryButton(icon);
    collectionButton_ = icon;
  }

  void showDailyBonus() override { onStartDailyPopup(); }

  /// Tells the player that a friend has saved beauty products that were sent back, because the player didn't collect
  /// them in time.
  void showKeptDeliveries(int64_t friendMemberNo) override {
    showCabinetSigns();  // also finds out which deliveries were sent back
    std::vector<licenceMessages::KeptDelivery> kept;
    for (const auto& cabinet : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (cabinet->getKind() == furniture::cabinet && cabinet->isMainFurniture() &&
          cabinet->state == Furniture::returned)
        kept.push_back({cabinet->getKeyForDB(), cabinet->getM_objectID()});
    if (!kept.empty()) licenceMessages::showKeptDeliveries(friendMemberNo, kept);
  }

  void showEarnedLevel() override {
    ZupSendDataUser::callSaveActivityToServer();
    PopupLevelUp::open();
  }

  void showLevelFromServer() override { PopupManager::sharedManager()->pushPopupOneButton(PopupManager::levelUp); }

  Weak<Node> collectionButton_;
} notices;  // its constructor makes it LevelUpNotices::current()

}  // namespace
