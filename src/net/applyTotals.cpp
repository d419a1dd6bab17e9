#include "src/net/applyTotals.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneUI.h"

namespace {

struct Kind {
  const char* key;
  void (*set)(ZupGameData& data, int64_t value);
  void (GameSceneUI::*showLabel)();
};

constexpr int narrow(int64_t value) { return static_cast<int>(std::min<int64_t>(value, INT32_MAX)); }

const Kind& kindOf(Total total) {
  static constexpr Kind kinds[] = {
      {"gold", [](auto& data, int64_t value) { data.setGold(value); }, &GameSceneUI::LabelTTFWithGold},
      {"cash", [](auto& data, int64_t value) { data.setCash(narrow(value)); }, &GameSceneUI::LabelTTFWithCash},
      {"exp", [](auto& data, int64_t value) { data.setEXP(narrow(value)); }, &GameSceneUI::LabelTTFWithExp},
      {"heart", [](auto& data, int64_t value) { data.hearts = narrow(value); }, &GameSceneUI::LabelTTFWithSocial},
      {"bmitem_qty", [](auto& data, int64_t value) { data.setM_BMP(narrow(value)); }, &GameSceneUI::LabelTTFWithBmp},
      {"level", [](auto& data, int64_t value) { data.setM_level(std::max(data.getM_level(), narrow(value))); },
       &GameSceneUI::LabelTTFWithLevel},
  };
  return kinds[static_cast<size_t>(total)];
}

/// Below 0 when it isn't told, or isn't a number.
int64_t read(const Reply& sdata, Total total) {
  const Reply value = sdata[kindOf(total).key];
  const std::string text = value.asAnyText();
  return !text.empty() && text.front() >= '0' && text.front() <= '9' ? value.asInt64() : -1;
}

}  // namespace

bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  return std::ranges::all_of(wanted, [&](Total total) { return read(sdata, total) >= 0; });
}

bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  ZupGameData& data = *ZupGameData::sharedData();
  GameScene* scene = ZupUtility::getGameScene();
  const int levelBefore = data.getM_level();
  for (const Total total : wanted) {
    const int64_t value = read(sdata, total);
    if (value < 0) continue;
    kindOf(total).set(data, value);
    if (scene) (scene->getGameUI()->*kindOf(total).showLabel)();
  }
  return data.getM_level() > levelBefore;
}
