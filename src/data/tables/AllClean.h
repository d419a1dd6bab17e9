#pragma once

#include <cstdint>
#include <string>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// A service that keeps friends' shops clean for some time.
struct AllCleanData {
  int index = -1;
  int no = -1;
  Money costtype = Money::nothing;
  int cost = -1;  // in the currency `costtype`
  int Time = -1;  // minutes
  std::string name;
  std::string UI_Time;
  std::string Image;
};

class AllCleanDataManager : public Table<AllCleanData, AllCleanDataManager> {
 public:
  AllCleanDataManager();

  // AllCleanService.cpp: the service that the player has bought. The play scene calls UpdateAutoTrash() every second,
  // in every shop. The server is only asked once for the time when the service ends.
  enum State { endNotRequested = 0, endRequested = 1, running = 2, ended = 3 };
  void UpdateAutoTrash();  // updates the service; it doesn't clean
  /// Sets when the service ends, in the server's format. Despite its name, it isn't the time that is left.
  void setRestTimeDate(const std::string& serverTime) { restTimeDate_ = serverTime; }
  const std::string& getRestTimeDate() const { return restTimeDate_; }
  /// Starts the countdown. Called when the end of the service is known. This only works in the state `endRequested`,
  /// so a purchase sets that first.
  void CheckRestTimeDate();
  /// Updates `leftSeconds`, and ends the service when its time is over.
  void setLeftTime();
  /// The text of the button for the service: an offer to buy it, or the time that is left.
  std::string buttonText() const;
  /// Called when the player leaves, because the service belongs to that player.
  void resetService();

  State state = endNotRequested;
  int64_t leftSeconds = 0;
  /// Whether the service is to clean the friend's shop that is shown, or has already done so.
  enum Cleaning { idle = 0, requested = 1, done = 2 } cleaning = idle;

 private:
  std::string restTimeDate_;
};
