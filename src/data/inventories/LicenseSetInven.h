#pragma once

#include <array>

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"

/// How far the player is with a set of licences.
struct InvenLicenseSetInfo {
  /// With the licences that are owned now.
  explicit InvenLicenseSetInfo(int number);

  bool isCompleted() const;
  /// Whether its present was taken.
  bool isRewarded() const;
  bool hasAny() const;

  int number;
  const LicenseSetData* row;
  /// Which of the row's five licences are there.
  std::array<bool, 5> isOwned{};

  // What the screens still have to show
  bool isNew = false;          // in the magazine
  bool isAcquiredNow = false;  // that it has begun
  bool isRewardReady = false;  // that a licence or a level has completed something
};

/// The sets that the player has begun, and the part-time jobs that they open. init() fills it once the player's own
/// licences are known; from then on whoever gives him a new one tells addLicense().
class LicenseSetInven : public Inventory<InvenLicenseSetInfo, LicenseSetInven> {
 public:
  void init();
  void addLicense(const LicenseData& licence);
  /// The magazine has shown the set.
  void newCheckCompleted(int set);

  /// The orders of the magazine. Collecting means that something is still missing, and last of all the reward.
  enum Order { byNews = 0, rewardedFirst = 1, collectingFirst = 2, legendaryOnly = 3 };
  std::vector<InvenLicenseSetInfo*> getSortedListMagazine(int order) const;

  // Part-time jobs
  /// The set that opens the job; null when the player has none.
  InvenLicenseSetInfo* getLicenseTraining(int job) const;
  enum Mark { unmarked = 0, waiting = 1, owned = 2, notOwned = 3 };
  static void setTrainingSort(Mark mark, const TrainingData& job) { job.mark = mark; }
  /// By their sort numbers, those with that mark first.
  void setTrainingSorting(int mark);
  const TrainingManager::List& getSetTrainList() const { return jobs_; }

 private:
  void begin(const InvenLicenseSetInfo& set);

  TrainingManager::List jobs_;
};
