#pragma once

#include <optional>

#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"

/// A part-time job on the jobs screen. It is a copy of the player's data, because the server's replies can replace
/// these data while the player looks at the list.
struct JobOffer {
  enum State {
    lastRequestFinished = 0,  // registered; the last request for it is finished
    unavailable = 1,          // the player has no set of licences that opens it
    canBeRegistered = 2,      // the player can pay to offer it to friends
    registered = 3,           // offered, but no friend has asked for it
    askedFor = 4,             // a friend has asked for it and waits for an answer
    inFriendsShop = 6,        // none of the others: the job belongs to the friend who is visited
    beingDone = 7,            // a friend is doing it
  };

  /// For a job in the player's own shop.
  static JobOffer forOwnShop(const TrainingData& job);
  /// For a job in a friend's shop. `friendId` is the friend's user id.
  static JobOffer forFriendsShop(const InvenTrainingInfo& job, int friendId);

  /// The group that the job belongs to when the list is sorted.
  LicenseSetInven::Mark sortGroup() const;

  const TrainingData* job;  // a row of the table, which is never deleted
  State state;
  int grade = 0;
  /// The member number of the user who asks for the job or does it, or 0.
  int64_t workerMemberNo = 0;
  std::string workerPicture = {};
  /// The friend's request. Only in the player's own shop.
  std::optional<TrainingRequest> request = {};
  // Only in a friend's shop
  bool hasPlayerAsked = false;  // for this job
  bool canBeAskedFor = false;
};

/// What a job pays at a grade from 1 to 5. Grade 0 pays as much as 1, and higher grades pay nothing.
int payOf(const TrainingData& job, int grade);
