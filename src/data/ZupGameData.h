#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "engine/Ref.h"
#include "src/data/LevelTables.h"
#include "src/data/PlayerRecord.h"
#include "src/net/Session.h"

/// The data of the player. There is only one object of this class: the server's replies fill it, and the whole game
/// reads it with player(). Simple values are members of PlayerRecord. This class has the functions for values that
/// have limits or other rules, and the data that stays when the player signs out.
struct ZupGameData : Ref, LevelTables, PlayerRecord {
  ZupGameData() { clientInfo.fill("0"); }
  static ZupGameData* sharedData();

  // Session: the user id, the session's key, and the number of the server's database. The start-up reply contains
  // these values. Once a value is set, these functions ignore any other one.
  void setUserID(const std::string& text);
  void setSesskey(const std::string& text);
  void setValueDB(const std::string& text);
  /// Clears the player's data when play returns to the title, because somebody else may sign in next.
  void clearSession();
  int userId() const { return session.userId.value_or(0); }
  std::string getM_originalUserID() const { return std::to_string(userId()); }
  /// The name of a setting that belongs to this player, and not to the device's other players.
  std::string settingKey(const std::string& name) const { return name + '_' + getM_originalUserID(); }
  /// Whether the setting belongs to a player, no matter which one.
  static bool isPlayerSettingKey(const std::string& key);

  Session& session = Session::current();

  // ZupGameDataMoney.cpp: money, which never falls below 0
  int64_t getM_gold() const { return gold; }
  void setGold(int64_t value) { gold = value; }
  void addGold(int64_t value) { reduceGold(-value); }
  void reduceGold(int64_t value);
  int getM_cash() const { return cash; }
  void setCash(int value) { cash = value; }
  void addCash(int value);
  void reduceCash(int value);
  void addHearts(int64_t value);
  void reduceHearts(int64_t value) { addHearts(-value); }
  void addGoldKey(int64_t value);

  // The same file: the level, from 1 to 60, and the experience towards the next one
  int getM_level() const { return level; }
  void setM_level(int value);
  int getM_Exp() const { return experience; }
  /// Sets the experience, and tells the player about new services. During a visit, the experience stays the same,
  /// because the server's replies are about the friend then.
  void setEXP(int value);
  /// Like setEXP(), but without telling the player about new services.
  void setEXPinit(int value);
  /// Adds experience. This raises the level by at most one; the rest counts towards the next level.
  void addEXP(int delta);

  // Beauty products
  void setM_BMP(int value) { beautyProducts = value; }
  void addM_BMP(int value);
  int getM_BMPlimit() const { return maxBeautyProducts; }
  /// Whether there is no room for more beauty products. The player can't order any then, nor collect a delivery.
  bool areCabinetsFull() const { return beautyProducts >= maxBeautyProducts; }

  // ZupGameDataActionPoints.cpp
  int getM_AP() const { return actionPoints; }
  int getM_APlimit() const { return maxActionPoints; }
  void setM_AP(int value) { actionPoints = value; }
  /// Adds the action points that have grown since the last call.
  void addAP();
  /// How many action points APCharge() adds, in percent of the limit. There can't be more points than the limit, so
  /// `add100Percent` has the same effect as `fillUp`.
  enum ChargeKind { add30Percent = 1, add50Percent = 2, add100Percent = 3, fillUp = 4 };
  void APCharge(int kind);
  /// Confirms the player's new level to the server, and fills up the action points.
  void LevelUp();

  // ZupGameDataGuests.cpp: how often customers come, and the player's popularity, which has no influence on that
  float getM_Popularity() const { return popularity; }
  // Both functions limit the popularity to the shop's decoration points (DecoPop::getCurrentPopPoint()).
  void setPopularity(unsigned value);
  void addPopularity(int delta);
  /// Seconds from one customer to the next.
  int getTimeForNewGuest() const;
  int getGuestNumberPerHour() const;
  int getM_createClientTime() const { return secondsBetweenCustomers; }
  void setM_createClientTime(int seconds);

  // Bonus, sales and messages
  /// Asks the server whether the player gets a daily bonus. Does nothing if the game has already asked today.
  void checkDailyBonus();
  /// Works out whether cash is on sale now. ZupRuleData contains the first and the last day of that sale.
  void updateIsShowCashBack();
  void setM_selectGold(int pack) { selectedGoldPack = pack; }
  /// How many people without the game have got a message from the player today.
  int getMsgTodayPirkoFriends() const;

  // ZupGameDataClock.cpp: the server's clock
  /// Sets the clock to the time that the server has just sent.
  void MakeTotalSec();
  /// Starts the clock: from now on, UpdateServerSec() is called in every frame.
  void CreateGameTimer();
  /// Whether a new day has begun since the last call. The first call compares today with the day on which the player
  /// signed in.
  bool hasDayChangedSinceLastCall();
  /// Counts the seconds, and sends the requests that have to be repeated from time to time.
  void UpdateServerSec(float seconds);
  /// Called when the application goes to the background.
  void SaveBackground_StartTime();
  /// Called when the application comes back from the background. Sets `backgroundSeconds`.
  void MakeBakcground_PassTime();
  /// Doesn't create a timer, but keeps the people in the shop silent for a while.
  void CreateMentTimer();
  /// The day of `serverTime`, YYMMDD.
  std::string getM_sYYMMDD() const { return serverTime.substr(0, 6); }

  std::string serverTime;             // the time that the server has sent last, YYMMDDhhmmss
  int64_t serverSeconds = 0;          // the server's time now, in seconds since 1970
  int64_t backgroundStart = 0;        // when the application went to the background, in seconds of the device's clock
  int64_t backgroundSeconds = 0;      // how long the application was in the background the last time
  int secondsSincePasserBy = 0;       // since somebody last walked past the shop
  int secondsSinceCleanerUpdate = 0;  // since the last call of AllCleanDataManager::UpdateAutoTrash()
  // While the shop is in front, the game regularly asks the server which friends want to do a part-time job there
  int secondsSinceJobPoll = 0;  // seconds since it last asked, or since the shop came to the front
  bool isJobPollDue = false;    // ask as soon as the shop is in front again
  bool arePeopleSilent = true;  // the people in the shop don't speak for a while

  // From the start of the application to play
  bool isResuming = false;                 // the application is coming back from the background
  bool hasReturnedToTitle = false;         // the player has left the shop for the title screen
  bool isStartNoticeClosed = false;        // the player has closed the notices on the title screen
  bool isNoticeShownAtStart = false;       // there were notices on the title screen
  bool areRulesLoaded = false;             // the next play scene needn't read ZupRuleData again
  std::array<std::string, 20> clientInfo;  // lines of the resource server's clientinfo.txt; "0" for a missing line
  /// Numbers of some lines in `clientInfo`, from 0. The first line is "1" during maintenance.
  enum ClientInfo { maintenanceFlag, maintenanceMessage, maintenancePage, testerIds, minimumVersion, storePage };

  // The last touch, and whether a finger is on the screen. Nothing uses these values.
  void setTouchTheLastTime();
  void set_CcTouchBeganOrCcTouchMoved_CcTouchEnded(bool value) { isTouched = value; }
  int64_t lastTouchTime = 0;  // in milliseconds of the device's clock
  bool isTouched = false;

  int stoppableEffect = 0;  // the sound effect that StopSoundEffecIdx() stops
  /// How many seconds the parts of the HUD take to slide in, except during the tutorial.
  static constexpr float uiActionTime() { return 0.5f; }

 private:
  void updateJobPoll();
  void updateSilence();

  // The server's clock: it ticks once a second
  float secondsSinceTick_ = 0;
  bool wasClockJustSet_ = false;  // the server's time has just arrived, so the length of this frame doesn't count
  int secondsSinceServerTime_ = 0;
  int64_t lastTickTime_ = 0;  // in seconds of the device's clock
  int64_t nextMidnight_ = 0;  // in seconds of the server's clock, like `serverSeconds`
  // For `arePeopleSilent`: how many seconds the people have been silent, and how many they are silent altogether
  int silenceSecondsPassed_ = 0;
  int silenceSeconds_ = 30;
};

inline ZupGameData& player() { return *ZupGameData::sharedData(); }
