#pragma once

#include <cstdint>
#include <string>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// Somebody who keeps friends' shops clean for a time.
struct AllCleanData {
  int index = -1;
  int no = -1;
  Money costtype = Money::nothing;
  int cost = -1;
  int Time = -1;
  std::string name;
  std::string UI_Time;
  std::string Image;
};

class AllCleanDataManager : public Table<AllCleanData, AllCleanDataManager> {
 public:
  AllCleanDataManager();

  // AllCleanService.cpp: the service the player has bought. The play scene ticks it every second, whichever shop is
  // shown; the server is asked for its end once.
  enum State { notAsked = 0, asked = 1, running = 2, ended = 3 };
  void UpdateAutoTrash();
  void setRestTimeDate(const std::string& serverTime) { restTimeDate_ = serverTime; }
  const std::string& getRestTimeDate() const { return restTimeDate_; }
  /// The answer that was asked for is here. A purchase sets the state to `asked` first.
  void CheckRestTimeDate();
  /// Counts the time left.
  void setLeftTime();
  /// What the button that buys the service says: that, or the time left.
  std::string leftText() const;
  /// Somebody else plays, who has his own or none.
  void forgetService();

  State state = notAsked;
  int64_t leftSeconds = 0;
  /// What the friend's shop wants of the service now.
  enum Cleaning { idle = 0, requested = 1, done = 2 } cleaning = idle;

 private:
  std::string restTimeDate_;
};
