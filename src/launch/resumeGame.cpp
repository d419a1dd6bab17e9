#include "src/launch/resumeGame.h"

#include <utility>

#include "engine/Audio.h"
#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/Settings.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/launch/GameLogoScene.h"
#include "src/launch/MenuScene.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/fitToScreen.h"
#include "src/play/GameScene.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/ui/messages/PopupManager.h"

namespace {

/// On a few old devices, a screenshot leaves the scene with a reduced height (CPannelScreenShot.cpp). Restores the
/// full height.
void restoreHeightOnOldDevices() {
  if (!deviceSqueezesPicture()) return;
  Scene* scene = director::runningScene();
  scene->setScale(scene->scaleX(), 1);
}

/// Returns false before the login and during a logout, because there is no game to continue then. Call this only once
/// each time the application comes back, because it also resets the flags for a logout.
bool checkSignIn() {
  if (std::exchange(player().hasReturnedToTitle, false)) return false;
  if (director::runningScene()->childByTag(GameLogoScene::layerTag)) return false;  // the logos are still shown
  return platform().isInit() && !std::exchange(platform().m_logoutPending, false);
}

void showOnlyMessage(PopupManager::Kind message) {
  PopupManager::sharedManager()->removeAllPopupWindow();
  PopupManager::sharedManager()->pushPopupOneButton(message);
}

/// Called when nobody is signed in on the messenger, or when its service is down.
void handleMissingSession() {
  // Unlike getGameScene(), this is false when the player is already on the way to the title.
  if (ZupUtility::IsGamePlaying()) return showOnlyMessage(PopupManager::signedOutInBackground);
  MenuScene* title = ZupUtility::getMenuScene();
  if (title && title->getM_UIState() == MenuScene::eMENU_UI_CHECKCOUNT)
    title->showUiforDRX(MenuScene::eMENU_UI_LOGIN);
}

void handleClosedSession() {
  if (ZupUtility::getGameScene()) return showOnlyMessage(PopupManager::signedOutInBackground);
  MenuScene* title = ZupUtility::getMenuScene();
  if (!title) return;
  title->RemoveSpritePopup();
  title->showUiforDRX(MenuScene::eMENU_UI_LOGIN);
}

void handleDeletedAccount() {
  if (ZupUtility::getGameScene()) return showOnlyMessage(PopupManager::accountDeleted);
  if (MenuScene* title = ZupUtility::getMenuScene()) title->showUiforDRX(MenuScene::eMENU_POPUP_MEMBER_OUT);
}

/// Checks whether the player is still signed in. If not, shows a message, or the login on the title screen. Returns
/// whether the game continues. It also continues while the messenger is still checking the login, and behind the
/// message that the messenger has signed the player out.
bool verifySession() {
  const bool isServiceDown = platform().getLaunchingState() != 0;
  if (isServiceDown) return handleMissingSession(), false;
  switch (platform().getDRXState()) {
    case ZMPManager::sessionNone:
    case ZMPManager::sessionUnknown: return handleMissingSession(), false;
    case ZMPManager::sessionClosed: return handleClosedSession(), true;
    case ZMPManager::sessionChecking: return true;
    case ZMPManager::sessionRunning: break;
  }
  if (!platform().checkMemberNo()) return handleDeletedAccount(), false;
  return true;
}

void updateAfterBackground() {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  // The totals of gold, cash and hearts may be out of date, for example because friends have sent hearts. The first
  // flag lets callBackServerTime() request new totals. The second flag is for earnings that are just being saved: the
  // reply may still contain the old totals, so the game requests them once more.
  player().activity.mustReplaceAllTotals = player().activity.save.areTotalsOld = true;
  // The game's clock has stood still in the background, and the device's clock may be wrong.
  ZupSendDataUser::callGetServerTime();
  player().isCleaningDue |= player().backgroundSeconds > secondsUntilDirty;
  const bool isAtHome =
      gameScene->getGameState() == GameScene::playing && !isVisitingFriend() && !player().isSwitchingShop;
  // isCleanUpDue() is true if `isCleaningDue` is true and the player's level is high enough.
  if (isAtHome && CleaningController::isCleanUpDue()) gameScene->cleaningController()->placeRubbishAtHome();
}

}  // namespace

void resumeGame() {
  restoreHeightOnOldDevices();
  if (!checkSignIn() || !verifySession()) return;
  if (settings::getBool("OPTION_BGM")) audio::resumeMusic();
  updateAfterBackground();
}
