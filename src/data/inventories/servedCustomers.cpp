#include "src/data/inventories/servedCustomers.h"

#include <algorithm>
#include <map>
#include <optional>
#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/inventories/workNotes.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"

namespace {

constexpr char servedCountsName[] = "SERVED";

/// Counts the served customers of each work, and remembers how many of them weren't reported to the quests yet.
class CustomerCounter {
 public:
  /// Sets the number of customers for this work. If it isn't higher than before, does nothing and returns false.
  bool raiseCount(const WorkData& work, int customers) {
    int& counted = counted_[work.nWorkID];
    const int newCustomers = customers - counted;
    if (newCustomers <= 0) return false;
    counted = customers;
    isStored_ = false;
    if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(work.nLicenseID))
      unreported_[licence->Kind] += newCustomers;
    return true;
  }
  int countOf(const WorkData& work) const {
    const auto counted = counted_.find(work.nWorkID);
    return counted == counted_.end() ? 0 : counted->second;
  }

  void reportTo(QuestBook& quests) {
    for (const auto& [kind, customers] : std::exchange(unreported_, {}))
      quests.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::completeServiceOffset + kind, customers);
    forgetCollectedWork();
    storeIfSaved(quests);
  }
  /// Stores the numbers of customers, but not before the server has saved the progress of the quests. Otherwise, if
  /// the game ended now, the customers would never count for the quests.
  void storeIfSaved(const QuestBook& quests) {
    if (isStored_ || !unreported_.empty() || !quests.isProgressStored()) return;
    workNotes::write(servedCountsName, counted_);
    isStored_ = true;
  }

 private:
  /// Forgets work that WorkInven no longer lists, because its rewards were collected. Does nothing while there are
  /// few entries: the list in WorkInven may not have arrived yet.
  void forgetCollectedWork() {
    constexpr size_t maxEntries = 100;
    if (counted_.size() <= maxEntries) return;
    std::erase_if(counted_, [](const auto& work) { return !WorkInven::getInstance()->work_get(work.first); });
  }

  std::map<int, int> counted_ = workNotes::read(servedCountsName);  // number of customers for each work
  std::map<int, int> unreported_;  // number of customers to report, for each kind of licence
  bool isStored_ = true;
};

/// The counter of the player who is signed in. Empty until it is needed, because it reads the player's settings.
std::optional<CustomerCounter>& counterIfCreated() {
  static auto& optionalCounter = *new std::optional<CustomerCounter>;
  return optionalCounter;
}

const ClearAtSignOut atSignOut([] { counterIfCreated().reset(); });

CustomerCounter& counterOrNew() { return counterIfCreated() ? *counterIfCreated() : counterIfCreated().emplace(); }

}  // namespace

void servedCustomers::updateCount(const WorkData& work) {
  counterOrNew().raiseCount(work, work.isDone() ? work.nWorkCount : work.nDoneCount);
}

bool servedCustomers::countOneMore(const WorkData& work) {
  return counterOrNew().raiseCount(work, std::min(counterOrNew().countOf(work) + 1, work.nWorkCount));
}

void servedCustomers::reportToQuests() {
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.canReceiveReports()) counterOrNew().reportTo(quests);
}

void servedCustomers::storeReported() {
  if (counterIfCreated()) counterIfCreated()->storeIfSaved(*QuestBook::getInstance());
}
