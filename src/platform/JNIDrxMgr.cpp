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

cFriendManager* friendManager() { return cFriendManager::GetInstance(); }
FriendEvents& friendEvents() { return FriendEvents::current(); }

void signInAccount(const std::string& memberNo, const std::string& picture, const std::string& friendListMarker) {
  platform().m_guestPlay = false;  // otherwise the title screen would sign the guest in again
  // If another player has signed in, the shop that is open belongs to somebody else.
  if (std::atoll(memberNo.c_str()) != platform().getMemberNo()) PlayEvents::current().onSignedOut();
  platform().signIn(memberNo, /*isGuest=*/false);
  platform().setPicPath(picture);     // the photo in the game, which the player can replace
  platform().setPirPicPath(picture);  // the photo on the messenger
  platform().m_skipFriendList = friendListMarker.empty();
}

}  // namespace

void JNIDrxMgr::init(JNIEnv* env, jobject bridge) {
  const jobject old = std::exchange(storedBridge(), env->NewGlobalRef(bridge));
  if (old) env->DeleteGlobalRef(old);
}

jobject JNIDrxMgr::bridge() { return storedBridge(); }

void JNIDrxMgr::pirkoAccountSuccess(const std::string& name, const std::string& memberNo, const std::string& picture,
                                    const std::string& friendListMarker) {
  signInAccount(memberNo, picture, friendListMarker);
  if (!name.empty()) platform().setPirkoName(name);
  // If the messenger sends a name, it only becomes the nickname if there is none yet. If it sends no name, the player
  // is called "master".
  if (name.empty() || Account::current().nickname.empty()) platform().setNickName(name.empty() ? "master" : name);
  platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_FRIENDLIST);
}

void JNIDrxMgr::pirkoAccountFail() {
  platform().setLoginStep(platform().m_guestPlay ? ZMPManager::eLOGIN_STEP_COMPLETE
                                                 : ZMPManager::eLOGIN_STEP_SHOW_LOGIN);
}

void JNIDrxMgr::pirkoGotoPirkoLoginRet(const std::string& name, const std::string& memberNo,
                                       const std::string& picture, const std::string& friendListMarker) {
  signInAccount(memberNo, picture, friendListMarker);
  platform().setNickName(name.empty() ? "master" : name);
  // The game waits for the messenger's tokens, unless a login is saved on the device (getFirstPlay()).
  const bool hasTokens = !platform().m_accessToken.empty() && !platform().m_refreshToken.empty();
  platform().setLoginStep(platform().getFirstPlay() || hasTokens ? ZMPManager::eLOGIN_STEP_GET_FRIENDLIST
                                                                 : ZMPManager::eLOGIN_STEP_WAIT_TOKEN);
}

void JNIDrxMgr::pirkoGotoPirkoLoginFail() { platform().setLoginStep(ZMPManager::eLOGIN_STEP_SHOW_LOGIN); }

void JNIDrxMgr::pirkoAccessTokenSet(const std::string& accessToken, const std::string& refreshToken) {
  if (!accessToken.empty() && !refreshToken.empty()) {
    platform().m_accessToken = accessToken;
    platform().m_refreshToken = refreshToken;
  }
  if (!platform().getFirstPlay() && platform().getLoginStep() == ZMPManager::eLOGIN_STEP_WAIT_TOKEN)
    platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_FRIENDLIST);
}

void JNIDrxMgr::LogoutComplete() {
  platform().rememberLogout();
  PlayEvents::current().onSignedOut();
}

void JNIDrxMgr::UnregisterComplete() {
  platform().rememberLogout();
  friendEvents().onAccountDeleted();
}

void JNIDrxMgr::afterPrc(int page) {
  const bool isMessengerPage = page == 0 || page == 2;
  isMessengerPage ? platform().afterJoinPrc() : platform().afterClosePrc();
}

void JNIDrxMgr::pirkoFriendListInit() { friendManager()->Init(); }

void JNIDrxMgr::pirkoAddGeneralFriendList(const std::string& name, const std::string& memberNo,
                                          const std::string& picture, const std::string& isBlocked) {
  // The minus sign distinguishes this friend from a player with the same number.
  friendManager()->AddFriendPIRKO(name, -std::atoll(memberNo.c_str()), tFriendInfo::messenger,
                                  tFriendInfo::doesntPlay, picture, isBlocked == "true");
}

void JNIDrxMgr::pirkoAddGameFriendList(const std::string& name, const std::string& memberNo,
                                       const std::string& picture, const std::string& isBlocked) {
  friendManager()->AddFriendPIRKO(name, std::atoll(memberNo.c_str()), tFriendInfo::messengerPlayer,
                                  tFriendInfo::playsGame, picture, isBlocked == "true");
}

void JNIDrxMgr::pirkoFriendListComplete() {
  friendManager()->AuthFriendInfo();  // prepares the request for the friends who play the game
  const bool isSigningIn = platform().getLoginStep() == ZMPManager::eLOGIN_STEP_GET_FRIENDLIST;
  const bool isLoginAwaited =
      platform().getMenuScene() && platform().getLoginStep() == ZMPManager::eLOGIN_STEP_SHOW_LOGIN;
  // After signing out, or while the login is shown, a late list of friends must not sign the player in.
  if (isLoginAwaited || (!isSigningIn && platform().hasLoggedOut())) return;
  // The next steps only move the progress bar. eLOGIN_STEP_COMPLETE ends the login, and the title screen continues.
  if (isSigningIn) platform().setLoginStep(ZMPManager::eLOGIN_STEP_GET_ACHIEVELIST);
  // Requests the friends' levels and shops from the game server, because the messenger doesn't know them.
  if (PlayState::current().isPlaySceneRunning) friendEvents().onFriendsReloaded();
  platform().setLoginStep(ZMPManager::eLOGIN_STEP_COMPLETE);
}

void JNIDrxMgr::friendInit(int event) {
  enum { listComplete = 0, clearList = 1 };
  if (event == clearList) pirkoFriendListInit();
  if (event == listComplete) pirkoFriendListComplete();
}

void JNIDrxMgr::sendMessageComplete(const std::string& purpose, const std::string& friendKind,
                                    const std::string& collectionNumber) {
  constexpr const char *invitation = "1", *beautyProducts = "3", *partTimeJob = "5";
  // After every message, whatever its purpose is, the game soon asks the server for the friends' job requests.
  player().isJobPollDue = true;
  if (purpose == beautyProducts) return;  // nothing in the game waits for this result
  if (purpose == invitation) return friendEvents().onInvitationSent();
  const bool isAboutJob = purpose == partTimeJob;
  platform().m_msgItemKind = std::atoi(friendKind.c_str());
  platform().m_msgItemId = std::atoi(collectionNumber.c_str());
  platform().setAlertStep(isAboutJob ? ZMPManager::alertPartTimeJob : ZMPManager::alertItemRequest);
  if (!isAboutJob) friendEvents().onFriendAsked(platform().m_msgItemKind, platform().m_msgItemId);
}

void JNIDrxMgr::sendMessageError() { friendEvents().onMessageFailed(); }

void JNIDrxMgr::pirkoAccept(int64_t inviter) { friendEvents().onInvitationAccepted(inviter); }

void JNIDrxMgr::retNickName(const std::string& name) {
  platform().setNickName(name);
  platform().m_nickNameEntered = !name.empty();
  // There is no warning for an empty name. Instead, the player is told that somebody else has the name.
  constexpr int taken = 1;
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

void JNIDrxMgr::searchNickName(const std::string& name) { friendEvents().searchNickName(name); }

void JNIDrxMgr::retCouponNum(const std::string& number) {
  // In the cash shop, AlertFindFriend() always says that the coupon number is missing.
  constexpr int anyReason = 1;
  number.empty() ? platform().AlertFindFriend(anyReason) : platform().sendServerCouponNum(number);
}

void JNIDrxMgr::retGuestBookMessage(const std::string& text) { friendEvents().saveGuestBook(text); }

void JNIDrxMgr::retSavePhoto(const std::string& path) {
  if (!path.empty()) platform().SendPhotoAlbum(path);
}
