#pragma once

#include <cstdint>
#include <string>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// A service that the player can buy for some days: a friend's whole shop is cleaned with one tap on the broom.
struct AllCleanData {
  int index = -1;
  int number = -1;  // the number by which the server knows it
  Money currency = Money::nothing;
  int cost = -1;
  int durationMinutes = -1;  // how long the player can use the service
  std::string name;
  std::string durationText;  // the same duration as text, in days
  std::string picture;
};

class AllCleanDataManager : public Table<AllCleanData, AllCleanDataManager> {
 public:
  AllCleanDataManager();

  // AllCleanService.cpp: the service that the player has bought
  enum State { endTimeNotRequested = 0, endTimeRequested = 1, running = 2, ended = 3 };
  /// Called every second, in every shop. The first call asks the server when the service ends, the others update
  /// `secondsLeft`. Despite its name, it cleans nothing.
  void UpdateAutoTrash();
  /// Sets when the service ends, in the server's format. Despite its name, it isn't the time that is left.
  void setRestTimeDate(const std::string& serverTime) { restTimeDate_ = serverTime; }
  const std::string& getRestTimeDate() const { return restTimeDate_; }
  /// Called when the server has sent the time when the service ends. Starts the countdown, but only in the state
  /// `endTimeRequested`. After a purchase, set this state first.
  void CheckRestTimeDate();
  /// Updates `secondsLeft`, and ends the service when its time is over.
  void setLeftTime();
  /// The text of the button for the service: an offer to buy it, or the time that is left.
  std::string buttonText() const;
  /// Called when the player signs out, because the next player may not have bought the service.
  void resetService();

  State state = endTimeNotRequested;
  int64_t secondsLeft = 0;
  /// Whether the service is to clean the friend's shop that is shown, or has already done so.
  enum Cleaning { idle = 0, requested = 1, done = 2 } cleaning = idle;

 private:
  std::string restTimeDate_;
};
