#include "src/play/effects/EffectManager.h"

#include <algorithm>

#include "engine/NodeLoading.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/Effect.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/effects/EffectActionMove.h"
#include "src/play/objectsOnMap.h"

namespace {

Point inWindow(Point mapPosition) {
  const Node* map = PlayStage::mapLayer();
  return map ? map->toWindow().apply(mapPosition) : mapPosition;
}

void add(Node& parent, EffectBase* reward, int z) {
  parent.addChild(reward, z);
  nodeLoading::delayUntilReady(*reward);
}

void show(Effect* effect) {
  if (PlayStage* stage = PlayStage::current()) stage->addChild(effect, stageOrder::rewards);
}

/// All rewards in the shop and on their way to the HUD.
std::vector<Ptr<EffectBase>> activeRewards() {
  auto all = objectsOnMap<EffectBase>();
  for (const auto& flight : childrenOfType<EffectBase>(PlayStage::current())) all.push_back(flight);
  return all;
}

}  // namespace

void EffectManager::addEffectAction(Reward reward, int value, Point mapPosition) {
  const RewardRow& row = RewardRow::of(reward);
  Node* map = PlayStage::mapLayer();
  if (!map) return row.addToTotal(value);
  add(*map, new EffectAction(reward, value, mapPosition), mapOrder::rewards);
  if (row.dropSound) playEffect(row.dropSound);
}

void EffectManager::dropAndSave(std::initializer_list<Earned> rewards, Point mapPosition, bool saveNow) {
  int gold = 0, experience = 0, hearts = 0;
  for (const auto& [reward, amount] : rewards) {
    if (amount <= 0) continue;
    // All other rewards are kinds of gold.
    (reward == Reward::experience ? experience : reward == Reward::hearts ? hearts : gold) += amount;
    addEffectAction(reward, amount, mapPosition);
  }
  if (gold + experience + hearts > 0)
    ZupSendDataUser::callSaveActivityArray(gold, experience, /*beautyProducts=*/0, hearts, saveNow);
}

void EffectManager::flyRewardToHud(Reward reward, int value, Point windowPosition) {
  PlayStage* stage = PlayStage::current();
  if (!stage) return RewardRow::of(reward).addToTotal(value);
  add(*stage, new EffectActionMove(reward, value, windowPosition), stageOrder::rewards);
}

void EffectManager::showTipNumbers(int gold, int experience, Point mapPosition) {
  Point numberPosition = inWindow(mapPosition) + Point{0, 90};
  constexpr Point lineHeight{0, 23};
  if (gold > 0) show(Effect::createRisingNumber(Reward::gold, gold, numberPosition));
  if (gold > 0 && experience > 0) numberPosition = numberPosition + lineHeight;
  if (experience > 0) show(Effect::createRisingNumber(Reward::experience, experience, numberPosition));
  show(Effect::createTipBonus(numberPosition + lineHeight + Point{20, 0}));
}

void EffectManager::addEffectVisitHeartMent(Point windowPosition) { show(Effect::createVisitHearts(windowPosition)); }

bool EffectManager::isUnderWay(Reward reward) {
  return std::ranges::any_of(activeRewards(), [=](const Ptr<EffectBase>& one) { return one->reward() == reward; });
}

bool EffectManager::touchEndedWithLocation(Point windowPoint, float margin) {
  return std::ranges::any_of(objectsOnMap<EffectAction>(), [&](const Ptr<EffectAction>& drop) {
    return drop->touchEndedWithLocation(windowPoint, margin);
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
