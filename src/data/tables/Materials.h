#pragma once

#include <string>

#include "src/data/Table.h"

/// A material that the player needs for raising the level of a licence.
struct LicenseMtrlData {
  int index = -1;
  std::string mtrlName;
  int mtrlNum = 0;
  int mtrlCostType = -1;  // not used
  int mtrlGold = 0;       // not used
  int mtrlCash = 0;       // the price in cash
  std::string mtrlImage;
  int kind = -1;          // 1 tools, 2 hair care, 3 make-up, 4 nails, 5 body care
  bool isOnSale = false;  // whether it costs less today
};

class LicenseMtrlManager : public Table<LicenseMtrlData, LicenseMtrlManager> {
 public:
  LicenseMtrlManager();
  const LicenseMtrlData* getItemByID(int number) const { return first(&LicenseMtrlData::mtrlNum, number); }
  int getAllLicenseMtrlItemCount() const { return static_cast<int>(list_.size()); }
  /// `kind` -1 returns all materials.
  List getListByKind(int kind) const;
  /// Sets the price of a material to 3 cash. `index` is the number of its row, from 0. The table gets a new record
  /// for the material, so pointers that were taken earlier still show the old price.
  void setItemSaleByIndex(int index);
};

/// When the player sweeps up rubbish, there may be a material beneath it. This record says how likely that is, and
/// which material it is. It is valid for the player's levels from `minLevel` to `maxLevel`. All chances are in
/// percent.
struct LicenseMtrlDropData {
  int minLevel = -1;
  int maxLevel = -1;
  // That a piece of rubbish hides a material. The game always uses the chance for friends' shops, even at home.
  int chanceAtHome = -1;
  int chanceAtFriends = -1;
  // The next two chances decide which material it is. If neither applies, it is a material for the player's best
  // licences: those that need the highest player level.
  int anyMaterialChance = -1;   // that it is any material
  int ownedLicenceChance = -1;  // that it is a material for one of the player's licences
  int unused = -1;
};

class LicenseMtrlDropManage : public Table<LicenseMtrlDropData, LicenseMtrlDropManage> {
 public:
  LicenseMtrlDropManage();
  /// The last record whose range contains the level.
  const LicenseMtrlDropData* getItemByLevel(int level) const;
  /// Decides at random whether a piece of rubbish hides a material. `place` is 0 in the player's own shop, and 1 in a
  /// friend's shop.
  bool getItemDropState(int level, int place) const;

  // MaterialDrops.cpp
  /// Chooses the material that the player finds. The materials that the server has promised come first. After that,
  /// the choice is random. Returns null if there is no material.
  const LicenseMtrlData* getDropItemByLevel_New(int level) const;
};

/// Beauty products that can be ordered.
struct BeautyMtrlData {
  int index = 0;
  int num = 0;  // the number by which the server and the quests know them
  std::string Name;
  int Time = 0;     // seconds until the delivery
  int Gold = 0;     // the price in gold
  int GetMtrl = 0;  // the amount that is delivered
  int level = 0;    // the player's level from which it can be ordered
  int cashToDeliverNow = -1;
  // A delivery that the player doesn't collect in time is sent back. For this price in cash, the player still gets
  // it.
  int cashToRestore = -1;
};

class BeautyMtrlManager : public Table<BeautyMtrlData, BeautyMtrlManager> {
 public:
  BeautyMtrlManager();
  /// Finds the products by the amount that is delivered, because a cabinet only knows the amount of its order.
  const BeautyMtrlData* getItemByBpMtrl(int deliveredAmount) const {
    return first(&BeautyMtrlData::GetMtrl, deliveredAmount);
  }
};
