#pragma once

/// Limits and rewards that depend on the player's level, from 0 to 60, or on a friendship. A level outside a table
/// counts as the nearest one in it.
struct LevelTables {
  // Action points. The limit is the sum of the first two. After each wait time, one point is added for each interval
  // in it; both are in milliseconds.
  static int getAPLimit(int level);
  static int getTotalAPLimitWithLevel(int level);
  static int getAddAPWaitTime(int level);
  static int getAddAPinterval(int level);

  // How many sewing machines, mannequins, dressing rooms and hangers the shop may have at a level
  static int getMachineLimit(int level);
  static int getMannequinLimit(int level);
  static int getDressRoomLimit(int level);
  static int getHangerLimit(int level);
  // The level from which the shop may have one more. `slot` is the number that it already has.
  static int getLevelMachine(int slot);
  static int getLevelMannequin(int slot);
  static int getLevelDressRoom(int slot);
  static int getLevelHanger(int slot);

  /// Flags for getLevelUpPopupState(): which panel announces a new level, and which new items it lists.
  enum LevelUpContent {
    plainPanel = 1,
    newItemsPanel = 2,
    extensionPanel = 4,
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

  // The level of a friendship, from 1 to 4, and its name. `closeness` is the number of friendship points.
  static int getViralFriendLevel(int closeness);
  static const char* getViralFriendLevelName(int closeness);
  // Clothes orders: the friendship points that an order brings if it is paid with gold, the points if it is paid with
  // cash, and how long the order takes
  static int getOrderManageViral(int type, int step);
  static int getOrderManageCashViral(int type, int step);
  static int getOrderManageTime(int type);
};
