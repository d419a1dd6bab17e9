#pragma once

#include <array>

class GameScene;

/// What follows a new level, and a few notices that wait until the shop is in front. The play scene runs it in the
/// player's own shop.
class LevelUpManager {
 public:
  static LevelUpManager* getInstance();

  /// Experience has led to a new level. Levels reached in a friend's shop are not announced.
  void setM_bLevelUp(bool isPending);
  void LevelUp_update(float seconds);
  /// Whoever signs in next has his own notices.
  void forgetPlayer() { *this = {}; }

  /// Of what the player's level allows more than the one before; its notice shows them.
  enum Facility { clerks, cut, shampoo, perm, sofa, nail, makeup, capacity, seller, massage, tanning, facilityCount };
  void addPassibleItemCheck();
  std::array<bool, facilityCount> newFacilities{};

 private:
  LevelUpManager() = default;
  void showCollection(GameScene& game);
  void checkDailyBonus();
  void showDeferredNotice(GameScene& game);
  void announceLevel(GameScene& game, float seconds);

  bool isLevelUpPending_ = false;
  float pendingSeconds_ = 0;
  bool isDailyBonusChecked_ = false;
  bool isCollectionChecked_ = false;
};
