#include "src/data/tables/QuestChains.h"

#include "src/data/quests/QuestSlots.h"

namespace {

// The number of a chain is made of its line and other values (QuestSlots.h). With a higher line or period, two chains
// could get the same number.
constexpr int maxLine = questSlots::extraLevelFactor - 1;
constexpr int maxPeriod = questSlots::eventLineFactor - 1;

}  // namespace

ExtQuestInfoManger::ExtQuestInfoManger() {
  initList("exquest1.plist",
           {{"lev", &ExtQuestInfo::lev}, {"line", &ExtQuestInfo::line}, {"count", &ExtQuestInfo::questCount}});
  for (ExtQuestInfo& chain : records_) chain.line = std::min(chain.line, maxLine);
}

const ExtQuestInfo* ExtQuestInfoManger::getItemByLevel(int level, int line) const {
  return first([&](const ExtQuestInfo& chain) { return chain.lev == level && chain.line == line; });
}

const ExtQuestInfo* ExtQuestInfoManger::getItemByLevelNext(int level, int line) const {
  const List later = where([&](const ExtQuestInfo& chain) { return chain.lev == level && chain.line > line; });
  const auto next = std::ranges::min_element(later, {}, &ExtQuestInfo::line);
  return next == later.end() ? nullptr : *next;
}

EventQuestInfoManger::EventQuestInfoManger() {
  initList("evequest.plist", {{"lev", &EventQuestInfo::lev},
                              {"line", &EventQuestInfo::line},
                              {"count", &EventQuestInfo::questCount},
                              {"period", &EventQuestInfo::period},
                              {"enddate", &EventQuestInfo::endDate}});
  for (EventQuestInfo& chain : records_) {
    chain.line = std::min(chain.line, maxLine);  // with this limit, the chain's number fits into an int
    chain.period = std::min(chain.period, maxPeriod);
  }
}

const EventQuestInfo* EventQuestInfoManger::getItemByLevel(int level, int line) const {
  return first([&](const EventQuestInfo& chain) { return chain.lev == level && chain.line == line; });
}
