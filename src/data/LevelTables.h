#pragma once

/// Limits and rewards that depend on the player's level, from 0 to 60, or on a friendship. A level outside a table
/// counts as the nearest one in it.
struct LevelTables {
  static int getAPLimit(int level);
  static int getTotalAPLimitWithLevel(int level);
  static int getAddAPWaitTime(int level);
  static int getAddAPinterval(int level);
  static int getMachineLimit(int level);
  static int getMannequinLimit(int level);
  static int getDressRoomLimit(int level);
  static int getHangerLimit(int level);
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
  static int getLevelUpPopupState(int level);
  static int getDPGameLevelExpTable(int level);
  static int getDPGameRewardExp(int level);
  static int getDPGameRewardGold(int level);
  static int getViralFriendLevel(int closeness);
  static const char* getViralFriendLevelName(int closeness);
  static int getOrderManageViral(int type, int step);
  static int getOrderManageCashViral(int type, int step);
  static int getOrderManageTime(int type);
};
