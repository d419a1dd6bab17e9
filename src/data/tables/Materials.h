#pragma once

#include <string>

#include "src/data/Table.h"

/// A material with which licences are levelled up.
struct LicenseMtrlData {
  int index = -1;  // number of the row in the table, from 0
  std::string mtrlName;
  int mtrlNum = 0;
  int mtrlCostType = -1;  // not used
  int mtrlGold = 0;       // not used
  int mtrlCash = 0;       // the price in cash
  std::string mtrlImage;
  int kind = -1;  // 1 tools, 2 hair care, 3 make-up, 4 nails, 5 body care
  bool isOnSale = false;
};

class LicenseMtrlManager : public Table<LicenseMtrlData, LicenseMtrlManager> {
 public:
  LicenseMtrlManager();
  const LicenseMtrlData* getItemByID(int number) const { return first(&LicenseMtrlData::mtrlNum, number); }
  int getAllLicenseMtrlItemCount() const { return static_cast<int>(list_.size()); }
  /// `kind` -1 returns all materials.
  List getListByKind(int kind) const;
  /// Reduces the price of a material to 3 cash. `index` is the number of its row, from 0. Pointers that somebody got
  /// from this table before still point to a record with the old price.
  void setItemSaleByIndex(int index);
};

/// For the player's levels from `minLevel` to `maxLevel`: how often the player finds a material in the rubbish, and
/// which one. All chances are in percent.
struct LicenseMtrlDropData {
  int minLevel = -1;
  int maxLevel = -1;
  int chanceAtHome = -1;     // has no effect, because the game uses `chanceAtFriends` in every shop
  int chanceAtFriends = -1;  // the chance that there is a material beneath a piece of rubbish, in every shop
  // Which material it is. If neither of these two chances comes true, one of the player's best licences needs it.
  int anyMaterialChance = -1;   // any material
  int ownedLicenceChance = -1;  // one that the player's licences need for their next levels
  int unused = -1;
};

class LicenseMtrlDropManage : public Table<LicenseMtrlDropData, LicenseMtrlDropManage> {
 public:
  LicenseMtrlDropManage();
  /// The last record whose range contains the level.
  const LicenseMtrlDropData* getItemByLevel(int level) const;
  /// Decides at random whether a material is found. `place` is 0 in the player's own shop and 1 in a friend's.
  bool getItemDropState(int level, int place) const;

  // MaterialDrops.cpp
  /// Chooses the material that is found: first those that the server has promised to the player, after that at
  /// random. Returns null if there is none.
  const LicenseMtrlData* getDropItemByLevel_New(int level) const;
};

/// Beauty products that can be ordered.
struct BeautyMtrlData {
  int index = 0;  // number of the row in the table, from 0
  int num = 0;    // identifies them to the server and the quests
  std::string Name;
  int Time = 0;               // seconds until the delivery
  int Gold = 0;               // the price in gold
  int GetMtrl = 0;            // the amount that is delivered
  int level = 0;              // the player's level from which it can be ordered
  int cashToDeliverNow = -1;  // the price in cash for delivering an order at once
  // If the player doesn't collect a delivery in time, it is sent back. This is the price in cash for getting it after
  // all.
  int cashToRestore = -1;
};

class BeautyMtrlManager : public Table<BeautyMtrlData, BeautyMtrlManager> {
 public:
  BeautyMtrlManager();
  /// Finds the products by the amount that is delivered.
  const BeautyMtrlData* getItemByBpMtrl(int deliveredAmount) const {
    return first(&BeautyMtrlData::GetMtrl, deliveredAmount);
  }
};
