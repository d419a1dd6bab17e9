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

/// Counts the customers whom each work has served, and remembers which of them the quests don't know yet.
class CustomerCounter {
 public:
  /// Sets the number of customers for this work. Returns false if it isn't higher than before.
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
      quests.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::wholeService + kind, customers);
    removePaidWork();
    storeIfSaved(quests);
  }
  /// Stores the numbers, but not before the server has saved the progress of the quests. Otherwise these customers
  /// would be lost at a new start.
  void storeIfSaved(const QuestBook& quests) {
    if (isStored_ || !unreported_.empty() || !quests.isProgressStored()) return;
    workNotes::write(servedCountsName, counted_);
    isStored_ = true;
  }

 private:
  /// Forgets work that is no longer listed, because it has been paid for. Up to 100 entries are always kept, because
  /// the list may arrive late.
  void removePaidWork() {
    constexpr size_t entriesToKeep = 100;
    if (counted_.size() <= entriesToKeep) return;
    std::erase_if(counted_, [](const auto& work) { return !WorkInven::getInstance()->work_get(work.first); });
  }

  std::map<int, int> counted_ = workNotes::read(servedCountsName);  // number of customers for each work
  std::map<int, int> unreported_;                                   // customers to report, for each kind of licence
  bool isStored_ = true;
};

std::optional<CustomerCounter>& currentCounter() {
  static auto& known = *new std::optional<CustomerCounter>;
  return known;
}

const ClearAtSignOut atSignOut([] { currentCounter().reset(); });

CustomerCounter& counter() { return currentCounter() ? *currentCounter() : currentCounter().emplace(); }

}  // namespace

void servedCustomers::updateCount(const WorkData& work) {
  counter().raiseCount(work, work.isDone() ? work.nWorkCount : work.nDoneCount);
}

bool servedCustomers::countOneMore(const WorkData& work) {
  return counter().raiseCount(work, std::min(counter().countOf(work) + 1, work.nWorkCount));
}

void servedCustomers::reportToQuests() {
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.canReceiveReports()) counter().reportTo(quests);
}

void servedCustomers::storeReported() {
  if (currentCounter()) currentCounter()->storeIfSaved(*QuestBook::getInstance());
}
