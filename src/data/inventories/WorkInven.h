#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "src/data/inventories/Inventory.h"

/// Work that the player has given to a clerk in the style book: the clerk serves a number of customers, one after the
/// other. When the work is done, the player can collect gold at the furniture and experience at the clerk.
struct WorkData {
  /// The rewards for work, with the server's numbers: gold at the furniture, and experience at the clerk. The game
  /// never requests the other two, but the server may pay them.
  enum Kind { goldAtFurniture = 0, otherGold = 1, otherExperience = 2, experienceAtClerk = 3 };
  /// The state of a reward. The server only knows the first two.
  enum CollectState {
    notOffered = 0,  // no mark in the shop shows the reward yet
    collected = 1,
    markShown = 100,  // a mark shows the reward and waits for a tap
    requested = 150,  // the player has tapped the mark
    confirmed = 200   // the server has paid, but the reward hasn't dropped out of the mark yet
  };
  static constexpr int64_t unknownUnitTime = 86400;  // the value of `unitTime` while it is unknown

  bool isDone() const { return isDoneByCash || nDoneCount >= nWorkCount; }

  int nWorkID = -1;
  int nClerkID = -1;
  int nLicenseID = -1;
  int nGold = 0;                       // the gold at the furniture
  int nClerkExp = 0;                   // the experience at the clerk
  int nWorkCount = 0;                  // the number of customers
  std::array<int, 4> collectStates{};  // a CollectState for each Kind
  std::string strStartTime;            // when the work began, YYMMDDhhmmss
  int64_t unitTime = 1;                // seconds for each customer
  bool isNew = false;         // the player has just given the work, and getNewLicenseId() hasn't returned it yet
  bool isDoneByCash = false;  // the player has paid cash to finish the work at once

  // Worked out by WorkInven
  int nDoneCount = 0;           // how many customers were served
  int64_t customerEndTime = 0;  // when the service for the current customer ends, in seconds of the server's clock
  bool isClerkFreed = false;    // the work is done, and the clerk can begin the next one
};

/// The work of all clerks in the shop that is shown. The work goes on by the server's clock, wherever the player is.
/// work_update() works out how many customers were served.
class WorkInven {
 public:
  static WorkInven* getInstance();

  // The list
  void work_add(const WorkData& work);
  void clearListWork() { works_.clear(); }
  /// The seconds that each customer takes if `additionalWorkCount` more clerks get work. The more clerks are working,
  /// the longer each customer takes.
  int64_t getUnitTime(int additionalWorkCount = 0) const;
  /// Sets the seconds for each customer of all unfinished work. Works out how many customers were served as if each
  /// of them had taken that long.
  void work_one_time_update(int64_t unitTime);
  /// Stores the unit times (the seconds for each customer) on the device, because the server doesn't know them.
  void storeUnitTimes() const;
  /// Estimates the unit times if the device doesn't know all of them, because some work was given on another device.
  void estimateUnitTimes();
  /// Finishes work for which the player has paid cash. `serverAnswer` is 0 if the server hasn't finished the work.
  /// Returns false then, and if there is no such work.
  bool work_SetDoneByCash(int work, int serverAnswer);

  // Time
  /// Called in every frame. Counts the customers who were served, and shows the marks when work is done.
  void work_update(float seconds);
  /// Called when a customer has been served and leaves while the player is watching. `licence` is the licence by
  /// which the customer was served.
  void onCustomerLeft(int licence);

  /// Null when there is no such work.
  const WorkData* work_get(int id) const;

  // Questions about a clerk, or a licence
  /// The clerk's work that is running, or whose experience the player hasn't tapped yet. Null if there is none.
  const WorkData* work_get_live(int clerk) const;
  /// The licence that the clerk is working with now, or 0.
  int work_get_License(int clerk) const;
  /// The number of customers whom the clerk still has to serve.
  int getWorkCount(int clerk) const;
  /// Whether the clerk has finished some work, and the player hasn't collected its experience yet.
  bool work_is_collect(int clerk) const;
  /// Returns a WorkData::CollectState for the clerk's experience, or -1 if there is nothing left to collect.
  int getCollectStateClerk(int clerk) const;
  /// Whether a clerk is working with this licence.
  bool IsCanWork(int licence) const;
  /// Whether the player can collect gold at this kind of furniture.
  bool hasGoldAtFurniture(int furnitureKind) const;
  /// The licence of work that the player has just given, or -1. Returns each work only once.
  int getNewLicenseId();
  /// The work that is running now.
  std::vector<WorkData*> work_get_LicenseList() const;

  // Collecting a reward: the player taps its mark, the game requests the reward, and the server confirms it. When the
  // mark's animation is also over, one of the Check functions marks the reward as collected.
  /// Called when the player has tapped the mark at a clerk.
  void work_ClerkCollectRun(int clerk, int experience);
  /// Requests the clerk's experience from the server. Returns false if there is nothing to collect.
  bool work_ClerkCollectRequest(int clerk);
  /// Requests the gold at the furniture from the server. Returns false if there is nothing to collect.
  bool work_FurnitureCollectRun(int work);
  /// Called when the server has confirmed a reward. `kind` is a WorkData::Kind.
  void work_ClerkCollectEnd(int work, int kind, int gold, int experience);
  /// Called when the server hasn't paid a reward. Its mark appears again.
  void work_ClerkCollectRefused(int work, int kind);
  /// The Check functions return false if the server hasn't confirmed such a reward. `kind` is a WorkData::Kind.
  bool work_ClerkCollectCheck(int clerk, int kind);
  bool work_FunitureCollectCheck(int work, int kind);
  // These functions return the amounts that the server pays; 0 if there is no such work.
  int GetSeverClerkExp(int clerk) const;
  int GetSeverFurnitureGold(int work) const;
  /// Lets the marks that nobody has tapped appear again later. Call this when you remove them, for example because
  /// the player leaves the shop.
  void BackCollectingWork();

  /// Whether the list has already got work of this shop. From then on, the game ignores lists from the server.
  bool m_bListLoaded = false;
  bool isListRefused = false;  // the server has refused the list, so it is requested again

 private:
  WorkInven() = default;
  void finishWork(WorkData& work);

  OwnedList<WorkData> works_;
  float secondsSinceUpdate_ = 0;
};
