#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "src/app/UpperLayerInterface.h"

/// Shows notices when LevelUpManager calls these functions.
class LevelUpNotices : public UpperLayerInterface<LevelUpNotices> {
 public:
  /// Shows the button of a collection event, in which players exchange collected things for furniture. The button of
  /// the previous event disappears. If `eventNumber` is 0, no event is running.
  virtual void showCollectionButton(int eventNumber) = 0;
  virtual void showDailyBonus() = 0;
  /// Tells the player that this friend has saved deliveries of beauty products. They had been sent back, because the
  /// player didn't collect them in time.
  virtual void showSavedDeliveries(int64_t friendMemberNo) = 0;
  /// Announces a level that the player has reached by his experience, and sends his earnings to the server.
  virtual void showEarnedLevel() = 0;
  /// Announces a level that the server has raised the player to.
  virtual void showLevelFromServer() = 0;

 protected:
  ~LevelUpNotices() = default;
};

/// Announces new levels and collection events, and shows some notices that have to wait until the shop is in front.
/// The play scene updates it while the player is in his own shop.
class LevelUpManager {
 public:
  static LevelUpManager* getInstance();

  /// Whether the player sees his own shop, with nothing in front of it. Notices wait for that, so that they interrupt
  /// nothing.
  static bool canShowNotice();

  // Each level is announced once and in ascending order, even if several are reached at the same time, or if both the
  // game and the server report them. Levels reached during a visit are announced when the player is back home.
  /// Call this with true when the player's experience has led to a new level. False cancels the announcements that
  /// are still due.
  void setM_bLevelUp(bool hasNewLevel);
  /// Called when the server has raised the player's level.
  void onLevelRaisedByServer();
  /// Called when a session starts. Announces levels that the player reached earlier if the game ended before it could
  /// announce them.
  void announceMissedLevels();
  /// Marks this level and all lower ones as announced.
  void markAnnouncedUpTo(int level) { lastQueuedLevel_ = level; }
  /// Whether a level is still to be announced.
  bool isAnnouncementDue() const { return !dueAnnouncements_.empty(); }
  /// Called in every frame while the player is in his own shop. Shows the notices that are due.
  void LevelUp_update(float seconds);
  void clearPlayerData() { *this = {}; }

  /// Sets `newLevel` and `raisedLimits` for the next announcement. The player's own level may already be higher.
  void prepareAnnouncement(int level);
  int newLevel = 0;
  /// What the player's level limits: the number of clerks, and of each kind of furniture. `cut`, `perm` and so on are
  /// the seats for these services.
  enum LevelLimit {
    clerks,
    cut,
    shampoo,
    perm,
    sofa,
    nail,
    makeup,
    cabinets,
    salesStands,
    massage,
    tanning,
    levelLimitCount
  };
  /// For each LevelLimit: whether it is higher at the new level than at the level before.
  std::array<bool, levelLimitCount> raisedLimits{};

 private:
  LevelUpManager() = default;
  /// Queues an announcement for each level that the player has reached since the last one.
  void queueAnnouncements(bool isEarnedInPlay);
  void updateCollectionButton();
  void checkDailyBonus();
  static void showDeferredNotice();
  void announceLevel(float seconds);

  struct Announcement {
    int level;
    bool isEarnedInPlay;  // false if the server has raised the player to this level
  };
  std::vector<Announcement> dueAnnouncements_;
  int lastQueuedLevel_ = 0;         // the highest level that was announced or is in `dueAnnouncements_`
  float secondsSinceAttempt_ = 0;   // since the last attempt to show an announcement
  int lastCollectionCheckDay_ = 0;  // the day of the last check, YYMMDD
  int shownCollectionNumber_ = 0;   // number of the collection event whose button is shown, or 0
};
