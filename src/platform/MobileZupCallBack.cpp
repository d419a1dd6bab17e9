#include "src/platform/MobileZupCallBack.h"

#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/launch/MenuScene.h"
#include "src/platform/UserPhotoManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

void MobileZupCallBack::onClose() {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  const bool wasLoggedIn = platform->isLoggedIn();
  platform->setDRXState(ZMPManager::drxClosed);
  if (wasLoggedIn && ZupUtility::getGameScene()) {
    cFriendManager::GetInstance()->Init();
    platform->reqFriendList();
  }
  MenuScene* menu = ZupUtility::getMenuScene();
  if (wasLoggedIn || !menu) return;
  menu->showUiforDRX(MenuScene::eMENU_UI_LOGIN);
  menu->ShowUI(MenuScene::eMENU_UI_LOGIN);
}

void MobileZupCallBack::getUserProfileRes(const kzt::UserProfile& profile) {
  const std::string& known = Account::current().nickname;
  if (!profile.nickname.empty() && profile.nickname != known) onChangedNickname(profile.nickname);
  onChangedPhoto();
}

void MobileZupCallBack::onChangedNickname(const std::string& nickname) {
  ZMPManagerAndroid::getInstance()->setNickName(nickname);
  if (ZupUtility::getGameScene()) ZupSendData::callChangeNickName(nickname);
}

void MobileZupCallBack::onChangedPhoto() {
  UserPhotoManager::getInstance()->removeCache(ZMPManagerAndroid::getInstance()->getMemberNo());
  const int state = ZupUtility::getGamePopupState();
  GameScene* game = ZupUtility::getGameScene();
  if (game && game->getGameUI() && (state == 1 || state == 15)) game->getGameUI()->showUserPhoto();
}
