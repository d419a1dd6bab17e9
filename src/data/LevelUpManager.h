#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "src/app/FromAbove.h"

/// Shows what LevelUpManager has found due.
class LevelUpNotices : public FromAbove<LevelUpNotices> {
 public:
  /// The collection that runs from now on: its button. 0 for none.
  virtual void showCollection(int number) = 0;
  virtual void showDailyBonus() = 0;
  /// That friend has kept beauty materials that were about to be sent back.
  virtual void showReturnedMaterials(int64_t member) = 0;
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

  // Each level is announced once and in its turn, whoever tells of it first, and however many come at once. Those
  // that are reached in a friend's shop wait until the player is at home.
  /// Experience has led to a new level.
  void setM_bLevelUp(bool isPending);
  /// The server has raised the player.
  void levelIsConfirmed();
  /// The levels with which he comes are news if he left the game before he could be told of them.
  void playerComes();
  /// That one is no news.
  void levelIsKnown(int level) { lastLevel_ = level; }
  /// Whatever else a level brings waits for its announcement.
  bool isAnnouncementDue() const { return !due_.empty(); }
  void LevelUp_update(float seconds);
  /// Whoever signs in next has his own notices.
  void forgetPlayer() { *this = {}; }

  /// The next notices are about that level. The player may have risen further by the time they are read.
  void tellOf(int level);
  int newLevel = 0;
  enum Facility { clerks, cut, shampoo, perm, sofa, nail, makeup, capacity, seller, massage, tanning, facilityCount };
  /// Of what it allows more than the one before.
  std::array<bool, facilityCount> newFacilities{};

 private:
  LevelUpManager() = default;
  void levelIsReached(bool isEarned);
  void checkCollection();
  void checkDailyBonus();
  static void showDeferredNotice();
  void announceLevel(float seconds);

  struct News {
    int level;
    bool isEarned;
  };
  std::vector<News> due_;
  int lastLevel_ = 0;  // that was news, or never will be
  float pendingSeconds_ = 0;
  int collectionsCheckedOn_ = 0;  // that day
  int collection_ = 0;
};
