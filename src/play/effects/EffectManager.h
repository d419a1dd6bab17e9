#pragma once

#include <initializer_list>

#include "engine/Geometry.h"

/// What the player can be given in his shop. Each has a picture, a way to fall and to fly, and a counter of the HUD
/// that it belongs to.
enum class Reward {
  gold,
  styleGold,   // for a customer's good looks
  styleGold2,  // the same in body care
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
///
/// So with what the server has granted. What the game grants by itself has to be saved, too, or it is gone with the
/// next start:
///
///   EffectManager::earn({{Reward::gold, 10}, {Reward::experience, 2}}, chair.place());
///
/// All that is under way belongs to the play scene. Without one the player has it at once.
namespace EffectManager {

/// Drops it at a place of the map's layer. `value` is how much it is, or which material or gift.
void addEffectAction(Reward reward, int value, Point at);
struct Earned {
  Reward reward;  // gold of any kind, experience or hearts
  int amount;
};
/// Drops and saves them; `saveNow` doesn't wait for more. Of what is 0 nothing is seen.
void earn(std::initializer_list<Earned> rewards, Point at, bool saveNow = false);
/// Without a drop: it flies from that point of the window.
void addEffectActionMove(Reward reward, int value, Point from);
/// Only a number that rises over somebody at a place of the map's layer; what it shows counts already.
void addEffectTip(int gold, int experience, Point at);
/// The same for a visit that brought hearts, from a point of the window.
void addEffectVisitHeartMent(Point from);

/// Whether one of them lies in the shop or flies.
bool isUnderWay(Reward reward);
/// Whether a reward took the tap, at a point of the window or as far from it.
bool touchEndedWithLocation(Point window, float margin = 10);
/// What lies in the shop can be hidden while it would be in the way.
void setVisibleDrops(bool isVisible);

/// What is under way is the player's at once, and its pictures go on. Totals of the server do so by themselves
/// (applyTotals.h).
void countAll();
/// The same when he goes elsewhere, and the pictures disappear.
void settle();

}  // namespace EffectManager
