#include "src/play/callIfOpen.h"

#include "engine/Director.h"
#include "src/play/effects/EffectManager.h"

void dropRewardInMiddle(int gold, int experience) {
  const Size mapLayerSize = director::windowSize();  // every layer is as large as the window
  constexpr float pointsBelowMiddle = 50;
  const Point mapPosition = {mapLayerSize.width / 2, mapLayerSize.height / 2 - pointsBelowMiddle};
  if (gold > 0) EffectManager::dropReward(Reward::gold, gold, mapPosition);
  if (experience > 0) EffectManager::dropReward(Reward::experience, experience, mapPosition);
}
