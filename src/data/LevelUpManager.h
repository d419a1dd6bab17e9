#pragma once

#include <array>

#include "src/app/FromAbove.h"

/// Shows what LevelUpManager has found due.
class LevelUpNotices : public FromAbove<LevelUpNotices> {
 public:
  /// The collection that runs from now on: its button. 0 for none.
  virtual void showCollection(int number) = 0;
  virtual void showDailyBonus() = 0;
  /// A friend has kept beauty materials that were about to be sent back.
  virtual void showReturnedMaterials() = 0;
  /// Play has led to a new level. That is saved, too.
  virtual void showLevel() = 0;
  /// The server has added one up.
  virtual void showConfirmedLevel() = 0;

 protected:
  ~LevelUpNotices() = default;
};

/// What follows a new level, and a few notices that wait until the shop is in front. The play scene runs it in the
/// player's own shop.
class LevelUpManager {
 public:
  static LevelUpManager* getInstance();

  /// The player is at nothing but his own shop: what comes by itself interrupts nobody.
  static bool isShopPlain();

  /// Experience has led to a new level. Levels reached in a friend's shop are not announced.
  void setM_bLevelUp(bool isPending);
  /// The server has raised the player. Where both tell of one level, it is announced once.
  void levelIsConfirmed();
  /// Whatever else a level brings waits for its announcement.
  bool isAnnouncementDue() const { return isLevelUpPending_ || isConfirmedPending_; }
  void LevelUp_update(float seconds);
  /// Whoever signs in next has his own notices.
  void forgetPlayer() { *this = {}; }

  /// Of what the player's level allows more than the one before; its notice shows them.
  enum Facility { clerks, cut, shampoo, perm, sofa, nail, makeup, capacity, seller, massage, tanning, facilityCount };
  void addPassibleItemCheck();
  std::array<bool, facilityCount> newFacilities{};

 private:
  LevelUpManager() = default;
  void checkCollection();
  void checkDailyBonus();
  static void showDeferredNotice();
  void announceLevel(float seconds);

  bool isLevelUpPending_ = false;
  bool isConfirmedPending_ = false;
  int announcedLevel_ = 0;
  float pendingSeconds_ = 0;
  int collectionsCheckedOn_ = 0;  // that day
  int collection_ = 0;
};
