#include "src/platform/ZMPManager.h"

#include <cstdlib>

#include "engine/Settings.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/platform/FriendEvents.h"
#include "src/platform/PlayEvents.h"
#include "src/platform/Title.h"
#include "src/platform/zupCurl.h"
#include "src/platform/zupSaveData.h"

namespace {

void setIfNotEmpty(std::string& variable, const std::string& text) {
  if (!text.empty()) variable = text;
}

}  // namespace

void ZMPManager::init(Title* title) {
  title_ = title;
  isInitialized_ = true;
  sessionState_ = sessionNone;
  launchingState_ = 0;
}

void ZMPManager::checkAccount() {
  if (title_) initialize();
}

void ZMPManager::initialize() {
  if (!isInitialized_) return;
  sessionState_ = sessionChecking;
  checkPirkoAccount();
}

void ZMPManager::login() {
  m_logoutPending = false;
  if (isInitialized_) gotoPirkoLogin();
}

void ZMPManager::guestlogin() {
  m_logoutPending = false;
  if (isInitialized_) setTitleState(Title::eMENU_UI_GUEST_LOGIN);
}

void ZMPManager::logout() {
  m_logoutPending = false;
  if (isInitialized_) isLogout();  // signs the player out
}

void ZMPManager::unreigster() {
  m_logoutPending = false;
  if (isInitialized_) isUnregister();  // lets the player delete the account
}

void ZMPManager::setTitleState(int state) {
  if (title_) title_->showUiforDRX(state);
}

void ZMPManager::showLoginProgress(int percent) {
  if (title_) title_->UpdateLoadingGauge(percent);
}

void ZMPManager::setLoginStep(eLOGIN_STEP step) {
  if (!isInitialized_) return;
  loginStep_ = step;
  switch (step) {
    case eLOGIN_STEP_GET_FRIENDLIST:
      if (m_skipFriendList) return setLoginStep(eLOGIN_STEP_COMPLETE);
      showLoginProgress(32);
      return reqFriendList();
    case eLOGIN_STEP_GET_ACHIEVELIST:
      // The messenger no longer has a list of achievements, so there is nothing to request here. The next step also
      // ends at once, so the player only sees the 75 percent of this step, and not the 60 percent of the next one.
      setLoginStep(eLOGIN_STEP_GET_PROMOTION);
      return showLoginProgress(75);
    case eLOGIN_STEP_GET_PROMOTION:
      showLoginProgress(60);
      // The messenger no longer has promotions either, so the login is complete. During play, JNIDrxMgr first
      // requests the friends from the game server, and then completes the login itself.
      if (!PlayState::current().isPlaySceneRunning) setLoginStep(eLOGIN_STEP_COMPLETE);
      return;
    case eLOGIN_STEP_COMPLETE:
      // During play there is no title screen that would set the state of the session, so it is set here.
      if (sessionState_ == sessionChecking) sessionState_ = sessionRunning;
      return setTitleState(Title::eMENU_UI_CLIENT_CHECK);
    case eLOGIN_STEP_SHOW_LOGIN:
      // Without a title screen, the login can't be shown. The session then counts as running, so that play continues.
      if (sessionState_ == sessionChecking) sessionState_ = title_ ? sessionNone : sessionRunning;
      return setTitleState(Title::eMENU_UI_LOGIN);
    case eLOGIN_STEP_WAIT_TOKEN: return setTitleState(Title::eMENU_UI_WAIT_TOKEN);
    case eLOGIN_STEP_NONE: return;
  }
}

void ZMPManager::afterJoinPrc() {
  // Without its key for the platform server, the device can't be signed in, so the session ends. Guests need no key.
  m_guestPlay || zupSaveData::sharedZupSaveData()->checkKey() ? initialize() : callBack_.onClose();
}

void ZMPManager::afterClosePrc() {
  reqFriendList();
  reqUserProfile(getMemberNo());
}

bool ZMPManager::LoadLoginData() {
  constexpr size_t minTokenLength = 17;  // a shorter text isn't one of the messenger's tokens
  isLoginSaved_ = settings::getBool("FIRST_PLAY");
  if (!isLoginSaved_) return false;
  m_accessToken = settings::getText("ACCESS_TOKEN");
  m_refreshToken = settings::getText("REFRESH_TOKEN");
  m_guestPlay = settings::getBool("GUEST_PLAY");
  isLoginSaved_ = m_guestPlay || m_accessToken.size() >= minTokenLength;
  if (!isLoginSaved_) settings::setBool("FIRST_PLAY", false);
  return isLoginSaved_;
}

void ZMPManager::saveFirstPlay() {
  isLoginSaved_ = true;
  settings::setBool("LOGGED_OUT", false);
  storeLogin();
}

void ZMPManager::signIn(const std::string& userId, bool isGuest) {
  const int64_t memberNo = std::atoll(userId.c_str());
  if (memberNo != getMemberNo()) clearPlayerData();
  Account::current().userId = userId;
  setMemberNo(memberNo);
  m_guestPlay = isGuest;
}

/// Clears the player's data. Otherwise the next player would see this player's picture, greeting or friends.
void ZMPManager::clearPlayerData() {
  for (std::string* text :
       {&Account::current().nickname, &m_pirkoName, &m_recommendName, &m_diaryMent, &m_picPath, &m_pirPicPath})
    text->clear();
  static_cast<MessengerNotes&>(*this) = {};
  cFriendManager::GetInstance()->clearPlayerData();
}

void ZMPManager::ClearFirstPlay() {
  isLoginSaved_ = m_guestPlay = false;
  m_accessToken.clear();
  m_refreshToken.clear();
  clearPlayerData();
  // An older version of the game may have left a guest id in this setting. The current guest id is in another setting
  // (GetSocialGuestID()), which stays, so that the guest can come back.
  settings::setText("GUEST_ID", "");
  storeLogin();
}

void ZMPManager::rememberLogout() {
  settings::setBool("LOGGED_OUT", true);
  ClearFirstPlay();
  PlayEvents::current().onOwnPhotoChanged();  // removes this player's photo from the cache
}

bool ZMPManager::hasLoggedOut() const { return settings::getBool("LOGGED_OUT"); }

void ZMPManager::storeLogin() const {
  settings::setBool("FIRST_PLAY", isLoginSaved_);
  settings::setText("ACCESS_TOKEN", m_accessToken);
  settings::setText("REFRESH_TOKEN", m_refreshToken);
  settings::setBool("GUEST_PLAY", m_guestPlay);
  settings::flush();
}

std::string ZMPManager::GetSocialGuestID() const { return settings::getText("client_user_social_guest_id", noGuest); }

void ZMPManager::SetSocialGuestID(const std::string& id) { settings::setText("client_user_social_guest_id", id); }

void ZMPManager::setNickName(const std::string& name) { setIfNotEmpty(Account::current().nickname, name); }

void ZMPManager::setPirkoName(const std::string& name) { setIfNotEmpty(m_pirkoName, name); }

void ZMPManager::setPicPath(const std::string& path) { setIfNotEmpty(m_picPath, path); }

void ZMPManager::setPirPicPath(const std::string& path) { setIfNotEmpty(m_pirPicPath, path); }

void ZMPManager::setMyDiaryMent(const std::string& text) {
  m_diaryMent = text;
  onGreetingTyped_(text);
  CloseKeyBoard();
  setEditStep(editNone);
}

std::string ZMPManager::getUserPhotoFilePath(int64_t memberNo) const {
  return memberNo == getMemberNo() ? m_picPath : cFriendManager::GetInstance()->getPicturePath(memberNo);
}

void ZMPManager::reqUserProfile(int64_t) {
  zupSaveData* keys = zupSaveData::sharedZupSaveData();
  // The platform server refuses players without a key, such as guests, and a refusal ends the game.
  if (!isLoggedIn() || !keys->checkKey()) return;
  ZMP::zupCurl::requestToSeverAsync(R"({"mode":"cprofile","data":[")" + keys->getSignatureEscape() + R"(",")" +
                                        keys->getDeviceId() + R"(",")" + m_gameId + R"(",")" +
                                        std::to_string(getMemberNo()) + R"("]})",
                                    getMemberNo());
}

void ZMPManager::AlertNickName(int warning) { FriendEvents::current().AlertNickName(warning); }

void ZMPManager::AlertFindFriend(int reason) { FriendEvents::current().AlertFindFriend(reason); }
