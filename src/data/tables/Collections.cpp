#include "src/data/tables/Collections.h"

#include "src/app/Season.h"

CollectDataManager::CollectDataManager() {
  initList("collect.plist", {{"num", &CollectData::num},
                             {"start", &CollectData::start},
                             {"end", &CollectData::end},
                             {"reward", &CollectData::reward},
                             {"rewardname", &CollectData::rewardname},
                             {"rewardvalue", &CollectData::rewardvalue},
                             {"cash", &CollectData::cash},
                             {"pop", &CollectData::pop},
                             {"title", &CollectData::title},
                             {"subject", &CollectData::subject},
                             {"item", &CollectData::item},
                             {"notice", &CollectData::notice},
                             {"list_button", &CollectData::list_button},
                             {"ui_button", &CollectData::ui_button},
                             {"msg", &CollectData::message},
                             {"rewardcount", &CollectData::rewardcount}});
}

CollectDataManager::List CollectDataManager::getListCollect() const {
  const int today = ZupUtility::getToday();
  return where([&](const CollectData& event) { return Season{event.start, event.end}.includes(today); });
}
