#pragma once

#include "engine/Sprite.h"
#include "src/play/effects/EffectManager.h"

/// What the player has just got, over the place where he got it: a picture and how much, or a picture alone.
class Effect : public Node {
 public:
  /// It rises and fades.
  static Effect* number(Reward reward, int amount, Point at);
  static Effect* tipBonus(Point at);
  /// It stays a while and fades.
  static Effect* visitHeartMent(Point at);

 private:
  Sprite* add(Texture* picture, Point at, float scale);
  void rise(float seconds);
  void fade(float after, float seconds);
};
