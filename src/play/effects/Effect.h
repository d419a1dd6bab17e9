#pragma once

#include "engine/Sprite.h"
#include "src/play/effects/EffectManager.h"

/// Shows for a moment what the player has just received, and where: a picture with a number, or only a picture.
class Effect : public Node {
 public:
  /// The reward's picture and amount. They rise and fade out.
  static Effect* number(Reward reward, int amount, Point at);
  static Effect* tipBonus(Point at);
  /// A picture for a visit that has earned hearts. It stays for a while and fades out.
  static Effect* visitHeartMent(Point at);

 private:
  Sprite* add(Texture* picture, Point at, float scale);
  void rise(float seconds);
  void fade(float after, float seconds);
};
