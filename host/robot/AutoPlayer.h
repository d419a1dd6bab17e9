#pragma once

#include <map>
#include <set>
#include <string>

#include "host/robot/Stopwatch.h"
#include "host/robot/Tour.h"
#include "host/robot/finger.h"

/// An automatic player. It does what the quests ask for and keeps the shop running at the same time. It only taps,
/// swipes and moves the map.
class AutoPlayer {
 public:
  /// Plays until the player has reached `level`. Fails after `maxSeconds` seconds.
  AutoPlayer(int level, double maxSeconds) : targetLevel_(level), maxSeconds_(maxSeconds) {}

  struct Errand;

  /// Has to be called once per frame.
  Tour::Progress play();

 private:
  void logProgress();
  void countAngryCustomers();
  void act();
  bool answerMessage();
  void runShop();
  void continueErrand();
  bool beginErrand();
  void helpFriend();
  void tapNextTarget();
  void furnish();
  void readQuest();
  void useScreen();

  bool collectEarnings();
  bool openQuest();
  void doChore();
  /// Returns true if the last time for `what` was at least `interval` seconds ago. This then counts as the new last
  /// time.
  bool isTimeFor(const std::string& what, double interval);

  const int targetLevel_;
  const double maxSeconds_;
  Stopwatch playTime_, sinceTap_;
  std::map<std::string, double> lastTimes_;
  finger::TargetFinder findNextTarget_ = nullptr;  // already visible on the map; it is touched next
  const Node* lastMessage_ = nullptr;              // the last message; only compared, never dereferenced
  int answerTries_ = 0;
  bool isRefused_ = false;  // whether a message has appeared after the last tap on this screen
  const Errand* errand_ = nullptr;
  size_t errandStep_ = 0;
  std::set<int> complainingCustomers_;
  int angryCustomerCount_ = 0;
  int openedQuestSlot_ = 0;
  int shownState_ = 0, tries_ = 0;  // the current screen, and the number of tries on it
};
