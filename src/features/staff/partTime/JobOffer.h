#pragma once

#include <optional>

#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"

/// A part-time job as the jobs screen lists it. It is a copy, because replies of the server can replace the original
/// data while the player looks at the list.
struct JobOffer {
  enum State {
    lastRequestFinished = 0,  // registered; the last request for it is finished
    unavailable = 1,          // the player has no set of licences that opens it
    canBeRegistered = 2,
    registered = 3,
    askedFor = 4,  // a friend has asked for it and waits for an answer
    inFriendsShop = 6,
    beingDone = 7,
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
  bool isAskedFor = false;  // the player has already asked for it
  bool canBeAskedFor = false;
};

/// What a job pays at a grade from 1 to 5. Grade 0 pays as much as 1, and higher grades pay nothing.
int payOf(const TrainingData& job, int grade);
