#include "src/play/callIfOpen.h"

#include "engine/Director.h"
#include "src/play/effects/EffectManager.h"

void dropReward(int gold, int experience) {
  const Size window = director::windowSize();
  const Point place = {window.width / 2, window.height / 2 - 50};
  if (gold > 0) EffectManager::addEffectAction(Reward::gold, gold, place);
  if (experience > 0) EffectManager::addEffectAction(Reward::experience, experience, place);
}
