#pragma once

/// What follows a new level, and a few notices that wait until the shop is in front. The play scene runs it in the
/// player's own shop.
class LevelUpManager {
 public:
  static LevelUpManager* getInstance();

  /// Experience has led to a new level. Levels reached in a friend's shop are not announced.
  void setM_bLevelUp(bool isPending);
  void LevelUp_update(float seconds);
  /// Whether the player's level allows more clerks or furniture than the one before.
  static bool addPassibleItemCheck();

 private:
  LevelUpManager() = default;
  void showCollection();
  void checkDailyBonus();
  void showDeferredNotices();
  void announceLevel(float seconds);

  bool isLevelUpPending_ = false;
  float pendingSeconds_ = 0;
  bool isDailyBonusChecked_ = false;
  bool isCollectionChecked_ = false;
};
