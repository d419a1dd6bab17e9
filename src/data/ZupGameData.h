#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "engine/Ref.h"
#include "src/data/LevelTables.h"
#include "src/data/PlayerRecord.h"
#include "src/net/Session.h"

/// The data of the player. There is one object in the whole game: the server's replies fill it, and everybody reads
/// it. Plain values are members of PlayerRecord. This class has the functions for values that follow rules, and the
/// data that stays when the player leaves.
struct ZupGameData : Ref, LevelTables, PlayerRecord {
  ZupGameData() { clientInfo.fill("0"); }
  static ZupGameData* sharedData();

  // Session. These keep the first value, which comes with the start-up reply, and ignore all later ones.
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
  /// Sets the experience. During a visit it stays the same, because replies are about the friend then. The first
  /// function also tells the player about new services.
  void setEXP(int value);
  void setEXPinit(int value);
  /// Adds experience. This raises the level by at most one; the rest counts towards the next level.
  void addEXP(int delta);

  static constexpr int maxLevel = 60;

  // Beauty products
  void setM_BMP(int value) { beautyProducts = value; }
  void addM_BMP(int value);
  int getM_BMPlimit() const { return beautyProductLimit; }
  /// If true, the player can neither order beauty products nor take in a delivery.
  bool areCabinetsFull() const { return beautyProducts >= beautyProductLimit; }

  // ZupGameDataActionPoints.cpp
  int getM_AP() const { return actionPoints; }
  int getM_APlimit() const { return actionPointLimit; }
  void setM_AP(int value) { actionPoints = value; }
  /// Adds the action points that have grown since the last call.
  void addAP();
  /// How many action points APCharge() adds, in percent of the limit. The last kind fills them up.
  enum ChargeKind { add30Percent = 1, add50Percent = 2, add100Percent = 3, fillUp = 4 };
  void APCharge(int kind);
  /// Confirms the player's new level to the server, and fills up the action points.
  void LevelUp();

  // ZupGameDataGuests.cpp: popularity, and the customers it draws
  float getM_Popularity() const { return popularity; }
  // The popularity is at most as high as the shop's current points (DecoPop.h).
  void setPopularity(unsigned value);
  void addPopularity(int delta);
  /// Seconds from one customer to the next.
  int getTimeForNewGuest() const;
  /// How many customers come in an hour.
  int getGuestNumberPerHour() const;
  int getM_createClientTime() const { return secondsBetweenCustomers; }
  void setM_createClientTime(int seconds);

  // Bonus, sales and messages
  /// Asks the server whether the player gets a daily bonus, if that wasn't asked yet.
  void checkDailyBonus();
  /// Works out whether the cash sale of the rules is running now.
  void updateIsShowCashBack();
  /// The gold pack that the player wants to buy, counted from 1 in the order of the shop.
  void setM_selectGold(int pack) { selectedGoldPack = pack; }
  /// The number of messenger friends to whom the player has sent a message today.
  int getMsgTodayPirkoFriends() const;

  // ZupGameDataClock.cpp: the server's clock
  /// Sets the clock to the time that the server has just sent.
  void MakeTotalSec();
  void CreateGameTimer();
  /// Whether another day has begun since the last call. False at the player's first call.
  bool hasDayChanged();
  /// Called in every frame. Counts the seconds, and sends the requests that are due.
  void UpdateServerSec(float seconds);
  // Called when the application goes to the background, and when it comes back. The second function sets
  // `backgroundSeconds`.
  void SaveBackground_StartTime();
  void MakeBakcground_PassTime();
  /// Doesn't create a timer: keeps the people in the shop silent for a while.
  void CreateMentTimer();
  std::string getM_sYYMMDD() const { return serverTime.substr(0, 6); }

  std::string serverTime;             // YYMMDDhhmmss, as last received
  int64_t serverSeconds = 0;          // the server's time now, in seconds since 1970
  int64_t backgroundStart = 0;        // device seconds
  int64_t backgroundSeconds = 0;      // how long the application was last in the background
  int secondsSincePasserBy = 0;       // seconds since somebody last passed by; the play scene sets it back to 0
  int secondsSinceCleanerUpdate = 0;  // since the hired cleaner's remaining time was last updated
  int trainingPollSeconds = 0;        // seconds in front of the shop since the last request for part-time jobs
  bool isTrainingPollDue = false;     // send that request as soon as the shop is in front again
  bool areMentsPaused = true;         // the people in the shop are silent for a while

  // From the start of the application to play
  bool isResuming = false;                 // coming back from the background
  bool hasReturnedToTitle = false;         // until play begins again
  bool isStartNoticeClosed = false;        // the player has closed the notices on the title
  bool isNoticeShownAtStart = false;       // there were notices on the title
  bool areRulesLoaded = false;             // ZupRuleData has been read
  std::array<std::string, 20> clientInfo;  // lines of the resource server's clientinfo.txt; "0" for a missing line
  enum ClientInfo { isInMaintenance, maintenanceMessage, maintenancePage, testerIds, minimumVersion, storePage };

  // Touches, sounds and movement
  /// Stores the time of the last touch, which is now.
  void setTouchTheLastTime();
  void set_CcTouchBeganOrCcTouchMoved_CcTouchEnded(bool value) { isTouched = value; }
  int64_t lastTouchTime = 0;  // device milliseconds
  bool isTouched = false;     // a finger is on the screen
  int stoppableEffect = 0;    // the sound effect that StopSoundEffecIdx() stops
  /// How long it takes the parts of the HUD to slide in or out, in seconds.
  static constexpr float uiActionTime() { return 0.5f; }

 private:
  void updateTrainingPoll();
  void updateMentPause();

  // The clock ticks once a second.
  float secondsSinceTick_ = 0;
  bool wasClockJustSet_ = false;  // the server's time has just arrived, so the length of this frame doesn't count
  int secondsSinceServerTime_ = 0;
  int64_t lastTickTime_ = 0;  // device seconds
  int64_t nextMidnight_ = 0;  // the next one, in the same seconds as serverSeconds
  // The silence of the people in the shop, in seconds: how long it has lasted, and how long it lasts altogether
  int mentPauseSecondsPassed_ = 0;
  int mentPauseSeconds_ = 30;
};

inline ZupGameData& player() { return *ZupGameData::sharedData(); }
