#pragma once

#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

/// Something that the player has earned and is on its way to him. He gets it when it arrives, and at the latest when
/// it leaves the stage: nothing is lost when he does, and nothing counts twice.
class EffectBase : public cZupSprite {
 public:
  void onExit() override { count(); }
  /// Ahead of its picture, which goes on.
  virtual void count();
  Reward reward() const { return reward_; }

 protected:
  EffectBase(Reward reward, int value);
  bool isOwed() const { return isOwed_; }
  /// From now on it is with `next`.
  void handOver(EffectBase& next);

  const Reward reward_;
  const int value_;

 private:
  bool isOwed_ = true;
};
