#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "src/data/inventories/Inventory.h"

/// Work that the player has given to a clerk in the style book: a number of customers, served one after the other.
/// When it is done, the player can collect gold at the furniture and experience at the clerk.
struct WorkData {
  /// Where a reward can be collected, with the server's numbers: gold at the furniture, experience at the clerk. The
  /// game never requests the other two, but if the server pays them, the first is gold and the second is experience.
  enum Kind { furniture = 0, otherGold = 1, otherExperience = 2, clerk = 3 };
  /// The state of a reward. The server only knows the first two.
  enum CollectState {
    notOffered = 0,  // no mark shows the reward yet
    collected = 1,
    markShown = 100,  // a mark in the shop shows the reward and waits for a tap
    requested = 150,  // the player has tapped the mark
    confirmed = 200   // the server has paid the reward, and the mark plays its last animation
  };
  static constexpr int64_t unknownUnitTime = 86400;  // the value of `unitTime` while it is unknown

  bool isDone() const { return isDoneByCash || nDoneCount >= nWorkCount; }

  int nWorkID = -1;
  int nClerkID = -1;
  int nLicenseID = -1;
  int nGold = 0;
  int nClerkExp = 0;
  int nWorkCount = 0;                  // the number of customers
  std::array<int, 4> collectStates{};  // a CollectState for each Kind
  std::string strStartTime;            // as the server writes times
  int64_t unitTime = 1;                // seconds for each customer
  bool isNew = false;                  // the player has just given it, and getNewLicenseId() hasn't returned it yet
  bool isDoneByCash = false;           // the player has paid to finish it at once

  // Worked out by WorkInven
  int nDoneCount = 0;           // the customers who were served
  int64_t customerEndTime = 0;  // when the current customer will be served, in seconds of the server's clock
  bool isClerkFreed = false;    // the work is done, and the clerk can begin the next one
};

/// The work of all clerks in the shop that is shown. It progresses with the server's clock, wherever the player is;
/// work_update() only works out how far it is.
class WorkInven {
 public:
  static WorkInven* getInstance();

  // The list
  void work_add(const WorkData& work);
  void clearListWork() { works_.clear(); }
  /// The seconds that each customer takes if so many more clerks get work.
  int64_t getUnitTime(int additionalWorkCount = 0) const;
  /// Sets the seconds for each customer of all unfinished work, and works out its progress as if it had always taken
  /// that long.
  void work_one_time_update(int64_t unitTime);
  /// Stores the unit times on the device, because the server only knows when work began, not how long it takes.
  void storeUnitTimes() const;
  /// Estimates the unit times if the device doesn't know all of them, because some work was given on another device.
  void estimateUnitTimes();
  /// Finishes work for which the player has paid cash. Returns false if there is no such work.
  bool work_SetDoneByCash(int work, int cash);

  // Time
  /// Called in every frame. Counts the customers who were served, and shows the marks when work is done.
  void work_update(float seconds);
  /// Called when the player sees that a customer who came for this licence is finished and leaves.
  void onCustomerLeft(int licence);

  /// Null when there is no such work.
  const WorkData* work_get(int id) const;

  // Questions about a clerk, or a licence
  /// The clerk's work that is running, or that is finished but not collected yet; null if there is none.
  const WorkData* work_get_live(int clerk) const;
  /// The licence that the clerk is working with now, or 0.
  int work_get_License(int clerk) const;
  /// The number of customers whom the clerk still has to serve.
  int getWorkCount(int clerk) const;
  /// Whether the clerk has finished the work, but its experience isn't collected yet.
  bool work_is_collect(int clerk) const;
  /// Returns a WorkData::CollectState for the clerk's experience, or -1 if there is nothing left to collect.
  int getCollectStateClerk(int clerk) const;
  /// Whether a clerk is working with this licence.
  bool IsCanWork(int licence) const;
  /// Whether finished work has left gold at that kind of furniture.
  bool hasGoldAtFurniture(int furnitureKind) const;
  /// The licence of work that was just given, or -1. Each work is reported only once.
  int getNewLicenseId();
  /// The work that is running now.
  std::vector<WorkData*> work_get_LicenseList() const;

  // Collecting: the player taps a mark, the server confirms it, and the mark plays an animation. After that, one of
  // the Check functions is called. It returns true once for each mark that the server has confirmed.
  /// Called when the player has tapped the mark at a clerk.
  void work_ClerkCollectRun(int clerk, int experience);
  /// Requests the clerk's experience from the server. Returns false if there is nothing to collect.
  bool work_ClerkCollectRequest(int clerk);
  /// Requests the gold at the furniture from the server. Returns false if there is nothing to collect.
  bool work_FurnitureCollectRun(int work);
  /// Called when the server has confirmed a reward. `kind` is a WorkData::Kind.
  void work_ClerkCollectEnd(int work, int kind, int gold, int experience);
  /// Called when the server has refused. The mark appears again.
  void work_ClerkCollectRefused(int work, int kind);
  bool work_ClerkCollectCheck(int clerk, int kind);
  bool work_FunitureCollectCheck(int work, int kind);
  /// The amounts that the server pays; 0 if there is no such work.
  int GetSeverClerkExp(int clerk) const;
  int GetSeverFurnitureGold(int work) const;
  /// Hides the marks that nobody has tapped, for example when the player leaves the shop. They appear again later.
  void BackCollectingWork();

  /// Whether the list of work has arrived. If the server sends it again, the game ignores it.
  bool m_bListLoaded = false;
  bool isListRefused = false;  // the server has refused the list, so it is requested again

 private:
  WorkInven() = default;
  void finishWork(WorkData& work);

  OwnedList<WorkData> works_;
  float secondsSinceUpdate_ = 0;
};
