#pragma once

#include <optional>

#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"

/// How things stand with a part-time job just now, as the jobs screen lists it. It is a copy: replies rebuild what is
/// known of jobs and requests while the player looks at them.
struct JobOffer {
  enum State {
    settled = 0,      // registered, and what was asked for it is over
    unavailable = 1,  // no set of licences has opened it yet
    toRegister = 2,
    registered = 3,
    askedFor = 4,  // a friend waits for an answer
    ofFriend = 6,
    beingDone = 7,
  };

  /// In the player's own shop.
  static JobOffer own(const TrainingData& job);
  /// In the shop of a friend with that user id.
  static JobOffer of(const InvenTrainingInfo& job, int friendId);

  /// Where the sorted list puts it.
  LicenseSetInven::Mark mark() const;

  const TrainingData* job;  // tables stay
  State state;
  int grade = 0;
  /// Who asks for it, or does it.
  int64_t worker = 0;
  std::string workerPicture = {};
  /// In the own shop, what a friend has asked.
  std::optional<TrainingRequest> request = {};
  // At a friend's
  bool isAskedFor = false;  // by the player
  bool canBeAskedFor = false;
};

/// What a job pays at a grade: nothing above the fifth.
int payOf(const TrainingData& job, int grade);
