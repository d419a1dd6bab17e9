#include "src/data/tables/QuestChains.h"

ExtQuestInfoManger::ExtQuestInfoManger() {
  initList("exquest1.plist",
           {{"lev", &ExtQuestInfo::lev}, {"line", &ExtQuestInfo::line}, {"count", &ExtQuestInfo::count}});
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
                              {"count", &EventQuestInfo::count},
                              {"period", &EventQuestInfo::period},
                              {"enddate", &EventQuestInfo::enddate}});
}

const EventQuestInfo* EventQuestInfoManger::getItemByLevel(int level, int line) const {
  return first([&](const EventQuestInfo& chain) { return chain.lev == level && chain.line == line; });
}
