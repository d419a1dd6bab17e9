#pragma once

#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

/// A reward on its way to the player. It counts when it reaches the HUD, or earlier if it is removed from the scene.
/// So it can't be lost, and it never counts twice.
class EffectBase : public cZupSprite {
 public:
  void onExit() override { addToTotals(); }
  /// Gives the reward to the player now, although its picture may still be moving.
  virtual void addToTotals();
  Reward reward() const { return reward_; }

 protected:
  EffectBase(Reward reward, int value);
  bool isUncounted() const { return isUncounted_; }
  /// Passes the reward on to `next`, which counts it from now on.
  void passRewardTo(EffectBase& next);

  const Reward reward_;
  const int value_;

 private:
  bool isUncounted_ = true;
};
