#include "src/data/tables/Talk.h"

#include "src/app/paths.h"

ServiceMentManager::ServiceMentManager() {
  initList("Service_ment.plist", {{"Type", &ServiceMentData::Type},
                                  {"num", &ServiceMentData::num},
                                  {"ment0", &ServiceMentData::ment0},
                                  {"ment1", &ServiceMentData::ment1},
                                  {"ment2", &ServiceMentData::ment2},
                                  {"ment3", &ServiceMentData::ment3},
                                  {"sex", &ServiceMentData::sex},
                                  {"sound", &ServiceMentData::sound},
                                  {"sound2f", &ServiceMentData::sound2f},
                                  {"sound2m", &ServiceMentData::sound2m}});
}

ServiceMentManager::List ServiceMentManager::getListByKind(int kind, int sex) const {
  return where([&](const ServiceMentData& ment) { return kind == 0 || (ment.Type == kind && ment.sex == sex); });
}

pirkoMessageManager::pirkoMessageManager() {
  initList("pirko_message.plist", {{"num", &pirkoMessageData::num},
                                   {"kind", &pirkoMessageData::kind},
                                   {"collect_num", &pirkoMessageData::collect_num},
                                   {"message", &pirkoMessageData::message}});
}

pirkoMessageManager::List pirkoMessageManager::getListByKind(int kind, int collectNum) const {
  constexpr int ofCollection = 4;
  return where([&](const pirkoMessageData& message) {
    return message.kind == kind && (kind != ofCollection || message.collect_num == collectNum);
  });
}

TutorialDataManager::TutorialDataManager() {
  initList(PlistTable::read(std::string(tableFolder) + "tutorial.plist"), {{"index", &TutorialData::number},
                                                                           {"step", &TutorialData::step},
                                                                           {"story_no", &TutorialData::story_no},
                                                                           {"sound0", &TutorialData::sound0},
                                                                           {"sound1", &TutorialData::sound1},
                                                                           {"ment0", &TutorialData::ment0},
                                                                           {"ment1", &TutorialData::ment1}});
}
