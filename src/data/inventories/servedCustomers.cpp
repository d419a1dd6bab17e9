#include "src/data/inventories/servedCustomers.h"

#include <algorithm>
#include <map>
#include <optional>
#include <utility>

#include "src/app/PerPlayer.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/inventories/workNotes.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"

namespace {

constexpr char served[] = "SERVED";

class Customers {
 public:
  /// Sets the number of customers for this work. Returns false if it isn't higher than before.
  bool raise(const WorkData& work, int customers) {
    int& counted = counted_[work.nWorkID];
    const int more = customers - counted;
    if (more <= 0) return false;
    counted = customers;
    isStored_ = false;
    if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(work.nLicenseID))
      unreported_[licence->Kind] += more;
    return true;
  }
  int countedOf(const WorkData& work) const {
    const auto counted = counted_.find(work.nWorkID);
    return counted == counted_.end() ? 0 : counted->second;
  }

  void tell(QuestBook& quests) {
    for (const auto& [kind, customers] : std::exchange(unreported_, {}))
      quests.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::wholeService + kind, customers);
    forgetPaid();
    keep(quests);
  }
  /// Stores the numbers, but not before the server has saved the progress of the quests. Otherwise these customers
  /// would be lost at a new start.
  void keep(const QuestBook& quests) {
    if (isStored_ || !unreported_.empty() || !quests.isStored()) return;
    workNotes::write(served, counted_);
    isStored_ = true;
  }

 private:
  /// Forgets work that is no longer listed, because it has been paid for. Up to 100 entries are always kept, because
  /// the list may arrive late.
  void forgetPaid() {
    constexpr size_t enough = 100;
    if (counted_.size() <= enough) return;
    std::erase_if(counted_, [](const auto& work) { return !WorkInven::getInstance()->work_get(work.first); });
  }

  std::map<int, int> counted_ = workNotes::read(served);  // number of customers for each work
  std::map<int, int> unreported_;                         // customers to report, for each kind of licence
  bool isStored_ = true;
};

std::optional<Customers>& known() {
  static auto& known = *new std::optional<Customers>;
  return known;
}

const PerPlayer forget([] { known().reset(); });

Customers& customers() { return known() ? *known() : known().emplace(); }

}  // namespace

void servedCustomers::count(const WorkData& work) {
  customers().raise(work, work.isDone() ? work.nWorkCount : work.nDoneCount);
}

bool servedCustomers::countOneMore(const WorkData& work) {
  return customers().raise(work, std::min(customers().countedOf(work) + 1, work.nWorkCount));
}

void servedCustomers::reportToQuests() {
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.isListening()) customers().tell(quests);
}

void servedCustomers::storeReported() {
  if (known()) known()->keep(*QuestBook::getInstance());
}
