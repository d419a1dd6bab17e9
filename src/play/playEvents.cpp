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
    GameScene* play = ZupUtility::getGameScene();
    if (!play) return;
    play->downloadCompleteLoadResource();
    play->initAfterDBLoad();
  }
  void newShopDownloaded() override {
    if (GameScene* play = ZupUtility::getGameScene()) play->downloadCompleteLoadResourceNewUser();
  }
  void ownPhotoChanged() override { UserPhotoManager::getInstance()->removeCache(Account::current().memberNo); }
  void signedOut() override {
    GameScene* play = ZupUtility::getGameScene();
    if (play && play->getGameState() != GameScene::leavingForTitle) play->BackToMenuScene();
  }
};

PlatformEvents events;

}  // namespace
