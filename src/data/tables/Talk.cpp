#include "src/data/tables/Talk.h"

#include "src/app/paths.h"

ServiceMentManager::ServiceMentManager() {
  initList("Service_ment.plist", {{"Type", &ServiceMentData::situation},
                                  {"num", &ServiceMentData::number},
                                  {"ment0", &ServiceMentData::ment0},
                                  {"ment1", &ServiceMentData::ment1},
                                  {"ment2", &ServiceMentData::ment2},
                                  {"ment3", &ServiceMentData::ment3},
                                  {"sex", &ServiceMentData::sex},
                                  {"sound", &ServiceMentData::sound},
                                  {"sound2f", &ServiceMentData::sound2f},
                                  {"sound2m", &ServiceMentData::sound2m}});
}

ServiceMentManager::List ServiceMentManager::getListByKind(int situation, int sex) const {
  return where([&](const ServiceMentData& talk) {
    return situation == 0 || (talk.situation == situation && talk.sex == sex);
  });
}

pirkoMessageManager::pirkoMessageManager() {
  initList("pirko_message.plist", {{"num", &pirkoMessageData::number},
                                   {"kind", &pirkoMessageData::kind},
                                   {"collect_num", &pirkoMessageData::collect_num},
                                   {"message", &pirkoMessageData::message}});
}

pirkoMessageManager::List pirkoMessageManager::getListByKind(int kind, int collectNum) const {
  constexpr int forCollection = 4;  // the texts that ask for the things of a collection
  return where([&](const pirkoMessageData& message) {
    return message.kind == kind && (kind != forCollection || message.collect_num == collectNum);
  });
}

TutorialDataManager::TutorialDataManager() {
  // Reads the file here, because loadAllPlistFiles() doesn't load it.
  initList(PlistTable::read(std::string(tableFolder) + "tutorial.plist"),
           {{"index", &TutorialData::number},
            {"step", &TutorialData::step},
            {"story_no", &TutorialData::questNumber},
            {"sound0", &TutorialData::explanationSound},
            {"sound1", &TutorialData::praiseSound},
            {"ment0", &TutorialData::explanation},
            {"ment1", &TutorialData::praise}});
}
