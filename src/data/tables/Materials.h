#pragma once

#include <string>

#include "src/data/Table.h"

/// What a licence is levelled up with.
struct LicenseMtrlData {
  int index = -1;
  std::string mtrlName;
  int mtrlNum = 0;
  int mtrlCostType = -1;
  int mtrlGold = 0;
  int mtrlCash = 0;
  std::string mtrlImage;
  int kind = -1;
  bool isOnSale = false;
};

class LicenseMtrlManager : public Table<LicenseMtrlData, LicenseMtrlManager> {
 public:
  LicenseMtrlManager();
  const LicenseMtrlData* getItemByID(int number) const { return first(&LicenseMtrlData::mtrlNum, number); }
  int getAllLicenseMtrlItemCount() const { return static_cast<int>(list_.size()); }
  /// -1 for all.
  List getListByKind(int kind) const;
  /// The material at that place of the table costs 3 cash from now on. Who holds its record already sees the old
  /// price.
  void setItemSaleByIndex(int index);
};

/// How likely cleaning finds a material, in percent, for a band of player levels.
struct LicenseMtrlDropData {
  int lowlevel = -1;
  int uplevel = -1;
  int myChance = -1;
  int friendChance = -1;
  int random = -1;  // of what is found: any material,
  int have = -1;    // one of the licences owned; otherwise one of the best of them
  int upDown = -1;
};

class LicenseMtrlDropManage : public Table<LicenseMtrlDropData, LicenseMtrlDropManage> {
 public:
  LicenseMtrlDropManage();
  /// The last band that the level is in.
  const LicenseMtrlDropData* getItemByLevel(int level) const;
  /// Rolls whether a material is found: place 0 is the player's own shop, 1 a friend's.
  bool getItemDropState(int level, int place) const;

  // MaterialDrops.cpp
  /// What is found then: first what the server has promised, later by chance. Null when there is nothing to find.
  const LicenseMtrlData* getDropItemByLevel_New(int level) const;
};

/// Beauty products that can be ordered.
struct BeautyMtrlData {
  int index = 0;
  int num = 0;
  std::string Name;
  int Time = 0;  // seconds
  int Gold = 0;
  int GetMtrl = 0;
  int level = 0;
  int cash = -1;
  int re_cash = -1;
};

class BeautyMtrlManager : public Table<BeautyMtrlData, BeautyMtrlManager> {
 public:
  BeautyMtrlManager();
  const BeautyMtrlData* getItemByBpMtrl(int code) const { return first(&BeautyMtrlData::GetMtrl, code); }
};
