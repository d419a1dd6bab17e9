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

/// Whether the game goes on, if only behind a message. While the messenger still looks into the login it does.
bool goesOn() {
  if (platform().getLaunchingState()) return sessionIsUnknown(), false;
  switch (platform().getDRXState()) {
    case ZMPManager::drxNone:
    case ZMPManager::drxUnknown: return sessionIsUnknown(), false;
    case ZMPManager::drxClosed: return sessionWasClosed(), true;
    case ZMPManager::drxChecking: return true;
    case ZMPManager::drxRunning: break;
  }
  if (!platform().checkMemberNo()) return accountIsGone(), false;
  return true;
}

/// The shop went on while nobody looked.
void catchUp() {
  const GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  // Friends have given him hearts, or he has played on with another device: the server is asked for what he has once
  // it has told the time, and so is there.
  player().activity.areTotalsDue = player().activity.save.areTotalsOld = true;
  ZupSendDataUser::callGetServerTime();  // the game's clock has stood still, and the device's may have been changed
  player().isCleaningDue |= player().backgroundSeconds > secondsUntilDirty;
  const bool isAtHome =
      play->getGameState() == GameScene::playing && !isVisitingFriend() && !player().isSwitchingShop;
  if (isAtHome && CleaningController::isCleanUpDue()) play->cleaning()->startAtHome();
}

}  // namespace

void comeBack() {
  unsqueezeOnOldDevices();
  if (!isSignedIn() || !goesOn()) return;
  if (settings::getBool("OPTION_BGM")) audio::resumeMusic();
  catchUp();
}
