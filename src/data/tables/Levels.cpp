#include "src/data/tables/Levels.h"

LevelDataManager::LevelDataManager() {
  initList("levelEXP.plist", {{"level", &LevelData::level}, {"expMAX", &LevelData::expMAX}});
  readInto(jobLevels_, "JoblevelCap.plist",
           {{"hair", &JobLevelData::hair},
            {"makeup", &JobLevelData::makeup},
            {"nail", &JobLevelData::nail},
            {"body", &JobLevelData::body}});
}

int LevelDataManager::getJobLevel(int jobFamily) const {
  const std::array levels = {jobLevels_.hair, jobLevels_.makeup, jobLevels_.nail, jobLevels_.body};
  return jobFamily >= 0 && jobFamily < std::ssize(levels) ? levels[jobFamily] : -1;
}

LevelCapManager::LevelCapManager() {
  initList("levelCap.plist", {{"level", &LevelCapData::level},
                              {"Npc", &LevelCapData::Npc},
                              {"expend", &LevelCapData::extensions},
                              {"cut", &LevelCapData::cut},
                              {"shampoo", &LevelCapData::shampoo},
                              {"perm", &LevelCapData::perm},
                              {"nail", &LevelCapData::nail},
                              {"makUp", &LevelCapData::makeup},
                              {"capa", &LevelCapData::cabinets},
                              {"seller", &LevelCapData::salesStands},
                              {"sofa", &LevelCapData::sofa},
                              {"massage", &LevelCapData::massage},
                              {"tanning", &LevelCapData::tanning},
                              {"footcare", &LevelCapData::footcare},
                              {"spa", &LevelCapData::spa},
                              {"henna", &LevelCapData::henna}});
}

PopularityManager::PopularityManager() {
  initList("popBase.plist", {{"level", &PopularityData::level},
                             {"max", &PopularityData::maxPoints},
                             {"respawn", &PopularityData::secondsBetweenCustomers}});
}

LevelUpMentManager::LevelUpMentManager() {
  initList("levelup_ment.plist", {{"level", &LevelUpMentData::level},
                                  {"ment1", &LevelUpMentData::firstLine},
                                  {"ment2", &LevelUpMentData::secondLine}});
}
