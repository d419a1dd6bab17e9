#pragma once

#include <cstdint>
#include <string>

#include "engine/Callback.h"
#include "src/data/Account.h"
#include "src/platform/MobileZupCallBack.h"

class Title;

/// Notes about messages and posts, kept from the screen that sends them until the reply arrives. They are cleared
/// when another player signs in.
struct MessengerNotes {
  /// States of an offer: after a message to a friend, the next part-time job at the friend's shop pays double.
  enum Stage { notOffered, offered, used };

  int m_msgSource = 0;  // pieces that the friend will give; callSetCollectItem() sends the number to the server
  int m_msgKind = 0;    // 3 or 4 if the message asks a friend who has been away to come back
  int m_msgStage = notOffered;
  int m_msgItemId = 0;
  int m_msgItemKind = 0;
  bool m_pirStoryFlag = false;  // true if the player can't post any more today
  int m_pirStoryCount = 0;
  bool m_guestBookNew = false;
  int m_guestBookSendId = 0;
  bool m_guestBookSecretIndex = false;
  bool m_cafeJoinPending = false;
  bool m_addedFriendsNew = false;
};

/// The player's account on the messenger, and the steps of the login. Available through platform()
/// (ZMPManagerAndroid.h), whose class adds the calls to Java. Use it on the main thread only.
class ZMPManager : public MessengerNotes {
 public:
  /// The steps of the login. Each one starts the next, either at once or when Java replies.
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
  /// What the last message on the messenger was about.
  enum eALERT_STEP { alertOffer = 0, alertItem = 5 };
  /// The session with the platform.
  enum DRXState { drxNone = 0, drxRunning = 1, drxClosed = 3, drxUnknown = 6, drxChecking = 8 };

  virtual ~ZMPManager() = default;

  // Signing in and out
  /// Call this first. `title` is the title screen, which shows the steps of the login.
  void init(Title* title);
  bool isInit() const { return isInitialized_; }
  /// The title screen passes null when it closes, so that later events of the login don't use it.
  void setMenuScene(Title* title) { title_ = title; }
  Title* getMenuScene() const { return title_; }
  /// Asks the messenger who is signed in. The reply starts the next step. Does nothing without a title screen.
  void checkAccount();
  /// Like checkAccount(), but also works without a title screen.
  void initialize();
  /// Opens the messenger's login page.
  void login();
  /// Continues as the guest that is saved on the device.
  void guestlogin();
  void logout();
  /// Lets the player delete the account.
  void unreigster();
  void setLoginStep(eLOGIN_STEP step);
  eLOGIN_STEP getLoginStep() const { return loginStep_; }
  /// Whether the account still exists. Always true.
  bool checkMemberNo() const { return true; }
  /// Call this after the messenger's own pages have closed. Guests, and players whose device has a key, are signed in
  /// again. For others the session is closed.
  void afterJoinPrc();
  /// Call this after other pages have closed. Loads the friends and the profile again, because they may have changed.
  void afterClosePrc();

  // The session with the platform
  DRXState getDRXState() const { return drxState_; }
  void setDRXState(DRXState state) { drxState_ = state; }
  bool isLoggedIn() const { return drxState_ == drxRunning; }
  /// The state of the platform's service. If it isn't 0, play ends when the game returns from the background.
  int getLaunchingState() const { return launchingState_; }
  void setLaunchingState(int state) { launchingState_ = state; }
  void setLaunchingServerInfo(const std::string& info) { launchingServerInfo_ = info; }

  // Pages that the messenger no longer has
  void showFriendPage(int64_t /*memberNo*/) {}
  void showCSCenter() {}

  // The saved login
  /// Reads the saved login. Returns whether somebody is still signed in.
  bool LoadLoginData();
  /// Saves who is signed in, so that this player is signed in automatically at the next start.
  void saveFirstPlay();
  /// Deletes the saved login and the player's data.
  void ClearFirstPlay();
  /// Call this when the player has signed out. After that, nobody is signed in automatically, not even a saved guest.
  void rememberLogout();
  bool hasLoggedOut() const;
  /// Whether somebody has signed in on this device and hasn't signed out since. In spite of the name, it doesn't
  /// matter whether the player has played before.
  bool getFirstPlay() const { return isLoginSaved_; }
  /// The guest id of a device on which no guest is saved.
  static constexpr char noGuest[] = "A";
  std::string GetSocialGuestID() const;
  void SetSocialGuestID(const std::string& id);

  // The player's identity
  /// `userId` is the player's number on the messenger, or the number of a guest.
  void signIn(const std::string& userId, bool isGuest);
  /// Thread-safe.
  int64_t getMemberNo() const { return Account::current().memberNo; }
  void setMemberNo(int64_t memberNo) { Account::current().memberNo = memberNo; }
  // An empty name or picture is ignored, except by setRecommendName().
  void setNickName(const std::string& name);
  void setPirkoName(const std::string& name);
  void setPicPath(const std::string& path);
  void setPirPicPath(const std::string& path);
  void setRecommendName(const std::string& name) { m_recommendName = name; }
  /// Takes the greeting that the player has typed, and passes it to the screen that has asked for it.
  void setMyDiaryMent(const std::string& text);
  /// Where a member's photo is stored; empty if that is unknown.
  std::string getUserPhotoFilePath(int64_t memberNo) const;
  void reqFriendList() { getPirkofriend(); }
  /// Requests the player's profile from the platform server. `memberNo` is ignored.
  void reqUserProfile(int64_t memberNo);
  MobileZupCallBack* callBack() { return &callBack_; }

  // Typing
  void setEditStep(eEDIT_STEP step) { editStep_ = step; }
  eEDIT_STEP getEditStep() const { return editStep_; }
  /// Sets the warning in the nickname pop-up: 0 for none, 1 if somebody else has the name, 2 if it isn't valid.
  void AlertNickName(int warning);
  /// Shows why a search for friends has failed. In the cash shop, says that the coupon number is missing.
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
  bool m_skipFriendList = false;  // true if the messenger has no list of friends for the player
  bool m_logoutPending = false;   // the platform has announced that it will sign the player out

 protected:
  // Calls to Java. The replies arrive through JNIDrxMgr.
  virtual void checkPirkoAccount() = 0;
  virtual void gotoPirkoLogin() = 0;
  virtual void getPirkofriend() = 0;
  /// In spite of its name, signs the player out.
  virtual void isLogout() = 0;
  /// In spite of its name, lets the player delete the account.
  virtual void isUnregister() = 0;
  virtual void CloseKeyBoard() = 0;

  Callback<const std::string&> onGreetingTyped_;

 private:
  void storeLogin() const;
  void clearPlayerData();
  void showUi(int state);
  void showGauge(int percent);

  Title* title_ = nullptr;
  bool isInitialized_ = false;
  DRXState drxState_ = drxNone;
  int launchingState_ = 0;
  std::string launchingServerInfo_;
  eLOGIN_STEP loginStep_ = eLOGIN_STEP_NONE;
  eEDIT_STEP editStep_ = editNone;
  eALERT_STEP alertStep_ = alertOffer;
  bool isLoginSaved_ = false;
  MobileZupCallBack callBack_;
};
