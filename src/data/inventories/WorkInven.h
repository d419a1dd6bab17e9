#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "src/data/inventories/Inventory.h"

/// Work that a clerk was given in the style book: so many customers, one after the other. When it is done, the gold
/// waits at the furniture and the experience at the clerk.
struct WorkData {
  /// What is collected, by the server's numbers. It keeps the two in the middle too, for nothing yet.
  enum Kind { furniture = 0, first = 1, second = 2, clerk = 3 };
  enum Collect { nothing = 0, collected = 1, waiting = 100, requested = 150, confirmed = 200 };
  static constexpr int64_t untold = 86400;  // a unit time, until the clerks are there

  bool isDone() const { return isDoneByCash || nDoneCount >= nWorkCount; }

  int nWorkID = -1;
  int nClerkID = -1;
  int nLicenseID = -1;
  int nGold = 0;
  int nClerkExp = 0;
  int nWorkCount = 0;
  std::array<int, 4> collect{};
  std::string strStartTime;  // as the server writes times
  int64_t unitTime = 1;      // seconds for each customer
  bool isNew = false;        // just given, until getNewLicenseId() has reported it
  bool isDoneByCash = false;

  // Worked out by WorkInven
  int nDoneCount = 0;
  int64_t unitEnd = 0;  // when the customer now has been served, by the server's clock
  bool isClerkFreed = false;
};

/// The work of every clerk in the shop that is shown. It goes on by the server's clock, wherever the player is:
/// work_update() only sees how far it has come.
class WorkInven {
 public:
  static WorkInven* getInstance();

  // The list
  void work_add(const WorkData& work);
  void clearListWork() { works_.clear(); }
  /// Seconds for each customer when `more` jobs are added to those there are.
  int64_t getUnitTime(int more = 0) const;
  /// Whoever is still at work takes that long for each customer from now on, as if he always had.
  void work_one_time_update(int64_t unitTime);
  /// The server knows when work began, but not how long it was to take: the device remembers what the player was
  /// told.
  void rememberUnitTimes() const;
  /// For work of which it knows nothing, since another one has given it.
  void guessUnitTimes();
  /// Finished for cash. False when there is no such work.
  bool work_SetDoneByCash(int work, int cash);

  // Time
  void work_update(float seconds);
  /// The player has seen somebody off who came for that licence.
  void customerHasLeft(int licence);

  /// Null when there is no such work.
  const WorkData* work_get(int id) const;

  // Questions about a clerk, or a licence
  /// What he is busy with, or has finished and nobody has collected; null when nothing.
  const WorkData* work_get_live(int clerk) const;
  /// The licence he works with now; 0 for none.
  int work_get_License(int clerk) const;
  /// Customers that he still has to serve.
  int getWorkCount(int clerk) const;
  /// Whether he is done, and his experience isn't collected.
  bool work_is_collect(int clerk) const;
  /// A WorkData::Collect; -1 when there is nothing to collect any more.
  int getCollectStateClerk(int clerk) const;
  /// Whether somebody works with that licence.
  bool IsCanWork(int licence) const;
  /// Whether finished work has left gold at that kind of furniture.
  bool hasGoldAt(int furnitureKind) const;
  /// The licence of work that was just given, once; -1 for none.
  int getNewLicenseId();
  /// What is being worked on.
  std::vector<WorkData*> work_get_LicenseList() const;

  // Collecting: the player taps a mark, the server confirms, and the mark's animation ends with a check, which is
  // true once for everything confirmed.
  void work_ClerkCollectRun(int clerk, int experience);
  bool work_ClerkCollectRequest(int clerk);
  bool work_FurnitureCollectRun(int work);
  void work_ClerkCollectEnd(int work, int kind, int gold, int experience);
  /// The server has refused: the mark comes back.
  void work_ClerkCollectRefused(int work, int kind);
  bool work_ClerkCollectCheck(int clerk, int kind);
  bool work_FunitureCollectCheck(int work, int kind);
  /// What the server pays; 0 when there is no such work.
  int GetSeverClerkExp(int clerk) const;
  int GetSeverFurnitureGold(int work) const;
  /// The shop is left: marks that nobody has tapped are shown anew later.
  void BackCollectingWork();

  /// Whether the server's list is here; later ones are ignored.
  bool m_bListLoaded = false;
  bool isListRefused = false;  // it is asked for again

 private:
  WorkInven() = default;
  void finish(WorkData& work);

  OwnedList<WorkData> works_;
  float tick_ = 0;
};
