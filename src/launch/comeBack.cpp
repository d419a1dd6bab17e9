#include "src/launch/comeBack.h"

#include <utility>

#include "engine/Audio.h"
#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/launch/GameLogoScene.h"
#include "src/launch/MenuScene.h"
#include "src/platform/FitToScreen.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/ui/messages/PopupManager.h"

namespace {

enum class Login { over, unclear, goesOn };

void unsqueezeOnOldDevices() {
  if (!isSqueezedByDevice()) return;
  Scene* scene = director::runningScene();
  scene->setScale(scene->scaleX(), 1);
}

/// Before there is a login, and on the way out of it, there is nothing to come back to.
bool isSignedIn() {
  if (std::exchange(player().isBackToLogin, false)) return false;
  if (director::runningScene()->childByTag(GameLogoScene::layerTag)) return false;
  return platform().isInit() && !std::exchange(platform().m_logoutPending, false);
}

void say(PopupManager::Kind message) {
  PopupManager::sharedManager()->removeAllPopupWindow();
  PopupManager::sharedManager()->pushPopupOneButton(message);
}

void sessionIsUnknown() {
  if (ZupUtility::IsGamePlaying()) return say(PopupManager::sessionGone);
  MenuScene* menu = ZupUtility::getMenuScene();
  if (menu && menu->getM_UIState() == MenuScene::eMENU_UI_CHECKCOUNT) menu->showUiforDRX(MenuScene::eMENU_UI_LOGIN);
}

void sessionWasClosed() {
  if (ZupUtility::getGameScene()) return say(PopupManager::sessionGone);
  MenuScene* menu = ZupUtility::getMenuScene();
  if (!menu) return;
  menu->RemoveSpritePopup();
  menu->showUiforDRX(MenuScene::eMENU_UI_LOGIN);
}

void accountIsGone() {
  if (ZupUtility::getGameScene()) return say(PopupManager::accountLeft);
  if (MenuScene* menu = ZupUtility::getMenuScene()) menu->showUiforDRX(MenuScene::eMENU_POPUP_MEMBER_OUT);
}

Login checkLogin() {
  if (platform().getLaunchingState()) return sessionIsUnknown(), Login::over;
  switch (platform().getDRXState()) {
    case ZMPManager::drxNone:
    case ZMPManager::drxUnknown: return sessionIsUnknown(), Login::over;
    case ZMPManager::drxClosed: return sessionWasClosed(), Login::unclear;
    case ZMPManager::drxChecking: return Login::unclear;
    case ZMPManager::drxRunning: break;
  }
  if (!platform().checkMemberNo()) return accountIsGone(), Login::over;
  return Login::goesOn;
}

/// The shop went on while nobody looked.
void catchUp() {
  const GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  player().serverSeconds += player().backgroundSeconds;  // until the server has told the time
  ZupSendDataUser::callGetServerTime();
  player().isCleaningDue |= player().backgroundSeconds > secondsUntilDirty;
  if (isVisitingFriend() || player().isSwitchingShop) return;
  const bool isPlaying = play->getGameState() == GameScene::playing;
  if (isPlaying && CleaningController::isCleanUpDue()) play->cleaning()->startAtHome();
}

}  // namespace

void comeBack() {
  unsqueezeOnOldDevices();
  if (!isSignedIn()) return;
  const Login login = checkLogin();
  if (login == Login::over) return;
  if (settings::getBool("OPTION_BGM")) audio::resumeMusic();
  if (login == Login::goesOn) catchUp();
}
