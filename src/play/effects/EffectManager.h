#pragma once

#include "engine/Geometry.h"
#include "src/app/NotBuilt.h"

/// What the player can be given in his shop. Each has a picture, a way to fall and to fly, and a counter of the HUD
/// that it belongs to.
enum class Reward {
  gold,
  styleGold,   // for a customer's good looks
  styleGold2,  // for better ones
  socialGold,
  cash,
  hearts,
  experience,
  specialExperience,  // of a clerk who is worth more than others
  beautyProducts,     // taken out of a cabinet
  foundProducts,
  licenceMaterial,
  gift,
  goldKey,
  decorationPoints,
  friendPopularity
};

/// Rewards are seen before they count: each drops into the shop, is picked up by a tap or by itself, and flies to its
/// counter on the HUD. Only there the player has it. Whoever grants something hands it over here and adds nothing:
///
///   EffectManager::addEffectAction(Reward::gold, 300, chair.place());
class EffectManager {
 public:
  /// Drops it at a place of the map's layer. `value` is how much it is, or which material or gift.
  static void addEffectAction(Reward, int /*value*/, Point /*at*/) { notBuilt("EffectManager::addEffectAction"); }
  /// Without a drop: it flies from that point of the window.
  static void addEffectActionMove(Reward, int /*value*/, Point /*from*/) {
    notBuilt("EffectManager::addEffectActionMove");
  }
  /// Only a number that rises from a place of the map's layer; what it shows counts already.
  static void addEffectTip(int /*gold*/, int /*experience*/, Point /*at*/) { notBuilt("EffectManager::addEffectTip"); }
  /// The same for a visit that brought hearts, from a point of the window.
  static void addEffectVisitHeartMent(Point /*from*/) { notBuilt("EffectManager::addEffectVisitHeartMent"); }

  /// Whether a reward took the tap.
  static bool touchEndedWithLocation(Point /*window*/) {
    notBuilt("EffectManager::touchEndedWithLocation");
    return false;
  }
};
