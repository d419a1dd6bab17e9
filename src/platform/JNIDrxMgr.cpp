#include "src/platform/JNIDrxMgr.h"

#include <cstdlib>
#include <utility>

#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/platform/FriendEvents.h"
#include "src/platform/PlayEvents.h"

namespace {

jobject& storedBridge() {
  static jobject bridge = nullptr;
  return bridge;
}

cFriendManager* friends() { return cFriendManager::GetInstance(); }
FriendEvents& events() { return FriendEvents::current(); }

void signInAccount(const std::string& memberNo, const std::string& picture, const std::string& friendsMarker) {
  platform().m_guestPlay = false;  // otherwise the title screen would sign the guest in again
  // If another player has signed in, the shop that is open belongs to somebody else.
  if (std::atoll(memberNo.c_str()) != platform().getMemberNo()) PlayEvents::current().signedOut();
  platform().signIn(memberNo, /*isGuest=*/false);
  platform().setPicPath(picture);
  platform().setPirPicPath(picture);
  platform().m_skipFriendList = friendsMarker.empty();
}

}  // namespace

void JNIDrxMgr::init(JNIEnv* env, jobject bridge) {
  const jobject old = std::exchange(storedBridge(), env->NewGlobalRef(bridge));
  if (old) env->DeleteGlobalRef(old);
}

jobject JNIDrxMgr::bridge() { return storedBridge(); }

void JNIDrxMgr::pirkoAccountSuccess(const std::string& name, const std::string& memberNo, const std::string& picture,
                                    const std::string& friendsMarker) {
  signInAccount(memberNo, picture, friendsMarker);
  if (!name.empty()) platform().setPirkoName(name);
  // With a name, a nickname that is already known stays as it is. Without a name, the player is called "master".
  if (name.empty() || Account::current().nickname.empty()) platform().setNickName(name.empty() ? "master" : name);
  platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_FRIENDLIST);
}

void JNIDrxMgr::pirkoAccountFail() {
  platform().setLoginStep(platform().m_guestPlay ? ZMPManager::eLOGIN_STEP_COMPLETE
                                                 : ZMPManager::eLOGIN_STEP_SHOW_LOGIN);
}

/// The player has signed in on the messenger's login page.
void JNIDrxMgr::pirkoGotoPirkoLoginRet(const std::string& name, const std::string& memberNo,
                                       const std::string& picture, const std::string& friendsMarker) {
  signInAccount(memberNo, picture, friendsMarker);
  platform().setNickName(name.empty() ? "master" : name);
  const bool hasTokens = !platform().m_accessToken.empty() && !platform().m_refreshToken.empty();
  platform().setLoginStep(platform().getFirstPlay() || hasTokens ? ZMPManager::eLOGIN_STEP_GET_FRIENDLIST
                                                                 : ZMPManager::eLOGIN_STEP_WAIT_TOKEN);
}

void JNIDrxMgr::pirkoGotoPirkoLoginFail() { platform().setLoginStep(ZMPManager::eLOGIN_STEP_SHOW_LOGIN); }

void JNIDrxMgr::pirkoAccessTokenSet(const std::string& access, const std::string& refresh) {
  if (!access.empty() && !refresh.empty()) {
    platform().m_accessToken = access;
    platform().m_refreshToken = refresh;
  }
  if (!platform().getFirstPlay() && platform().getLoginStep() == ZMPManager::eLOGIN_STEP_WAIT_TOKEN)
    platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_FRIENDLIST);
}

void JNIDrxMgr::LogoutComplete() {
  platform().rememberLogout();
  PlayEvents::current().signedOut();
}

void JNIDrxMgr::UnregisterComplete() {
  platform().rememberLogout();
  events().accountDeleted();
}

void JNIDrxMgr::afterPrc(int page) {
  const bool isMessengerPage = page == 0 || page == 2;
  isMessengerPage ? platform().afterJoinPrc() : platform().afterClosePrc();
}

void JNIDrxMgr::pirkoFriendListInit() { friends()->Init(); }

void JNIDrxMgr::pirkoAddGeneralFriendList(const std::string& name, const std::string& memberNo,
                                          const std::string& picture, const std::string& isBlocked) {
  // The minus sign distinguishes this friend from a player with the same number.
  friends()->AddFriendPIRKO(name, -std::atoll(memberNo.c_str()), tFriendInfo::messenger, /*relation=*/1, picture,
                            isBlocked == "true");
}

void JNIDrxMgr::pirkoAddGameFriendList(const std::string& name, const std::string& memberNo,
                                       const std::string& picture, const std::string& isBlocked) {
  friends()->AddFriendPIRKO(name, std::atoll(memberNo.c_str()), tFriendInfo::messengerPlayer, /*relation=*/2, picture,
                            isBlocked == "true");
}

void JNIDrxMgr::pirkoFriendListComplete() {
  friends()->AuthFriendInfo();
  const bool isSigningIn = platform().getLoginStep() == ZMPManager::eLOGIN_STEP_GET_FRIENDLIST;
  const bool isLoginAwaited =
      platform().getMenuScene() && platform().getLoginStep() == ZMPManager::eLOGIN_STEP_SHOW_LOGIN;
  // After signing out, or while the login is shown, a late list of friends must not sign the player in.
  if (isLoginAwaited || (!isSigningIn && platform().hasLoggedOut())) return;
  if (isSigningIn) platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_ACHIEVELIST);
  if (PlayState::current().isPlaying)
    events().friendsReloaded();  // only the game server knows their levels and shops
  platform().setLoginStep(ZMPManager::eLOGIN_STEP_COMPLETE);
}

void JNIDrxMgr::friendInit(int event) {
  enum { listComplete = 0, clearList = 1 };
  if (event == clearList) pirkoFriendListInit();
  if (event == listComplete) pirkoFriendListComplete();
}

void JNIDrxMgr::sendMessageComplete(const std::string& code, const std::string& kind, const std::string& id) {
  player().isTrainingPollDue = true;  // the message may have been about a part-time job
  if (code == "3") return;
  if (code == "1") return events().invitationSent();
  const bool isOffer = code == "5";
  platform().m_msgItemKind = std::atoi(kind.c_str());
  platform().m_msgItemId = std::atoi(id.c_str());
  platform().setAlertStep(isOffer ? ZMPManager::alertOffer : ZMPManager::alertItem);
  if (!isOffer) events().requestSent(platform().m_msgItemKind, platform().m_msgItemId);
}

void JNIDrxMgr::sendMessageError() { events().messageFailed(); }

void JNIDrxMgr::pirkoAccept(int64_t inviter) { events().invitationAccepted(inviter); }

void JNIDrxMgr::retNickName(const std::string& name) {
  platform().setNickName(name);
  platform().m_nickNameEntered = !name.empty();
  constexpr int taken = 1;  // the pop-up has no warning for an empty name
  if (name.empty()) platform().AlertNickName(taken);
}

void JNIDrxMgr::retNickNameEx(int reason) {
  constexpr int taken = 1, invalid = 2;
  platform().AlertNickName(reason == invalid ? invalid : taken);
}

void JNIDrxMgr::retRecommendName(const std::string& name) {
  if (!name.empty()) platform().setRecommendName(name);
}

void JNIDrxMgr::retMyDiaryMent(const std::string& text) { platform().setMyDiaryMent(text); }

void JNIDrxMgr::searchNickName(const std::string& name) { events().searchNickName(name); }

void JNIDrxMgr::retCouponNum(const std::string& number) {
  constexpr int anyReason = 1;  // the cash shop always says that the number is missing
  number.empty() ? platform().AlertFindFriend(anyReason) : platform().sendServerCouponNum(number);
}

void JNIDrxMgr::retGuestBookMessage(const std::string& text) { events().saveGuestBook(text); }

/// The player has chosen a photo.
void JNIDrxMgr::retSavePhoto(const std::string& path) {
  if (!path.empty()) platform().SendPhotoAlbum(path);
}
