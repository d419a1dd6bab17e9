#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/Row.h"
#include "src/data/LevelTables.h"
#include "src/data/SalesAndEvents.h"
#include "src/net/Session.h"

/// The player's state, one for the process: written by the server's replies, read everywhere. Values that follow
/// rules have functions; the rest are plain members, grouped by the feature that owns them.
struct ZupGameData : Ref, LevelTables, SalesAndEvents {
  ZupGameData() { clientInfo.fill("0"); }
  static ZupGameData* sharedData();

  // Session. The first start-up reply sets these; visits to other shops leave them alone.
  void setUserID(const std::string& text);
  void setSesskey(const std::string& text);
  void setValueDB(const std::string& text);
  /// Play has returned to the title: whoever signs in next brings his own.
  void clearSession();
  int userId() const { return session.userId.value_or(0); }
  std::string getM_originalUserID() const { return std::to_string(userId()); }

  Session& session = Session::current();
  std::string shownUserId;    // of the owner of the shop shown, as the server writes it
  int64_t shownMemberNo = 0;  // his member number; the player's own at home
  std::array<int, 4> pushOptions{};

  // ZupGameDataMoney.cpp: money, of which nothing goes below 0
  int64_t getM_gold() const { return gold; }
  void setGold(int64_t value) { gold = value; }
  void addGold(int64_t value) { reduceGold(-value); }
  void reduceGold(int64_t value);
  int getM_cash() const { return cash; }
  void setCash(int value) { cash = value; }
  void addCash(int value);
  void reduceCash(int value);
  void reduceHearts(int64_t value);
  void addGoldKey(int64_t value);

  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;
  int64_t goldKeys = 0;
  int64_t goldKeyMaximum = 0;
  int64_t remainWing = 0;  // when the wing's effect ends, in seconds

  // The same file: the level, 1 to 60, and the experience that leads to the next
  int getM_level() const { return level; }
  void setM_level(int value);
  int getM_Exp() const { return experience; }
  void setEXP(int value);
  void setEXPinit(int value);
  /// Raises the level by one at most; what is left over counts towards the next.
  void addEXP(int delta);

  static constexpr int maxLevel = 60;
  int level = 1;
  int shopClassStep = 0;
  int experience = 0;
  int friendLevel = 1;  // of the friend whose shop is shown

  // Beauty products
  void setM_BMP(int value) { beautyProducts = value; }
  void addM_BMP(int value) { beautyProducts += value; }
  int getM_BMPlimit() const { return beautyProductLimit; }

  int beautyProducts = 0;
  int beautyProductLimit = 0;

  // ZupGameDataActionPoints.cpp
  int getM_AP() const { return actionPoints; }
  int getM_APlimit() const { return actionPointLimit; }
  void setM_AP(int value) { actionPoints = value; }
  /// Grants what has grown since the last time.
  void addAP();
  /// 1 to 3 add 30 %, 50 % and all of the limit; 4 fills up.
  void APCharge(int kind);
  void LevelUp();

  int actionPoints = 100;
  int actionPointLimit = 1;
  int64_t lastAddAPtime = 0;  // device seconds; 0 when nothing is growing

  // ZupGameDataGuests.cpp: popularity, and the customers it draws
  float getM_Popularity() const { return popularity; }
  void setPopularity(unsigned value);
  void addPopularity(int delta);
  /// Seconds from one customer to the next.
  int getTimeForNewGuest() const;
  int getGuestNumberPerHour() const;
  int getM_createClientTime() const { return createClientTime; }
  void setM_createClientTime(int seconds);

  float popularity = 5;
  int createClientTime = 20;
  int popularityRewardGold = 0;

  // The shop
  int shopSize = 6;
  int shopSizeInUse = 6;
  int shopExtensionStep = 1;
  int shopExtendLv = 1;
  int cityNumber = 0;
  int gender = 2;           // the player's own
  int shownShopGender = 2;  // of the owner of the shop shown
  std::string shopName;
  int shopStar = 0;

  // Daily bonus
  void checkDailyBonus();
  int dailyBonusCombo = 1;
  bool isDailyBonusPending = false;        // joined days are to be asked for
  bool isDailyBonusPopupDeferred = false;  // its popup waits until the shop is in front
  bool isReviveOrSalePending = false;      // beauty materials have come back: a notice is due
  int64_t reviveTime = 0;
  int reviveStatus = 0;

  // Shops and events
  /// Whether the cash sale of the rules is on now.
  void updateIsShowCashBack();
  /// Remembers the gold pack of that many cash, 1 to 6; 0 for any other.
  void setM_selectGold(int cashPrice);

  int selectGold = 0;
  int firstBuyFlag = -1;       // 1 once cash was bought
  int eventPromotionKind = 0;  // not 0 when there is an event notice to show
  std::string eventPromotionUrl;
  bool isReviewPromptDue = false;
  int staffEvent = 0;

  /// What the player is buying in the platform's store.
  struct Purchase {
    std::string product = "0";
    int amount = 0;
  } purchase;

  // Amounts earned in play that wait to be saved: gold, experience, beauty products, hearts
  using Amounts = std::array<int, 4>;
  struct Activity {
    Amounts waiting{};           // since the last save
    Amounts arrivedMeanwhile{};  // while a save is on its way
    int gains = 0;
    int gainsForASave = 0;
    bool canSave = true;  // no save is on its way
    enum Stage { notLoaded, loaded, saved } stage = notLoaded;
  } activity;
  std::string cipherKey;  // 32 hexadecimal digits each, from the start-up reply
  std::string cipherVector;

  // While the application was away
  struct Away {
    int gold = 0;
    int experience = 0;
    int bonusGold = 0;
    int bonusExperience = 0;
  } away;
  std::string lastVisitDate;  // as the server writes times

  // ZupGameDataClock.cpp: the server's clock
  /// Takes over the server's time and starts counting from it.
  void MakeTotalSec();
  void CreateGameTimer();
  void UpdateServerSec(float seconds);
  void SaveBackground_StartTime();
  void MakeBakcground_PassTime();
  /// People in the shop say nothing for a while.
  void CreateMentTimer();
  std::string getM_sYYMMDD() const { return serverTime.substr(0, 6); }

  std::string serverTime;       // YYMMDDhhmmss, as last received
  int64_t serverSeconds = 0;    // the same since 1970, and running on
  int64_t backgroundStart = 0;  // device seconds
  int64_t backgroundSeconds = 0;
  int passerBySeconds = 0;  // for the play scene to use up
  int trashSeconds = 0;
  int trainingPollSeconds = 0;  // in front of the shop, since the last look for part-time jobs
  bool isMentResting = true;

  // The road from launch to play
  bool hasUserInfo = false;
  bool isNewAccount = false;
  bool areFirstStepsDue = false;    // once the player is known
  bool isFirstResourceLoad = true;  // the first shop of a session sends the start-up requests
  bool isResuming = false;          // coming back from the background
  bool isBackToLogin = false;       // play was left for the title
  bool isStartNoticeClosed = false;
  bool isNoticeShownAtStart = false;
  bool areRulesLoaded = false;
  std::array<std::string, 20> clientInfo;  // the resource server's notes; "0" where there is none
  enum ClientInfo { isInMaintenance, maintenanceMessage, maintenancePage, usersLetIn, oldestClient, storePage };

  // Visits
  bool isSwitchingShop = false;  // another shop is being loaded
  bool isCleaningDue = false;    // dirt has gathered since the last visit
  bool isThankYouDue = false;    // for the gifts of those who visited
  int visitReward = -1;

  // Friends, as the screens about them leave them
  int friendSortMode = 0;
  int64_t selectedFriend = 0;  // member numbers
  int64_t invitedFriend = 0;
  std::vector<int> friendsWithoutJobs;  // user ids of those who can't take one more
  /// Friends of the messenger who were written to.
  struct Messaged {
    int64_t memberNo = 0;
    std::string date;  // YYMMDD
    int state = 0;
  };
  std::vector<Messaged> messagedFriends;
  int getMsgTodayPirkoFriends() const;

  // What waits for the player
  Rows orderListR;  // clothes orders received, and the player's own
  Rows orderListO;
  Rows inbox;                            // unread letters
  std::vector<int> guaranteedMaterials;  // the next drops, in order
  bool isGoldKeyGiftPending = false;
  int goldKeyGift = 0;
  int trainingOrderCount = 0;
  bool isJobHeartDue = false;  // a friend was asked for a part-time job: hearts are to drop for it

  // Clerks, and the screens about them
  int giftClerk = 0;
  bool isClerkDressInFlight = false;
  bool isBeautyOrderInFlight = false;
  bool isStyleBookClosed = false;

  // The coordination game
  int dpGameLevel = 1;
  int dpGameExperience = 0;

  // Touches, sounds and movement
  void setTouchTheLastTime();
  void set_CcTouchBeganOrCcTouchMoved_CcTouchEnded(bool value) { isTouched = value; }
  int64_t lastTouchTime = 0;  // device milliseconds
  bool isTouched = false;
  Point lastTouchPoint{-100, -100};
  int rememberedEffect = 0;
  /// How long the HUD's parts slide, in seconds.
  static constexpr float uiActionTime() { return 0.5f; }

 private:
  /// What the server says about a friend's shop is not about the player.
  static bool isFriendShopShown();
  void countTrainingPoll();
  void countMentRest();

  float gatheredSeconds_ = 0;  // towards the clock's next second
  bool isClockFresh_ = false;  // the frame in which the server's time came doesn't count
  int secondsSinceServerTime_ = 0;
  int mentRestSeconds_ = 0;
  int mentRest_ = 30;
};

inline ZupGameData& player() { return *ZupGameData::sharedData(); }
