#include "src/platform/PlayEvents.h"
#include "src/data/Account.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/ui/faces/UserPhotoManager.h"

namespace {

/// Passes events from the platform and the patcher on to the play scene, if it is open.
class PlayEventForwarder final : public PlayEvents {
  void onResourceArrived(int count) override {
    if (LoadingScreen::countsFiles()) callIfOpen(&LoadingScreen::UpdateLoadingGauge, count);
  }
  void onShopDownloaded() override {
    GameScene* gameScene = ZupUtility::getGameScene();
    if (!gameScene) return;
    gameScene->downloadCompleteLoadResource();
    gameScene->initAfterDBLoad();
  }
  void onNewShopDownloaded() override {
    if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->downloadCompleteLoadResourceNewUser();
  }
  void onOwnPhotoChanged() override { UserPhotoManager::getInstance()->removeCache(Account::current().memberNo); }
  void onSignedOut() override {
    GameScene* gameScene = ZupUtility::getGameScene();
    if (gameScene && gameScene->getGameState() != GameScene::leavingForTitle) gameScene->BackToMenuScene();
  }
};

PlayEventForwarder events;

}  // namespace
