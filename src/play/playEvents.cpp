#include "src/platform/PlayEvents.h"
#include "src/data/Account.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/ui/faces/UserPhotoManager.h"

namespace {

class PlatformEvents final : public PlayEvents {
  void resourceArrived(int count) override {
    if (LoadingScreen::countsFiles()) callIfOpen(&LoadingScreen::UpdateLoadingGauge, count);
  }
  void shopDownloaded() override {
    GameScene* gameScene = ZupUtility::getGameScene();
    if (!gameScene) return;
    gameScene->downloadCompleteLoadResource();
    gameScene->initAfterDBLoad();
  }
  void newShopDownloaded() override {
    if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->downloadCompleteLoadResourceNewUser();
  }
  void ownPhotoChanged() override { UserPhotoManager::getInstance()->removeCache(Account::current().memberNo); }
  void signedOut() override {
    GameScene* gameScene = ZupUtility::getGameScene();
    if (gameScene && gameScene->getGameState() != GameScene::leavingForTitle) gameScene->BackToMenuScene();
  }
};

PlatformEvents events;

}  // namespace
