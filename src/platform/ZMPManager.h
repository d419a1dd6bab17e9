#pragma once

#include <cstdint>
#include <string>

#include "engine/Callback.h"
#include "src/data/Account.h"
#include "src/platform/MobileZupCallBack.h"

class Title;

/// What the game remembers about messages and posts, either for the next screen or until a reply arrives. It is
/// cleared when another player signs in.
struct MessengerNotes {
  /// The player gets double pay for a part-time job in a friend's shop after sending that friend a message. This is
  /// only offered if the friend hasn't played for some days. `used` means that the player has asked for such a job.
  enum DoublePay { notOffered, offered, used };

  // A message to a friend
  int m_msgSource = 0;  // number of gifts that the message is about; the game server gets it, too
  /// Who gets the message: 1 for somebody without the game, 2 for a friend who plays, 3 for a friend who hasn't
  /// played for some days, 4 if it is even longer, and 0 if it doesn't matter. For 3 and 4, the message also asks the
  /// friend to come back.
  int m_msgKind = 0;
  int m_msgStage = notOffered;  // a DoublePay
  int m_msgItemId = 0;          // number of the collection for which a friend was last asked for things; 0 for none
  int m_msgItemKind = 0;        // the kind of friend who was last asked for something (tFriendInfo::Kind)

  // Posts on the messenger
  bool m_pirStoryFlag = false;  // true if the player can't post any more today
  int m_pirStoryCount = 0;      // how often the player has posted today

  // The guest book
  bool m_guestBookNew = false;          // true if the player's guest book has entries that the player hasn't seen
  int m_guestBookSendId = 0;            // the entry that the player sends is for this user's guest book
  bool m_guestBookSecretIndex = false;  // true if only the owner may read the entry

  /// True if the player has opened the link of a notice. This earns a reward, which the game requests when it loads
  /// the player's data the next time.
  bool m_cafeJoinPending = false;
  bool m_addedFriendsNew = false;  // somebody wants to be the player's friend
};

/// The player's account on the messenger, and the steps of the login. Call platform() to get it. ZMPManagerAndroid
/// adds the calls to Java. Use it on the main thread only.
class ZMPManager : public MessengerNotes {
 public:
  /// The steps of the login. Each one starts the next, either at once or when Java replies.
  enum eLOGIN_STEP {
    eLOGIN_STEP_NONE = 0,
    eLOGIN_STEP_GET_FRIENDLIST = 2,   // requests the friends from the messenger
    eLOGIN_STEP_GET_ACHIEVELIST = 3,  // only moves the progress bar
    eLOGIN_STEP_GET_PROMOTION = 4,    // only moves the progress bar
    eLOGIN_STEP_COMPLETE = 5,
    eLOGIN_STEP_SHOW_LOGIN = 7,  // nobody is signed in
    eLOGIN_STEP_WAIT_TOKEN = 8,  // waits for the messenger's access tokens
  };
  /// What the player is typing into the text field.
  enum eEDIT_STEP {
    editNone,
    editNickname,
    editFriendSearch,
    editGreeting,
    editGuestBook,
    editCoupon,
    editRecommender
  };
  /// What a message to a friend was about: a part-time job, or something else. Nothing reads it at present.
  enum eALERT_STEP { alertPartTimeJob = 0, alertItemRequest = 5 };
  /// Whether somebody is signed in, either on the messenger or as a guest.
  enum DRXState {
    sessionNone = 0,  // nobody is signed in
    sessionRunning = 1,
    sessionClosed = 3,    // the messenger has signed the player out
    sessionUnknown = 6,   // the messenger can't say whether somebody is signed in; never set at present
    sessionChecking = 8,  // the messenger was asked who is signed in, and hasn't replied yet
  };

  virtual ~ZMPManager() = default;

  // Signing in and out
  /// Called when the title screen opens, before any other function of the login. `title` shows the steps of the
  /// login.
  void init(Title* title);
  bool isInit() const { return isInitialized_; }
  /// Called by the title screen: with itself when it opens, and with null when it closes.
  void setMenuScene(Title* title) { title_ = title; }
  Title* getMenuScene() const { return title_; }
  /// Asks the messenger who is signed in. The reply starts the next step. Does nothing without a title screen.
  void checkAccount();
  /// Like checkAccount(), but also works without a title screen.
  void initialize();
  /// Opens the messenger's login page.
  void login();
  /// Signs in the guest of this device.
  void guestlogin();
  void logout();
  /// Lets the player delete the account.
  void unreigster();
  /// Begins this step of the login.
  void setLoginStep(eLOGIN_STEP step);
  eLOGIN_STEP getLoginStep() const { return loginStep_; }
  /// Whether the account still exists. Always true.
  bool checkMemberNo() const { return true; }
  /// Call this when a web page has closed on which the player could join the messenger. Asks the messenger again who
  /// is signed in. If the device has no key for the platform server (zupSaveData.h) and the player isn't a guest,
  /// ends the session instead.
  void afterJoinPrc();
  /// Call this when any other web page has closed. Loads the friends and the profile again, because the player may
  /// have changed them there.
  void afterClosePrc();

  // The session
  DRXState getDRXState() const { return sessionState_; }
  void setDRXState(DRXState state) { sessionState_ = state; }
  bool isLoggedIn() const { return sessionState_ == sessionRunning; }
  /// Returns 0 if the messenger's service is running. The game only checks this when it returns from the background,
  /// and doesn't continue then if the service is down.
  int getLaunchingState() const { return launchingState_; }
  void setLaunchingState(int state) { launchingState_ = state; }
  /// Stores a text that the platform server sends together with this state. At present, nothing reads it.
  void setLaunchingServerInfo(const std::string& info) { launchingServerInfo_ = info; }

  // The messenger no longer has these pages, so these functions do nothing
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
  /// Whether a login is saved on this device. In spite of the name, it doesn't matter whether the player has played
  /// before.
  bool getFirstPlay() const { return isLoginSaved_; }
  /// What GetSocialGuestID() returns if no guest is saved on the device.
  static constexpr char noGuest[] = "A";
  /// Returns the id of the guest that is saved on the device.
  std::string GetSocialGuestID() const;
  void SetSocialGuestID(const std::string& id);

  // The player's identity
  /// Makes this player the current one. `userId` is the player's member number on the messenger, or the guest id.
  void signIn(const std::string& userId, bool isGuest);
  /// Returns the player's member number on the messenger, or the guest id. On the game server, the player has another
  /// number: player().userId(). Thread-safe.
  int64_t getMemberNo() const { return Account::current().memberNo; }
  void setMemberNo(int64_t memberNo) { Account::current().memberNo = memberNo; }
  // The next four functions ignore an empty text
  void setNickName(const std::string& name);
  void setPirkoName(const std::string& name);
  void setPicPath(const std::string& path);
  void setPirPicPath(const std::string& path);
  void setRecommendName(const std::string& name) { m_recommendName = name; }
  /// Takes the greeting that the player has typed, and passes it to the screen that has asked for it.
  void setMyDiaryMent(const std::string& text);
  /// Returns the address or path of a member's photo. Returns an empty text if it is unknown.
  std::string getUserPhotoFilePath(int64_t memberNo) const;
  /// Requests the friends from the messenger.
  void reqFriendList() { getPirkofriend(); }
  /// Requests the player's own profile from the platform server, whatever `memberNo` is.
  void reqUserProfile(int64_t memberNo);
  MobileZupCallBack* callBack() { return &callBack_; }

  // Typing
  void setEditStep(eEDIT_STEP step) { editStep_ = step; }
  eEDIT_STEP getEditStep() const { return editStep_; }
  // These two show an error. FriendEvents.h explains the parameters.
  void AlertNickName(int warning);
  void AlertFindFriend(int reason);

  void setAlertStep(eALERT_STEP step) { alertStep_ = step; }
  eALERT_STEP getAlertStep() const { return alertStep_; }

  static constexpr char m_gameId[] = "N002";
  static constexpr char m_sdkVersion[] = "1.0.0";

  std::string m_recommendName;  // the friend who recommended the game, as the player has typed it
  std::string m_pirkoName;      // the player's name on the messenger
  std::string m_diaryMent;      // the greeting that visitors of the player see
  std::string m_picPath;        // address of the player's photo, or its path on the device
  std::string m_pirPicPath;     // address of the player's photo on the messenger
  std::string m_accessToken;
  std::string m_refreshToken;
  bool m_guestPlay = false;        // the player is a guest
  bool m_nickNameEntered = false;  // the player has typed a nickname that isn't empty
  bool m_skipFriendList = false;   // true if the messenger has no list of friends for the player
  bool m_logoutPending = false;    // the messenger is about to sign the player out; never set to true at present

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
  void setTitleState(int state);
  void showLoginProgress(int percent);

  Title* title_ = nullptr;
  bool isInitialized_ = false;
  DRXState sessionState_ = sessionNone;
  int launchingState_ = 0;
  std::string launchingServerInfo_;
  eLOGIN_STEP loginStep_ = eLOGIN_STEP_NONE;
  eEDIT_STEP editStep_ = editNone;
  eALERT_STEP alertStep_ = alertPartTimeJob;
  bool isLoginSaved_ = false;
  MobileZupCallBack callBack_;
};
