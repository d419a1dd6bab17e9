#pragma once

#include "src/play/effects/EffectBase.h"

/// A reward that drops into the shop. It falls onto the floor and bounces once. Then it flies to the HUD, after a tap
/// or by itself.
class EffectAction : public EffectBase {
 public:
  EffectAction(Reward reward, int value, Point mapPosition);

  void onEnter() override;
  void onExit() override;
  void addToTotals() override;
  /// Accepts the touch if it hits a reward that waits for a tap. Otherwise the touch would reach a balloon behind the
  /// reward.
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  /// Picks up the reward if the tap hits it, or misses it by at most `margin` points. Returns whether the reward was
  /// picked up. That isn't possible while the reward is still falling.
  bool touchEndedWithLocation(Point windowPoint, float margin);
  /// Whether the reward stays until the player taps it, as the daily gold key does.
  bool waitsForTap() const;

 private:
  /// Whether the reward lies on the floor for some seconds and then flies by itself. Such rewards show no stars.
  bool staysLonger() const;
  void startActionDrop();
  void onLanded();
  void flyToHud();

  bool isOnFloor_ = false;
};
