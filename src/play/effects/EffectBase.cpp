#include "src/play/effects/EffectBase.h"

#include <utility>

EffectBase::EffectBase(Reward reward, int value)
    : cZupSprite(RewardRow::pictureOf(reward, value)), reward_(reward), value_(value) {}

void EffectBase::addToTotals() {
  if (std::exchange(isStillDue_, false)) RewardRow::of(reward_).addToTotal(value_);
}

void EffectBase::passRewardTo(EffectBase& next) { next.isStillDue_ = std::exchange(isStillDue_, false); }
