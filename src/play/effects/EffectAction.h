#pragma once

#include "src/play/effects/EffectBase.h"

/// A reward in the shop. It falls, bounces once, and waits for a tap or flies to the HUD by itself.
class EffectAction : public EffectBase {
 public:
  EffectAction(Reward reward, int value, Point mapPosition);

  void onEnter() override;
  void onExit() override;
  void addToTotals() override;
  /// Claims the touch for a reward that waits for a tap. Otherwise a bubble of finished work behind it would get it.
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  /// Picks the reward up if the tap hits it, or misses it by at most `margin` points. Returns whether it did. A
  /// reward that is still falling can't be picked up.
  bool touchEndedWithLocation(Point windowPoint, float margin);
  /// Whether the reward stays until the player taps it, as the daily gold key does.
  bool waitsForTap() const;

 private:
  /// Whether the reward is something that the player has found or been given, such as a material. It lies longer than
  /// what was earned, and shows no stars when it appears.
  bool liesLonger() const;
  void startActionDrop();
  void land();
  void collect();

  bool isLying_ = false;
};
