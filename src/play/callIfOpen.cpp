#include "src/play/callIfOpen.h"

#include "engine/Director.h"
#include "src/play/effects/EffectManager.h"

void dropRewardInMiddle(int gold, int experience) {
  const Size windowSize = director::windowSize();
  const Point mapPosition = {windowSize.width / 2, windowSize.height / 2 - 50};
  if (gold > 0) EffectManager::addEffectAction(Reward::gold, gold, mapPosition);
  if (experience > 0) EffectManager::addEffectAction(Reward::experience, experience, mapPosition);
}
