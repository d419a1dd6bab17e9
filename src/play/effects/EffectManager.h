#pragma once

#include <initializer_list>

#include "engine/Geometry.h"

/// The kinds of rewards. RewardRow.h describes how each looks, moves and counts.
enum class Reward {
  gold,
  styleGold,       // extra gold from a customer, if the clerks work with several licences of one set
  bodyCareGold,    // the same extra gold, from a customer who had body care
  friendHelpGold,  // for saving a friend's delivery, which was being sent back
  cash,
  hearts,
  experience,
  specialExperience,  // earned by special clerks; they earn more than others
  beautyProducts,     // from a delivery in a cabinet
  bonusProducts,      // beauty products that were given to the player, such as the daily bonus
  licenceMaterial,    // found beneath rubbish
  gift,               // a present that the player can give to a clerk
  goldKey,            // opens mystery boxes
  decorationPoints,   // popularity that new furniture gives
  friendshipPoints    // for ordering clothes from a friend; they make the friendship closer
};

/// Shows rewards and gives them to the player. A reward drops into the shop. After a tap, or by itself, it flies to
/// its counter on the HUD. Then it is added to the player's totals, so don't add it yourself. Only materials, gifts
/// and friendship points aren't added. Call this:
///
///   EffectManager::dropReward(Reward::gold, 300, chair.picturePosition());
///
/// This is for rewards that the server has granted. Rewards that the game grants by itself must also be saved,
/// because otherwise they are lost at the next start. This call drops and saves them:
///
///   EffectManager::dropAndSave({{Reward::gold, 10}, {Reward::experience, 2}}, chair.picturePosition());
///
/// If there is no play scene, rewards are added to the totals at once.
namespace EffectManager {

/// Drops a reward at a point of the map's layer. `value` is the amount, or the number of the material or gift.
void dropReward(Reward reward, int value, Point mapPosition);
struct EarnedReward {
  Reward reward;  // gold of any kind, experience or hearts
  int amount;
};
/// Drops the rewards and saves them. If `saveNow` is true, they are saved at once, otherwise together with later
/// rewards. Amounts of 0 are left out.
void dropAndSave(std::initializer_list<EarnedReward> rewards, Point mapPosition, bool saveNow = false);
/// Lets a reward fly to the HUD from a point of the window, without dropping it first.
void flyRewardToHud(Reward reward, int value, Point windowPosition);
/// Shows how much a customer has tipped a clerk, over a point of the map's layer. Only shows the numbers: the caller
/// has to add the tip to the player's totals.
void showTipNumbers(int gold, int experience, Point mapPosition);
/// Shows a picture which says that a visit to a friend has earned hearts. The caller has to drop the hearts.
void addEffectVisitHeartMent(Point windowPosition);

/// Whether a reward of that kind is in the shop or flying to the HUD.
bool isUnderWay(Reward reward);
/// Picks up a reward at a point of the window, or at most `margin` points away. Returns whether there was one.
bool touchEndedWithLocation(Point windowPoint, float margin = 10);
/// Shows or hides the rewards that lie in the shop. They are hidden while the player furnishes it.
void setDropsVisible(bool isVisible);

/// Adds all rewards to the player's totals, even if they haven't reached the HUD yet, except those that wait for a
/// tap. Call this before totals from the server replace the player's (applyTotals.h).
void addAllToTotals();
/// Like addAllToTotals(), but also removes the pictures. Called when the player leaves the shop.
void finishAll();

}  // namespace EffectManager
