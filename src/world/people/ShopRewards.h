#pragma once

#include "src/app/UpperLayerInterface.h"

class FurnitureFunc;
class GCharacter;

/// Gives the player what people in the shop have earned, and shows it.
class ShopRewards : public UpperLayerInterface<ShopRewards> {
 public:
  /// Drops gold and experience above a person's head, and saves them: immediately if `saveNow` is true, otherwise
  /// together with other rewards.
  virtual void giveReward(const GCharacter& person, int gold, int experience, bool saveNow) = 0;
  virtual void giveTip(const GCharacter& clerk, int gold, int experience) = 0;
  virtual void giveStyleBonus(const GCharacter& customer, int gold) = 0;

  /// Show that finished work can be collected: at a clerk the experience, at a piece of furniture the gold.
  virtual void showCollecting(const GCharacter& clerk, int experience) = 0;
  virtual void showCollecting(const FurnitureFunc& piece, int gold) = 0;

 protected:
  ~ShopRewards() = default;
};
