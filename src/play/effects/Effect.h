#pragma once

#include "engine/Sprite.h"
#include "src/play/effects/EffectManager.h"

/// Shows for a moment what the player has just received: a picture, sometimes with a number. Add the result of the
/// create... functions to the play scene. It removes itself.
class Effect : public Node {
 public:
  /// Shows a reward's picture and amount, which rise and fade out. Only for rewards whose RewardRow has a
  /// `risingNumber`.
  static Effect* createRisingNumber(Reward reward, int amount, Point windowPosition);
  /// Shows the words "tip bonus", which rise and fade out. They are for a tip that a customer has given to a clerk.
  static Effect* createTipBonus(Point windowPosition);
  /// Shows that a visit to a friend has earned hearts. The picture stays for two seconds and fades out.
  static Effect* createVisitHearts(Point windowPosition);

 private:
  Sprite* addPicture(Texture* picture, Point offset, float scale);
  void rise(float seconds);
  void fade(float delaySeconds, float seconds);
};
