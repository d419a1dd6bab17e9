#include "src/play/effects/EffectBase.h"

#include <utility>

EffectBase::EffectBase(Reward reward, int value)
    : cZupSprite(RewardRow::pictureOf(reward, value)), reward_(reward), value_(value) {}

void EffectBase::count() {
  if (std::exchange(isUncounted_, false)) RewardRow::of(reward_).count(value_);
}

void EffectBase::handOver(EffectBase& next) { next.isUncounted_ = std::exchange(isUncounted_, false); }
