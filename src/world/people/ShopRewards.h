#pragma once

#include "src/app/FromAbove.h"

class FurnitureFunc;
class GCharacter;

/// What people in the shop earn the player, and how he sees it.
class ShopRewards : public FromAbove<ShopRewards> {
 public:
  /// Gold and experience drop over somebody's head, and are saved; with others when it isn't `saveNow`.
  virtual void reward(const GCharacter& person, int gold, int experience, bool saveNow) = 0;
  virtual void tip(const GCharacter& clerk, int gold, int experience) = 0;
  virtual void styleBonus(const GCharacter& customer, int gold) = 0;

  /// Finished work waits to be collected, here a clerk's experience, there its gold.
  virtual void showCollecting(const GCharacter& clerk, int experience) = 0;
  virtual void showCollecting(const FurnitureFunc& piece, int gold) = 0;

 protected:
  ~ShopRewards() = default;
};
