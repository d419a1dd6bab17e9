#include "src/play/effects/EffectManager.h"

#include <algorithm>

#include "engine/Entrance.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/Effect.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/effects/EffectActionMove.h"
#include "src/play/objectsOnMap.h"

namespace {

Point inWindow(Point onMap) {
  const Node* map = PlayStage::mapLayer();
  return map ? map->toWindow().apply(onMap) : onMap;
}

void add(Node& parent, EffectBase* reward, int z) {
  parent.addChild(reward, z);
  entrance::delayUntilReady(*reward);
}

void show(Effect* effect) {
  if (PlayStage* play = PlayStage::current()) play->addChild(effect, stageOrder::rewards);
}

/// All rewards in the shop and on their way to the HUD.
std::vector<Ptr<EffectBase>> activeRewards() {
  auto all = objectsOnMap<EffectBase>();
  for (const auto& flight : childrenOfType<EffectBase>(PlayStage::current())) all.push_back(flight);
  return all;
}

}  // namespace

void EffectManager::addEffectAction(Reward reward, int value, Point at) {
  const RewardRow& row = RewardRow::of(reward);
  Node* map = PlayStage::mapLayer();
  if (!map) return row.addToTotal(value);
  add(*map, new EffectAction(reward, value, at), mapOrder::rewards);
  if (row.dropSound) playEffect(row.dropSound);
}

void EffectManager::dropAndSave(std::initializer_list<Earned> rewards, Point at, bool saveNow) {
  int gold = 0, experience = 0, hearts = 0;
  for (const auto& [reward, amount] : rewards) {
    if (amount <= 0) continue;
    (reward == Reward::experience ? experience : reward == Reward::hearts ? hearts : gold) += amount;
    addEffectAction(reward, amount, at);
  }
  if (gold + experience + hearts > 0) ZupSendDataUser::callSaveActivityArray(gold, experience, 0, hearts, saveNow);
}

void EffectManager::addEffectActionMove(Reward reward, int value, Point from) {
  PlayStage* play = PlayStage::current();
  if (!play) return RewardRow::of(reward).addToTotal(value);
  add(*play, new EffectActionMove(reward, value, from), stageOrder::rewards);
}

void EffectManager::addEffectTip(int gold, int experience, Point at) {
  Point over = inWindow(at) + Point{0, 90};
  constexpr Point line{0, 23};
  if (gold > 0) show(Effect::number(Reward::gold, gold, over));
  if (gold > 0 && experience > 0) over = over + line;
  if (experience > 0) show(Effect::number(Reward::experience, experience, over));
  show(Effect::tipBonus(over + line + Point{20, 0}));
}

void EffectManager::addEffectVisitHeartMent(Point from) { show(Effect::visitHeartMent(from)); }

bool EffectManager::isUnderWay(Reward reward) {
  return std::ranges::any_of(activeRewards(), [=](const Ptr<EffectBase>& one) { return one->reward() == reward; });
}

bool EffectManager::touchEndedWithLocation(Point window, float margin) {
  return std::ranges::any_of(objectsOnMap<EffectAction>(), [&](const Ptr<EffectAction>& drop) {
    return drop->touchEndedWithLocation(window, margin);
  });
}

void EffectManager::setVisibleDrops(bool isVisible) {
  for (const auto& drop : objectsOnMap<EffectAction>()) drop->setVisible(isVisible);
}

void EffectManager::addAllToTotals() {
  for (const auto& reward : activeRewards()) reward->addToTotals();
}

void EffectManager::finishAll() {
  for (const auto& reward : activeRewards()) reward->removeFromParent();
  for (const auto& number : childrenOfType<Effect>(PlayStage::current())) number->removeFromParent();
}
