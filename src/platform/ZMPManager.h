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
  /// If the player sends a message to a friend who hasn't played for some days, the next part-time job at the
  /// friend's shop pays double. This says whether the game has offered that to the player, and whether the double pay
  /// was used.
  enum DoublePay { notOffered, offered, used };

  // A message to a friend
  int m_msgSource = 0;  // number of gifts that the message is about; callSetCollectItem() sends it to the server
  /// 3 or 4 if the message also asks the friend to come back, because the friend hasn't played for some days (3) or
  /// for a long time (4).
  int m_msgKind = 0;
  int m_msgStage = notOffered;
  int m_msgItemId = 0;    // the collection for which the last message has asked for things; 0 for none
  int m_msgItemKind = 0;  // the kind of friend who got the last message (tFriendInfo::Kind)

  // Posts on the messenger
  bool m_pirStoryFlag = false;  // true if the player can't post any more today
  int m_pirStoryCount = 0;      // how often the player has posted today

  // The guest book
  bool m_guestBookNew = false;          // true if the player's guest book has entries that the player hasn't seen
  int m_guestBookSendId = 0;            // user id of the owner of the guest book in which the player is writing
  bool m_guestBookSecretIndex = false;  // true if only the owner may read the entry

  /// The player has opened the link of a notice. The reward for that is requested at the next start of play.
  bool m_cafeJoinPending = false;
  bool m_addedFriendsNew = false;  // somebody wants to be the player's friend
};

/// The player's account on the messenger, and the steps of the login. Available through platform()
/// (ZMPManagerAndroid.h), whose class adds the calls to Java. Use it on the main thread only.
class ZMPManager : public MessengerNotes {
 public:
  /// The steps of the login. Each one starts the next, either at once or when Java replies.
  enum eLOGIN_STEP {
    eLOGIN_STEP_NONE = 0,
    eLOGIN_STEP_GET_FRIENDLIST = 2,   // requests the friends from the messenger
    eLOGIN_STEP_GET_ACHIEVELIST = 3,  // does nothing any more
    eLOGIN_STEP_GET_PROMOTION = 4,    // does nothing any more
    eLOGIN_STEP_COMPLETE = 5,
    eLOGIN_STEP_SHOW_LOGIN = 7,  // nobody is signed in
    eLOGIN_STEP_WAIT_TOKEN = 8,  // waits for the messenger's access tokens
  };
  /// What the player is typing.
  enum eEDIT_STEP {
    editNone,
    editNickname,
    editFriendSearch,
    editGreeting,
    editGuestBook,
    editCoupon,
    editRecommender
  };
  /// What the last message to a friend was about: a part-time job, or things for which the player has asked.
  enum eALERT_STEP { alertPartTimeJob = 0, alertItemRequest = 5 };
  /// Whether the player is signed in on the messenger.
  enum DRXState {
    sessionNone = 0,  // nobody is signed in
    sessionRunning = 1,
    sessionClosed = 3,    // the messenger has signed the player out
    sessionUnknown = 6,   // the messenger can't say whether somebody is signed in; not used at present
    sessionChecking = 8,  // the messenger hasn't replied yet
  };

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
  /// Signs the player out.
  void logout();
  /// Lets the player delete the account.
  void unreigster();
  void setLoginStep(eLOGIN_STEP step);
  eLOGIN_STEP getLoginStep() const { return loginStep_; }
  /// Whether the account still exists. Always true.
  bool checkMemberNo() const { return true; }
  /// Call this when a page has closed on which the player could join the messenger. Guests, and players whose device
  /// has a key, are signed in again. For others the session is closed.
  void afterJoinPrc();
  /// Call this after other pages have closed. Loads the friends and the profile again, because they may have changed.
  void afterClosePrc();

  // The session on the messenger
  DRXState getDRXState() const { return sessionState_; }
  void setDRXState(DRXState state) { sessionState_ = state; }
  bool isLoggedIn() const { return sessionState_ == sessionRunning; }
  /// 0 while the messenger's service is running. Otherwise play ends when the game returns from the background.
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
  /// The player's number on the messenger, or the number of a guest. On the game server, the player has another
  /// number: player().userId(). Thread-safe.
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
  /// Requests the friends from the messenger.
  void reqFriendList() { getPirkofriend(); }
  /// Requests the player's own profile from the platform server, whatever `memberNo` is.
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
  bool m_logoutPending = false;    // the messenger has announced that it will sign the player out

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
