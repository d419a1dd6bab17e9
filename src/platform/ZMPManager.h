#pragma once

#include <cstdint>
#include <string>

#include "engine/Callback.h"
#include "src/data/Account.h"
#include "src/platform/MobileZupCallBack.h"

class Title;

/// What messages and posts are about, between their screen and their answer. It goes with the player.
struct MessengerNotes {
  /// With a message to a friend the next part-time job at his shop pays double.
  enum Stage { notOffered, offered, used };

  int m_msgSource = 0;  // how much a friend has promised: the next collection request tells the server
  int m_msgKind = 0;    // 3 or 4 when the message asked a friend back who had been away
  int m_msgStage = notOffered;
  int m_msgItemId = 0;
  int m_msgItemKind = 0;
  bool m_pirStoryFlag = false;  // no more posts today
  int m_pirStoryCount = 0;
  bool m_guestBookNew = false;
  int m_guestBookSendId = 0;
  bool m_guestBookSecretIndex = false;
  bool m_cafeJoinPending = false;
  bool m_addedFriendsNew = false;
};

/// The player's account on the messenger, and the steps that sign him in. Reached through
/// platform() (ZMPManagerAndroid.h), which adds the calls to the Java side. Main thread.
class ZMPManager : public MessengerNotes {
 public:
  /// Each step leads to the next by itself or when the Java side answers.
  enum eLOGIN_STEP {
    eLOGIN_STEP_NONE = 0,
    eLOGIN_STEP_GET_FRIENDLIST = 2,
    eLOGIN_STEP_GET_ACHIEVELIST = 3,
    eLOGIN_STEP_GET_PROMOTION = 4,
    eLOGIN_STEP_COMPLETE = 5,
    eLOGIN_STEP_SHOW_LOGIN = 7,
    eLOGIN_STEP_WAIT_TOKEN = 8,
  };
  /// What the player is typing.
  enum eEDIT_STEP { editNone, editNickname, editFriendSearch, editDiary, editGuestBook, editCoupon, editRecommender };
  /// How the last messenger message went.
  enum eALERT_STEP { alertOffer = 0, alertItem = 5 };
  enum DRXState { drxNone = 0, drxRunning = 1, drxClosed = 3, drxUnknown = 6, drxChecking = 8 };

  virtual ~ZMPManager() = default;

  // Signing in and out
  /// First of all, with the title that the steps below are shown on.
  void init(Title* title);
  bool isInit() const { return isInit_; }
  /// The title says goodbye with null: what happens to the login later touches no scene.
  void setMenuScene(Title* title) { title_ = title; }
  Title* getMenuScene() const { return title_; }
  /// Asks the messenger who is signed in; the answer moves the login steps on.
  void checkAccount();
  /// The same, also without a title.
  void initialize();
  void login();
  /// Goes on with the guest that the device knows.
  void guestlogin();
  void logout();
  void unreigster();
  void setLoginStep(eLOGIN_STEP step);
  eLOGIN_STEP getLoginStep() const { return loginStep_; }
  /// Whether the account still stands.
  bool checkMemberNo() const { return true; }
  /// After the messenger's own pages: guests, and a device with a key, sign in again; another one is signed out.
  void afterJoinPrc();
  /// After other pages: friends and profile may have changed.
  void afterClosePrc();

  // The session with the platform
  DRXState getDRXState() const { return drxState_; }
  void setDRXState(DRXState state) { drxState_ = state; }
  bool isLoggedIn() const { return drxState_ == drxRunning; }
  /// Not 0 when the platform has something to say before play.
  int getLaunchingState() const { return launchingState_; }
  void setLaunchingState(int state) { launchingState_ = state; }
  void setLaunchingServerInfo(const std::string& info) { launchingServerInfo_ = info; }

  // Pages that the messenger no longer has
  void showFriendPage(int64_t /*memberNo*/) {}
  void showCSCenter() {}

  // The saved login
  bool LoadLoginData();
  void saveFirstPlay();
  void ClearFirstPlay();
  /// The player has left his account himself: nobody is signed in again unasked, not even the device's guest.
  void rememberLogout();
  bool hasLoggedOut() const;
  /// Whether somebody has signed in on this device and not out again.
  bool getFirstPlay() const { return firstPlay_; }
  /// The id of a device that knows no guest.
  static constexpr char noGuest[] = "A";
  std::string GetSocialGuestID() const;
  void SetSocialGuestID(const std::string& id);

  // Who he is
  /// By the messenger's number, or a guest's.
  void signIn(const std::string& userId, bool isGuest);
  /// Any thread.
  int64_t getMemberNo() const { return Account::current().memberNo; }
  void setMemberNo(int64_t memberNo) { Account::current().memberNo = memberNo; }
  // An empty name or picture changes nothing, but for the recommender's.
  void setNickName(const std::string& name);
  void setPirkoName(const std::string& name);
  void setPicPath(const std::string& path);
  void setPirPicPath(const std::string& path);
  void setRecommendName(const std::string& name) { m_recommendName = name; }
  /// The greeting he has typed, for whoever had it typed.
  void setMyDiaryMent(const std::string& text);
  /// Where a member's photo is; empty when nobody knows.
  std::string getUserPhotoFilePath(int64_t memberNo) const;
  void reqFriendList() { getPirkofriend(); }
  /// Asks the platform server for the player's profile, whichever member is named.
  void reqUserProfile(int64_t memberNo);
  MobileZupCallBack* callBack() { return &callBack_; }

  // Typing
  void setEditStep(eEDIT_STEP step) { editStep_ = step; }
  eEDIT_STEP getEditStep() const { return editStep_; }
  /// The nickname popup warns that somebody has the name (1), that it is no fit one (2), or of nothing (0).
  void AlertNickName(int shown);
  /// Says on the friend-add screen why nobody was found.
  void AlertFindFriend(int reason);

  void setAlertStep(eALERT_STEP step) { alertStep_ = step; }
  eALERT_STEP getAlertStep() const { return alertStep_; }

  static constexpr char m_gameId[] = "N002";
  static constexpr char m_sdkVersion[] = "1.0.0";

  std::string m_recommendName;
  std::string m_pirkoName;
  std::string m_diaryMent;
  std::string m_picPath;
  std::string m_pirPicPath;
  std::string m_accessToken;
  std::string m_refreshToken;
  bool m_guestPlay = false;
  bool m_nickNameEntered = false;
  bool m_skipFriendList = false;  // there is none
  bool m_logoutPending = false;   // the platform has announced that it signs the player out

 protected:
  // What the Java side does. Its answers come through JNIDrxMgr.
  virtual void checkPirkoAccount() = 0;
  virtual void gotoPirkoLogin() = 0;
  virtual void getPirkofriend() = 0;
  virtual void isLogout() = 0;
  virtual void isUnregister() = 0;
  virtual void CloseKeyBoard() = 0;

  Callback<const std::string&> greetingTyped_;

 private:
  void storeLogin() const;
  void forgetPlayer();
  void showUi(int state);
  void showGauge(int percent);

  Title* title_ = nullptr;
  bool isInit_ = false;
  DRXState drxState_ = drxNone;
  int launchingState_ = 0;
  std::string launchingServerInfo_;
  eLOGIN_STEP loginStep_ = eLOGIN_STEP_NONE;
  eEDIT_STEP editStep_ = editNone;
  eALERT_STEP alertStep_ = alertOffer;
  bool firstPlay_ = false;
  MobileZupCallBack callBack_;
};
