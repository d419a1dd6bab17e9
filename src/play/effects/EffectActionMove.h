#pragma once

#include "src/play/effects/EffectBase.h"

/// A reward that flies to its counter on the HUD and bursts there.
class EffectActionMove : public EffectBase {
 public:
  EffectActionMove(Reward reward, int value, Point windowPosition);

  void onEnter() override { startActionMove(); }

 private:
  void startActionMove();
  void finishAction();
};
