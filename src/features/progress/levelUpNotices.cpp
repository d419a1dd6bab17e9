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

/// Shows notices when LevelUpManager asks for them: about new levels, the daily bonus, collection events, and beauty
/// products that a friend has saved.
class DueNotices final : public LevelUpNotices {
  void showCollectionButton(int eventNumber) override {
    const GameScene* gameScene = ZupUtility::getGameScene();
    if (!gameScene) return;
    if (collectionButton_) collectionButton_->removeFromParent();
    if (eventNumber == 0) return;
    auto* button = new UICollectIcon(eventNumber, {452, 156});
    gameScene->getGameUI()->addTemporaryButton(button);
    collectionButton_ = button;
  }

  void showDailyBonus() override { onStartDailyPopup(); }

  void showSavedDeliveries(int64_t friendMemberNo) override {
    showCabinetSigns();  // also sets the state of cabinets whose deliveries the player hasn't collected in time
    std::vector<licenceMessages::SavedDelivery> savedDeliveries;
    for (const auto& cabinet : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (cabinet->getKind() == furniture::cabinet && cabinet->isMainFurniture() &&
          cabinet->state == Furniture::returned)
        savedDeliveries.push_back({cabinet->getKeyForDB(), cabinet->getM_objectID()});
    if (!savedDeliveries.empty()) licenceMessages::showSavedDeliveries(friendMemberNo, savedDeliveries);
  }

  void showEarnedLevel() override {
    ZupSendDataUser::callSaveActivityToServer();
    PopupLevelUp::open();
  }

  void showLevelFromServer() override { PopupManager::sharedManager()->pushPopupOneButton(PopupManager::levelUp); }

  Weak<Node> collectionButton_;
} notices;  // its constructor makes it LevelUpNotices::current()

}  // namespace
