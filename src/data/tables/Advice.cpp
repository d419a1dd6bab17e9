#include "src/data/tables/Advice.h"

StyleAdviceManager::StyleAdviceManager() {
  initList("advice.plist", {{"type", &StyleAdviceData::type},
                            {"good_key", &StyleAdviceData::good_key},
                            {"notgood_key", &StyleAdviceData::notgood_key},
                            {"bad_key", &StyleAdviceData::bad_key},
                            {"good", &StyleAdviceData::good},
                            {"notgood", &StyleAdviceData::notgood},
                            {"bad", &StyleAdviceData::bad}});
}

StyleAdviceMentManager::StyleAdviceMentManager() {
  initList("adviceMent.plist", {{"type", &StyleAdviceMentData::type},
                                {"gender", &StyleAdviceMentData::gender},
                                {"ment", &StyleAdviceMentData::ment}});
}

StyleAdviceMentManager::List StyleAdviceMentManager::getListByKind(eADVICE_MENT_TYPE type, int gender) const {
  if (type == anySpeech) return getList();
  // Nobody says lines without a gender.
  return where([&](const StyleAdviceMentData& line) { return line.type == type && line.gender == gender; });
}
