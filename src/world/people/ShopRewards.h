#pragma once

#include "src/app/UpperLayerInterface.h"

class FurnitureFunc;
class GCharacter;

/// Gives the player rewards from the people in the shop, and shows these rewards on the map.
class ShopRewards : public UpperLayerInterface<ShopRewards> {
 public:
  /// Drops gold and experience beside a person, and saves them: immediately if `saveNow` is true, otherwise together
  /// with other rewards.
  virtual void giveReward(const GCharacter& person, int gold, int experience, bool saveNow) = 0;
  /// The tip that a clerk has got from a customer. The player gets it.
  virtual void giveTip(const GCharacter& clerk, int gold, int experience) = 0;
  /// The extra gold that a customer leaves for the shop's style. The shop has a style if its clerks work with
  /// licences of the same set.
  virtual void giveStyleBonus(const GCharacter& customer, int gold) = 0;

  /// Shows above a clerk that the player can collect the experience for finished work.
  virtual void showCollectable(const GCharacter& clerk, int experience) = 0;
  /// Shows at a piece of furniture that the player can collect the gold for finished work.
  virtual void showCollectable(const FurnitureFunc& piece, int gold) = 0;

 protected:
  ~ShopRewards() = default;
};
