#include <algorithm>

#include "engine/Timers.h"
#include "src/data/cFriendManager.h"
#include "src/launch/MenuScene.h"
#include "src/launch/MenuSceneClause.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/launch/ZupSendDataSignIn.h"
#include "src/net/Session.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"

void MenuScene::showTerms() { addChild(new MenuSceneClause({this, &MenuScene::viewLoginBtn}), noticeZ); }

void MenuScene::viewLoginBtn() {
  // The messenger may still know a player who has logged out. Asking it would sign the player in again at once.
  if (platform().hasLoggedOut()) return showUiforDRX(eMENU_UI_LOGIN);
  showUiforDRX(eMENU_UI_CHECKCOUNT);  // waits for the messenger's reply
  platform().checkAccount();
}

void MenuScene::showLoginButton() {
  // The messenger may have signed the player out just before play starts. Then play must not start.
  cPatchManager::GetInstance()->removeAllReserveDownload();
  timers::stop({this, &MenuScene::onGameStart});
  removeChild(notice_);
  notice_ = nullptr;
  loginButton_->setVisible(true);
  guestButton_->setVisible(platform().GetSocialGuestID() != ZMPManager::noGuest);
  statusPicture_->setVisible(false);
  loadingGauge_->setVisible(false);
}

void MenuScene::login() {
  Session::startNew();  // if the player has just asked for a guest id, the reply is now ignored
  showUiforDRX(eMENU_UI_CHECKCOUNT);
  platform().login();
}

/// Called when the login needs a reply from the messenger. If none comes within a minute, an error message appears.
void MenuScene::waitForMessenger() {
  constexpr float timeout = 60;
  const timers::TimerCallback giveUp{this, &MenuScene::giveUpOnMessenger};
  timers::stop(giveUp);  // each attempt gets the full time
  timers::callAfter(timeout, giveUp);
}

void MenuScene::giveUpOnMessenger() {
  const auto waitingStates = {eMENU_UI_NONE, eMENU_UI_CHECKCOUNT, eMENU_UI_WAIT_TOKEN};
  if (std::ranges::count(waitingStates, uiState_)) showUiforDRX(eMENU_POPUP_NETWORK_ERROR);
}

void MenuScene::loginAsGuest() {
  const std::string id = platform().GetSocialGuestID();
  if (id == ZMPManager::noGuest) {
    constexpr float timeout = 15;
    ZupSendDataUser::callGetGuestSocialID();  // when the id has arrived, loginAsGuest() is called again
    return timers::callAfter(timeout, {this, &MenuScene::giveUpOnGuestId});
  }
  platform().signIn(id, /*isGuest=*/true);
  cFriendManager::GetInstance()->AuthFriendInfo();  // prepares the request for the list of friends
  showUiforDRX(eMENU_UI_CLIENT_CHECK);
}

void MenuScene::giveUpOnGuestId() {
  if (uiState_ == eMENU_UI_GUEST_LOGIN) showUiforDRX(eMENU_POPUP_NETWORK_ERROR);
}

// Further attempts

void MenuScene::keepThisVersion() {
  RemoveSpritePopup();
  constexpr float secondsForRedraw = 0.1f;  // the message disappears before the login begins
  timers::callAfter(secondsForRedraw, {this, &MenuScene::retryLogin});
}

void MenuScene::retryLogin() { platform().login(); }

void MenuScene::retryEveryTwoSeconds() { retryEvery(2); }

void MenuScene::retryEverySecond() { retryEvery(1); }

/// Repeats retryDRXAuth() until the title screen enters another state.
void MenuScene::retryEvery(float seconds) {
  // The first call cancels a state that is about to begin. The second one closes the message at once.
  showUiforDRX(eMENU_UI_NONE);
  ShowUI(eMENU_UI_NONE);
  timers::callEvery(seconds, {this, &MenuScene::retryDRXAuth});
  waitForMessenger();
}

void MenuScene::retryDRXAuth() {
  if (platform().m_guestPlay) platform().guestlogin();
  else platform().checkAccount();
}
