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

void setIfNotEmpty(std::string& member, const std::string& text) {
  if (!text.empty()) member = text;
}

}  // namespace

void ZMPManager::init(Title* title) {
  title_ = title;
  isInitialized_ = true;
  drxState_ = drxNone;
  launchingState_ = 0;
}

void ZMPManager::checkAccount() {
  if (title_) initialize();
}

void ZMPManager::initialize() {
  if (!isInitialized_) return;
  drxState_ = drxChecking;
  checkPirkoAccount();
}

void ZMPManager::login() {
  m_logoutPending = false;
  if (isInitialized_) gotoPirkoLogin();
}

void ZMPManager::guestlogin() {
  m_logoutPending = false;
  if (isInitialized_) showUi(Title::eMENU_UI_GUEST_LOGIN);
}

void ZMPManager::logout() {
  m_logoutPending = false;
  if (isInitialized_) isLogout();  // signs the player out
}

void ZMPManager::unreigster() {
  m_logoutPending = false;
  if (isInitialized_) isUnregister();  // deletes the account
}

void ZMPManager::showUi(int state) {
  if (title_) title_->showUiforDRX(state);
}

void ZMPManager::showGauge(int percent) {
  if (title_) title_->UpdateLoadingGauge(percent);
}

void ZMPManager::setLoginStep(eLOGIN_STEP step) {
  if (!isInitialized_) return;
  loginStep_ = step;
  switch (step) {
    case eLOGIN_STEP_GET_FRIENDLIST:
      if (m_skipFriendList) return setLoginStep(eLOGIN_STEP_COMPLETE);
      showGauge(32);
      return reqFriendList();
    case eLOGIN_STEP_GET_ACHIEVELIST:
      // The messenger has no list of achievements any more.
      setLoginStep(eLOGIN_STEP_GET_PROMOTION);
      return showGauge(75);
    case eLOGIN_STEP_GET_PROMOTION:
      showGauge(60);
      // The messenger has no promotions either. The title screen continues at once; during play, nothing waits.
      if (!PlayState::current().isPlaying) setLoginStep(eLOGIN_STEP_COMPLETE);
      return;
    case eLOGIN_STEP_COMPLETE:
      // During play, there is no title screen, which would otherwise change this state.
      if (drxState_ == drxChecking) drxState_ = drxRunning;
      return showUi(Title::eMENU_UI_CLIENT_CHECK);
    case eLOGIN_STEP_SHOW_LOGIN:
      if (drxState_ == drxChecking) drxState_ = title_ ? drxNone : drxRunning;
      return showUi(Title::eMENU_UI_LOGIN);
    case eLOGIN_STEP_WAIT_TOKEN: return showUi(Title::eMENU_UI_WAIT_TOKEN);
    case eLOGIN_STEP_NONE: return;
  }
}

void ZMPManager::afterJoinPrc() {
  // These pages let the player join the messenger. Guests who close them without joining continue to play.
  m_guestPlay || zupSaveData::sharedZupSaveData()->checkKey() ? initialize() : callBack_.onClose();
}

void ZMPManager::afterClosePrc() {
  reqFriendList();
  reqUserProfile(getMemberNo());
}

/// Returns whether somebody is still signed in since the last time.
bool ZMPManager::LoadLoginData() {
  constexpr size_t shortestToken = 17;
  isLoginSaved_ = settings::getBool("FIRST_PLAY");
  if (!isLoginSaved_) return false;
  m_accessToken = settings::getText("ACCESS_TOKEN");
  m_refreshToken = settings::getText("REFRESH_TOKEN");
  m_guestPlay = settings::getBool("GUEST_PLAY");
  isLoginSaved_ = m_guestPlay || m_accessToken.size() >= shortestToken;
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

/// Clears the player's data. Otherwise the next player could see the previous player's picture, greeting or friends.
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
  settings::setText("GUEST_ID", "");
  storeLogin();
}

void ZMPManager::rememberLogout() {
  settings::setBool("LOGGED_OUT", true);
  ClearFirstPlay();
  PlayEvents::current().ownPhotoChanged();  // the next player's photo will be stored under the same name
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
  // The server refuses players without a key, such as guests, and a refusal ends the game.
  if (!isLoggedIn() || !keys->checkKey()) return;
  ZMP::zupCurl::requestToSeverAsync(R"({"mode":"cprofile","data":[")" + keys->getSignatureEscape() + R"(",")" +
                                        keys->getDeviceId() + R"(",")" + m_gameId + R"(",")" +
                                        std::to_string(getMemberNo()) + R"("]})",
                                    getMemberNo());
}

void ZMPManager::AlertNickName(int warning) { FriendEvents::current().AlertNickName(warning); }

void ZMPManager::AlertFindFriend(int reason) { FriendEvents::current().AlertFindFriend(reason); }
