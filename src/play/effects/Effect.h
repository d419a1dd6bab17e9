#pragma once

#include "engine/Sprite.h"
#include "src/play/effects/EffectManager.h"

/// Shows for a moment what the player has just received, and where: a picture with a number, or only a picture.
class Effect : public Node {
 public:
  /// The reward's picture and amount. They rise and fade out.
  static Effect* createRisingNumber(Reward reward, int amount, Point windowPosition);
  /// The words "tip bonus", for a tip that a customer has given to a clerk. They rise and fade out.
  static Effect* createTipBonus(Point windowPosition);
  /// A picture for a visit that has earned hearts. It stays for a while and fades out.
  static Effect* createVisitHearts(Point windowPosition);

 private:
  Sprite* add(Texture* picture, Point offset, float scale);
  void rise(float seconds);
  void fade(float delaySeconds, float seconds);
};
