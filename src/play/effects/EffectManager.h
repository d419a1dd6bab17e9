#pragma once

#include <initializer_list>

#include "engine/Geometry.h"

/// The kinds of rewards. RewardRow.h describes how each looks, moves and counts.
enum class Reward {
  gold,
  styleGold,       // a bonus for a customer's new look
  bodyCareGold,    // a bonus for a customer who leaves after body care
  friendHelpGold,  // for help in a friend's shop
  cash,
  hearts,
  experience,
  specialExperience,  // from special clerks
  beautyProducts,     // taken out of a cabinet
  bonusProducts,      // a bonus, such as the daily one or that for caring for a friend's cabinet
  licenceMaterial,    // found beneath rubbish
  gift,               // a present that the player can give to a clerk
  goldKey,            // opens mystery boxes
  decorationPoints,   // popularity that new furniture gives
  friendshipPoints    // for an order of clothes that the player has sent to a friend
};

/// Shows rewards and gives them to the player. A reward drops into the shop, is picked up by a tap or by itself, and
/// flies to its counter on the HUD. Only then does it count. So don't add a reward to the player's totals yourself,
/// but call this:
///
///   EffectManager::addEffectAction(Reward::gold, 300, chair.picturePosition());
///
/// This is for rewards that the server has already granted. Rewards that the game grants by itself must also be
/// saved, because otherwise they are lost at the next start. This does both:
///
///   EffectManager::dropAndSave({{Reward::gold, 10}, {Reward::experience, 2}}, chair.picturePosition());
///
/// Rewards are shown in the play scene. If there is none, they count at once.
namespace EffectManager {

/// Drops a reward at a point of the map's layer. `value` is the amount, or the number of the material or gift.
void addEffectAction(Reward reward, int value, Point mapPosition);
struct Earned {
  Reward reward;  // gold of any kind, experience or hearts
  int amount;
};
/// Drops the rewards and saves them. With `saveNow` they are saved at once, otherwise together with later ones.
/// Amounts of 0 are left out.
void dropAndSave(std::initializer_list<Earned> rewards, Point mapPosition, bool saveNow = false);
/// Lets a reward fly to the HUD from a point of the window, without dropping it first.
void flyRewardToHud(Reward reward, int value, Point windowPosition);
/// Shows how much a customer has tipped a clerk, over a point of the map's layer. The player gets the tip, but this
/// function doesn't add it to his totals: the caller does (people/shopRewards.cpp).
void showTipNumbers(int gold, int experience, Point mapPosition);
/// Shows that a visit has earned hearts, at a point of the window. This doesn't add the hearts either.
void addEffectVisitHeartMent(Point windowPosition);

/// Whether a reward of that kind is in the shop or flying to the HUD.
bool isUnderWay(Reward reward);
/// Picks up a reward at a point of the window, or at most `margin` points away. Returns whether there was one.
bool touchEndedWithLocation(Point windowPoint, float margin = 10);
/// Hides the rewards in the shop while they would be in the way, or shows them again.
void setVisibleDrops(bool isVisible);

/// Gives the player all rewards that are on their way, while their pictures go on moving. applyTotals.h does this
/// before it takes over totals from the server.
void addAllToTotals();
/// Like addAllToTotals(), but also removes the pictures, because the player leaves the shop.
void finishAll();

}  // namespace EffectManager
