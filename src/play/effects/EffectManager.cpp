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

Point toWindowPosition(Point mapPosition) {
  const Node* map = PlayStage::mapLayer();
  return map ? map->toWindow().apply(mapPosition) : mapPosition;
}

/// Adds a reward to a layer. It begins to move when its picture is loaded.
void addToLayer(Node& parent, EffectBase* reward, int z) {
  parent.addChild(reward, z);
  nodeLoading::delayUntilReady(*reward);
}

void showEffect(Effect* effect) {
  if (PlayStage* stage = PlayStage::current()) stage->addChild(effect, stageOrder::rewards);
}

/// All rewards in the shop and on their way to the HUD.
std::vector<Ptr<EffectBase>> activeRewards() {
  auto all = objectsOnMap<EffectBase>();
  for (const auto& flight : childrenOfType<EffectBase>(PlayStage::current())) all.push_back(flight);
  return all;
}

}  // namespace

void EffectManager::dropReward(Reward reward, int value, Point mapPosition) {
  const RewardRow& row = RewardRow::of(reward);
  Node* map = PlayStage::mapLayer();
  if (!map) return row.addToTotal(value);
  addToLayer(*map, new EffectAction(reward, value, mapPosition), mapOrder::rewards);
  if (row.dropSound) playEffect(row.dropSound);
}

void EffectManager::dropAndSave(std::initializer_list<EarnedReward> rewards, Point mapPosition, bool saveNow) {
  int gold = 0, experience = 0, hearts = 0;
  for (const auto& [reward, amount] : rewards) {
    if (amount <= 0) continue;
    // Callers only pass experience, hearts, and the kinds of gold.
    (reward == Reward::experience ? experience : reward == Reward::hearts ? hearts : gold) += amount;
    dropReward(reward, amount, mapPosition);
  }
  if (gold + experience + hearts > 0)
    ZupSendDataUser::callSaveActivityArray(gold, experience, /*beautyProducts=*/0, hearts, saveNow);
}

void EffectManager::flyRewardToHud(Reward reward, int value, Point windowPosition) {
  PlayStage* stage = PlayStage::current();
  if (!stage) return RewardRow::of(reward).addToTotal(value);
  addToLayer(*stage, new EffectActionMove(reward, value, windowPosition), stageOrder::rewards);
}

void EffectManager::showTipNumbers(int gold, int experience, Point mapPosition) {
  constexpr Point aboveClerk{0, 90};
  Point numberPosition = toWindowPosition(mapPosition) + aboveClerk;
  constexpr Point lineHeight{0, 23};
  if (gold > 0) showEffect(Effect::createRisingNumber(Reward::gold, gold, numberPosition));
  if (gold > 0 && experience > 0) numberPosition = numberPosition + lineHeight;
  if (experience > 0) showEffect(Effect::createRisingNumber(Reward::experience, experience, numberPosition));
  showEffect(Effect::createTipBonus(numberPosition + lineHeight + Point{20, 0}));
}

void EffectManager::addEffectVisitHeartMent(Point windowPosition) {
  showEffect(Effect::createVisitHearts(windowPosition));
}

bool EffectManager::isUnderWay(Reward reward) {
  return std::ranges::any_of(activeRewards(),
                             [=](const Ptr<EffectBase>& active) { return active->reward() == reward; });
}

bool EffectManager::touchEndedWithLocation(Point windowPoint, float margin) {
  return std::ranges::any_of(objectsOnMap<EffectAction>(), [&](const Ptr<EffectAction>& drop) {
    return drop->touchEndedWithLocation(windowPoint, margin);
  });
}

void EffectManager::setDropsVisible(bool isVisible) {
  for (const auto& drop : objectsOnMap<EffectAction>()) drop->setVisible(isVisible);
}

void EffectManager::addAllToTotals() {
  for (const auto& reward : activeRewards()) reward->addToTotals();
}

void EffectManager::finishAll() {
  for (const auto& reward : activeRewards()) reward->removeFromParent();
  for (const auto& number : childrenOfType<Effect>(PlayStage::current())) number->removeFromParent();
}
