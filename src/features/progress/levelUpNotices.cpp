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

class Notices final : public LevelUpNotices {
  void showCollection(int number) override {
    const GameScene* play = ZupUtility::getGameScene();
    if (!play) return;
    if (collection_) collection_->removeFromParent();
    if (number == 0) return;
    auto* icon = new UICollectIcon(number, {452, 156});
    play->getGameUI()->addIcon(icon);
    collection_ = icon;
  }

  void showDailyBonus() override { onStartDailyPopup(); }

  void showKeptDeliveries(int64_t member) override {
    showCabinetSigns();  // also finds out which deliveries were sent back
    std::vector<licenceMessages::KeptDelivery> kept;
    for (const auto& shelf : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (shelf->getKind() == furniture::cabinet && shelf->isMainFurniture() && shelf->state == Furniture::returned)
        kept.push_back({shelf->getKeyForDB(), shelf->getM_objectID()});
    if (!kept.empty()) licenceMessages::showKeptDeliveries(member, kept);
  }

  void showEarnedLevel() override {
    ZupSendDataUser::callSaveActivityToServer();
    PopupLevelUp::open();
  }

  void showConfirmedLevel() override { PopupManager::sharedManager()->pushPopupOneButton(PopupManager::levelUp); }

  Weak<Node> collection_;
} notices;

}  // namespace
