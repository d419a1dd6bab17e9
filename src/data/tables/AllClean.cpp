#include "src/data/tables/AllClean.h"

AllCleanDataManager::AllCleanDataManager() {
  initList("allcleanItem.plist", {{"no", &AllCleanData::no},
                                  {"costtype", &AllCleanData::costtype},
                                  {"cost", &AllCleanData::cost},
                                  {"Time", &AllCleanData::Time},
                                  {"name", &AllCleanData::name},
                                  {"UI_Time", &AllCleanData::UI_Time},
                                  {"Image", &AllCleanData::Image}});
}
