#pragma once

#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

/// A reward on its way to the player. It is added to his totals when it reaches the HUD, or earlier if it is removed
/// from the scene. So no reward is lost, and none is added twice.
class EffectBase : public cZupSprite {
 public:
  void onExit() override { addToTotals(); }
  /// Adds the reward to the player's totals now, although its picture may still be moving.
  virtual void addToTotals();
  Reward reward() const { return reward_; }

 protected:
  EffectBase(Reward reward, int value);
  /// Whether the reward hasn't been added to the player's totals yet.
  bool isStillDue() const { return isStillDue_; }
  /// Call this when `next` replaces this object. From now on, `next` adds the reward to the player's totals.
  void passRewardTo(EffectBase& next);

  const Reward reward_;
  const int value_;  // the amount, or the number of the material or gift

 private:
  bool isStillDue_ = true;
};
