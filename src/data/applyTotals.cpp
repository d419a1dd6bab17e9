#include "src/data/applyTotals.h"

#include <algorithm>

#include "engine/Director.h"
#include "src/data/ZupGameData.h"
#include "src/play/tellPlay.h"
#include "src/world/DecoPop.h"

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

/// While the shop is being furnished the HUD's labels are hidden.
void showInDecoration() {
  const Scene* scene = director::runningScene();
  auto* panel = scene ? scene->childByTag<DecoPopPointUI>(DecoPopPointUI::sceneTag) : nullptr;
  if (panel) panel->setLabelGoldCash();
}

}  // namespace

bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  return std::ranges::all_of(wanted, [&](Total total) { return read(sdata, total) >= 0; });
}

bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  ZupGameData& data = *ZupGameData::sharedData();
  const int levelBefore = data.getM_level();
  for (const Total total : wanted) {
    const int64_t value = read(sdata, total);
    if (value < 0) continue;
    kindOf(total).set(data, value);
    tellHud(kindOf(total).showLabel);
  }
  showInDecoration();
  return data.getM_level() > levelBefore;
}

void pay(int money, int price) {
  enum { gold = 1, cash = 2, hearts = 3 };
  ZupGameData& data = *ZupGameData::sharedData();
  switch (money) {
    case gold: data.reduceGold(price); return tellHud(&GameSceneUI::LabelTTFWithGold);
    case cash: data.reduceCash(price); return tellHud(&GameSceneUI::LabelTTFWithCash);
    case hearts: data.reduceHearts(price); return tellHud(&GameSceneUI::LabelTTFWithSocial);
    default: return;
  }
}
