#pragma once

#include <string>

#include "src/data/Table.h"

/// A material with which licences are levelled up.
struct LicenseMtrlData {
  int index = -1;
  std::string mtrlName;
  int mtrlNum = 0;
  int mtrlCostType = -1;  // not used
  int mtrlGold = 0;       // not used
  int mtrlCash = 0;       // the price in cash
  std::string mtrlImage;
  int kind = -1;
  bool isOnSale = false;
};

class LicenseMtrlManager : public Table<LicenseMtrlData, LicenseMtrlManager> {
 public:
  LicenseMtrlManager();
  const LicenseMtrlData* getItemByID(int number) const { return first(&LicenseMtrlData::mtrlNum, number); }
  int getAllLicenseMtrlItemCount() const { return static_cast<int>(list_.size()); }
  /// `kind` -1 returns all materials.
  List getListByKind(int kind) const;
  /// Reduces the price of a material to 3 cash. `index` is its place in the table. Pointers to the material that were
  /// obtained before still show the old price.
  void setItemSaleByIndex(int index);
};

/// The chances of finding a material while cleaning, in percent, for a range of player levels.
struct LicenseMtrlDropData {
  int lowlevel = -1;
  int uplevel = -1;
  int myChance = -1;
  int friendChance = -1;
  int random = -1;  // chance that it can be any material
  int have = -1;    // chance that it is for one of the player's licences; otherwise it is for one of the best
  int upDown = -1;  // not used
};

class LicenseMtrlDropManage : public Table<LicenseMtrlDropData, LicenseMtrlDropManage> {
 public:
  LicenseMtrlDropManage();
  /// The last record whose range contains the level.
  const LicenseMtrlDropData* getItemByLevel(int level) const;
  /// Decides at random whether a material is found. `place` is 0 in the player's own shop and 1 in a friend's.
  bool getItemDropState(int level, int place) const;

  // MaterialDrops.cpp
  /// Chooses the material that is found: first those that the server has promised, after that at random. Returns null
  /// if there is none.
  const LicenseMtrlData* getDropItemByLevel_New(int level) const;
};

/// Beauty products that can be ordered.
struct BeautyMtrlData {
  int index = 0;
  int num = 0;
  std::string Name;
  int Time = 0;  // seconds
  int Gold = 0;
  int GetMtrl = 0;   // the amount that is delivered
  int level = 0;     // the player's level from which it can be ordered
  int cash = -1;     // the price of an immediate delivery
  int re_cash = -1;  // the price to get a delivery that was sent back
};

class BeautyMtrlManager : public Table<BeautyMtrlData, BeautyMtrlManager> {
 public:
  BeautyMtrlManager();
  /// Finds the products by the amount that is delivered.
  const BeautyMtrlData* getItemByBpMtrl(int code) const { return first(&BeautyMtrlData::GetMtrl, code); }
};
