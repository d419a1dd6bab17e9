#pragma once

/// Limits and rewards that depend on the player's level or on a friendship.
struct LevelTables {
  // Action points grow with time, but nothing in this game costs any. The player can have as many as the sum of these
  // two functions.
  static int getAPLimit(int level);
  static int getTotalAPLimitWithLevel(int level);
  /// Action points are added at regular times. Returns the milliseconds from one time to the next.
  static int getAddAPWaitTime(int level);
  /// Returns how many milliseconds earn one action point. This decides how many points are added each time.
  static int getAddAPinterval(int level);

  // How many sewing machines, mannequins, dressing rooms and hangers the shop may have at a level. This game has no
  // such furniture, and never shows the messages that use these functions.
  static int getMachineLimit(int level);
  static int getMannequinLimit(int level);
  static int getDressRoomLimit(int level);
  static int getHangerLimit(int level);
  // The level that the player needs for one more of them. `ownedCount` is how many the shop already has.
  static int getLevelMachine(int ownedCount);
  static int getLevelMannequin(int ownedCount);
  static int getLevelDressRoom(int ownedCount);
  static int getLevelHanger(int ownedCount);

  /// Flags for the panel that announces a new level. The first three flags are kinds of panels. The others are
  /// entries in the panel for new items.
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
  /// Returns the combination of these flags for a new level. The game doesn't use it.
  static int getLevelUpPopupState(int level);

  // The dress-up game, in which the player chooses clothes for customers: the experience that leads to its next
  // level, and its rewards. The game doesn't use these functions.
  static int getDPGameLevelExpTable(int level);
  static int getDPGameRewardExp(int level);
  static int getDPGameRewardGold(int level);

  // The level of a friendship, from 1 to 4, and its name
  static int getViralFriendLevel(int friendshipPoints);
  static const char* getViralFriendLevelName(int friendshipPoints);
  // Friends can order clothes from each other. The game doesn't use these functions.
  /// Returns the friendship points for an order that is paid with gold. `type` is from 1 to 4, and `step` from 0 to
  /// 2. Higher numbers bring more points.
  static int getOrderManageViral(int type, int step);
  /// Returns the friendship points for an order that is paid with cash.
  static int getOrderManageCashViral(int type, int step);
  /// Returns how long an order takes, presumably in hours: 4, 8 or 12. Here, `type` is from 0 to 2, not from 1 to 4.
  /// For any other type, the result is 0.
  static int getOrderManageTime(int type);
};
