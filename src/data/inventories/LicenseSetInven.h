#pragma once

#include <array>

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"

/// A set of five licences, and how many of them the player has.
struct InvenLicenseSetInfo {
  /// Looks up which of the set's licences the player has now.
  explicit InvenLicenseSetInfo(int number);

  bool isCompleted() const;
  /// Whether the player has taken the reward for this set.
  bool isRewarded() const;
  bool hasAnyLicence() const;

  int number;
  const LicenseSetData* row;
  /// Which of the five licences in `row` the player has.
  std::array<bool, 5> isOwned{};

  // News that screens still have to show
  bool isNew = false;          // the magazine marks the set as new
  bool wasJustBegun = false;   // the player has got his first licence of the set
  bool isRewardReady = false;  // the server has said that the player can take the set's reward
};

/// The sets of which the player has at least one licence. Each set lets him offer some part-time jobs in his shop.
/// Call init() when the player's licences have arrived, and after that addLicense() for each new licence.
class LicenseSetInven : public Inventory<InvenLicenseSetInfo, LicenseSetInven> {
 public:
  void init();
  void addLicense(const LicenseData& licence);
  /// Also clears the part-time jobs.
  void clear();
  /// Called when the magazine has shown the set. Marks the set as no longer new.
  void newCheckCompleted(int set);

  /// How the magazine sorts the sets that it shows. `rewardedFirst` begins with the sets whose reward the player has
  /// taken, `collectingFirst` with the others.
  enum Order { newFirst = 0, rewardedFirst = 1, collectingFirst = 2, legendaryOnly = 3 };
  std::vector<InvenLicenseSetInfo*> getSortedListMagazine(int order) const;

  // Part-time jobs
  /// The player's set that lets him offer this job, or null.
  InvenLicenseSetInfo* getLicenseTraining(int job) const;
  /// Each job has one of these marks. The player can move all jobs with the same mark to the top of the list.
  /// `waiting`: a friend has asked for the job and waits for an answer. `offered`: the player's shop offers the job.
  /// `notOffered`: the shop doesn't offer the job yet.
  enum Mark { unmarked = 0, waiting = 1, offered = 2, notOffered = 3 };
  /// Marks a job for setTrainingSorting().
  static void setTrainingSort(Mark mark, const TrainingData& job) { job.sortMark = mark; }
  /// Sorts the jobs by their sort numbers, but puts those with this mark first.
  void setTrainingSorting(int mark);
  /// The jobs that the player's sets let him offer.
  const TrainingManager::List& getSetTrainList() const { return jobs_; }

 private:
  void addIfBegun(const InvenLicenseSetInfo& set);

  TrainingManager::List jobs_;
};
