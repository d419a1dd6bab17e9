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
  /// Plays until the player has reached `level`. Fails after `atMost` seconds.
  AutoPlayer(int level, double atMost) : level_(level), atMost_(atMost) {}

  struct Errand;

  /// Has to be called once per frame.
  Tour::Progress play();

 private:
  void keepDiary();
  void watchCustomers();
  void act();
  bool answerMessage();
  void runShop();
  void continueErrand();
  bool runErrand();
  void helpFriend();
  void touchWanted();
  void furnish();
  void readQuest();
  void useScreen();

  bool collect();
  bool openQuest();
  void doChore();
  /// Returns true if the last time for `what` was at least `every` seconds ago. This then counts as the new last
  /// time.
  bool isTimeFor(const std::string& what, double every);

  const int level_;
  const double atMost_;
  Stopwatch all_, sinceTap_;
  std::map<std::string, double> last_;
  finger::Find wanted_ = nullptr;  // already visible on the map; it is touched next
  const Node* asked_ = nullptr;    // the last message; only compared, never dereferenced
  int answers_ = 0;
  bool isRefused_ = false;  // a message has appeared after the last tap on this screen
  const Errand* errand_ = nullptr;
  size_t errandStep_ = 0;
  std::set<int> angry_;  // customers who are complaining now
  int angryCustomers_ = 0;
  int openedSlot_ = 0;
  int shownState_ = 0, tries_ = 0;  // the current screen, and the number of tries on it
};
