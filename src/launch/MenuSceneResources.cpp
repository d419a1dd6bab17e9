#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Notices.h"
#include "src/launch/MenuScene.h"
#include "src/launch/QDPopupServerErr.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/world/dolls/CtextureManager.h"

namespace {

/// Opens a web page. `line` says which line of the client info contains its address. The client info is a file from
/// the resource server.
void openPage(ZupGameData::ClientInfo line) { platform().openUrl(player().clientInfo[line]); }

}  // namespace

/// Called when the player is signed in. Downloads the file that says whether the servers are running, and which
/// version of the game they need.
void MenuScene::requestClientInfo() {
  platform().setDRXState(ZMPManager::sessionRunning);
  platform().saveFirstPlay();  // saves who is signed in
  cPatchManager::GetInstance()->getClientInfoFileDown();
  passRepatchNotice();  // starts the time limit for the downloads
}

/// Updates the resources. They are already up to date if the player has played since the application was started.
void MenuScene::updateResources() {
  loadingGauge_->stopAnimation();
  UpdateLoadingGauge(areResourcesUpdated_ ? 100 : 0);
  if (!areResourcesUpdated_) return cPatchManager::GetInstance()->preparePatch();
  // This only reads the tables again, and downloads the pictures of today's notices. The last update may have been on
  // an earlier day, with other notices.
  cPatchManager::GetInstance()->changeState(cPatchManager::ePatchState_LoadTables);
}

void MenuScene::showPercentage() {
  percentLabel_->setText("0%");
  percentBubble_->setVisible(true);
}

/// Called when the resources are up to date. Prepares play, which starts when the player has closed the notices.
void MenuScene::prepareStartOfPlay() {
  areResourcesUpdated_ = true;
  passRepatchNotice();  // also restarts the time limit for the downloads, which isn't needed any more
  timers::stop({this, &MenuScene::loopcheckRepatchTimer});
  // During the downloads, a late reply of the messenger may have changed this state.
  platform().setDRXState(ZMPManager::sessionRunning);
  timers::callEvery(0.5f, {this, &MenuScene::onGameStart});
  preloadForPlay();
}

/// Loads pictures and sounds that play needs at once, while the player still sees the title.
void MenuScene::preloadForPlay() {
  for (const char* file :
       {"UI_Resources/Image_Notice/frame-hd.png", "Intro/phone/street-hd.png", "Intro/phone/login_mg_04-hd.png",
        "UI_Resources/Image_UI_main/top_back-hd.png", "UI_Resources/Image_UI_main/top_back_r-hd.png"})
    picturePreloader_.add(file);
  for (const NoticeData* notice : NoticeDataManager::getInstance()->getTodayList())
    if (ZupUtility::isExistFile("/Notice", notice->img))
      picturePreloader_.add(ZupUtility::getResourceFilePath("/Notice", notice->img));
  // When these two objects are created, they begin to load what play needs first.
  ZupSoundManager::sharedData();
  CtextureManager::sharedCtextureManager();
}

bool MenuScene::isWaitingForResources() const {
  return uiState_ >= eMENU_UI_CLIENT_CHECK && uiState_ <= eMENU_UI_DOWNLOAD;
}

void MenuScene::closeNetworkPopup() {
  removeChild(networkPopup_);
  networkPopup_ = nullptr;
}

/// Called once a second while the resources are updated. If that takes too long or has failed, a pop-up asks the
/// player whether to wait.
void MenuScene::loopcheckRepatchTimer() {
  constexpr int timeoutSeconds = 120;
  if (!isWaitingForResources()) return;
  if (++resourceWaitSeconds_ <= timeoutSeconds && !cPatchManager::GetInstance()->hasFailed()) return;
  timers::stop({this, &MenuScene::loopcheckRepatchTimer});
  const bool isFull = cPatchManager::GetInstance()->isStorageFull();
  networkPopup_ = new QDPopupServerErr(isFull ? QDPopupServerErr::fullStorage : QDPopupServerErr::unstableNetwork);
  addChild(networkPopup_, messageZ);
}

void MenuScene::passRepatchNotice() {
  closeNetworkPopup();
  resourceWaitSeconds_ = 0;
  timers::callEvery(1, {this, &MenuScene::loopcheckRepatchTimer});
  cPatchManager::GetInstance()->retryFailed();
}

void MenuScene::startRepatch() {
  closeNetworkPopup();
  loadingGauge_->stopAnimation();
  cPatchManager::GetInstance()->stopDownloadPatchData();
  cPatchManager::GetInstance()->removeAllPatchLocalData();
  platform().processKill();
}

// What can prevent play

void MenuScene::showMaintenance() { showStateMessage(new QDPopupServerErr(QDPopupServerErr::maintenance)); }

void MenuScene::openMaintenancePage() { openPage(ZupGameData::maintenancePage); }

void MenuScene::openStorePage() { openPage(ZupGameData::storePage); }

void MenuScene::openStoreAndQuit() {
  openStorePage();
  director::end();
}
