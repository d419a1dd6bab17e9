#pragma once

/// Limits and rewards that depend on the player's level, from 0 to 60, or on a friendship. A level outside a table
/// counts as the nearest one in it.
struct LevelTables {
  // The player can have as many action points as the sum of these two.
  static int getAPLimit(int level);
  static int getTotalAPLimitWithLevel(int level);
  /// The length of a period in milliseconds. Action points are only added at the end of a period.
  static int getAddAPWaitTime(int level);
  /// The milliseconds for one action point. A period adds as many points as it contains such intervals.
  static int getAddAPinterval(int level);

  // How many sewing machines, mannequins, dressing rooms and hangers the shop may have at a level. This game has no
  // such furniture, so only the texts of some messages use these limits.
  static int getMachineLimit(int level);
  static int getMannequinLimit(int level);
  static int getDressRoomLimit(int level);
  static int getHangerLimit(int level);
  // The level from which a shop that already has `ownedCount` of them may have one more
  static int getLevelMachine(int ownedCount);
  static int getLevelMannequin(int ownedCount);
  static int getLevelDressRoom(int ownedCount);
  static int getLevelHanger(int ownedCount);

  /// Flags for getLevelUpPopupState(). The first three say which panel announces a new level, the others what the
  /// panel for new items lists.
  enum LevelUpContent {
    plainPanel = 1,
    newItemsPanel = 2,
    extensionPanel = 4,  // only says that the shop can be extended
    clerkSlot = 8,
    mannequinSlot = 16,
    dressRoomSlot = 32,
    machineSlot = 64,
    hangerSlot = 128,
    shopExtension = 256
  };
  /// Returns a combination of these flags.
  static int getLevelUpPopupState(int level);

  // The coordination game, in which the player chooses clothes for customers: the experience that leads to the next
  // level, and the rewards
  static int getDPGameLevelExpTable(int level);
  static int getDPGameRewardExp(int level);
  static int getDPGameRewardGold(int level);

  // The level of a friendship, from 1 to 4, and its name
  static int getViralFriendLevel(int friendshipPoints);
  static const char* getViralFriendLevelName(int friendshipPoints);
  // Friends can order clothes from each other. This game doesn't show such orders, so nothing uses these functions.
  /// The friendship points for an order that is paid with gold. `type` is from 1 to 4 and `step` from 0 to 2; both
  /// are higher for larger rewards.
  static int getOrderManageViral(int type, int step);
  /// The friendship points for an order that is paid with cash.
  static int getOrderManageCashViral(int type, int step);
  /// How long an order takes: 4, 8 or 12 for the types 0 to 2, otherwise 0.
  static int getOrderManageTime(int type);
};
