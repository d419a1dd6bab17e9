#pragma once

#include <optional>

#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"

/// A part-time job on the jobs screen. It is a copy of the player's data, because the server's replies can replace
/// these data while the player looks at the list.
struct JobOffer {
  enum State {
    lastRequestFinished,  // registered; a friend has done it, and no other friend waits for an answer
    unavailable,          // the player has no licence of the set that the job belongs to
    canBeRegistered,      // the player can pay to offer it to friends
    registered,           // offered, but no friend has asked for it
    askedFor,             // a friend has asked for it and waits for an answer
    inFriendsShop,        // any job in the shop of the friend who is visited
    beingDone,            // a friend is doing it
  };

  static JobOffer forOwnShop(const TrainingData& job);
  /// `friendId` is the friend's user id.
  static JobOffer forFriendsShop(const InvenTrainingInfo& job, int friendId);

  /// The player can sort the list by groups of jobs. Returns the group that this job belongs to.
  LicenseSetInven::Mark sortGroup() const;

  const TrainingData* job;  // a row of the table, which is never deleted
  State state;
  int grade = 0;
  /// The member number of the user who asks for the job or does it, or 0.
  int64_t workerMemberNo = 0;
  std::string workerPicture = {};
  /// The request of the friend who asks for the job or does it. Only in the player's own shop.
  std::optional<TrainingRequest> request = {};
  // Only in a friend's shop
  bool hasPlayerAsked = false;
  bool canBeAskedFor = false;
};

/// How much a job pays at a grade from 1 to 5: gold or experience, depending on TrainingData::RewardType. Grade 0,
/// for a job that isn't registered yet, gives the same result as grade 1.
int payOf(const TrainingData& job, int grade);
