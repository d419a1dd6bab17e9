#include "src/data/tables/Notices.h"

NoticeDataManager::NoticeDataManager() {
  initList("notice.plist", {{"notice", &NoticeData::notice},
                            {"start", &NoticeData::start},
                            {"end", &NoticeData::end},
                            {"img", &NoticeData::img},
                            {"url", &NoticeData::url},
                            {"reward_type", &NoticeData::reward_type}});
}

NewServiceDataManager::NewServiceDataManager() {
  initList(
      "newservice.plist",
      {{"level", &NewServiceData::level}, {"exp", &NewServiceData::experience}, {"img", &NewServiceData::picture}});
}

bool NewServiceDataManager::IsPopUpNewService(int level, int64_t experience) {
  const auto service = std::ranges::find_if(records_, [&](const NewServiceData& s) {
    return s.level == level && s.experience <= experience && s.state == NewServiceData::notYet;
  });
  if (service == records_.end()) return false;
  service->state = NewServiceData::due;
  return true;
}

int NewServiceDataManager::GetLevelNewService() {
  const auto service = std::ranges::find(records_, NewServiceData::due, &NewServiceData::state);
  if (service == records_.end()) return 0;
  service->state = NewServiceData::shown;
  return service->level;
}

void NewServiceDataManager::markReachedAsShown(int level, int64_t experience) {
  // IsPopUpNewService() never announces services of lower levels, so they needn't be marked.
  for (NewServiceData& service : records_)
    if (service.level == level && service.experience <= experience && service.state == NewServiceData::notYet)
      service.state = NewServiceData::shown;
}

void NewServiceDataManager::clearPlayerData() {
  for (NewServiceData& service : records_) service.state = NewServiceData::notYet;
}

SubMenuCapData* SubMenuCapData::getInstance() {
  static SubMenuCapData levels;
  return &levels;
}

SubMenuCapData::SubMenuCapData() {
  readInto(*this, "submenu_cap.plist",
           {{"shop", &SubMenuCapData::shop},
            {"employee", &SubMenuCapData::employee},
            {"license", &SubMenuCapData::license},
            {"mtrlshop", &SubMenuCapData::mtrlshop},
            {"cash", &SubMenuCapData::cash},
            {"training", &SubMenuCapData::training},
            {"op", &SubMenuCapData::op}});
}

SoundManager::SoundManager() {
  initList("sound.plist", {{"SoundFile", &SoundData::fileName}, {"SoundNum", &SoundData::SoundNum}});
}
