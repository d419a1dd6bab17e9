#pragma once

#include <map>
#include <set>
#include <string>

#include "host/robot/Stopwatch.h"
#include "host/robot/Tour.h"
#include "host/robot/finger.h"

/// Plays as somebody who does what his quests ask for, and keeps his shop going meanwhile. He only taps, swipes and
/// looks about.
class Follower {
 public:
  /// Until he has reached that level, at most that many seconds.
  Follower(int level, double atMost) : level_(level), atMost_(atMost) {}

  struct Errand;

  /// Asked once a frame.
  Tour::Progress play();

 private:
  void keepDiary();
  void watchCustomers();
  void act();
  bool answerMessage();
  void runShop();
  void goOn();
  bool runErrand();
  void helpFriend();
  void touchWanted();
  void furnish();
  void readQuest();
  void useScreen();

  bool collect();
  bool openQuest();
  bool doChore();
  /// Whether it is this long since the last time; from now on it counts anew.
  bool isTimeFor(const std::string& what, double every);

  const int level_;
  const double atMost_;
  Stopwatch all_, sinceTap_;
  std::map<std::string, double> last_;
  finger::Find wanted_ = nullptr;  // shown already, and touched next
  const Node* asked_ = nullptr;    // only to know it again
  int answers_ = 0;
  bool isRefused_ = false;  // by the last message over the screen in front
  const Errand* errand_ = nullptr;
  size_t errandStep_ = 0;
  std::set<int> angry_;  // who complains now
  int angryCustomers_ = 0;
  int openedSlot_ = 0;
  int shownState_ = 0, tries_ = 0;  // on the screen in front
};
