#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "engine/Ref.h"
#include "src/data/LevelTables.h"
#include "src/data/PlayerRecord.h"
#include "src/net/Session.h"

/// The player's state, one for the process: written by the server's replies, read everywhere. His record is plain
/// members; here are the functions for values that follow rules, and what stays when he leaves.
struct ZupGameData : Ref, LevelTables, PlayerRecord {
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
  /// Among the settings: what the device keeps for him, and not for its other players.
  std::string ownKey(const std::string& name) const { return name + '_' + getM_originalUserID(); }
  /// Whether a setting is such a one, whichever player's.
  static bool isOwnKey(const std::string& key);

  Session& session = Session::current();

  // ZupGameDataMoney.cpp: money, of which nothing goes below 0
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

  // The same file: the level, 1 to 60, and the experience that leads to the next
  int getM_level() const { return level; }
  void setM_level(int value);
  int getM_Exp() const { return experience; }
  void setEXP(int value);
  void setEXPinit(int value);
  /// Raises the level by one at most; what is left over counts towards the next.
  void addEXP(int delta);

  static constexpr int maxLevel = 60;

  // Beauty products
  void setM_BMP(int value) { beautyProducts = value; }
  void addM_BMP(int value);
  int getM_BMPlimit() const { return beautyProductLimit; }
  /// Then he can neither order any nor take in what was delivered.
  bool areShelvesFull() const { return beautyProducts >= beautyProductLimit; }

  // ZupGameDataActionPoints.cpp
  int getM_AP() const { return actionPoints; }
  int getM_APlimit() const { return actionPointLimit; }
  void setM_AP(int value) { actionPoints = value; }
  /// Grants what has grown since the last time.
  void addAP();
  /// 1 to 3 add 30 %, 50 % and all of the limit; 4 fills up.
  void APCharge(int kind);
  void LevelUp();

  // ZupGameDataGuests.cpp: popularity, and the customers it draws
  float getM_Popularity() const { return popularity; }
  void setPopularity(unsigned value);
  void addPopularity(int delta);
  /// Seconds from one customer to the next.
  int getTimeForNewGuest() const;
  int getGuestNumberPerHour() const;
  int getM_createClientTime() const { return createClientTime; }
  void setM_createClientTime(int seconds);

  // Bonus, sales and messages
  void checkDailyBonus();
  /// Whether the cash sale of the rules is on now.
  void updateIsShowCashBack();
  /// The gold pack to be bought, by its place in the shop from 1 on.
  void setM_selectGold(int pack) { selectGold = pack; }
  /// Friends of the messenger who were written to today.
  int getMsgTodayPirkoFriends() const;

  // ZupGameDataClock.cpp: the server's clock
  /// Takes over the server's time and starts counting from it.
  void MakeTotalSec();
  void CreateGameTimer();
  /// Whether it is another day than at the last call; never at the player's first.
  bool hasDayBegun();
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
  int trainingPollSeconds = 0;     // in front of the shop, since the last look for part-time jobs
  bool isTrainingPollDue = false;  // as soon as the shop is in front again
  bool isMentResting = true;

  // The road from launch to play
  bool isResuming = false;     // coming back from the background
  bool isBackToLogin = false;  // play was left for the title
  bool isStartNoticeClosed = false;
  bool isNoticeShownAtStart = false;
  bool areRulesLoaded = false;
  std::array<std::string, 20> clientInfo;  // the resource server's notes; "0" where there is none
  enum ClientInfo { isInMaintenance, maintenanceMessage, maintenancePage, usersLetIn, oldestClient, storePage };

  // Touches, sounds and movement
  void setTouchTheLastTime();
  void set_CcTouchBeganOrCcTouchMoved_CcTouchEnded(bool value) { isTouched = value; }
  int64_t lastTouchTime = 0;  // device milliseconds
  bool isTouched = false;
  int rememberedEffect = 0;
  /// How long the HUD's parts slide, in seconds.
  static constexpr float uiActionTime() { return 0.5f; }

 private:
  void countTrainingPoll();
  void countMentRest();

  float gatheredSeconds_ = 0;  // towards the clock's next second
  bool isClockFresh_ = false;  // the frame in which the server's time came doesn't count
  int secondsSinceServerTime_ = 0;
  int64_t lastTick_ = 0;  // device seconds
  int64_t midnight_ = 0;  // the next
  int mentRestSeconds_ = 0;
  int mentRest_ = 30;
};

inline ZupGameData& player() { return *ZupGameData::sharedData(); }
