#include "src/data/tables/AllClean.h"

AllCleanDataManager::AllCleanDataManager() {
  initList("allcleanItem.plist", {{"no", &AllCleanData::number},
                                  {"costtype", &AllCleanData::currency},
                                  {"cost", &AllCleanData::cost},
                                  {"Time", &AllCleanData::durationMinutes},
                                  {"name", &AllCleanData::name},
                                  {"UI_Time", &AllCleanData::durationText},
                                  {"Image", &AllCleanData::picture}});
}
