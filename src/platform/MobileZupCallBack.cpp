#include "src/platform/MobileZupCallBack.h"

#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/platform/PlayEvents.h"
#include "src/platform/Title.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"

void MobileZupCallBack::onClose() {
  const bool wasLoggedIn = platform().isLoggedIn();
  platform().setDRXState(ZMPManager::sessionClosed);
  if (wasLoggedIn && PlayState::current().isPlaySceneRunning) {
    cFriendManager::GetInstance()->Init();
    platform().reqFriendList();
  }
  Title* title = platform().getMenuScene();
  if (wasLoggedIn || !title) return;
  // The first call cancels a state that is about to begin. The second one shows the login at once.
  title->showUiforDRX(Title::eMENU_UI_LOGIN);
  title->ShowUI(Title::eMENU_UI_LOGIN);
}

void MobileZupCallBack::getUserProfileRes(const kzt::UserProfile& profile) {
  const std::string& currentNickname = Account::current().nickname;
  if (!profile.nickname.empty() && profile.nickname != currentNickname) onChangedNickname(profile.nickname);
  onChangedPhoto();
}

void MobileZupCallBack::onChangedNickname(const std::string& nickname) {
  platform().setNickName(nickname);
  if (PlayState::current().isPlaySceneRunning) ZupSendData::callChangeNickName(nickname);
}

void MobileZupCallBack::onChangedPhoto() { PlayEvents::current().onOwnPhotoChanged(); }
