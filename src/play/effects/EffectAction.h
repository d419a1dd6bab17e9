#pragma once

#include "src/play/effects/EffectBase.h"

/// A reward in the shop. It falls, bounces once, and waits for a tap or flies to the HUD by itself.
class EffectAction : public EffectBase {
 public:
  EffectAction(Reward reward, int value, Point at);

  void onEnter() override;
  void onExit() override;
  void count() override;
  /// What waits for a tap lies before the stars and coins, which take fingers themselves: it keeps its own from them.
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  /// Whether it is picked up by a tap there. Not while it falls.
  bool touchEndedWithLocation(Point window, float margin);
  /// As the day's key does, for as long as it takes.
  bool waitsForTap() const;

 private:
  bool isFound() const;
  void startActionDrop();
  void land();
  void collect();

  bool isLying_ = false;
};
